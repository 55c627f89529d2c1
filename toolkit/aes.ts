import cipher from 'crypto-js/aes';

export const AES = {
  /** Deciphered by `openssl enc -d -aes-256-cbc -md md5 -a -A`. */
  encrypt: (text: string, passphrase: string): string => cipher.encrypt(text, passphrase).toString(),
};
