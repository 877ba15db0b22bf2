import { downloadFile } from '#/platform/downloadFile'
import type { APIClient } from './APIClient'
import { getError } from './errors'
import { createWatch } from './restTransport'
import { signAddress } from './signAddress'

/** The content of a stored file, which may take as long as it goes on coming and the session lasts. */
export const loadFile = async (dao: APIClient, address: string): Promise<Blob> => {
  await dao.preHandler()
  const { signal, ...watch } = createWatch()
  dao.ended.addEventListener('abort', watch.abort)
  watch.restart()
  try {
    return await downloadFile(signAddress(address, dao), { signal, onProgress: () => watch.restart() })
  } catch (failure) {
    throw getError(signal.aborted ? new TypeError('No answer in time') : failure)
  } finally {
    watch.stop()
    dao.ended.removeEventListener('abort', watch.abort)
  }
}
