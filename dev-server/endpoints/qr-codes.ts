import { readFileSync } from 'node:fs';
import { Hono } from 'hono';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

// Otherwise it would be loaded from a public site.
const writer = 'node_modules/zxing-wasm/dist/writer/zxing_writer.wasm';
prepareZXingModule({ overrides: { wasmBinary: readFileSync(writer) } });

/** Draws QR codes, black on white whatever colours are asked for. */
export const qrCodeRoutes = new Hono().get('/store/qrcode/', async (c) => {
  const { data = '', border, width } = c.req.query();
  const { image } = await writeBarcode(data, { scale: -Number(width || 480), addQuietZones: border !== '0' });
  return image ? c.body(image.stream(), 200, { 'Content-Type': 'image/png' }) : c.notFound();
});
