/*
 * Lists the sample AI apps, the first with its logo made a full URL on this server, and gives a
 * signed-in member the page URL of one app, carrying its id and the token.
 */
import { Refusal, signedIn } from '@/dev-server/protocol';
import { aiApps } from '@/dev-server/samples/ai';
import type { Handlers } from '@/dev-server/session';

export const aiOperations = {
  'zelai_app.get_apps': (_, { origin }) => {
    const [first, ...others] = aiApps;
    return { object: { sorvik_apps: [{ ...first!, logo: `${origin}/files/${first!.logo}` }, ...others] } };
  },

  'zelai_app.get_app_vuqapp_url': ({ id }, { member, origin, token }) => {
    signedIn(member);
    if (!aiApps.some((app) => app.id === id)) throw new Refusal('应用不存在');
    return `${origin}/sarn/fapp/ai?id=${id}&token=${token}`;
  },
} satisfies Partial<Handlers>;
