/** A page cannot close itself, so it shows that the app has ended. */
export function exitApp(): void {
  const closed = document.createElement('main');
  const title = document.createElement('h1');
  const hint = document.createElement('p');
  const style = document.createElement('style');
  closed.id = 'app-closed';
  title.textContent = '应用已关闭';
  hint.textContent = '刷新页面可重新打开';
  // The app's elements are hidden, not removed: React still takes down dialogs that were open.
  style.textContent = `
    body > :not(#app-closed) { display: none !important; }
    #app-closed { position: fixed; inset: 0; display: grid; place-content: center; text-align: center; }
    #app-closed h1 { font-size: 18px; font-weight: 500; font-family: sans-serif; color: #333333; }
    #app-closed p { margin: 0; font-size: 14px; font-family: sans-serif; color: #999999; }`;
  document.head.append(style);
  closed.append(title, hint);
  document.body.append(closed);
}
