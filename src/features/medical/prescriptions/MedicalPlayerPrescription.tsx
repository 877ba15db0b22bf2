/*
 * Shows one prescription and, to its author, header buttons for editing and deleting it. The local
 * store loads and deletes the record; this component turns its state into the header options and
 * the wrapper's loading, error and empty views. Refreshing calls the same load action again.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { HeaderEditDelete } from '../HeaderEditDelete'
import { useMedicalRights } from '../useMedicalRights'
import { askToDeletePrescription } from './askToDeletePrescription'
import { MedicalPlayerPrescriptionView } from './MedicalPlayerPrescriptionView'
import { playerPrescriptionConfig } from './prescriptionStore'

/**
 * Defined outside the component, so the store gets the same function at each render.
 */
const leave = () => Navigation.onPop()

/** One prescription. Only who has written it may change it. */
export const MedicalPlayerPrescription = (ids: { userId: string; prescriptionId: string }) => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { dao, accountSubscriptionId, connectedUserId } = useSdk()
  const { reloadPrescriptions, onSetReloadValue } = useNavigatorContext()
  const { hasMedicalPermissions } = useMedicalRights(ids.userId)
  const { state, actions, loadingMap, errorMap } = useLocalStore(playerPrescriptionConfig, {
    ...ids,
    dao,
    accountSubscriptionId,
    reloadPrescriptions,
    onSetReloadValue,
    onGoBack: leave,
  })
  const { prescription } = state

  const edit = useEffectEvent(() => Navigation.onNavigate('MedicalPrescriptionWizard', ids))
  // The request is sent from the callback given to askToDeletePrescription, not by the button
  // press itself.
  const remove = useEffectEvent(() => askToDeletePrescription(() => actions.onDeleteUserPrescription().catch(noOp)))
  // Until the prescription is there, its author's id is undefined and could equal an undefined
  // connectedUserId; the Boolean test rules that out.
  const isOwn = hasMedicalPermissions && Boolean(prescription) && prescription?.createdBy?.id === connectedUserId
  const isBusy = Boolean(loadingMap.onGetUserPrescription || loadingMap.onDeleteUserPrescription)
  // The header lies outside this component's own output, so it has to be set anew when ownership
  // or the busy state changes. The two handlers are effect events, which see the latest values and
  // so are not dependencies.
  useEffect(() => {
    Navigation.onSetOptions(navigation, {
      headerRight: () =>
        isOwn && <HeaderEditDelete disabled={isBusy} onEdit={() => edit()} onDelete={() => remove()} />,
    })
  }, [navigation, isOwn, isBusy])

  return (
    <ViewWrapper
      hasScrollView
      isLoading={isBusy}
      showError={Boolean(errorMap.onGetUserPrescription)}
      isEmpty={!prescription}
      onRefresh={() => actions.onGetUserPrescription().catch(noOp)}
    >
      {prescription && (
        <MedicalPlayerPrescriptionView prescription={prescription} hasMedicalPermissions={hasMedicalPermissions} />
      )}
    </ViewWrapper>
  )
}
