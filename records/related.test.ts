/*
 * Reads the sources beside it as text and fails when a field named like a related record is not
 * declared optional and nullable on one line.
 */
import { readdirSync, readFileSync } from 'node:fs';

const RELATED = /^ *(?:\w+__(?:toone|manytomany)|tomany__\w+).*$/gm;

test('each related record may be missing, so that the compiler asks for "?."', () => {
  const files = readdirSync(__dirname).filter((file) => !file.includes('.test.'));
  const fields = files.flatMap((file) => readFileSync(`${__dirname}/${file}`, 'utf8').match(RELATED) ?? []);
  expect(fields.length).toBeGreaterThan(20);
  expect(fields.filter((field) => !/\?: .* \| null;$/.test(field))).toEqual([]);
});
