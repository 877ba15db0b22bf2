import { FailedToFetch } from './errors'

/** For what a person waits for. */
export const ANSWER_TIMEOUT = 30_000

/** Some platforms wait for an answer for ever. */
export const answerWithin = <Result>(milliseconds: number, request: Promise<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(new FailedToFetch(new TypeError(), `No answer within ${milliseconds} ms`)),
      milliseconds,
    )
    request.then(resolve, reject).finally(() => clearTimeout(timer))
  })
