/** Gives a function that runs one piece of work after the other, also when one of them fails. */
export const createQueue = () => {
  let last: Promise<unknown> = Promise.resolve()
  return (work: () => Promise<unknown>) => {
    last = last.then(work, work)
    return last
  }
}
