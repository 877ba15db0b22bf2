/*
 * Runs the list's store against the actual documents store, with a client whose requests the test
 * answers or refuses. One document loads, then the request for new filters fails. The map must
 * hold nothing afterwards, or the old document would pass for a result of the new filters.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { FileContext, FileType } from '#/model/enums'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { configDocuments, type DocumentsProps } from '../documentsStore'
import { actionsDocumensList } from './documentsListStore'

test('when new filters get no answer, no document of the former ones stays', async () => {
  const { dao, sent } = createTestClient()
  const documents = createStore(configDocuments, {
    dao,
    accountSubscriptionId: 'a',
    featureAccess: defaultAppConfiguration,
  } as DocumentsProps)
  const { actions } = createStore(actionsDocumensList, {
    ...documents.actions,
    entity: { type: FileType.Player, context: FileContext.Hpt },
    enabledFilters: true,
    list: undefined,
  })
  // A key left with an undefined list would add an undefined entry, so the last check wants the
  // key gone or its list empty.
  const getShown = () => Object.values(documents.getView().state.documentsMap).flatMap((list) => list?.documents)

  // Awaited only after the answer, since the promise can't settle before it.
  const first = actions.onInit()
  sent[0]?.answer({ files: [{ id: 'hotel' }], total: 1, count: 1 })
  await first
  expect(getShown()).toHaveLength(1)

  const filtering = actions.onFiltersChange({ startDate: dayjs(), endDate: dayjs(), types: [FileType.Training] })
  sent[1]?.refuse()
  await filtering
  expect(getShown()).toEqual([])
})
