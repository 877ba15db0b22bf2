/*
 * Draws the summary card of one session: team, type, date and duration, tags and whether it came
 * from a template, headed by the player's picture and name when a coach is looking. The session
 * arrives as a prop, while team names, locale and session types are looked up in shared contexts.
 * Nothing is loaded or changed here.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import type { TrainingPlayer, TrainingSession } from '#/club/training/trainingRecords'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { SessionTemplateFlag } from '../SessionTemplateFlag'
import { TrainingTagsChips } from '../TrainingTagsChips'

type Props = { training: TrainingSession; isCoach: boolean }

/** Whose session it is and when. */
export const PlayerSessionDetails = ({ training, isCoach }: Props) => {
  const { teamsMap, locale } = useSdk()
  // A type that is not in the map leaves sessionType undefined, so its row gets neither icon nor
  // label instead of throwing.
  const sessionType = useEventTypes(({ sessionTypesMap }) => sessionTypesMap[training.type ?? ''])
  // players may be missing, and only its first entry is shown. A duration of 0 still gets its row,
  // since the check below asks for a number of at least 0 and not for a truthy value.
  const { date, duration, players } = training
  return (
    <Card style={styles.card}>
      {isCoach && players?.[0] && <SessionPlayer player={players[0]} />}
      <TextWithIcon iconName="account-supervisor-outline" text={teamsMap[training.teamId]?.fullName} />
      <TextWithIcon CustomIcon={<EventTypesSvg svg={sessionType?.svg} />} text={sessionType?.label} />
      <TextWithIcon iconName="calendar-outline" text={dayjs(date).format('LLL')} />
      {typeof duration === 'number' && duration >= 0 && (
        <TextWithIcon iconName="timer-outline" text={translate('x_minutes_numerical', { count: duration })} />
      )}
      <TrainingTagsChips tags={training.tags} locale={locale} />
      <SessionTemplateFlag fromTemplate={Boolean(training.templateId)} />
    </Card>
  )
}

const pictureSize = 150

const SessionPlayer = ({ player }: { player: TrainingPlayer }) => (
  <View style={[CENTER_ROW, styles.player]}>
    <UserAvatar
      playerId={player.playerId}
      name={player.lastName}
      avatarSize={pictureSize}
      avatarProps={{ size: 'md' }}
    />
    <Typography bold style={styles.name}>
      {translatePlayer(player)}
    </Typography>
  </View>
)

/**
 * flexShrink lets a long name give way beside the picture, as React Native does not shrink it by
 * default.
 */
const styles = StyleSheet.create({
  card: { gap: VIEW_SPACING },
  player: { gap: VIEW_SPACING },
  name: { flexShrink: 1 },
})
