import { NotFoundError } from './errors'

/**
 * With poor reception people go on to the next tab, which asks for the same, before the first one has its answer.
 * After this time the answer may be lost, or others have changed what was asked for.
 */
const PATIENCE = 2000
/** Whoever changes one thing after the other gets an answer all the same. */
const MOST_REPEATS = 2

const pause = () => new Promise((resolve) => setTimeout(resolve, PATIENCE))

/** The requests of one client that are on their way. */
export class SharedAnswers {
  private readonly running = new Map<string, { startedAt: number; answer: Promise<unknown> }>()
  /** Each ends with its change, or earlier where that is a slow one. */
  private readonly changes = new Set<Promise<unknown>>()
  private changeCount = 0

  /** Gives the answer of the same request when that was sent not long ago and is still on its way. */
  share(request: string, send: () => Promise<unknown>): Promise<unknown> {
    const known = this.running.get(request)
    if (known && Date.now() - known.startedAt < PATIENCE) return known.answer
    const entry = { startedAt: Date.now(), answer: this.read(send) }
    this.running.set(request, entry)
    const forget = () => {
      if (this.running.get(request) === entry) this.running.delete(request)
    }
    entry.answer.then(forget, forget)
    return entry.answer
  }

  /** What is asked for while something changes is asked for again: the answer may be from before, and would undo it. */
  private async read(send: () => Promise<unknown>) {
    let answer: unknown
    for (let repeats = 0; repeats <= MOST_REPEATS; repeats += 1) {
      const { changeCount } = this
      try {
        answer = await send()
      } catch (failure) {
        // An answer from before is better than none, unless what it tells of is gone.
        if (repeats === 0 || failure instanceof NotFoundError) throw failure
        break
      }
      if (repeats < MOST_REPEATS) await Promise.all(this.changes)
      if (changeCount === this.changeCount) break
    }
    return answer
  }

  /** Sends what changes the club's records. Nobody waits for an upload. */
  change(send: () => Promise<unknown>, isUpload = false): Promise<unknown> {
    const answer = send().finally(() => {
      this.changeCount += 1
      this.stop()
    })
    if (isUpload) return answer
    // Counted from the change's beginning, so that a screen's questions don't wait one after the other.
    const wait: Promise<unknown> = Promise.race([answer.catch(() => undefined), pause()]).then(() =>
      this.changes.delete(wait),
    )
    this.changes.add(wait)
    return answer
  }

  /** After a change, an answer that is on its way may still be from before it. */
  stop() {
    this.running.clear()
  }
}
