/*
 * Lays out one day of a player's plan: the choice of the day on top, then the injuries and a box
 * for each active category. If the planning failed to load, an error takes the place of the boxes,
 * while the rest stays usable. The view keeps no state: the day comes in as currentDate, and each
 * change goes out through a callback.
 */
import type { Dayjs } from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { RttPlanning } from '#/api/services/medical'
import { useMedical } from '#/club/medical/MedicalContext'
import { translate as translateApp } from '#/i18n/app'
import { translate } from '#/i18n/toolkit'
import { formatDate } from '#/model/calendarDates'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { IconButton } from '#/ui/components/IconButton'
import { ScrollView } from '#/ui/components/ScrollView'
import { TrainingIcon } from '#/ui/components/TrainingIcon'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ROOM_FOR_BUTTON } from '../FloatingAddButton'
import type { PlayerRttProps } from './PlayerRtt'
import { RttCategory } from './RttCategory'
import { RttContentInformationsHeader } from './RttContentInformationsHeader'
import { RttHeader } from './RttHeader'

type Props = PlayerRttProps & {
  currentDate: Dayjs
  rttPlanning: RttPlanning
  /** Another week. */
  isLoading: boolean
  /**
   * Concerns the planning alone; the injuries are shown regardless.
   */
  hasFailed: boolean
  onCurrentDateChange: (day: Dayjs) => void
  /**
   * Belongs to the scroll view and stays available after a failure.
   */
  onRefresh: () => void
  /**
   * Belongs to the error that replaces the boxes.
   */
  onRetry: () => void
}

export const PlayerRttView = ({ userId, currentDate, rttPlanning, isLoading, ...props }: Props) => {
  const { defaultTrainingTeamId, onCreateTraining, onNavigateToRttEditor } = props
  const { sportId } = useSdk()
  const categories = useMedical((medical) => medical.activeAccountRehabCategories)
  // This one string finds the day in rttPlanning, selects the injuries and goes to the editor, so
  // its format must be that of the planning's keys.
  const day = formatDate(currentDate)
  // A day or category without a plan gives an undefined cell, which becomes an empty box. The hint
  // about missing categories depends on their number alone and can therefore appear below an error
  // as well. The button for a training needs both the team and the callback, and it passes the
  // shown day, not today.
  return (
    <View style={styles.screen}>
      <RttHeader currentDate={currentDate} isLoading={isLoading} onCurrentDateChange={props.onCurrentDateChange} />
      <ScrollView contentContainerStyle={styles.content} onRefresh={props.onRefresh}>
        <RttContentInformationsHeader day={day} isLoading={isLoading} />
        {/* Without the week's plan, empty boxes would say that nothing is planned. */}
        {props.hasFailed ? (
          <ErrorComponent onReload={props.onRetry} />
        ) : (
          categories.map((category) => (
            <RttCategory
              key={category.id}
              name={category.name}
              cell={rttPlanning[day]?.[category.id]}
              isLoading={isLoading}
              onEdit={() => onNavigateToRttEditor(userId, category.id, day)}
            />
          ))
        )}
        {categories.length === 0 && <Typography sub>{translate('medical.missing_rtt_categories')}</Typography>}
      </ScrollView>
      {defaultTrainingTeamId && onCreateTraining && (
        <IconButton
          accessibilityLabel={translateApp('calendar.add_session')}
          style={styles.button}
          onPress={() => onCreateTraining(defaultTrainingTeamId, currentDate.toISOString())}
        >
          <TrainingIcon sportId={sportId} />
        </IconButton>
      )}
    </View>
  )
}

/**
 * The button floats above the list, so the content gets extra room at the bottom to let the last
 * box scroll clear of it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 2 * VIEW_SPACING, padding: VIEW_SPACING, paddingBottom: ROOM_FOR_BUTTON },
  button: { position: 'absolute', right: 20, bottom: 20 },
})
