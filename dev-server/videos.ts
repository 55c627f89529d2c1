import { readFileSync } from 'node:fs';

/** Waves at dusk: every stored video that nobody has uploaded. */
export const SAMPLE_VIDEO = new Blob([readFileSync('dev-server/samples/waves.mp4')]);

/** Players ask for parts: in a video that comes only whole, browsers cannot go back to the start. */
export function videoReply(video: Blob, range = '') {
  const headers = { 'Content-Type': 'video/mp4', 'Accept-Ranges': 'bytes' };
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  if (!from) return new Response(video, { headers });
  const start = Number(from);
  const end = Math.min(Number(to || Infinity), video.size - 1);
  return new Response(video.slice(start, end + 1), {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${start}-${end}/${video.size}` },
  });
}
