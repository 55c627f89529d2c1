/** A browser keeps the text in memory, without a name. */
export function createTextFile(_name: string, text: string) {
  const uri = URL.createObjectURL(new Blob([text]));
  return { uri, delete: () => URL.revokeObjectURL(uri) };
}
