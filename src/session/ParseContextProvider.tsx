/*
 * Runs the store of the remote configuration and shares its state and actions, together with the
 * feature records by id. It reads the foreground state, so it must lie below
 * `AppStateContextProvider`: without that, the context is null and taking `isActive` from it
 * throws.
 */
import type { ReactNode } from 'react'
import type { AppProducts } from '#/model/enums'
import { useLocalStore } from '#/store/useLocalStore'
import { useAppState } from './AppStateContext'
import { type FeatureStatus, ParseContext } from './ParseContext'
import { parseStore } from './remoteConfiguration/store'

/** Of two records for one feature the first one counts. */
const mapById = (records: FeatureStatus[]) =>
  Object.fromEntries([...records].reverse().map((record) => [record.featureId, record]))

type Props = { appProduct: AppProducts | null; children: ReactNode }

export const ParseContextProvider = ({ appProduct, children }: Props) => {
  const { isActive } = useAppState()
  const { state, actions, loadingMap, errorMap } = useLocalStore(parseStore, { appProduct, isActive })
  // Derived at each drawing rather than stored, so it can't disagree with the `featureUpdater`
  // list.
  const featureUpdaterMap = mapById(state.featureUpdater)
  return (
    <ParseContext value={{ ...state, ...actions, loadingMap, errorMap, featureUpdaterMap, appProduct }}>
      {children}
    </ParseContext>
  )
}
