/*
 * Renders an activity's text from its parts as a wrapping row. Plain text is split into words,
 * while a part that refers to an entity becomes a link, a status with its badge, or plain text,
 * depending on its type and id. Pressing a link passes the part, and its child if it has one, to
 * the navigation handler given from above.
 */
import { StyleSheet, View } from 'react-native'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { ParameterType } from '#/model/enums'
import { IconBadge } from '#/ui/components/IconBadge'
import { SvgIcon } from '#/ui/components/SvgIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, ROW_FLOW } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'
import { getMessageItemIcon } from './activityIcons'
import type { EntityLink, LabelPart } from './activityLabel'
import { isSupportedMessageType, type NavigateToActivityEntity } from './onNavigateToActivityEntity'

type Props = {
  contents: LabelPart[]
  /** What the feed is about leads nowhere. */
  selfId?: string
  sportId: string | null
  onNavigateToActivityEntity: NavigateToActivityEntity
}

/**
 * The index can serve as the key because the parts have no identity but their place in the text.
 */
export const ActivityLogMessage = ({ contents, selfId, sportId, onNavigateToActivityEntity }: Props) => (
  <View style={ROW_FLOW}>
    {contents.map((part, index) => (
      <Part
        key={index}
        part={part}
        selfId={selfId}
        sportId={sportId}
        onNavigateToActivityEntity={onNavigateToActivityEntity}
      />
    ))}
  </View>
)

type PartProps = Omit<Props, 'contents'> & { part: LabelPart }

const Part = ({ part, selfId, sportId, onNavigateToActivityEntity }: PartProps) => {
  if (typeof part === 'string') return <Words text={part} />
  // A link needs an id, a type that navigation supports, and a target other than the entity whose
  // feed this is. This check comes before the one for statuses, so a part that passes it is drawn
  // as a link whatever its type.
  if (part.id && part.id !== selfId && isSupportedMessageType(part.type)) {
    // The child names an event within the linked entity; without a childId the handler gets null.
    const child = part.childId ? { eventId: part.childId, eventType: part.childType } : null
    const open = () => onNavigateToActivityEntity(part, child)
    return <ActivityLogMessageLink link={part} sportId={sportId} onPress={open} />
  }
  if (part.type === ParameterType.Status) return <ActivityLogMessageStatus content={part} />
  return <Typography allowEmojis>{part.label}</Typography>
}

/** Each word for itself, so that the row can wrap between them. */
const Words = ({ text }: { text: string }) => {
  // Splitting "added a " gives "added", "a" and an empty last piece. The first two get a
  // non-breaking space, which stays attached to the word, and the empty piece is dropped. An empty
  // piece at the front is kept, so a leading space survives after a link.
  const words = text.split(' ')
  return words.map((word, index) => {
    const isLast = index === words.length - 1
    return isLast && !word ? null : (
      <Typography key={index} color="sub">
        {isLast ? word : `${word}\u00a0`}
      </Typography>
    )
  })
}

type LinkProps = { link: EntityLink; sportId: string | null; onPress: () => void }

const ActivityLogMessageLink = ({ link, sportId, onPress }: LinkProps) => {
  const { textColor } = useTheme()
  return (
    <Touchable role="link" style={styles.link} onPress={onPress}>
      {getMessageItemIcon(link.type, sportId, textColor)}
      <Typography underline allowEmojis marginLeft={2} style={styles.label}>
        {link.label}
      </Typography>
    </Touchable>
  )
}

const ActivityLogMessageStatus = ({ content }: { content: EntityLink }) => {
  // Only the badge depends on the lookup. A status that the map doesn't hold, or one without an
  // icon, still shows its label.
  const status = useScoutingPlayerStatuses((statuses) => statuses.allScoutingPlayerStatusesMap[content.id ?? ''])
  return (
    <View style={styles.link}>
      {status?.icon ? (
        <IconBadge icon={<SvgIcon xml={status.icon} />} color={status.color} size={12} isRounded style={styles.badge} />
      ) : null}
      <Typography>{content.label}</Typography>
    </View>
  )
}

/**
 * A long label shrinks within the row's full width instead of pushing past the card's edge.
 */
const styles = StyleSheet.create({
  link: { ...CENTER_ROW, overflow: 'hidden', maxWidth: '100%' },
  label: { flexShrink: 1 },
  badge: { padding: 2, borderRadius: 16, marginRight: 2 },
})
