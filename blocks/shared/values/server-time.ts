/** The server writes times as a clock in China shows them, to the millisecond and without a zone. */

const HOUR = 3_600_000;

const write = (clock: number) => new Date(clock).toISOString().slice(0, -1);

/** What the clock shows, as if it stood in Greenwich; not every device reads fractions longer than this. */
const read = (time: string) => Date.parse(`${time.slice(0, 23)}Z`);

export const serverNow = () => write(Date.now() + 8 * HOUR);

export const addHours = (time: string, hours: number) => write(read(time) + hours * HOUR);

export const tomorrowAt = (hour: number) => addHours(`${serverNow().slice(0, 10)}T00:00:00.000`, 24 + hour);

/** In milliseconds; below 0 once the time has passed. */
export const timeLeft = (time: string) => read(time) - read(serverNow());

/** A time that was never set is missing or lies in 1970. */
export const isSet = (time: string | null | undefined) => Boolean(time && time > '1971');
