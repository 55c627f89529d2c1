/*
 * Copies what is written to the console into a list in memory while a switch on the device is on.
 * Capture replaces the console methods by wrappers that print first, then add a line and announce
 * it through `logEvents`. Switching off puts the kept methods back but leaves the lines.
 */
import { Emitter } from '@/toolkit/emitter';
import { MMKV } from '@/toolkit/key-value-store';
import { MMKV_KEYS_APP } from '@/toolkit/keys';

const LEVELS = ['log', 'info', 'warn', 'error'] as const;
const MAX_LINES = 1000;

type Level = (typeof LEVELS)[number];
export interface LogLine {
  id: number;
  date: Date;
  level: Level;
  args: unknown[];
}

/** "log" tells of every change of the captured lines, "network" of the network log. */
export const logEvents = new Emitter();

const device = new MMKV();
const plainConsole: Partial<Record<Level, (...args: unknown[]) => void>> = {};
const lines: LogLine[] = [];
let lastId = 0;
let capturing = false;

export const getIsSaveLog = () => capturing;

/** The captured lines themselves, oldest first. */
export const getLogs = () => lines;

export function clearLogs() {
  // Emptied in place, since `getLogs` and the events hand out this very array.
  lines.length = 0;
  logEvents.emit('log', { logs: lines });
}

/** The switch outlasts a restart. */
export function enableSaveLog() {
  device.set(MMKV_KEYS_APP.enableSaveLog, 'true');
  startCapture();
}

export function disableSaveLog() {
  device.delete(MMKV_KEYS_APP.enableSaveLog);
  capturing = false;
  // Before the first capture `plainConsole` is empty, and this changes nothing.
  Object.assign(console, plainConsole);
}

function startCapture() {
  // A second round would keep the wrappers as the plain console, and switching off could not
  // remove them.
  if (capturing) return;
  capturing = true;
  for (const level of LEVELS) {
    const print = console[level];
    plainConsole[level] = print;
    console[level] = (...args: unknown[]) => {
      print(...args);
      addLine(level, args);
    };
  }
}

/**
 * Listeners of "log" run inside the console call, so they must not write to the captured console
 * themselves: each line would call them again.
 */
function addLine(level: Level, args: unknown[]) {
  lines.push({ id: ++lastId, date: new Date(), level, args });
  if (lines.length > MAX_LINES) lines.shift();
  logEvents.emit('log', { logs: lines });
}

// Takes up the remembered switch at import; it stands last because capture needs the constants and
// variables above.
if (device.getString(MMKV_KEYS_APP.enableSaveLog)) startCapture();
