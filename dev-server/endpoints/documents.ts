import { basename, extname } from 'node:path/posix';
import { Hono } from 'hono';
import { html } from 'hono/html';

const SAMPLE_TEXT = 'Sample document';

function preview(address: string, type: string) {
  if (/^(png|jpe?g|gif|webp|svg)$/i.test(type)) return html`<img src="${address}" alt="" />`;
  // All samples say the same. Browsers on phones cannot show a PDF file inside a page, and others may crash over it.
  if (/\/files\/sample\/.+\.pdf$/.test(address)) return html`<article>${SAMPLE_TEXT}</article>`;
  if (/^pdf$/i.test(type) && /^https?:/.test(address)) return html`<iframe src="${address}"></iframe>`;
  return html`<p>开发服务器只能预览图片和 PDF 文件</p>`;
}

/** Stands in for the online viewer of documents. */
export const documentRoutes = new Hono().get('/sarn/fapp/ionlyoffice', (c) => {
  const { url = '', file_type, title } = c.req.query();
  const name = basename(url.split('?', 1)[0]!);
  return c.html(html`
    <!doctype html>
    <meta name="viewport" content="width=device-width" />
    <title>${title || name}</title>
    <style>
      body {
        display: flex;
        flex-direction: column;
        box-sizing: border-box;
        height: 100vh;
        margin: 0;
        padding: 15px;
        gap: 15px;
        overflow: auto;
        font-family: sans-serif;
        color: #333;
        background: #f8f8f8;
      }
      h1 {
        margin: 0;
        font-size: 16px;
        overflow-wrap: anywhere;
      }
      iframe {
        flex: 1;
        border: 0;
      }
      article {
        box-sizing: border-box;
        aspect-ratio: 5 / 7;
        padding: 18% 10%;
        font-size: 20px;
        background: #fff;
        box-shadow: 0 1px 4px #0003;
      }
    </style>
    <h1>${title || name}</h1>
    ${preview(url, file_type || extname(name).slice(1))}
  `);
});

/** Every stored PDF file that nobody has uploaded. */
export const SAMPLE_PDF = `%PDF-1.4
1 0 obj <</Type /Catalog /Pages 2 0 R>> endobj
2 0 obj <</Type /Pages /Kids [3 0 R] /Count 1>> endobj
3 0 obj <</Type /Page /Parent 2 0 R /MediaBox [0 0 300 420] /Contents 4 0 R /Resources <</Font <</F 5 0 R>>>>>> endobj
4 0 obj <</Length 46>> stream
BT /F 20 Tf 70 340 Td (${SAMPLE_TEXT}) Tj ET
endstream endobj
5 0 obj <</Type /Font /Subtype /Type1 /BaseFont /Helvetica>> endobj
trailer <</Root 1 0 R>>
`;

/** Every stored archive that nobody has uploaded: one without files. */
export const EMPTY_ZIP = Buffer.from('PK\x05\x06'.padEnd(22, '\0'));
