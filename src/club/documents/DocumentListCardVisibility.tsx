/*
 * Shows on a document card who the document is for. Where it concerns particular players, a row of
 * avatars appears, with those who can see it outlined. Otherwise an icon with a short text
 * describes the visibility, or nothing is drawn if no text fits. `DocumentListCardVisibility`
 * chooses between the two, and `Viewers` draws the avatars.
 */
import { StyleSheet, View } from 'react-native'
import type { FileDetails } from '#/api/services/notes'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareTexts } from '#/model/compareTexts'
import { Assignment, FileRole, FileType, VisibilityCalendarEventFile } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { DocumentPlayer } from './documentRecords'

type Document = Omit<FileDetails, 'title'>
type Viewer = { userId: string; canSee: boolean }
type Props = { document: Document; teamId?: string | null; users?: DocumentPlayer[] | null }

const shownAvatars = 4

/** Those who can see the file come first. */
const getViewers = ({ userIdsWithVisibility, userIds }: Document): Viewer[] =>
  userIdsWithVisibility
    ? [...userIdsWithVisibility].sort(
        (one, other) => Number(other.canSee) - Number(one.canSee) || compareTexts(one.userId, other.userId),
      )
    : (userIds ?? []).map((userId) => ({ userId, canSee: false }))

/**
 * The order matters, as the first match wins: visibility goes before role, and role before
 * assignment. A file with visibility `Owner` gets the lock even if its role is `Player`. Without a
 * match the result is undefined.
 */
const getVisibilityText = ({ assignment, role, visibility }: Document) => {
  if (visibility === VisibilityCalendarEventFile.All) return { key: 'visibility.all', iconName: 'eye' }
  if (visibility === VisibilityCalendarEventFile.Owner) return { key: 'visibility.owner', iconName: 'lock' }
  if (role === FileRole.Player) return { key: 'visible_to_players', iconName: 'eye' }
  if (assignment === Assignment.AssignedAndVisibleToAllPlayers) {
    return { key: 'associated_and_visible_to_all_players', iconName: 'account-eye' }
  }
  if (assignment === Assignment.AssignedToAllPlayers) {
    return { key: 'associated_to_all_players', iconName: 'vector-link' }
  }
}

/** Who can see a document. */
export const DocumentListCardVisibility = ({ document, teamId, users }: Props) => {
  const { assignment, type } = document
  // Sorting works on a copy, so the document's own list stays as it was, and ties are settled by
  // user id. Without visibility records the plain user ids are used, and nobody counts as able to
  // see the file.
  const viewers = getViewers(document)
  // A missing assignment counts as one to specific players.
  const isForSomePlayers = !assignment || assignment === Assignment.AssignedToSpecificPlayers
  // Calendar event files go on to the text even when they list users, and so does a document
  // without viewers.
  if (isForSomePlayers && viewers.length > 0 && type !== FileType.CalendarEvent) {
    return <Viewers viewers={viewers} teamId={teamId} users={users} />
  }
  const text = getVisibilityText(document)
  return text ? (
    <View style={styles.row}>
      <Icon name={text.iconName} size="xs" />
      <Typography fontSize="xs" italic style={styles.text}>
        {translate(`documents.${text.key}`)}
      </Typography>
    </View>
  ) : null
}

const Viewers = ({ viewers, teamId, users }: Omit<Props, 'document'> & { viewers: Viewer[] }) => {
  const { primary, readable, textColor } = useTheme()
  // The user may be missing from `users`, or the list may not be there at all. The avatar is then
  // drawn from its id without a name.
  const findPlayer = ({ userId }: Viewer) => users?.find((user) => user.userId === userId)
  // A name fits beside a single avatar, so it is looked up for exactly one viewer.
  const onlyPlayer = viewers.length === 1 ? findPlayer(viewers[0]) : undefined
  // Six viewers give four avatars and `+2`. With four or fewer this is zero or negative, and the
  // counter is left out.
  const hiddenCount = viewers.length - shownAvatars
  return (
    <View style={styles.row}>
      {viewers.slice(0, shownAvatars).map((viewer) => {
        const player = findPlayer(viewer)
        return (
          <UserAvatar
            key={viewer.userId}
            userId={viewer.userId}
            teamId={teamId}
            name={player && translatePlayer(player)}
            avatarSize={50}
            borderWidth={viewer.canSee ? 1.5 : undefined}
            borderColor={viewer.canSee ? readable.primary : undefined}
            avatarProps={{ size: avatarSize, bgColor: textColor }}
          />
        )
      })}
      {onlyPlayer && (
        <Typography fontSize="xs" isTruncated style={styles.text}>
          {translatePlayer(onlyPlayer)}
        </Typography>
      )}
      {hiddenCount > 0 && (
        <View style={[styles.rest, { backgroundColor: primary }]}>
          <Typography bold fontSize="2xs" color={getContrastColor(primary)}>{`+${hiddenCount}`}</Typography>
        </View>
      )}
    </View>
  )
}

/**
 * Shared by the avatars and the counter disc, so that both have the same size in the row. It must
 * stay above `styles`, which reads it while the module loads.
 */
const avatarSize = 25

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  text: { flexShrink: 1 },
  rest: {
    width: avatarSize,
    height: avatarSize,
    borderRadius: avatarSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
