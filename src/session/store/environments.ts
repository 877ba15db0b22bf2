import type { APIClient } from '#/api/APIClient'
import { setBaseGatewayUri } from '#/api/auth'
import { settings } from '#/settings'

const environments = {
  prod: {
    baseUri: settings.baseUriProd,
    storageUris: settings.storageUrisProd,
    applicationId: settings.parseAppIdProd,
  },
  qa: { baseUri: settings.baseUriQa, storageUris: settings.storageUrisQa, applicationId: settings.parseAppIdQa },
}

/** The word under which tokens and registrations remember their environment. */
export type EnvironmentWord = keyof typeof environments

export const getEnvironment = (isQA: boolean) => environments[isQA ? 'qa' : 'prod']

export const getEnvironmentWord = (isQA: boolean): EnvironmentWord => (isQA ? 'qa' : 'prod')

/** The client tells it more surely than the session, whose flag may already be that of the next one. */
export const getEnvironmentWordOfClient = ({ baseUri }: Pick<APIClient, 'baseUri'>) =>
  getEnvironmentWord(baseUri !== environments.prod.baseUri)

export const pointClientAt = (dao: APIClient, isQA: boolean) => {
  const { baseUri, storageUris } = getEnvironment(isQA)
  dao.setBaseUri(baseUri)
  dao.setStorageUris(storageUris)
  setBaseGatewayUri(baseUri)
}
