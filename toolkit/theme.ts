const accent = '#fa232f';

/** What a screen looks like wherever its own design says nothing. */
export const theme = {
  colors: {
    page: '#f8f8f8',
    card: '#ffffff',
    text: '#333333',
    quiet: '#999999',
    accent,
    /** The darker red of the tenant's own pages: home, login, works, enterprises. */
    brand: '#b21713',
    hairline: '#eeeeee',
  },
  /** For `gradient`. */
  accentGradient: [accent, '#f24d0c'],
  radius: 10,
} as const;
