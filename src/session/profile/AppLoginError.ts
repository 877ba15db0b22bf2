import type { LoginErrorSource } from '#/model/enums'

/** The selected account cannot be used; `source` tells why. */
export class AppLoginError extends Error {
  readonly source: LoginErrorSource

  constructor(source: LoginErrorSource) {
    super(source)
    this.name = 'AppLoginError'
    this.source = source
  }
}
