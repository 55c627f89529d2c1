/** A script that gives a record to one of the server's web pages, to be run before the page itself. */
export const handToPage = (record: object) =>
  `window.injectedJavaScriptBeforeContentLoadedData = ${JSON.stringify(record)};`;
