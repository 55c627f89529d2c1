/** Texts travel as UTF-8 in standard Base64. */
export const Uint8ArrayToBase64 = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

/**
 * `atob` gives one character for each byte, with a code from 0 to 255.
 */
export const base64ToUint8Array = (text: string) =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

/**
 * `btoa` throws on characters above 255, hence the UTF-8 bytes: "é" becomes C3 A9, then "w6k=".
 */
export const base64Encode = (text: string) => Uint8ArrayToBase64(new TextEncoder().encode(text));

export const base64Decode = (text: string) => new TextDecoder().decode(base64ToUint8Array(text));
