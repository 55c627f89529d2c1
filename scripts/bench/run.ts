/*
 * Builds three variants of the app, serves each, measures them in pairs and prints a table of
 * ratios, some with goals. The copy must be made first, since the builds change files in the
 * working directory, and the empty app is built last because it replaces the entry file.
 */
import { startServer } from '@/dev-server/server';
import { buildEmptyApp, buildWithScreens, moveToCopy } from '@/scripts/bench/builds';
import { commits, firstVisits, starts, type Pair } from '@/scripts/bench/measures';

const SCREENS = 138;

const serve = async (webRoot: string) => (await startServer({ webRoot })).url;

/**
 * Keeps four significant digits, so a ratio of 1.0204 becomes 1.02 and meets a goal of 1.02.
 */
const round = (value: number) => Number(value.toPrecision(4));

/** Without a goal the measure is for information. */
function judge([base, compared]: Pair, goal?: number) {
  const ratio = round(compared / base);
  return { from: round(base), to: round(compared), ratio, ...(goal && { goal, met: ratio <= goal }) };
}

async function bench() {
  moveToCopy();
  const urls = [await serve(buildWithScreens(1)), await serve(buildWithScreens(SCREENS))];
  const emptyUrl = await serve(buildEmptyApp());
  console.log('Measuring …');
  const { modules, scriptTime } = await starts(urls);
  const toEmpty = await starts([emptyUrl, urls[0]!]);
  const results = {
    'ms for a commit on 500 rows, from React state to page store': judge(await commits(urls[0]!), 1.1),
    [`modules run until the first tab, from 1 to ${SCREENS} screens`]: judge(modules, 1.02),
    [`ms of script until the first tab, from 1 to ${SCREENS} screens`]: judge(scriptTime, 1.02),
    'modules run until the first tab, from an app of empty tabs': judge(toEmpty.modules, 1.9),
    'ms of script until the first tab, from an app of empty tabs': judge(toEmpty.scriptTime, 2.1),
    [`ms of a first visit until the first tab, from 1 to ${SCREENS} screens`]: judge(await firstVisits(urls)),
  };
  console.table(results);
  // A measure without a goal has no "met" and cannot fail the run. Exiting here also stops the
  // servers and triggers the removal of the copy.
  process.exit(Object.values(results).some(({ met }) => met === false) ? 1 : 0);
}

bench().catch((error) => {
  console.error(error);
  process.exit(1);
});
