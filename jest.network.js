// Tests reach the stand-in server over real HTTP.
globalThis.fetch = globalThis.nodeFetch;
globalThis.XMLHttpRequest = require('./testing/xml-http-request').XMLHttpRequest;
