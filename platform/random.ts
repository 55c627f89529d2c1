import { getRandomValues, randomUUID } from 'expo-crypto';

// The phone's script engine has no `crypto`, and the cipher looks for it once, when it loads.
globalThis.crypto ??= { getRandomValues, randomUUID } as unknown as Crypto;
