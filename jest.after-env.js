// Begins each test file, once Jest's own functions are there.
const { configure } = require('@testing-library/react-native');

// In a run of all tests, as CI does, what a test waits for may take its time.
const isWholeRun = process.env.npm_lifecycle_event === 'test';
configure({ asyncUtilTimeout: isWholeRun ? 30_000 : 5_000 });

// Tests reach the stand-in server over real HTTP.
globalThis.fetch = globalThis.nodeFetch;
globalThis.XMLHttpRequest = require('./testing/xml-http-request').XMLHttpRequest;

// A screen that dispatches an action it does not have goes on without a word to the member: here its test fails.
const notices = [];
const log = console.log;
console.log = (text, ...details) => {
  if (String(text).startsWith('函数不存在')) notices.push(text);
  else log(text, ...details);
};
afterEach(() => expect(notices.splice(0)).toEqual([]));
