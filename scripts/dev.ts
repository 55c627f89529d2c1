import { spawn } from 'node:child_process';

const port = process.env.PORT || '8080';

/** The app with live reload, beside the stand-in server, which starts anew after a change of its own. */
function develop() {
  const env = { ...process.env, PORT: port, EXPO_PUBLIC_ROOT_URL: `http://127.0.0.1:${port}` };
  // Keys are for the Expo tool.
  const server = spawn(
    process.execPath,
    ['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'scripts/start.ts', '--server-only'],
    { stdio: ['ignore', 'inherit', 'inherit'], env },
  );
  const expo = spawn('npm run expo -- start --web --localhost', { shell: true, stdio: 'inherit', env });
  expo.once('exit', () => {
    server.kill();
    process.exit();
  });
}

// Ctrl-C reaches the Expo tool too, and its end is the end of all.
process.on('SIGINT', () => {});

develop();
