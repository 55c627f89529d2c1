/*
 * Gets the journeys a browser and a fresh build of the app. The path of Chromium is left in the
 * environment, where the launch of the browser reads it.
 */
import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
// This file is loaded before the "@/" paths are known.
import { buildWebApp } from '../scripts/build-web';

const findChromium = () =>
  process.env.PATH?.split(delimiter)
    .map((folder: string) => join(folder, 'chromium'))
    .find(existsSync);

function installChromium() {
  // It installs only on a Debian system and as root; elsewhere it ends the whole run with a hint.
  if (!existsSync('/etc/debian_version') || process.getuid?.() !== 0) {
    console.error('The journeys need Chromium: install it, or name its program in CHROMIUM.');
    process.exit(1);
  }
  const install = 'apt-get install --yes --no-install-recommends chromium fonts-wqy-microhei';
  execSync(`apt-get update && DEBIAN_FRONTEND=noninteractive ${install}`, { stdio: 'inherit' });
  return '/usr/bin/chromium';
}

/** Runs once, before the first journey. */
export default function prepareJourneys() {
  // A path already set wins, then the first chromium on the PATH; the installation comes last.
  process.env.CHROMIUM ||= findChromium() ?? installChromium();
  buildWebApp();
}
