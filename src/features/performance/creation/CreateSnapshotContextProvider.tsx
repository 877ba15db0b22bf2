/*
 * Creates the wizard's store and publishes it to the panels below. Session data, the navigator's
 * reload setter and the status loader are fed into the store as props, and what comes out is
 * flattened into one value. The templates and statuses are also turned into select descriptions
 * here, so that the panels need not know which action loads which list.
 */
import type { ReactNode } from 'react'
import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { getStatusOptionsOfType } from '#/club/performance/snapshotOptions'
import { translate } from '#/i18n/toolkit'
import { GenericStatusType } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { CreateSnapshotContext } from './CreateSnapshotContext'
import { CreateSnapshotconfig, type CreateSnapshotInputs } from './createSnapshotStore'

type Props = CreateSnapshotInputs & { onLeave: () => void; children: ReactNode }

export const CreateSnapshotContextProvider = ({ children, ...inputs }: Props) => {
  const { dao, accountSubscriptionId, locale } = useSdk()
  const { onSetReloadValue } = useNavigatorContext()
  // The statuses live in an account-wide context, not in the wizard's store. The store only
  // triggers their loading, and the options below are computed from this copy.
  const { statuses, onLazyGetAccountGenericStatuses } = useAccountGenericStatuses((store) => ({
    statuses: store.accountGenericStatuses?.statuses,
    onLazyGetAccountGenericStatuses: store.onLazyGetAccountGenericStatuses,
  }))
  const { state, actions, ...maps } = useLocalStore(CreateSnapshotconfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    locale,
    onSetReloadValue,
    onLazyGetAccountGenericStatuses,
  })
  const { loadingMap, errorMap } = maps
  // Scouting reports and performance reports have separate sets of statuses; this decides which
  // set the select offers.
  const statusType = state.isScouting ? GenericStatusType.SnapshotScouting : GenericStatusType.SnapshotHpt
  // Later spreads win, so a state field replaces an input of the same name. Templates fall into
  // two groups, favourites with order 0 and the others with order 1, and the label 'others' is
  // requested in its plural form with a count of 2.
  const value = {
    ...inputs,
    ...state,
    ...actions,
    ...maps,
    dashboardTemplatesSelect: {
      error: Boolean(errorMap.onGetDashboardTemplates),
      loading: Boolean(loadingMap.onGetDashboardTemplates),
      options: state.dashboardTemplates.map(({ id, label, isFavorite }) => ({
        value: id,
        label,
        groupId: isFavorite ? translate('favorite') : translate('others', { count: 2 }),
        groupOrder: isFavorite ? 0 : 1,
      })),
      // The statuses wait for the templates.
      retryFunc: () => actions.onInit(),
    },
    dashboardStatusSelect: {
      error: Boolean(errorMap.onGetStatuses),
      loading: Boolean(loadingMap.onGetStatuses),
      options: getStatusOptionsOfType(statuses, statusType),
      // The select calls this without waiting for a result, so the rejection is swallowed here;
      // the failure itself is read from errorMap.
      retryFunc: () => actions.onGetStatuses().catch(noOp),
    },
  }
  return (
    <StoreProvider context={CreateSnapshotContext} value={value}>
      {children}
    </StoreProvider>
  )
}
