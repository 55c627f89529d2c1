/*
 * Serves a chat page for one of the sample assistants, chosen by the id in the query. The
 * conversation runs wholly in the browser: sending the form adds the question, empties the input
 * and, 600 ms later, adds the fixed answer, without a request to the server. The html template
 * escapes the app's name, and the script writes through textContent, so both names and questions
 * show as plain text.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { aiApps } from '@/dev-server/samples/ai';
import { theme } from '@/toolkit/theme';

/** The web page of an assistant. It has one answer to everything. */
export const aiRoutes = new Hono().get('/sarn/fapp/ai', (c) => {
  // Query values are text, so "3" must become 3 to match. A missing id becomes NaN, which equals
  // nothing, and ends in the 404 like an unknown one.
  const app = aiApps.find(({ id }) => id === Number(c.req.query('id')));
  if (!app) return c.notFound();
  // The body fills the screen as a column in which main takes the spare height and scrolls, so the
  // form stays at the bottom.
  return c.html(html`
    <!doctype html>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    <title>${app.name}</title>
    <style>
      body {
        display: flex;
        flex-direction: column;
        height: 100dvh;
        margin: 0;
        font: 14px/1.6 sans-serif;
        color: #333;
        background: #f8f8f8;
      }
      main {
        flex: 1;
        display: flex;
        flex-direction: column;
        align-items: start;
        gap: 12px;
        padding: 15px;
        overflow: auto;
      }
      p {
        max-width: 80%;
        margin: 0;
        padding: 8px 12px;
        border-radius: 10px;
        overflow-wrap: anywhere;
        background: #fff;
      }
      .mine {
        align-self: end;
        color: #fff;
        background: ${theme.colors.accent};
      }
      form {
        display: flex;
        gap: 10px;
        padding: 10px;
        background: #fff;
      }
      input {
        flex: 1;
        min-width: 0;
      }
      input,
      button {
        height: 36px;
        padding: 0 15px;
        border: 0;
        border-radius: 18px;
        font: inherit;
        background: #f2f2f2;
      }
    </style>
    <main><p>您好，我是${app.name}，请问有什么可以帮您？</p></main>
    <form>
      <input name="question" placeholder="输入您的问题" required autocomplete="off" />
      <button>发送</button>
    </form>
    <script>
      const main = document.querySelector('main');
      function say(text, className) {
        main.append(Object.assign(document.createElement('p'), { textContent: text, className }));
        main.lastChild.scrollIntoView();
      }
      document.querySelector('form').onsubmit = (event) => {
        event.preventDefault();
        say(event.target.question.value, 'mine');
        event.target.reset();
        setTimeout(say, 600, '这是开发服务器的固定回答：正式环境由 AI 应用回答您的问题。', '');
      };
    </script>
  `);
});
