import { useMemo, useReducer, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { appConfigBase } from '@/config/base';
import type { PageSlug, UnofferedSlug } from '@/config/pages';
import { handlersOf } from '@/frame/handlers';
import { NotLoaded } from '@/frame/not-loaded';
import { PageContextProvider } from '@/frame/page-context';
import { PageError } from '@/frame/page-error';
import { usePageLife } from '@/frame/page-life';
import { PageWork } from '@/frame/page-work';
import type { Styles } from '@/frame/part-styles';
import type { ActionHandler, EventData, PathHandler, Paths, StoreActions } from '@/frame/types';
import { getTitleByRouteName } from '@/network/route-titles';
import { useCtrans } from '@/network/translation';
import type { Navigation } from '@/runtime/href';
import { ComNavBar, type NavBar } from '@/runtime/navigation-bar';
import { ZovurVuqProxy } from '@/runtime/page-proxy';
import { useResizeContext, type Orientation, type Pm } from '@/runtime/resize';
import type { Action } from '@/runtime/store';
import { ErrorBoundary } from '@/toolkit/error-boundary';
import { theme } from '@/toolkit/theme';
import { LayerHost } from '@/toolkit/views/layer';
import { VisibleArea } from '@/toolkit/views/visible-area';

/** What a screen draws with. */
export interface ScreenView<S, A, Y> {
  state: S;
  p: ZovurVuqProxy;
  /** Translates a text that is shown. */
  t: (text: unknown) => string;
  /** Scales a design size to this window. */
  pm: Pm;
  s: Y;
  /** Runs an action; its event data is checked against what the action expects. */
  on: <K extends keyof A & string>(action: K, ...data: EventData<A[K]>) => ActionHandler<A[K]>;
  /** Writes the reported value to a state path, then runs an action when one is given. */
  set: <P extends Paths<S>, K extends keyof A & string = never>(
    path: P,
    action?: K,
    ...data: EventData<A[K]>
  ) => PathHandler<S, P, A[K]>;
}

/** The state once what the page needs has come. */
type Loaded<S, N extends keyof S> = S & { [K in N]-?: NonNullable<S[K]> };

interface ScreenDefinition<S, A, Y, N extends keyof S> {
  /** The page's number in the page builder, if it has one. Requests name the template that all pages share. */
  type?: string;
  orientation?: Orientation;
  /**
   * The bar above the page, or null for none. It is white and bears the page's title of `config/pages` unless it says
   * otherwise. It knows the state only: a reference to the actions here would stop the compiler from inferring them
   * below.
   */
  navBar?: NavBar | null | ((view: { state: S; p: ZovurVuqProxy }) => NavBar | null);
  /** What lies under the page, also behind the phone's own bar; the usual grey unless it is given. */
  ground?: string;
  /**
   * Fields of the state that the page cannot do without. While one is empty, a spinner stands in place of the page, or
   * what went wrong; a tap loads it again.
   */
  needs?: readonly N[];
  workflowStoreOptionsFactory: (p: ZovurVuqProxy) => { actions: A };
  /** The styles of what `render` itself draws, as `s`. */
  createStyles?: (pm: Pm) => Y;
  render: (view: ScreenView<S, A, Y> & { state: Loaded<S, N> }) => ReactNode;
}

export interface ScreenProps {
  route: { name: string; params?: object };
  navigation: Navigation;
  /** Given by a page that includes this one. */
  spctx?: Record<string, unknown>;
  tolvaneEmitDirectEvent?: (data: unknown) => void;
  tolvaneEmitDirectEventAll?: (event: { type: string; data: unknown }) => void;
}

export type ScreenComponent = (props: ScreenProps) => ReactNode;
/** The loader of each page's screen, by the page's slug. */
export type Pages = Partial<Record<PageSlug | UnofferedSlug, () => ScreenComponent>>;

/**
 * Makes a screen of its state, actions and layout. All that is the same everywhere happens here: proxy and store,
 * life and analytics, translation, sizes, navigation bar, and a notice in place of a page that fails to draw.
 * The page's slug comes from the route, so one screen can serve two.
 *
 * The empty call in `defineScreen<State>()({ … })` is there because the compiler finds out either all types of a call
 * by itself or none: the first call names the state, and at the second it finds out the actions and the styles.
 */
export const defineScreen =
  <S extends object>() =>
  <A extends StoreActions<S>, Y extends Styles, N extends keyof S = never>(
    definition: ScreenDefinition<S, A, Y, N>,
  ) => {
    const slide = {
      type: definition.type ?? '0',
      master_pagetemplate_id: 173851,
      master_dataset_id: 401076,
      meta: { papp_slug: appConfigBase.pirrelPappSlug },
    };
    const buildComponentVars = (query: object = {}) => {
      const p = new ZovurVuqProxy(slide);
      p.query = query;
      const { actions } = definition.workflowStoreOptionsFactory(p);
      p._buildTolvaneComponent({ actions: actions as unknown as Record<string, Action> });
      const work = new PageWork(p);
      return { p, work, bind: handlersOf(work) };
    };

    function Screen(props: ScreenProps & { beginAnew: () => void }) {
      const { route, navigation, beginAnew } = props;
      const { pm } = useResizeContext(definition.orientation);
      const { t } = useCtrans();
      const s = useMemo(() => definition.createStyles?.(pm) ?? ({} as Y), [pm]);
      const [{ p, work, bind }] = useState(() => buildComponentVars(route.params));
      const [state, setState] = useState(() => ({ ...p.store.state }));

      // An action that runs later sees the route, language and navigation of the latest render.
      p.query = route.params ?? {};
      p.t = t;
      p._setReactSetState(setState);
      p._setReactNavigation(navigation);
      p._setVars(props.spctx, props.tolvaneEmitDirectEvent, props.tolvaneEmitDirectEventAll, route.name);
      usePageLife(work, navigation, beginAnew);

      const page = useMemo(() => ({ p, work, pm, t }), [p, work, pm, t]);
      const view: ScreenView<S, A, Y> = {
        state: state as S,
        p,
        t,
        pm,
        s,
        on: (action, ...data) => bind(action, '', data),
        set: (path, action, ...data) => bind(action ?? '', path, data),
      };
      return (
        <PageContextProvider value={page}>
          <LayerHost>
            <Page definition={definition} view={view} />
          </LayerHost>
        </PageContextProvider>
      );
    }

    return function GuardedScreen(props: ScreenProps) {
      const [beginnings, beginAnew] = useReducer((count: number) => count + 1, 0);
      return (
        <ErrorBoundary
          fallback={({ error, reset }) =>
            !props.spctx && <PageError slug={props.route.name} error={error} onRetry={reset} />
          }
        >
          <Screen key={beginnings} {...props} beginAnew={beginAnew} />
        </ErrorBoundary>
      );
    };
  };

function Page<S, A, Y, N extends keyof S>({
  definition: { navBar = {}, ground = theme.colors.page, needs = [], render },
  view,
}: {
  definition: ScreenDefinition<S, A, Y, N>;
  view: ScreenView<S, A, Y>;
}) {
  const bar = typeof navBar === 'function' ? navBar(view) : navBar;
  const title = getTitleByRouteName(view.p.getCurrentGroupSlug());
  const isLoaded = needs.every((field) => view.state[field]);
  // Such a page draws its own way back, but only once it is loaded.
  const isWithoutArrow = !view.p.isTabBar() && !view.p._spctx && (!bar || bar.hiddenHeader);
  // A page that stands in another one has the room that this leaves to it.
  const Area = view.p._spctx ? View : VisibleArea;
  return (
    <Area style={[styles.page, { backgroundColor: ground }]}>
      {bar && <ComNavBar title={title} headerBackgroundColor={theme.colors.card} {...bar} />}
      {isLoaded ? (
        render(view as Parameters<typeof render>[0])
      ) : (
        <NotLoaded
          header={
            isWithoutArrow && (
              <ComNavBar
                title={title}
                headerBackgroundColor={bar?.statusBarBackgroundColor ?? theme.colors.card}
                {...bar}
                hiddenStatusBar={Boolean(bar)}
                hiddenHeader={false}
              />
            )
          }
        />
      )}
    </Area>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
