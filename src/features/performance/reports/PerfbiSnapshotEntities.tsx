/*
 * Lists the entities that a report is linked to, each as a row with a picture, a name and details.
 * The list sorts the links and works out where a press leads; the row draws one link and can be
 * used by itself. People get an avatar, and other types get an icon on a disc in the theme's
 * primary color.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { SnapshotEntity, SnapshotLink } from '#/club/performance/PerfbiSnapshotContext'
import { onComputeLink, sortLinks } from '#/club/performance/snapshotLinks'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { AnyIcon } from '#/ui/components/AnyIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW, FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getPerfbiSnapshotEntityIcon, getPerfbiSnapshotEntityLabel } from './snapshotEntities'

type Props = {
  links: SnapshotLink[]
  /** The one whose screen is open. */
  currentEntity?: SnapshotEntity | null
  /**
   * Receives the computed target, which may differ from the link shown. Without this handler the
   * rows can't be pressed.
   */
  onPressEntity?: (link: SnapshotLink) => void
}

/** What a report is about. */
export const PerfbiSnapshotEntities = ({ links, currentEntity, onPressEntity }: Props) =>
  sortLinks(links).map((link) => {
    // The target is compared with the open entity by id, so a row that would lead to the screen
    // already open stays disabled.
    const target = onComputeLink(links, link)
    return (
      <SnapshotEntityRow
        key={`${link.type}-${link.id}`}
        link={link}
        onPress={onPressEntity && target.id !== currentEntity?.id ? () => onPressEntity(target) : undefined}
      />
    )
  })

/**
 * Is disabled when it has no onPress.
 */
export const SnapshotEntityRow = ({ link, onPress }: { link: SnapshotLink; onPress?: () => void }) => {
  const typeLabel = getPerfbiSnapshotEntityLabel(link.type)
  // Empty parts are dropped, so a link without a date shows its type with no trailing dash. If
  // nothing is left, the row renders null in place of the text.
  const details = [typeLabel, link.date && dayjs(link.date).format('llll')].filter(Boolean).join(' - ')
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={styles.row}>
      <EntityPicture {...link} />
      <View style={styles.texts}>
        <Typography numberOfLines={2}>{link.label || typeLabel}</Typography>
        {details ? (
          <Typography sub fontSize="xs">
            {details}
          </Typography>
        ) : null}
      </View>
    </Touchable>
  )
}

/**
 * Typed as plain strings so that includes accepts the type of any link.
 */
const people: readonly string[] = [DashboardSnapshotEntityType.Player, DashboardSnapshotEntityType.ScoutingPlayer]

const EntityPicture = ({ id, type, label, teamId }: SnapshotLink) => {
  // Both hooks run before the early return for people, because React needs the same hooks in the
  // same order on each render.
  const { sportId } = useSdk()
  const { primary } = useTheme()
  if (people.includes(type)) return <UserAvatar userId={id} name={label} teamId={teamId ?? undefined} />
  return (
    <View style={[styles.disc, { backgroundColor: primary }]}>
      <AnyIcon icon={getPerfbiSnapshotEntityIcon(type, sportId)} size={16} color={getContrastColor(primary)} />
    </View>
  )
}

/**
 * Half of it serves as the corner radius, 16 for 32, which makes the square a circle.
 */
const discSize = 32

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, gap: THEME_SPACING_2, minHeight: 44, paddingVertical: 6 },
  texts: { flex: 1 },
  disc: { ...FULLY_CENTER, width: discSize, height: discSize, borderRadius: discSize / 2 },
})
