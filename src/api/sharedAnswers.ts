/**
 * With poor reception people go on to the next tab, which asks for the same, before the first one has its answer.
 * After this time the answer may be lost, or others have changed what was asked for.
 */
const PATIENCE = 2000

/** The requests of one client that are on their way. */
export class SharedAnswers {
  private readonly running = new Map<string, { startedAt: number; answer: Promise<unknown> }>()

  /** Gives the answer of the same request when that was sent not long ago and is still on its way. */
  share(request: string, send: () => Promise<unknown>): Promise<unknown> {
    const known = this.running.get(request)
    if (known && Date.now() - known.startedAt < PATIENCE) return known.answer
    const entry = { startedAt: Date.now(), answer: send() }
    this.running.set(request, entry)
    const forget = () => {
      if (this.running.get(request) === entry) this.running.delete(request)
    }
    entry.answer.then(forget, forget)
    return entry.answer
  }

  /** After a change, an answer that is on its way may still be from before it. */
  stop() {
    this.running.clear()
  }
}
