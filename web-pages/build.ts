/*
 * Turns each slide into a template that holds its blocks as data and its store as a bundled
 * script, then joins these with the page's HTML, the theme's variables and the two runtime scripts
 * into one JSON text. Nothing is written to disk here: the caller gets the text.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'esbuild';
import { format } from 'prettier';

import { theme } from '@/toolkit/theme';
import type { Block } from '@/web-pages/blocks';
import type { Slide } from '@/web-pages/runtime/page-data';

const SLIDES = join(__dirname, 'slides');
const FIRST_TEMPLATE_ID = 354001;

/** One script, in the language of the oldest web view on a phone that the app runs on. */
async function bundle(file: string, globalName?: string) {
  // With `globalName`, what the entry file exports lands in a global variable of that name; the
  // runtime reads `pageCode` that way.
  const { outputFiles } = await build({
    entryPoints: [join(__dirname, file)],
    bundle: true,
    write: false,
    minify: true,
    charset: 'utf8',
    target: 'chrome51',
    globalName,
  });
  return outputFiles[0]!.text.trim();
}

async function slideOf(name: string, id: number): Promise<Slide> {
  const { css, blocks } = (await import(join(SLIDES, name))) as { css: string; blocks: Block[] };
  // This tag is both the key of the component and a placeholder in the slide's markup, which the
  // runtime finds by that key and replaces.
  const tag = `component-c${id}`;
  const template = {
    id,
    master_pagetemplate_id: 173851,
    master_dataset_id: 401076,
    meta: { papp_slug: 'kelvora' },
    pendle: { __build_js: { vuqapp_mobile: await bundle(`slides/${name}.store.ts`, 'pageCode') } },
    blocks: Object.fromEntries(blocks.map((block) => [block.key, block])),
  };
  return {
    components: { [tag]: { components: {}, slide: template, template: '<section></section>' } },
    components_layout: [{ key: `c${id}`, 'z-index': 1 }],
    css,
    template: `<div class="slide"><section><${tag}></${tag}></section></div>`,
  };
}

/** All that the app needs to show its web pages, as the text of `config/web-pages.json`. */
export async function buildWebPages() {
  const names = readdirSync(SLIDES)
    .filter((file) => file.endsWith('.store.ts'))
    .map((file) => file.replace('.store.ts', ''));
  const designs: Record<string, Slide> = {};
  // One after the other, because blocks take their keys from a shared counter while their modules
  // are imported: parallel imports could number them differently from build to build. The ids
  // follow the list too, 354001 for the first name, 354002 for the second.
  for (const [index, name] of names.entries()) designs[name] = await slideOf(name, FIRST_TEMPLATE_ID + index);

  const gradient = `linear-gradient(135deg, ${theme.accentGradient.join(', ')})`;
  const looks = Object.entries({ ...theme.colors, 'accent-gradient': gradient });
  const variables = looks.map(([name, look]) => `--${name}: ${look}`);
  const data = {
    baseTemplate: readFileSync(join(__dirname, 'page.html'), 'utf8').replace('@theme@', variables.join('; ')),
    blocksFiles: {
      'page_vuqapp.js': await bundle('runtime/main.ts'),
      'page_vuqapp_polyfill.js': await bundle('runtime/polyfill.ts'),
    },
    designs,
  };
  return format(JSON.stringify(data), { parser: 'json', printWidth: 110 });
}
