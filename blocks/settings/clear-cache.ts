import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Empties what pages have stored on the device; sign-in and language stay. True once it is gone; a failure is told. */
export async function clearCache(p: ZovurVuqProxy) {
  try {
    await p.clearStorage();
    return true;
  } catch (error) {
    console.error('clearCache', error);
    p.alert('提示', '操作错误！');
    return false;
  }
}
