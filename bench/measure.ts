/** The median time of several runs in milliseconds, after one to warm up. */
export const measure = (name: string, work: () => void, runs = 9) => {
  work()
  const times = Array.from({ length: runs }, () => {
    const start = performance.now()
    work()
    return performance.now() - start
  }).sort((one, other) => one - other)
  const median = times[Math.floor(runs / 2)]
  console.log(`  ${name}: ${median.toFixed(1)} ms`)
  return median
}

export const expectAtMost = (name: string, value: number, limit: number) => {
  const text = `${name}: ${value.toFixed(2)}, at most ${limit}`
  if (value > limit) throw new Error(text)
  console.log(`  ${text}`)
}
