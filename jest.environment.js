const base = require('@react-native/jest-preset/jest/react-native-env.js');

// A worker takes longer to give back its memory than Jest waits for its end, which would then be taken for a leak.
if (process.argv[1].includes('jest-worker')) {
  process.on('exit', (code) => code === 0 && process.kill(process.pid, 'SIGKILL'));
}

// Each test file talks to a stand-in server of its own, over real HTTP. The preset replaces fetch with a mock of the
// native one, so Node's own is handed in beside it.
module.exports = class extends base {
  timers = [];

  constructor(config, context) {
    super(config, context);
    this.global.nodeFetch = globalThis.fetch;
    this.global.setTimeout = (run, delay, ...args) => {
      const timer = setTimeout(() => run(...args), delay);
      this.timers.push(timer);
      return timer;
    };
  }

  async setup() {
    await super.setup();
    const { startServer } = require('./dist/dev-server.js');
    this.server = await startServer();
    this.global.process.env.EXPO_PUBLIC_ROOT_URL = this.server.url;
    // Otherwise Expo replaces fetch once more, by its own native one.
    this.global.process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
  }

  async teardown() {
    // What the app still has planned, such as its beacons, ends with the test file.
    for (const timer of this.timers) clearTimeout(timer);
    this.server.close();
    await super.teardown();
  }
};
