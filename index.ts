/*
 * Registers App and AlertHost, side by side, as the root, after loading the random module first.
 */
import '@/platform/random';

import { registerRootComponent } from 'expo';
import { createElement, Fragment } from 'react';

import { AlertHost } from '@/api/overlays/alert-host';
import { App } from '@/app/App';

const Root = () => createElement(Fragment, null, createElement(App), createElement(AlertHost));

registerRootComponent(Root);
