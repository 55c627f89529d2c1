/** The development server on this computer, as an Android emulator reaches it. */
export const standInUrl = 'http://10.0.2.2:8080';
