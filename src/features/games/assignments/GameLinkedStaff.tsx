/*
 * Lists the staff of a game in a card, each row with an avatar, a name and a chip for the report
 * type. Names are translated first and kept beside their staff, so the sort and the display use
 * the same text. The parent decides through props whether rows react to a press and what stands
 * beside the heading, under the rows or in place of an empty list.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GameStaff } from '#/club/games/gameRecords'
import { getAssignationReportTypeIcon } from '#/club/scouting-events/reportIcons'
import { translateUserName } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Heading } from '#/ui/components/Heading'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'

export type GameLinkedStaffProps = {
  staffs: GameStaff[]
  connectedUserId?: string | null
  /**
   * Gets the user id of the pressed row. Without it the rows are disabled.
   */
  onPressUser?: (userId: string) => void
  /** Beside the heading of a list that isn't empty. */
  renderAction?: ReactNode
  /** In place of an empty list. */
  renderEmpty?: ReactNode
  renderFooter?: ReactNode
  /**
   * Takes away the background and the elevation together, while the padding has its own switch.
   */
  disabledCard?: boolean
  disabledPadding?: boolean
}

/** The scouts of a game and what kind of report each one makes. */
export const GameLinkedStaff = ({ staffs, connectedUserId, onPressUser, ...props }: GameLinkedStaffProps) => {
  const { locale } = useSdk()
  // With nothing to show for an empty list there is no card at all, so the footer is dropped too.
  // With renderEmpty the card stays and its heading counts 0.
  if (staffs.length === 0 && !props.renderEmpty) return null
  // map makes a new array, so the sort, which works in place, leaves the caller's staffs in their
  // order.
  const rows = staffs
    .map((staff) => ({ staff, name: translateUserName(staff.participant.userInfo) }))
    .sort(compareBy(({ name }) => name, locale))
  return (
    <Card
      disabledBackground={props.disabledCard}
      hideElevation={props.disabledCard}
      disabledPadding={props.disabledPadding}
    >
      <View style={SB_ROW}>
        <Heading>{translate('assignments', { count: staffs.length })}</Heading>
        {staffs.length > 0 && props.renderAction}
      </View>
      {rows.length === 0 && props.renderEmpty}
      {rows.map(({ staff: { participant, reportType }, name }) => {
        // Also the key of the row, so a list should hold each user once.
        const { id } = participant.userInfo
        return (
          <Touchable
            key={id}
            disabled={!onPressUser}
            onPress={() => onPressUser?.(id)}
            style={[CENTER_ROW, styles.row]}
          >
            <UserAvatar userId={id} name={name} avatarProps={{ size: 'xs' }} />
            <Typography bold={id === connectedUserId} numberOfLines={1} style={styles.name}>
              {name}
            </Typography>
            {reportType ? (
              <Chip size="xs" startIcon={getAssignationReportTypeIcon(reportType) ?? undefined}>
                {translateScouting(`assignation.reportType.${reportType}`)}
              </Chip>
            ) : (
              <Chip size="xs" variant="outlined" startIconName="plus">
                {translateScouting('assignation.reportType.title')}
              </Chip>
            )}
          </Touchable>
        )
      })}
      {props.renderFooter}
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2, paddingVertical: THEME_SPACING },
  name: { flex: 1 },
})
