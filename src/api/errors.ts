/** What went wrong below: a failed answer, another error, a short text. */
export type ErrorSource = unknown

export const getStatusOf = (source: ErrorSource): number | undefined => {
  const status = (source as { status?: unknown } | null | undefined)?.status
  return typeof status === 'number' && status !== 0 ? status : undefined
}

/** How a request ends that gets no answer. */
export const isNetworkFailure = (source: ErrorSource): source is TypeError => source instanceof TypeError

const getHttpErrorMessage = (source: ErrorSource, context?: string): string => {
  const suffix = context ? ` - ${context}` : ''
  const status = getStatusOf(source)
  if (status) return `Error HTTP ${status}${suffix}`
  return isNetworkFailure(source) ? `Failed To Fetch${suffix}` : `Error HTTP${suffix}`
}

export class ApplicationError extends Error {
  readonly source: ErrorSource

  constructor(message?: string, source?: ErrorSource) {
    super(message)
    this.source = source
  }

  getSource() {
    return this.source
  }
}

export class HttpError extends ApplicationError {
  readonly status: number | undefined
  body: unknown

  constructor(source: ErrorSource, context?: string) {
    super(getHttpErrorMessage(source, context), source)
    this.status = getStatusOf(source)
    this.body = undefined
  }

  setBody(body: unknown) {
    this.body = body
  }

  getBody() {
    return this.body
  }

  getStatus() {
    return this.status
  }
}

export class BadRequestError extends HttpError {}
export class AuthenticationError extends HttpError {}
export class PaymentRequiredError extends HttpError {}
export class NotFoundError extends HttpError {}
export class ConflictError extends HttpError {}
export class ServerUnavailableError extends HttpError {}
export class FailedToFetch extends HttpError {}

const kindByStatus: Record<number, typeof HttpError | undefined> = {
  400: BadRequestError,
  401: AuthenticationError,
  402: PaymentRequiredError,
  404: NotFoundError,
  409: ConflictError,
  422: ConflictError,
  503: ServerUnavailableError,
}

/** For requests that find nothing where nothing has been saved yet. */
export const ignoreNotFound = (error: unknown): null => {
  if (error instanceof NotFoundError) return null
  throw error
}

/** For a search before a save: whoever may not search, or finds it out of order, can still save. */
export const ignoreRefusal = (error: unknown): undefined => {
  if (getError(error) instanceof FailedToFetch) throw error
}

/** An error that has a status is wrapped again, so that the outer one names the request. */
export const getError = (source: ErrorSource, context?: string): ApplicationError => {
  const status = getStatusOf(source)
  if (status) return new (kindByStatus[status] ?? HttpError)(source, context)
  if (isNetworkFailure(source)) return new FailedToFetch(source, context)
  if (source instanceof ApplicationError) return source
  return new ApplicationError(source instanceof Error ? source.message : String(source), source)
}

export default getError
