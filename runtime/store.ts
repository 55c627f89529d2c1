import { getDataByPath, setDataWithAnnotate } from '@/toolkit/paths';

export type StateRecord = Record<string, unknown>;

export interface ActionContext<S = StateRecord> {
  /** The live record: after a wait it shows what other actions committed meanwhile. */
  state: S;
  getters: object;
  commit: (type: string, payload: object) => void;
  dispatch: (type: string, payload?: unknown) => Promise<unknown>;
  $store: Store;
}
export type Action = (context: ActionContext, payload: unknown) => unknown;
type Mutation = (state: StateRecord, payload: object) => void;

export interface StoreOptions {
  state?: () => StateRecord;
  mutations?: Record<string, Mutation>;
  actions?: Record<string, Action>;
  getters?: Record<string, unknown>;
  strict?: boolean;
  plugins?: ((store: Store) => void)[];
}

interface Step {
  type: string;
  payload: unknown;
}
type Listener = (step: Step, state: StateRecord) => unknown;
/** Hears what an action throws, and what the actions throw that it dispatches. */
export type OnFailure = (error: unknown, type: string) => void;
/** `enter` sees every dispatched name, also those without an action; `before` and `after` run around an action. */
export interface ActionSubscriber {
  enter?: Listener;
  before?: Listener;
  after?: Listener;
}

const lifecycleHooks = [
  'beforeCreate',
  'created',
  'beforeMount',
  'mounted',
  'beforeUpdate',
  'updated',
  'beforeDestroy',
  'destroyed',
];
const vuqappLifecycleHooks = [
  'onLoad',
  'onShow',
  'onReady',
  'onHide',
  'onUnload',
  'onPullDownRefresh',
  'onReachBottom',
  'onPageScroll',
  'onResize',
  'onTabItemTap',
];
/** A screen need not have an action for each moment of its life. */
const silentNames = new Set([...lifecycleHooks, ...vuqappLifecycleHooks]);

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

let stores = 0;

/** One screen's state, its named actions and the mutations through which alone they change the state. */
export class Store {
  readonly _uid = ++stores;
  _stateData: StateRecord;
  readonly _mutations: Record<string, Mutation>;
  readonly _actions: Record<string, Action>;
  readonly _subscribers: Listener[] = [];
  readonly _actionSubscribers: ActionSubscriber[] = [];

  constructor(readonly _options: StoreOptions) {
    const { state, mutations = {}, actions = {}, getters = {}, strict = false, plugins = [] } = _options;
    if (typeof state !== 'function') throw new Error('State must be function to renturn object.');
    for (const [name, group] of Object.entries({ mutations, actions, getters }))
      if (!isRecord(group)) throw new Error(`${name} must be object.`);
    this._stateData = state();
    this._mutations = mutations;
    this._actions = actions;
    for (const plugin of plugins) plugin(this);
    if (strict) console.warn('Store: strict mode is not supported');
  }

  get state() {
    return this._stateData;
  }

  set state(_value) {
    throw new Error('use store.replaceState() to explicit replace store state.');
  }

  commit = (type: string, payload: object) => {
    const mutation = Object.hasOwn(this._mutations, type) && this._mutations[type];
    if (!mutation) throw new Error(`no such mutation: ${type}`);
    mutation(this._stateData, payload);
    for (const subscriber of this._subscribers) subscriber({ type, payload }, this._stateData);
  };

  /** Runs an action. What it throws is logged and goes no further: nobody who dispatches needs a guard. */
  dispatch = async (type: string, payload?: unknown, onFailure?: OnFailure): Promise<unknown> => {
    const step = { type, payload };
    for (const subscriber of this._actionSubscribers) subscriber.enter?.(step, this._stateData);
    const action = Object.hasOwn(this._actions, type) && this._actions[type];
    if (!action) {
      if (!silentNames.has(type)) console.log(`函数不存在: ${type}`);
      return undefined;
    }
    this.#notify('before', step);
    let result: unknown;
    try {
      result = await action(this.#context(onFailure), payload);
    } catch (error) {
      console.error(`[事件执行错误] 函数:${type}`, fieldNames(payload), error);
      onFailure?.(error, type);
    }
    this.#notify('after', step);
    return result;
  };

  replaceState(state: StateRecord) {
    this._stateData = state;
  }

  subscribe(subscriber: Listener) {
    return addOnce(this._subscribers, subscriber);
  }

  subscribeAction(subscriber: Listener | ActionSubscriber) {
    return addOnce(
      this._actionSubscribers,
      typeof subscriber === 'function' ? { before: subscriber } : subscriber,
    );
  }

  #context(onFailure?: OnFailure): ActionContext {
    return {
      state: this._stateData,
      getters: {},
      commit: this.commit,
      dispatch: (type, payload) => this.dispatch(type, payload, onFailure),
      $store: this,
    };
  }

  #notify(moment: 'before' | 'after', step: Step) {
    for (const subscriber of this._actionSubscribers)
      void runGuarded(moment, step, () => subscriber[moment]?.(step, this._stateData));
  }
}

async function runGuarded(moment: string, { type, payload }: Step, run: () => unknown) {
  try {
    await run();
  } catch (error) {
    console.error(`[${moment}] error:`, type, fieldNames(payload), error);
  }
}

/** Payloads hold what members type, so a log line names their fields only. */
const fieldNames = (payload: unknown) =>
  isRecord(payload) ? Object.keys(payload as object) : typeof payload;

function addOnce<T>(list: T[], item: T) {
  if (!list.includes(item)) list.push(item);
  return () => {
    const index = list.indexOf(item);
    if (index >= 0) list.splice(index, 1);
  };
}

/** The one mutation of every screen: writes a map of paths, then asks for one render. */
export const baseStoreFactory = (proxy: { _setState(state: StateRecord): void }): StoreOptions => ({
  mutations: {
    setState(state, payload) {
      const root = { state };
      setDataWithAnnotate(
        payload as Record<string, unknown>,
        (path) => getDataByPath(root, path),
        (record, key, value) => {
          record[key] = value;
        },
      );
      proxy._setState(state);
    },
  },
});

/** Lays options over each other, later ones winning; the initial state joins what each one's maker gives. */
export function mergeStore(...all: StoreOptions[]): StoreOptions {
  const merged: StoreOptions = Object.assign({}, ...all);
  for (const group of ['getters', 'actions', 'mutations'] as const)
    merged[group] = Object.assign({}, ...all.map((options) => options[group]));
  merged.state = () => Object.assign({}, ...all.map(initialState));
  return merged;
}

function initialState({ state, actions }: StoreOptions) {
  if (state) return state();
  return actions?.onCreateState?.({ state: {} } as ActionContext, {});
}
