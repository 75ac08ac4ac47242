type Work = () => unknown;

const rounds = 15;

/** Runs both in turns, so that a busy machine slows both, and prints their best times. */
export async function compare(name: string, plain: Work, ours: Work): Promise<void> {
  let [plainMs, oursMs] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
  for (let round = 0; round < rounds; round += 1) {
    plainMs = Math.min(plainMs, await measureMs(plain));
    oursMs = Math.min(oursMs, await measureMs(ours));
  }
  const ratio = (oursMs / plainMs).toFixed(2);
  process.stdout.write(
    `${name}: ${ratio}x plain SQLite (${oursMs.toFixed(1)} ms against ${plainMs.toFixed(1)} ms)\n`,
  );
}

async function measureMs(work: Work): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}
