/*
 * Renders the facts of the loaded event, its questionnaire and its description in one scrolling
 * view. The outer component waits for the event, so the inner ones can rely on having it. Coaches
 * outside locker mode also get a switch for the visibility to players, which goes through the
 * store's onPatchPmeInfo and comes back as a changed pmeEvent.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { EventPlayerVisibilityToggle } from '#/club/events/EventPlayerVisibilityToggle'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { TextCard } from '#/ui/components/TextCard'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { MonitoringEventRecord } from './monitoringRecords'
import { usePme } from './PmeContext'
import { PmeQuestionnaire } from './PmeQuestionnaire'

/** The first tab of a monitoring event: when it is, and who has answered. */
export const PmeInformations = () => {
  const pmeEvent = usePme((store) => store.pmeEvent)
  // With no event this renders null. The check sits in its own component so that the view's hooks
  // run only with an event at hand.
  return pmeEvent && <PmeInformationsView pmeEvent={pmeEvent} />
}

const PmeInformationsView = ({ pmeEvent }: { pmeEvent: MonitoringEventRecord }) => {
  const { lockerModeEnabled } = useSdk()
  const { isCoach, isSavingVisibility, onRefresh, onPatchPmeInfo } = usePme(({ loadingMap, ...store }) => ({
    isCoach: store.isCoach,
    isSavingVisibility: Boolean(loadingMap.onPatchPmeInfo),
    onRefresh: store.onRefresh,
    onPatchPmeInfo: store.onPatchPmeInfo,
  }))
  return (
    <ViewWrapper hasScrollView onRefresh={() => onRefresh()}>
      <View style={styles.blocks}>
        {isCoach && !lockerModeEnabled && (
          <EventPlayerVisibilityToggle
            value={pmeEvent.visibleToPlayers}
            onToggle={onPatchPmeInfo}
            isLoading={isSavingVisibility}
            description={translate('visible_to_players_desc')}
          />
        )}
        <PmeDetails pmeEvent={pmeEvent} />
        <PmeQuestionnaire pmeEvent={pmeEvent} />
        <TextCard title={translate('description')} text={pmeEvent.description} />
      </View>
    </ViewWrapper>
  )
}

/**
 * Team and type are stored as ids and looked up in maps. An id that isn't found leaves the text
 * undefined instead of throwing.
 */
const PmeDetails = ({ pmeEvent }: { pmeEvent: MonitoringEventRecord }) => {
  const { teamsMap } = useSdk()
  const monitoringType = useEventTypes(({ monitoringTypesMap }) => monitoringTypesMap[pmeEvent.type ?? ''])
  const { teamId, date, duration } = pmeEvent
  // A duration of 0 still gets its row, while null, a missing value or a negative number leaves it
  // out. A plain truthiness test would drop the 0.
  return (
    <Card style={styles.blocks}>
      <TextWithIcon iconName="account-supervisor-outline" text={teamsMap[teamId]?.fullName} />
      <TextWithIcon CustomIcon={<EventTypesSvg svg={monitoringType?.svg} />} text={monitoringType?.label} />
      <TextWithIcon iconName="calendar-outline" text={dayjs(date).format('LLL')} />
      {typeof duration === 'number' && duration >= 0 && (
        <TextWithIcon iconName="timer-outline" text={translate('x_minutes_numerical', { count: duration })} />
      )}
    </Card>
  )
}

const styles = StyleSheet.create({ blocks: { gap: VIEW_SPACING } })
