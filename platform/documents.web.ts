/*
 * Keeps documents in the browser's memory as blobs and finds them by name through a map of object
 * URLs. Saving and sharing look the URL up there, so a document has to be written or downloaded
 * first.
 */
import type { TransferProgress } from '@/platform/documents';

/** A page has no folder of its own: its files last as long as it is open. */
const documents = new Map<string, string>();

export const findDocument = (name: string) => documents.get(name);

function keep(name: string, content: Blob) {
  const uri = URL.createObjectURL(content);
  documents.set(name, uri);
  return uri;
}

export function writeDocument(name: string, text: string) {
  keep(name, new Blob([text]));
}

export async function downloadDocument(
  name: string,
  url: string,
  onProgress?: (progress: TransferProgress) => void,
) {
  const { ok, status, headers, body } = await fetch(url);
  if (!ok || !body) throw new Error(`HTTP ${status}`);
  // Without the header the total is -1, as `TransferProgress` lays down.
  const totalBytesExpectedToWrite = Number(headers.get('Content-Length') ?? -1);
  const parts: BlobPart[] = [];
  let totalBytesWritten = 0;
  const reader = body.getReader();
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    parts.push(part.value);
    totalBytesWritten += part.value.length;
    // With a length of 10 and parts of 6 and 4 bytes, the listener hears 6, then 10.
    onProgress?.({ totalBytesWritten, totalBytesExpectedToWrite });
  }
  // Stored only after the last part: a broken transfer adds no entry.
  return keep(name, new Blob(parts, { type: headers.get('Content-Type') ?? '' }));
}

/** The browser puts it where it puts all downloads. */
export async function saveDocumentToAlbum(name: string) {
  const link = document.createElement('a');
  link.href = documents.get(name)!;
  link.download = name;
  link.click();
}

export const shareDocument = saveDocumentToAlbum;
