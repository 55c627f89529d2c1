// Runs in the page before the app's script, and watches the app start.
globalThis.modulesRun = 0;

let define;
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set(bundlersOwn) {
    define = (module, ...rest) => {
      const counted = (...parts) => {
        globalThis.modulesRun += 1;
        module(...parts);
      };
      bundlersOwn(counted, ...rest);
    };
  },
});

globalThis.firstTab = new Promise((resolve) => {
  new MutationObserver((_, observer) => {
    if (!document.querySelector('[role=tab]')) return;
    observer.disconnect();
    // React stops here: what it does next is no part of the start.
    MessagePort.prototype.postMessage = () => {};
    resolve({ time: performance.now(), modules: globalThis.modulesRun });
  }).observe(document, { childList: true, subtree: true });
});
