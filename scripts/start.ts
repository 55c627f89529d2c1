import { PASSWORD, SMS_CODE } from '@/dev-server/members';
import { startServer } from '@/dev-server/server';
import { buildWebApp, WEB_ROOT } from '@/scripts/build-web';

const port = Number(process.env.PORT || 8080);
/** For `npm run dev`, whose own tool shows the app, this is the server alone. */
const showsApp = !process.argv.includes('--server-only');

/** npm passes a signal on to its shell only, which would leave the server behind. */
function endWithShell() {
  const shell = process.ppid;
  setInterval(() => {
    if (process.ppid !== shell) process.exit();
  }, 500).unref();
}

async function start() {
  endWithShell();
  if (showsApp) buildWebApp();
  const { url } = await startServer({ port, webRoot: showsApp ? WEB_ROOT : undefined });
  if (showsApp) console.log(`\nOpen ${url} in a browser.`);
  console.log(`Sign in as 13800000001, with the password ${PASSWORD} or the text message code ${SMS_CODE}.
Ctrl-C ends it.`);
}

start().catch((error: NodeJS.ErrnoException) => {
  const isBusy = error.code === 'EADDRINUSE';
  console.error(isBusy ? `Port ${port} is in use. Choose another, such as PORT=8090.` : error.message);
  process.exitCode = 1;
});
