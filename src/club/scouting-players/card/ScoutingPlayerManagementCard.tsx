/*
 * Shows a followed player in a list either as one dense line or as the full card, and passes
 * presses on to the same callbacks in both forms. The full card needs the record converted first.
 */
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import type { ScoutingPlayerTab } from '../scoutingPlayerTabs'
import { convertPlayerManagementForCard, type ManagementPlayer } from './convertPlayerManagementForCard'
import { type CardDisplayOptions, ScoutingPlayerCard } from './ScoutingPlayerCard'
import { ScoutingUserLightWithStatus } from './ScoutingUserLightWithStatus'

type Props = {
  player: ManagementPlayer
  /** One line in place of the card. */
  isDisplayDense?: boolean
  /**
   * Applies to both forms, though in the full card displayOptions can override it.
   */
  isDisplayNickname?: boolean
  /**
   * Used by the full card only, like disabledMargin and onPressFixtureAction; the dense line
   * ignores all three.
   */
  displayOptions?: CardDisplayOptions
  disabledMargin?: boolean
  /** With a tab when a shortcut was pressed. */
  onPressScoutingUser?: (userId: string, label: string, tab?: ScoutingPlayerTab) => void
  onLongPressUser?: (userId: string, label: string) => void
  onPressFixtureAction?: PressFixtureAction
}

/** A player whom the account follows, in a list of them. */
export const ScoutingPlayerManagementCard = ({ player, isDisplayDense, isDisplayNickname, ...props }: Props) => {
  const { onPressScoutingUser, onLongPressUser } = props
  // The dense line takes the user under the key id, so the record's korVelUserId is renamed here.
  if (isDisplayDense) {
    const { korVelUserId: id, firstName, lastName, nickName, pictureUrl } = player
    return (
      <ScoutingUserLightWithStatus
        paperBackground
        user={{ id, firstName, lastName, nickName }}
        pictureUrl={pictureUrl}
        displayNickName={isDisplayNickname}
        onPressUser={onPressScoutingUser}
        onLongPressUser={onLongPressUser}
      />
    )
  }
  // The caller's options are spread last and win over these defaults: { hideActions: true }
  // removes the footer and leaves the shortcuts. A key that is present but undefined also replaces
  // its default.
  return (
    <ScoutingPlayerCard
      player={convertPlayerManagementForCard(player)}
      displayOptions={{
        useNickname: isDisplayNickname,
        hideActions: false,
        hideShortcut: false,
        isSmall: false,
        ...props.displayOptions,
      }}
      disabledMargin={props.disabledMargin}
      onPressPlayer={onPressScoutingUser}
      onLongPressUser={onLongPressUser}
      onPressFixtureAction={props.onPressFixtureAction}
    />
  )
}
