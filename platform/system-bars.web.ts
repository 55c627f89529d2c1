/** Mobile browsers colour their own bar after the page. */
export function setStatusBar(_content: 'light' | 'dark', backgroundColor: string): void {
  let meta = document.querySelector<HTMLMetaElement>('meta[name="theme-color"]');
  if (!meta) {
    meta = document.createElement('meta');
    meta.name = 'theme-color';
    document.head.append(meta);
  }
  meta.content = backgroundColor;
}

// A browser draws no system navigation bar.
export function setSystemNavigationBar(): void {}
export function makeSystemNavigationBarTranslucent(): void {}
