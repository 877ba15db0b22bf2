/** Only shows that every case still runs, whatever its time: for machines whose speed says nothing. */
export const isTrial = Boolean(process.env.BENCH_TRIAL)

const time = (work: () => void) => {
  const start = performance.now()
  work()
  return performance.now() - start
}

/**
 * How long the work takes, as a multiple of a reference. Both run in turns, so a busy machine slows both, and the best
 * run of each counts, since other work only ever adds to it.
 */
export const compare = (name: string, work: () => void, reference: () => void, runs = isTrial ? 1 : 15) => {
  const times = Array.from({ length: runs }, () => [time(work), time(reference)])
  const [best, bestReference] = [0, 1].map((side) => Math.min(...times.map((pair) => pair[side])))
  console.log(`  ${name}: ${best.toFixed(1)} ms, reference ${bestReference.toFixed(1)} ms`)
  return best / bestReference
}

export const expectAtMost = (name: string, value: number, limit: number) => {
  const text = `${name}: ${value.toFixed(2)}, at most ${limit}`
  if (value > limit && !isTrial) throw new Error(text)
  console.log(`  ${text}`)
}
