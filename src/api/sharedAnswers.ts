import { NotFoundError } from './errors'

/**
 * With poor reception people go on to the next tab, which asks for the same, before the first one has its answer.
 * After this time the answer may be lost, or others have changed what was asked for.
 */
const PATIENCE = 2000
/**
 * Who asks after a change was sent mostly gets what it has made. So a slow change holds him up for less time, in which a
 * screen still opens as people expect.
 */
const PATIENCE_AFTER_CHANGE = 1200
/** Whoever changes one thing after the other gets an answer all the same. */
const MOST_REPEATS = 2

type Change = { startedAt: number; end: Promise<unknown> }

/** The requests of one client that are on their way. */
export class SharedAnswers {
  private readonly running = new Map<string, { startedAt: number; answer: Promise<unknown> }>()
  private readonly changes = new Set<Change>()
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
      const askedAt = Date.now()
      try {
        answer = await send()
      } catch (failure) {
        // An answer from before is better than none, unless what it tells of is gone.
        if (repeats === 0 || failure instanceof NotFoundError) throw failure
        break
      }
      if (repeats < MOST_REPEATS) await this.waitForChanges(askedAt)
      if (changeCount === this.changeCount) break
    }
    return answer
  }

  /** The time counts from a change's beginning, so that a screen's questions don't wait one after the other. */
  private waitForChanges(askedAt: number) {
    const waits = [...this.changes].map(({ startedAt, end }) => {
      const patience = askedAt > startedAt ? PATIENCE_AFTER_CHANGE : PATIENCE
      const rest = startedAt + patience - Date.now()
      return rest > 0 && Promise.race([end, new Promise((resolve) => setTimeout(resolve, rest))])
    })
    return Promise.all(waits)
  }

  /** Sends what changes the club's records. Nobody waits for an upload. */
  change(send: () => Promise<unknown>, isUpload = false): Promise<unknown> {
    const answer = send().finally(() => {
      this.changes.delete(change)
      this.changeCount += 1
      this.stop()
    })
    const change = { startedAt: Date.now(), end: answer.catch(() => undefined) }
    if (!isUpload) this.changes.add(change)
    return answer
  }

  /** After a change, an answer that is on its way may still be from before it. */
  stop() {
    this.running.clear()
  }
}
