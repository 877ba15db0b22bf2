/*
 * Lists the basic facts of a training in one card: team, type, date, duration, video link, place,
 * tags and template. The training record holds ids for its team and type, which are looked up in
 * maps from the session and the event types. It loads and changes nothing. Facts that are optional
 * are either left out here or passed on for the child component to deal with.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import { VideoConferenceLink } from '#/club/events/VideoConferenceLink'
import { EventLocationInformations } from '#/club/places/EventLocationInformations'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { translate as translateApp } from '#/i18n/app'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { SessionTemplateFlag } from '../SessionTemplateFlag'
import { TrainingTagsChips } from '../TrainingTagsChips'
import { completeAddress, extractHost } from './webAddress'

type Props = { training: TrainingSession; isCoach: boolean }

/** When, where and for whom a training is. */
export const TrainingDetails = ({ training, isCoach }: Props) => {
  const { teamsMap, locale } = useSdk()
  // A training without a type, or with one that the map lacks, gives undefined here, hence the
  // optional chaining where the icon and label are read.
  const sessionType = useEventTypes(({ sessionTypesMap }) => sessionTypesMap[training.type ?? ''])
  // A duration of 0 still gets its line, while null, undefined or a negative number hides it. The
  // place block needs a number, so a missing duration reaches it as 0. The video address is
  // completed with a scheme for the link, but the text below shows just its host.
  const { date, duration, visioUrl } = training
  // The LLL format of the date belongs to dayjs's LocalizedFormat plugin, which has to be
  // registered before this renders.
  return (
    <Card style={styles.card}>
      <TextWithIcon iconName="account-supervisor-outline" text={teamsMap[training.teamId]?.fullName} />
      <TextWithIcon CustomIcon={<EventTypesSvg svg={sessionType?.svg} />} text={sessionType?.label} />
      <TextWithIcon iconName="calendar-outline" text={dayjs(date).format('LLL')} />
      {typeof duration === 'number' && duration >= 0 && (
        <TextWithIcon iconName="timer-outline" text={translateApp('x_minute', { x: duration })} />
      )}
      {visioUrl ? (
        <View>
          <VideoConferenceLink address={completeAddress(visioUrl)} />
          <Typography sub>{extractHost(visioUrl)}</Typography>
        </View>
      ) : null}
      <EventLocationInformations
        accountSubscriptionId={training.accountSubscriptionId}
        eventDate={date}
        eventDuration={duration ?? 0}
        location={training.location}
        booking={training.booking}
      />
      <TrainingTagsChips tags={training.tags} locale={locale} />
      <SessionTemplateFlag fromTemplate={isCoach && Boolean(training.templateId)} />
    </Card>
  )
}

const styles = StyleSheet.create({ card: { gap: VIEW_SPACING } })
