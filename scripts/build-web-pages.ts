/*
 * Replaces config/web-pages.json with the text that buildWebPages resolves to.
 */
import { writeFileSync } from 'node:fs';
import { buildWebPages } from '@/web-pages/build';

void buildWebPages().then((text) => writeFileSync('config/web-pages.json', text));
