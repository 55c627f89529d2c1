import '@/platform/random';

import { registerRootComponent } from 'expo';
import { createElement, Fragment } from 'react';

import { App } from '@/app/App';
import { AlertHost } from '@/platform/alert';

const Root = () => createElement(Fragment, null, createElement(App), createElement(AlertHost));

registerRootComponent(Root);
