/** In a browser the development server also serves the page itself. */
export const standInUrl = window.location.origin;
