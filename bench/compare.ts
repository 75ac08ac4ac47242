type Work = () => unknown;

const rounds = 15;
/** Shorter work is repeated within a round, since a clock tells little about microseconds. */
const roundMs = 5;

/** Runs both in turns, so that a busy machine slows both, and prints their best times. */
export async function compare(name: string, plain: Work, ours: Work): Promise<void> {
  const repeats = Math.ceil(roundMs / (await measureMs(ours)));
  let [plainMs, oursMs] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
  for (let round = 0; round < rounds; round += 1) {
    plainMs = Math.min(plainMs, await measureMs(plain, repeats));
    oursMs = Math.min(oursMs, await measureMs(ours, repeats));
  }
  const ratio = (oursMs / plainMs).toFixed(2);
  print(`${name}: ${ratio}x plain SQLite (${format(oursMs)} against ${format(plainMs)})`);
}

/** Prints the best time of a few runs. */
export async function measure(name: string, targetMs: number, work: Work): Promise<void> {
  let ms = Number.POSITIVE_INFINITY;
  for (let round = 0; round < 5; round += 1) ms = Math.min(ms, await measureMs(work));
  print(`${name}: ${format(ms)} (meant to stay below ${targetMs} ms)`);
}

async function measureMs(work: Work, repeats = 1): Promise<number> {
  const start = performance.now();
  for (let run = 0; run < repeats; run += 1) await work();
  return (performance.now() - start) / repeats;
}

function format(ms: number): string {
  return `${Number(ms.toPrecision(3))} ms`;
}

function print(line: string) {
  process.stdout.write(`${line}\n`);
}
