import { FailedToFetch } from './errors'

/** For what a person waits for. */
export const ANSWER_TIMEOUT = 30_000

/** Ends the wait, not the request: what arrives late may still count. */
export const answerWithin = <Result>(milliseconds: number, request: Promise<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(new FailedToFetch(new TypeError(), `No answer within ${milliseconds} ms`)),
      milliseconds,
    )
    request.then(resolve, reject).finally(() => clearTimeout(timer))
  })
