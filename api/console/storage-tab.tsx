/*
 * Shows what the device store holds for the app's keys and the login keys, and the names of all
 * keys, as lines that can be copied. It is read once when the tab is mounted, so later changes
 * show only after the tab is opened again. The login keys can also be wiped, which ends the app.
 */
import { useState } from 'react';

import { formatUnknown } from '@/api/console/display-text';
import { Action, Bar, Line, Lines } from '@/api/console/parts';
import { showModal } from '@/api/ui-operations';
import { MMKVS } from '@/config/device-state';
import { exitApp } from '@/platform/exit-app';
import { MMKV_KEYS_APP, MMKV_KEYS_LOGIN } from '@/toolkit/keys';

/** The stored texts of some keys; those without one are left out. */
const readStored = (keys: Record<string, string>) =>
  Object.fromEntries(
    Object.values(keys).flatMap((key) => {
      const text = MMKVS.getString(key);
      // Only a missing key is left out; an empty text stays. flatMap removes one level of nesting,
      // so [[key, text]] adds one pair and [] adds none.
      return text === undefined ? [] : [[key, text]];
    }),
  );

/** The record that a text holds, so that its secrets can be told from the rest; any other text as it is. */
function recordIn(text: string): unknown {
  try {
    const value: unknown = JSON.parse(text);
    // A text such as "12345678901234567890" is valid JSON too, but as a number it would lose
    // digits, so it stays a text. Arrays and null pass as parsed.
    return typeof value === 'object' ? value : text;
  } catch {
    return text;
  }
}

const takeSnapshot = () => {
  const login = Object.entries(readStored(MMKV_KEYS_LOGIN)).map(([key, text]) => [key, recordIn(text)]);
  return {
    应用存储: formatUnknown(readStored(MMKV_KEYS_APP)),
    登录存储: formatUnknown(Object.fromEntries(login)),
    keys: formatUnknown(MMKVS.getAllKeys()),
  };
};

async function resetLogin() {
  const { confirm } = await showModal({
    title: '提示',
    content: '确定要重置登录信息吗？重置后需要重新打开 App 登录，是否继续？',
    confirmText: '立即退出',
  });
  if (!confirm) return;
  // The keys are deleted before the exit, and the app's own keys are left alone.
  for (const key of Object.values(MMKV_KEYS_LOGIN)) MMKVS.delete(key);
  exitApp();
}

export function BriscoStorage() {
  const [snapshot] = useState(takeSnapshot);
  return (
    <>
      <Bar>
        <Action name="重置登录" onClick={() => void resetLogin()} />
      </Bar>
      <Lines>
        {Object.entries(snapshot).map(([name, text]) => (
          <Line key={name} label={`${name}: `} text={text} />
        ))}
      </Lines>
    </>
  );
}
