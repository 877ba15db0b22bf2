/*
 * Stands between the consultation's store and its tabs. While the consultation is read or deleted
 * it shows a spinner, after a failed read an error with a retry and a way out, and otherwise the
 * tabs. Besides that it works out from the user's rights, the store and the provider's state
 * whether editing and deleting are offered, and puts the buttons in the screen's header.
 */
import type { NavigationProp } from '@react-navigation/native'
import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { StyleSheet } from 'react-native'
import { useMedical } from '#/club/medical/MedicalContext'
import { computeConsultationUserPermissions } from '#/club/medical/medicalRules'
import { usePlayers } from '#/club/players/PlayersContext'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { askToDeleteConsultation } from '../askToDeleteConsultation'
import { HeaderEditDelete } from '../HeaderEditDelete'
import { useMedicalRights } from '../useMedicalRights'
import { useConsultation } from './ConsultationContext'
import { isHeldByProvider } from './providerSync'

type Props = { navigation: NavigationProp<RouteParams>; onLeave: () => void; children: ReactNode }

/** Shows the tabs of a consultation once it is there, and offers in the header what the user may do with it. */
export const MedicalConsultationDefaultLoader = ({ navigation, onLeave, children }: Props) => {
  // A failed deletion isn't counted in hasFailed, so the tabs come back after it instead of the
  // read error.
  const store = useConsultation(({ loadingMap, errorMap, ...values }) => ({
    userId: values.userId,
    consultationId: values.consultationId,
    consultation: values.consultation,
    isBusy: Boolean(loadingMap.onGetUserInjury || loadingMap.onDeleteConsultation),
    hasFailed: Boolean(errorMap.onGetUserInjury),
    onGetUserInjury: values.onGetUserInjury,
    onDeleteConsultation: values.onDeleteConsultation,
  }))
  const { userId, consultationId, consultation, isBusy, hasFailed } = store
  const provider = useMedical(({ providerStatus, usersProviderSyncMap }) => ({ providerStatus, usersProviderSyncMap }))
  const playerId = usePlayers(({ usersMap }) => usersMap[userId]?.playerId)
  const { hasMedicalPermissions, hasParamedicalPermissions } = useMedicalRights(userId)
  const { manage } = computeConsultationUserPermissions(
    hasMedicalPermissions,
    hasParamedicalPermissions,
    consultation?.consultationReasonId,
  )
  // The rights alone aren't enough: with manage true, a consultation that has a providerSync still
  // can't be changed while its user isn't linked to the provider. Nor can it be while it is
  // missing, being read or being deleted.
  const canChange = manage && !isBusy && Boolean(consultation && !isHeldByProvider(consultation, provider, userId))

  // As effect events, edit and remove see the latest playerId and store without being
  // dependencies, so the header isn't set again when those change.
  const edit = useEffectEvent(() =>
    Navigation.onNavigate('MedicalConsultationWizard', { playerId, consultationId, userId }),
  )
  const remove = useEffectEvent(() => askToDeleteConsultation(() => store.onDeleteConsultation().catch(noOp)))
  // Runs again when canChange flips, which is what adds the buttons to the header or takes them
  // away.
  useEffect(() => {
    Navigation.onSetOptions(navigation, {
      headerRight: () => canChange && <HeaderEditDelete onEdit={() => edit()} onDelete={() => remove()} />,
    })
  }, [navigation, canChange])

  // The tabs aren't rendered during a reload, so state kept inside them is lost.
  if (!isBusy && !hasFailed) return children
  return (
    <CenterView style={styles.center}>
      {isBusy ? (
        <Spinner />
      ) : (
        <ErrorComponent
          message={translateApp('medical.e_consultation_init')}
          onReload={() => store.onGetUserInjury().catch(noOp)}
          onExit={onLeave}
        />
      )}
    </CenterView>
  )
}

const styles = StyleSheet.create({ center: { padding: VIEW_SPACING } })
