import { PASSWORD, SMS_CODE } from '@/dev-server/members';
import { startServer } from '@/dev-server/server';
import { buildWebApp, WEB_ROOT } from '@/scripts/build-web';

const port = Number(process.env.PORT || 8080);

async function start() {
  buildWebApp();
  const { url } = await startServer({ port, webRoot: WEB_ROOT });
  console.log(`
Open ${url} in a browser.
Sign in as 13800000001, with the password ${PASSWORD} or the text message code ${SMS_CODE}.
Ctrl-C ends it.`);
}

start().catch((error: NodeJS.ErrnoException) => {
  const isBusy = error.code === 'EADDRINUSE';
  console.error(isBusy ? `Port ${port} is in use. Choose another: PORT=8090 npm start` : error.message);
  process.exitCode = 1;
});
