import { FailedToFetch, getError } from '#/api/errors'
import { isSame } from '#/model/mergeChanges'

/** To be kept after a failed creation, until the next try: without an answer the record may be there all the same. */
export const getLostInput = <Input>(error: unknown, input: Input): Input | null =>
  getError(error) instanceof FailedToFetch ? input : null

export const findLostRecord = async <Stored, Input>(
  lost: Input | null,
  load: () => PromiseLike<Stored[]>,
  toInput: (stored: Stored) => Input,
): Promise<Stored | undefined> => (lost ? (await load()).find((stored) => isSame(toInput(stored), lost)) : undefined)
