export async function albumPermission(): Promise<'undetermined' | 'granted' | 'denied'> {
  return 'granted';
}

export async function askAlbumPermission(): Promise<boolean> {
  return true;
}

/** Browsers save a picture of another site only when the page hands them its content. */
export async function saveToAlbum(url: string, fileName: string): Promise<void> {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`HTTP ${response.status}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await response.blob());
  link.download = fileName;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
