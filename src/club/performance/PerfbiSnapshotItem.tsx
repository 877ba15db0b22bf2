/*
 * Draws a report as a pressable card with its title, template, status, links and sharing. For a
 * player the owner, status, menu and links row are left out; read-only removes the menu and the
 * links row and locks the status. Opening and the menu go back to the parent through callbacks,
 * while the status and the submit chip act on the snapshot store themselves.
 */
import dayjs from 'dayjs'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { GenericStatus } from '#/club/account/AccountGenericStatusesContext'
import { describeSharing } from '#/club/sharing/describeSharing'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { ReportFlowMode, SharingRole } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Divider } from '#/ui/components/Divider'
import { IconButton } from '#/ui/components/IconButton'
import { PerfbiDashboardTypeIcon } from '#/ui/components/PerfbiDashboardTypeIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { LightDashboard } from './dashboardRecords'
import { PerfbiGenerateSnapshotButton } from './PerfbiGenerateSnapshotButton'
import type { PerfbiSnapshot } from './PerfbiSnapshotContext'
import { PerfbiSnapshotEntitiesChip } from './PerfbiSnapshotEntitiesChip'
import { PerfbiSnapshotSharing } from './PerfbiSnapshotSharing'
import { PerfbiSnapshotStatus } from './PerfbiSnapshotStatus'
import { getPerfbiSnapshotDashboardModeLabel } from './snapshotOptions'

/**
 * The last argument says whether the report is to be submitted from where it opens; the card
 * passes true only for the user's own automatic draft.
 */
export type OpenSnapshot = (
  snapshotId: string,
  title: string | null | undefined,
  shouldFinalizeSnapshot: boolean,
) => void

type Props = {
  snapshot: PerfbiSnapshot
  /**
   * Without it the template line is missing, and the status too, because the choice of statuses
   * depends on the dashboard's mode.
   */
  dashboard?: LightDashboard
  status?: GenericStatus
  /**
   * Compared with the owner's id to find the user's own drafts.
   */
  connectedUserId: string | null
  isPlayer: boolean
  isReadOnly?: boolean
  /**
   * Passed on to the status, which shrinks to an icon button; the rest of the card stays as it is.
   */
  isDense?: boolean
  /**
   * Has no effect for a player, or when the dashboard has no mode.
   */
  displayDashboardMode?: boolean
  style?: StyleProp<ViewStyle>
  onNavigateToSnapshot: OpenSnapshot
  onPressMenu?: () => void
  onPressSharingAndLinks?: () => void
}

/** The card of a report. */
export const PerfbiSnapshotItem = (props: Props) => {
  const { snapshot, dashboard, isPlayer, isReadOnly, onNavigateToSnapshot } = props
  const { id, title, sharing, links } = snapshot
  // Both conditions are needed: a draft of another mode gets no draft note and still shows its
  // status, which an automatic draft hides.
  const isAutomaticDraft = Boolean(snapshot.isDraft) && snapshot.mode === ReportFlowMode.Automatic
  // Someone else's automatic draft keeps the note but has no submit chip. Without an owner the
  // left side is undefined, which doesn't equal a null user id either, so an ownerless draft isn't
  // taken for one's own. The chip gets no navigation handler, so submitting from it stays on the
  // list.
  const isOwnDraft = isAutomaticDraft && sharing?.owner?.id === props.connectedUserId
  // Either one is enough for the row; the chip and the sharing then decide for themselves what to
  // draw.
  const hasLinksRow = !isReadOnly && !isPlayer && Boolean(sharing || links)
  return (
    <Card onPress={() => onNavigateToSnapshot(id, title, isOwnDraft)} style={[styles.card, props.style]}>
      {isAutomaticDraft && (
        <Typography fontSize="xs" italic textAlign="right">
          {translate('perfbi.snapshots.filters.is_draft_report.one')}
        </Typography>
      )}
      <SnapshotTitle {...props} />
      {dashboard && <SnapshotTemplate dashboard={dashboard} isModeShown={!isPlayer && props.displayDashboardMode} />}
      {!isPlayer && (
        <View style={SB_ROW}>
          {!isAutomaticDraft && (
            <PerfbiSnapshotStatus
              snapshotId={id}
              status={props.status}
              mode={dashboard?.mode}
              isDense={props.isDense}
              canEdit={!isReadOnly && sharing?.connectedUserRole === SharingRole.Editor}
            />
          )}
          {isOwnDraft && <PerfbiGenerateSnapshotButton isChip isAuto isDraft snapshotId={id} />}
        </View>
      )}
      {hasLinksRow && (
        <View>
          <Divider style={styles.divider} />
          <Touchable
            onPress={props.onPressSharingAndLinks}
            accessibilityLabel={describeSharing(links, sharing)}
            style={styles.links}
          >
            <PerfbiSnapshotEntitiesChip links={links} />
            {sharing && <PerfbiSnapshotSharing sharing={sharing} />}
          </Touchable>
        </View>
      )}
    </Card>
  )
}

/**
 * Gets all props of the card and applies the player and read-only flags itself.
 */
const SnapshotTitle = ({ snapshot, isPlayer, isReadOnly, onPressMenu }: Props) => {
  // A missing read flag counts as unread, so the chip shows for undefined as well as for false.
  const { title, createdAt, sharing, read } = snapshot
  // For a player this is null and falls out of the joined line, which then holds the date alone
  // with no dash after it.
  const owner = !isPlayer && sharing?.owner ? translateUserName(sharing.owner) : null
  return (
    <View style={styles.title}>
      <View style={styles.texts}>
        <Typography bold numberOfLines={2}>
          {title}
        </Typography>
        <Typography sub fontSize="xs" numberOfLines={2}>
          {[createdAt && dayjs(createdAt).format('lll'), owner].filter(Boolean).join(' - ')}
        </Typography>
      </View>
      {!read && (
        <Chip size="xs" color="primary" startIconName="eye-off">
          {translate('perfbi.snapshots.unread')}
        </Chip>
      )}
      {!isPlayer && !isReadOnly && (
        <IconButton isSmall variant="ghost" iconName="dots-vertical" onPress={() => onPressMenu?.()} />
      )}
    </View>
  )
}

type TemplateProps = { dashboard: LightDashboard; isModeShown?: boolean }

/**
 * The mode chip needs both the flag and a mode; the type icon and the label are drawn in either
 * case.
 */
const SnapshotTemplate = ({ dashboard: { label, type, mode }, isModeShown }: TemplateProps) => {
  const { textColor } = useTheme()
  return (
    <View style={styles.template}>
      {isModeShown && mode && <Chip size="xs">{getPerfbiSnapshotDashboardModeLabel(mode)}</Chip>}
      <PerfbiDashboardTypeIcon type={type} size={14} color={textColor} />
      <Typography fontSize="xs" numberOfLines={1} style={styles.texts}>
        {label}
      </Typography>
    </View>
  )
}

/**
 * The title block and the template label share the texts style: its flex gives them the width that
 * chips and icons leave, within which long text is cut. The minimum height keeps the pressable
 * links row from collapsing around small content.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  title: { flexDirection: 'row', alignItems: 'flex-start', gap: THEME_SPACING_2 },
  texts: { flex: 1 },
  template: { ...CENTER_ROW, gap: THEME_SPACING },
  divider: { marginBottom: THEME_SPACING_2 },
  links: { ...CENTER_ROW, gap: THEME_SPACING_2, minHeight: 32 },
})
