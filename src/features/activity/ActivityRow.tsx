import { StyleSheet, View } from 'react-native'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { ActivityLogBullet, ActivityLogBulletLine } from './ActivityLogBullet'
import { ActivityLogMessage } from './ActivityLogMessage'
import { type Activity, formatActivityDate } from './activityFeed'
import type { EntityLink } from './activityLabel'

type Props = {
  activity: Activity
  /** Of its day. */
  isFirst: boolean
  isLast: boolean
  selfId?: string
  sportId: string | null
  onNavigateToActivityEntity: (link: EntityLink) => void
}

export const ActivityRow = ({ activity, isFirst, isLast, selfId, sportId, onNavigateToActivityEntity }: Props) => (
  <View style={styles.row}>
    <View style={styles.timeline}>
      {isFirst ? <View style={styles.gap} /> : <ActivityLogBulletLine />}
      <View style={styles.bullet}>
        <ActivityLogBullet type={activity.entityType} />
      </View>
      {isLast ? <View style={styles.gap} /> : <ActivityLogBulletLine />}
    </View>
    <Card style={styles.card}>
      <ActivityLogMessage
        contents={activity.content}
        selfId={selfId}
        sportId={sportId}
        onNavigateToActivityEntity={onNavigateToActivityEntity}
      />
      <Typography sub marginTop={THEME_SPACING}>
        {formatActivityDate(activity.timestamp)}
      </Typography>
    </Card>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: THEME_SPACING },
  timeline: { alignItems: 'center' },
  gap: { flex: 1 },
  bullet: { paddingVertical: THEME_SPACING },
  card: { flex: 1, margin: THEME_SPACING },
})
