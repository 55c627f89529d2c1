/*
 * Checks the order, removal, nesting and leak warning of `Emitter`. Each listener writes its name
 * and the value it got into `heard`, so one array shows who ran, when and with what; both
 * variables are made anew before each test.
 */
import { Emitter } from '@/toolkit/emitter';

let emitter: Emitter;
let heard: string[];
const listener = (name: string) => (value: string) => void heard.push(`${name}:${value}`);

beforeEach(() => {
  emitter = new Emitter();
  heard = [];
});

test('listeners run in order, one-time ones once, and removal takes only what was registered under that name', () => {
  const first = listener('first');
  emitter.on('a', first);
  emitter.once('a', listener('once'));
  emitter.addListener('a', listener('last'));
  emitter.removeListener('b', first);
  // Equal code is not the same function: removal goes by identity, so this takes nothing away and
  // `first` still hears "1".
  emitter.removeListener('a', listener('first'));

  expect(emitter.emit('a', '1')).toBe(true);
  emitter.removeListener('a', first);
  emitter.emit('a', '2');

  expect(heard).toEqual(['first:1', 'once:1', 'last:1', 'last:2']);
  expect(emitter.emit('b', '3')).toBe(false);
});

test('an emit inside an emit ends first, runs no one-time listener twice, and a new listener waits for the next', () => {
  // The outer emit walks the three listeners it began with. This one is already removed when it
  // runs, so the inner emit reaches `once`, `last` and `new`; back outside, `once` is gone and
  // skipped, and only `last` hears "1".
  emitter.once('a', (value: string) => {
    emitter.on('a', listener('new'));
    emitter.emit('a', `${value}.1`);
  });
  emitter.once('a', listener('once'));
  emitter.on('a', listener('last'));

  emitter.emit('a', '1');

  expect(heard).toEqual(['once:1.1', 'last:1.1', 'new:1.1', 'last:1']);
});

test('more than a thousand listeners are warned of once and all run', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // The 1001st and the 1002nd both exceed the limit, so a warning for each would show as two
  // calls.
  for (let i = 0; i < 1002; i += 1) emitter.on('a', listener('one'));
  emitter.emit('a', '1');
  expect(heard).toHaveLength(1002);
  expect(warn).toHaveBeenCalledTimes(1);
});
