/*
 * Decides what stands in the place of a player's consultations: the skeleton, an error with a
 * reload, an empty message or the list. The records come from the player's open file and the
 * seasons from the session; the local store is given both the current season and the functions
 * that load. Its state and actions are spread into the view, so they belong to this component and
 * not to the view, which comes and goes.
 */
import { StyleSheet, View } from 'react-native'
import { useMedical } from '#/club/medical/MedicalContext'
import { canCreateConsultation } from '#/club/medical/medicalRules'
import { translate } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { FloatingAddButton } from '../FloatingAddButton'
import { ConsultationListSkeleton } from './ConsultationListSkeleton'
import { medicalPlayerConfig } from './consultationListStore'
import { MedicalPlayerConsultationsView } from './MedicalPlayerConsultationsView'
import { useMedicalPlayer } from './MedicalPlayerContext'

export type MedicalPlayerConsultationsProps = {
  /** Without a consultation a new one is created. */
  onCreateEditConsultation: (userId: string, playerId?: string, consultationId?: string) => void
  /**
   * `initialRouteName` opens the consultation directly at its documents.
   */
  onViewConsultation: (userId: string, consultationId: string, initialRouteName?: 'Documents') => void
  hasMedicalPermissions: boolean
  hasParamedicalPermissions: boolean
}

/** The consultations of the player whose medical file is open. */
export const MedicalPlayerConsultations = (props: MedicalPlayerConsultationsProps) => {
  const { season, seasons } = useSdk()
  const { onLazyGetMedicalData, isLoadingData } = useMedical((medical) => ({
    onLazyGetMedicalData: medical.onLazyGetMedicalData,
    isLoadingData: Boolean(medical.loadingMap.onLazyGetMedicalData),
  }))
  // `isEmpty` looks at the records of all seasons and not at the filters, so filters that match
  // nothing still show the list with its button to change them.
  const file = useMedicalPlayer(({ loadingMap, errorMap, ...store }) => ({
    userId: store.userId,
    playerId: store.playerId,
    isEmpty: store.allSeasonsInjuries.length === 0,
    onLazyGetUserInjuries: store.onLazyGetUserInjuries,
    isBusy: Boolean(loadingMap.onGetUserInjuries || loadingMap.onDeleteConsultation),
    hasFailed: Boolean(errorMap.onLazyGetUserInjuries),
  }))
  const { userId, playerId, onLazyGetUserInjuries } = file
  // Hooks must run in the same order at each render, so this stands before the early returns, even
  // while there is no `userId`.
  const { state, actions } = useLocalStore(medicalPlayerConfig, {
    seasonId: season?.id ?? null,
    seasons,
    onLazyGetMedicalData,
    onLazyGetUserInjuries,
  })

  // Comes before the check for a failure: while a load runs, an earlier error is not shown. A
  // deletion in progress brings up the skeleton too.
  if (!userId || isLoadingData || file.isBusy) return <ConsultationListSkeleton />
  if (file.hasFailed) {
    return (
      <CenterView style={styles.center}>
        <ErrorComponent message={translate('medical.e_medical_data')} onReload={() => actions.onInit(true)} />
      </CenterView>
    )
  }
  // The button to add stands outside the choice between empty message and list, so a first
  // consultation can be created. Later spreads win, so state and actions replace props of the same
  // name.
  return (
    <View style={styles.screen}>
      {file.isEmpty ? (
        <CenterView style={styles.center}>
          <EmptyComponent title={translate('medical.no_consultation')} />
        </CenterView>
      ) : (
        <MedicalPlayerConsultationsView {...props} {...state} {...actions} userId={userId} playerId={playerId} />
      )}
      {canCreateConsultation(props.hasMedicalPermissions, props.hasParamedicalPermissions) && (
        <FloatingAddButton
          label={translate('medical.consultation')}
          onPress={() => props.onCreateEditConsultation(userId, playerId)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  center: { padding: VIEW_SPACING },
})
