/** Parts of a screen that open together ask for the same. Later requests may be meant to see what changed since. */
const SAME_MOMENT = 1000

/** The requests of one client that are on their way. */
export class SharedAnswers {
  private readonly running = new Map<string, { startedAt: number; answer: Promise<unknown> }>()

  /** Gives the answer of the same request when that was sent a moment ago and is still on its way. */
  share(request: string, send: () => Promise<unknown>): Promise<unknown> {
    const known = this.running.get(request)
    if (known && Date.now() - known.startedAt < SAME_MOMENT) return known.answer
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
