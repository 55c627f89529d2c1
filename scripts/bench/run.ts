import { startServer } from '@/dev-server/server';
import { buildWithScreens, moveToCopy } from '@/scripts/bench/builds';
import { commits, firstVisits, starts, type Pair } from '@/scripts/bench/measures';

const SCREENS = 138;

async function serveWithScreens(count: number) {
  const { url } = await startServer({ webRoot: buildWithScreens(count) });
  return url;
}

const round = (value: number) => Number(value.toPrecision(4));

/** Without a goal the measure is for information. */
function judge([base, compared]: Pair, goal?: number) {
  const ratio = round(compared / base);
  return { from: round(base), to: round(compared), ratio, ...(goal && { goal, met: ratio <= goal }) };
}

async function bench() {
  moveToCopy();
  const urls = [await serveWithScreens(1), await serveWithScreens(SCREENS)];
  console.log('Measuring …');
  const { modules, scriptTime } = await starts(urls);
  const results = {
    'ms for a commit on 500 rows, from React state to page store': judge(await commits(urls[0]!), 1.1),
    [`modules run until the first tab, from 1 to ${SCREENS} screens`]: judge(modules, 1.02),
    [`ms of script until the first tab, from 1 to ${SCREENS} screens`]: judge(scriptTime, 1.02),
    [`ms of a first visit until the first tab, from 1 to ${SCREENS} screens`]: judge(await firstVisits(urls)),
  };
  console.table(results);
  process.exit(Object.values(results).some(({ met }) => met === false) ? 1 : 0);
}

bench().catch((error) => {
  console.error(error);
  process.exit(1);
});
