/*
 * Lays out one activity: the timeline with its bullet on the left, and a card with the message and
 * the time on the right. The place within the day decides whether the line goes on above and below
 * the bullet. Everything the row doesn't use itself is passed on to the message.
 */
import { StyleSheet, View } from 'react-native'
import { formatActivityDate } from '#/i18n/labels'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { ActivityLogBullet, ActivityLogBulletLine } from './ActivityLogBullet'
import { ActivityLogMessage } from './ActivityLogMessage'
import type { Activity } from './activityFeed'
import type { NavigateToActivityEntity } from './onNavigateToActivityEntity'

type Props = {
  activity: Activity
  /** Of its day. */
  isFirst: boolean
  isLast: boolean
  selfId?: string
  sportId: string | null
  /**
   * Comes from the list, so that all rows measure their time against the same moment.
   */
  now: number
  onNavigateToActivityEntity: NavigateToActivityEntity
}

/**
 * An empty gap takes the same flexible height as the line it replaces, which keeps the bullet
 * centred. The first row of a day has its gap above, the last one below, and a lone activity has
 * both and no line.
 */
export const ActivityRow = ({ activity, isFirst, isLast, now, ...message }: Props) => (
  <View style={styles.row}>
    <View style={styles.timeline}>
      {isFirst ? <View style={styles.gap} /> : <ActivityLogBulletLine />}
      <View style={styles.bullet}>
        <ActivityLogBullet type={activity.entityType} />
      </View>
      {isLast ? <View style={styles.gap} /> : <ActivityLogBulletLine />}
    </View>
    <Card style={styles.card}>
      <ActivityLogMessage {...message} contents={activity.content} />
      <Typography sub marginTop={THEME_SPACING}>
        {formatActivityDate(activity.timestamp, now)}
      </Typography>
    </Card>
  </View>
)

/**
 * The vertical margin belongs to the card, not to the row, so the timeline fills the full height
 * and the lines of neighbouring rows meet.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: THEME_SPACING },
  timeline: { alignItems: 'center' },
  gap: { flex: 1 },
  bullet: { paddingVertical: THEME_SPACING },
  card: { flex: 1, margin: THEME_SPACING },
})
