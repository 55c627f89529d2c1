import { spawn } from 'node:child_process';
import { startServer } from '@/dev-server/server';

/** The app with live reload, beside the stand-in server. */
async function develop() {
  const { url } = await startServer();
  const expo = spawn('npm run expo -- start --web --localhost', {
    shell: true,
    stdio: 'inherit',
    env: { ...process.env, EXPO_PUBLIC_ROOT_URL: url },
  });
  expo.once('exit', () => process.exit());
}

// Ctrl-C reaches the Expo tool too, and its end is the end of all.
process.on('SIGINT', () => {});

void develop();
