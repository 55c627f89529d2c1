// A screen that dispatches an action it does not have goes on without a word to the member: here its test fails.
const notices = [];
const log = console.log;
console.log = (text, ...details) => {
  if (String(text).startsWith('函数不存在')) notices.push(text);
  else log(text, ...details);
};
afterEach(() => expect(notices.splice(0)).toEqual([]));
