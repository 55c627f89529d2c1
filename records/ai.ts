import type { Reply } from '@/records/reply';

/** An assistant of the tenant that members talk to on a web page. */
export interface AiApp {
  id: number;
  name: string;
  /** Stored file key or address. */
  logo: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelai_app.get_apps': () => Reply & { object?: { sorvik_apps?: AiApp[] } };
    /** The address of the page alone. It may carry the member's sign-in. */
    'zelai_app.get_app_vuqapp_url': (kwargs: { id: number | null }) => string | Reply;
  }
}
