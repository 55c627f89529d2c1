import { readFileSync } from 'node:fs';
import { Hono } from 'hono';

const PAGE = readFileSync('dev-server/rich-text.html', 'utf8');

/** The web page in which members write rich text, and which draws what they wrote. */
export const richTextRoutes = new Hono().get('/sarn/fapp/ilexical', (c) =>
  c.html(PAGE.replace('{mode}', c.req.query('mode') === 'preview' ? 'preview' : 'edit')),
);
