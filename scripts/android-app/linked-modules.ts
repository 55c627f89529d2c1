import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

interface ExpoPackages {
  modules: { projects: { sourceDir: string }[] }[];
}
interface OtherPackages {
  dependencies: Record<string, { platforms: { android: { sourceDir: string } | null } }>;
}

/** Asks the tool that tells Gradle what to build into the app. */
function autolinking<T>(command: string): T {
  const tool = 'node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js';
  const json = execFileSync(process.execPath, [tool, command, '--platform', 'android', '--json']);
  return JSON.parse(json.toString()) as T;
}

function sourceFolders() {
  const expo = autolinking<ExpoPackages>('resolve').modules.flatMap(({ projects }) => projects);
  const others = Object.values(autolinking<OtherPackages>('react-native-config').dependencies);
  return [
    'node_modules/react-native/ReactAndroid',
    ...expo.map(({ sourceDir }) => sourceDir),
    ...others.flatMap(({ platforms }) => platforms.android?.sourceDir ?? []),
  ];
}

/** Tells whether a native module is in the app, by the native sources that are built into it. */
export function linkedModules() {
  const sources = sourceFolders()
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
    )
    .filter((file) => /\.(kt|java)$/.test(file))
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n');
  // A module gives its name as a text, or extends a class that is made from its name; those in C++ end with "Cxx".
  return (name: string) =>
    name.endsWith('Cxx') ||
    sources.includes(`"${name}"`) ||
    new RegExp(`\\b(Native)?${name}(Android)?Spec\\b`).test(sources);
}
