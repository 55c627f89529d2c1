import type { Actions, StoreActions } from '@/frame/types';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/**
 * The store of a screen in a file of its own: the screen takes it as its `workflowStoreOptionsFactory`. As there, an
 * action's context needs no type.
 */
export const defineStore =
  <S extends object>() =>
  <A extends StoreActions<S>>(factory: (p: ZovurVuqProxy) => { actions: A }) =>
    factory;

/** Actions that several screens spread among their own; `S` is the part of their states that these work on. */
export const defineActions =
  <S extends object>() =>
  <A extends Actions<S>>(actions: A) =>
    actions;
