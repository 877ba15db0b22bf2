/*
 * Draws the list of a player's consultations, the header above it and, when open, the sheet of
 * filters. Records and days away come from the player's open file; the filters and whether the
 * sheet is shown come from the parent's store. Filtering happens at each render, so it follows
 * changes in the records, the filters and the minute. A tap opens a consultation, its documents
 * chip opens it there, and a long press leads to editing or deleting.
 */
import { StyleSheet } from 'react-native'
import { useMedical } from '#/club/medical/MedicalContext'
import type { Injury } from '#/club/medical/medicalRecords'
import { computeConsultationUserPermissions } from '#/club/medical/medicalRules'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { VirtualList } from '#/ui/components/VirtualList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { askToDeleteConsultation } from '../askToDeleteConsultation'
import { hasMedicalPlayerConsultationsFilter, onFilterConsultations } from '../consultationFilters'
import { ROOM_FOR_BUTTON } from '../FloatingAddButton'
import type { ConsultationListActions, ConsultationListState } from './consultationListStore'
import { MedicalInjuryCard } from './MedicalInjuryCard'
import type { MedicalPlayerConsultationsProps } from './MedicalPlayerConsultations'
import { MedicalPlayerConsultationsFilters } from './MedicalPlayerConsultationsFilters'
import { useMedicalPlayer } from './MedicalPlayerContext'
import { MedicalProviderSyncPlayer } from './MedicalProviderSyncPlayer'

/**
 * The parent spreads its own props, the store's state and the bound actions into one object, hence
 * the three types together. `userId` is required here, as the parent does not render this view
 * without one.
 */
type Props = MedicalPlayerConsultationsProps &
  ConsultationListState &
  BoundActions<ConsultationListActions> & { userId: string; playerId?: string }

export const MedicalPlayerConsultationsView = ({ userId, playerId, filters, ...props }: Props) => {
  const { seasons } = useSdk()
  // One time for the whole list; it decides the season of a consultation without a start date.
  const now = usePresentMinute()
  const medicalDataMap = useMedical((medical) => medical.medicalDataMap)
  const { allSeasonsInjuries, injuriesIndisponibilityMap, onDeleteConsultation } = useMedicalPlayer((file) => ({
    allSeasonsInjuries: file.allSeasonsInjuries,
    injuriesIndisponibilityMap: file.injuriesIndisponibilityMap,
    onDeleteConsultation: file.onDeleteConsultation,
  }))

  // Opened by a long press. Choosing to delete does not delete yet: `askToDeleteConsultation`
  // comes in between.
  const askWhatToDo = (id: string) =>
    alert(
      translate('medical.consultation'),
      translate('medical.consultation_delete_edit'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('edit'), onPress: () => props.onCreateEditConsultation(userId, playerId, id) },
        {
          text: translate('delete'),
          // Nothing awaits this promise, so without the `catch` a failure would become an
          // unhandled rejection.
          onPress: () => askToDeleteConsultation(() => onDeleteConsultation(id).catch(noOp)),
        },
      ],
      { cancelable: true },
    )

  const renderConsultation = ({ item }: { item: Injury }) => {
    // Worked out for each item, since the rights depend on its reason: with the paramedical right
    // alone 'physio' can be managed, 'covid' cannot.
    const permissions = computeConsultationUserPermissions(
      props.hasMedicalPermissions,
      props.hasParamedicalPermissions,
      item.consultationReasonId,
    )
    // Without the right to manage no handler is passed, so the question about editing and deleting
    // cannot be reached.
    return (
      <MedicalInjuryCard
        consultation={item}
        permissions={permissions}
        medicalDataMap={medicalDataMap}
        daysAway={injuriesIndisponibilityMap[item.id]}
        onPress={() => props.onViewConsultation(userId, item.id)}
        onPressDocuments={() => props.onViewConsultation(userId, item.id, 'Documents')}
        onLongPress={permissions.manage ? () => askWhatToDo(item.id) : undefined}
      />
    )
  }
  // The dot tells of the filters in force, not of the draft in the sheet. Mounting the sheet on
  // `showFilters` is what makes it start afresh. The parent shows its own message for a player
  // without consultations, so an empty list here means that the filters matched none, and the text
  // says so.
  return (
    <>
      <HeaderNavigationCard style={styles.header}>
        <Button
          variant="ghost"
          color="text"
          endIconName="filter-variant"
          displayDot={hasMedicalPlayerConsultationsFilter(filters)}
          onPress={() => props.onToggleFilters()}
        >
          {translate('filters')}
        </Button>
        <MedicalProviderSyncPlayer userId={userId} />
      </HeaderNavigationCard>
      {props.showFilters && (
        <MedicalPlayerConsultationsFilters
          filters={filters}
          onClose={props.onToggleFilters}
          onValidateFilters={props.onValidateFilters}
        />
      )}
      <VirtualList
        data={onFilterConsultations(filters, allSeasonsInjuries, seasons, now)}
        keyExtractor={({ id }) => id}
        renderItem={renderConsultation}
        onRefresh={() => props.onInit(true)}
        ListEmptyComponent={<EmptyComponent title={translate('medical.no_consultation_matching_filter')} />}
        contentContainerStyle={styles.list}
      />
    </>
  )
}

/**
 * `paddingBottom` overrides `padding` at the bottom, so the last card can be scrolled clear of the
 * floating button.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'flex-start' },
  list: { gap: VIEW_SPACING, padding: VIEW_SPACING, paddingBottom: ROOM_FOR_BUTTON },
})
