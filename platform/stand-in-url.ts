/** The development server on this computer: `npm run android` leads the phone's own port there. */
export const standInUrl = 'http://127.0.0.1:8080';
