/*
 * Asks the server for the address of an AI application and shows it in a web view. onLoad takes
 * the id from the query, or the usual application without one, and commits the address for render
 * to use.
 */
import { TolvanecWebView } from '@/blocks/components/web-view';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineScreen } from '@/frame/define-screen';
import { decoded } from '@/network/urls';
import { theme } from '@/toolkit/theme';

interface State {
  /** May carry the member's sign-in. */
  url: string | null;
}

/** The tenant's customer service. */
const USUAL_APP = 46;

export const ScreenAppkelvorazelaiappdetail = defineScreen<State>()({
  type: '548179',
  // A name may come encoded once more.
  navBar: ({ p }) => ({ title: p.query.name ? decoded(p.query.name) : 'deepseek客服' }),
  ground: theme.colors.card,
  needs: ['url'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ url: null }),

      async onLoad({ commit }) {
        const id = p.query.id ? wholeNumber(p.query.id) : USUAL_APP;
        const url = await p.app.run('zelai_app.get_app_vuqapp_url', { id });
        // Anything but a string, such as a missing result, leaves url at null.
        if (typeof url === 'string') commit('setState', { 'state.url': url });
      },
    },
  }),

  render: ({ state: { url } }) => <TolvanecWebView src={url} />,
});
