/*
 * Lets one player's status, position group and captaincy in a game be edited in a dialog. The
 * outer component fixes the player as he was on opening, and the inner one gathers only the fields
 * that are chosen. On saving, these are laid over the player's current entry, a position that
 * another starter holds is given up, and the result goes to the owner together with the captain's
 * id. The dialog doesn't close itself after saving; that is up to the owner.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { conveneStatusOrder } from '#/api/helpers/games'
import { retrieveAllowedPositionGroupBySport } from '#/club/games/compositionRules'
import { translatePlayer, translatePlayerCompositionStatus, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { getInertProps } from '#/platform/inert'
import { Button } from '#/ui/components/Button'
import { Checkbox } from '#/ui/components/Checkbox'
import { Chip } from '#/ui/components/Chip'
import { Modal } from '#/ui/components/Modal'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { leaveTakenPosition } from '../composition/lineupRules'
import type { LegacyLineupPlayer, LegacyLineupPlayersMap } from '../legacyComposition'

export type GameConvocationPlayerModalProps = {
  sportId: string | null
  lineupPlayersMap: LegacyLineupPlayersMap
  captainId: string | null
  /**
   * Read for the player once, on mounting. To show another player the owner has to mount the
   * dialog anew, for instance with a different key.
   */
  selectedPlayerId: string
  hidePositionGroup?: boolean
  /**
   * While true, the fields are inert, the button shows that it is loading and a click outside
   * doesn't close the dialog.
   */
  isLoading?: boolean
  /** The captain is the whole team's: the player, another one or nobody. The owner closes the dialog. */
  onUpdateLineupPlayer: (player: LegacyLineupPlayer, captainId: string | null) => void
  onCloseModal: () => void
}

/** Changes what one player is in the game. */
export const GameConvocationPlayerModal = (props: GameConvocationPlayerModalProps) => {
  // Later changes elsewhere don't reach the open dialog.
  const [player] = useState(() => props.lineupPlayersMap[props.selectedPlayerId])
  // An id that the map didn't hold on opening shows nothing.
  return player ? <PlayerDialog {...props} player={player} /> : null
}

const PlayerDialog = ({ player, ...props }: GameConvocationPlayerModalProps & { player: LegacyLineupPlayer }) => {
  const { sportId, lineupPlayersMap, captainId, isLoading } = props
  const { playerId } = player
  // Holds the touched fields alone and not a whole copy of the player, so that saving can tell
  // choices made here from values that were merely displayed.
  const [changes, setChanges] = useState<Partial<LegacyLineupPlayer>>({})
  // Undefined until the box is touched; till then it follows the captain in the props, even if he
  // changes while the dialog is open.
  const [captainChange, setCaptainChange] = useState<boolean>()
  const wasCaptain = captainId === playerId
  const isCaptain = captainChange ?? wasCaptain
  // Another player who is captain now, whose name is shown beside the box, so that it is clear
  // whom a tick would replace.
  const captain = wasCaptain ? undefined : lineupPlayersMap[captainId ?? '']
  // Serves only the display and the check that a status is set; save builds its own result from
  // the current entry.
  const edited = { ...player, ...changes }

  const save = () => {
    // An unticked box takes the captaincy only from this player. If ana is edited while bea is
    // captain, unticked passes on bea and ticked passes ana; if ana herself was captain, unticked
    // passes null.
    const untickedCaptainId = wasCaptain ? null : captainId
    // What was saved elsewhere since the dialog opened stays, but for what was chosen here.
    const present = lineupPlayersMap[playerId] ?? player
    // The choices must be applied before the position is checked, and the check uses the current
    // map. If ana chooses to start and bea already starts at position 1, ana is saved as a starter
    // without a position.
    const changed = leaveTakenPosition({ ...present, ...changes }, lineupPlayersMap)
    props.onUpdateLineupPlayer(changed, isCaptain ? playerId : untickedCaptainId)
  }
  return (
    <Modal
      isOpen
      avoidKeyboard
      allowClickAwayDismiss={!isLoading}
      title={translate('game.game_informations')}
      isLoading={isLoading}
      onClose={props.onCloseModal}
      style={styles.dialog}
      renderFooter={() => (
        <Button flex={1} borderRadius="full" loading={isLoading} disabled={!edited.status} onPress={save}>
          {translate('validate')}
        </Button>
      )}
    >
      <View style={styles.body} {...getInertProps(Boolean(isLoading))}>
        <View style={styles.profile}>
          <UserAvatar playerId={player.playerId} name={player.userInfo.lastName} avatarProps={{ size: 'lg' }} />
          <Typography bold textAlign="center">
            {translatePlayer(player.userInfo, true)}
          </Typography>
        </View>
        <Choice
          isRequired
          title={translate('game.choose_player_status')}
          values={conveneStatusOrder}
          chosen={edited.status}
          getLabel={(status) => translatePlayerCompositionStatus(status)}
          onChange={(status) => setChanges({ ...changes, status })}
        />
        {!props.hidePositionGroup && (
          <Choice
            title={translate('game.choose_position_group')}
            values={retrieveAllowedPositionGroupBySport(sportId)}
            chosen={edited.positionGroupId}
            getLabel={(groupId) => translateSportPositionGroup(sportId, groupId)}
            onChange={(positionGroupId) => setChanges({ ...changes, positionGroupId })}
          />
        )}
        <View style={styles.choice}>
          <Typography bold role="heading">
            {translate('other')}
          </Typography>
          <Checkbox value="captain" checked={isCaptain} onValueChange={setCaptainChange}>
            <Typography>
              {translate('game.captain')}
              {captain && <Typography sub>{`  (${translatePlayer(captain.userInfo, true)})`}</Typography>}
            </Typography>
          </Checkbox>
        </View>
      </View>
    </Modal>
  )
}

/**
 * The chosen value is a plain string because a stored one may lie outside the values offered. In
 * that case no chip is selected.
 */
type ChoiceProps<Value extends string> = {
  title: string
  isRequired?: boolean
  values: readonly Value[]
  chosen?: string | null
  getLabel: (value: Value) => string
  onChange: (value: Value) => void
}

/**
 * Offers one chip per value, of which at most the chosen one is selected. Pressing that one again
 * reports the same value, so a choice can be changed but not taken back. The star for a required
 * field is only a mark: it is the dialog's button that stays disabled without a status.
 */
const Choice = <Value extends string>(props: ChoiceProps<Value>) => {
  const { title, isRequired, values, chosen, getLabel, onChange } = props
  return (
    <View style={styles.choice}>
      <Typography bold role="heading">
        {title}
        {isRequired && <Typography color={requiredColor}> *</Typography>}
      </Typography>
      <View style={styles.chips}>
        {values.map((value) => (
          <GameChip key={value} isSelected={value === chosen} label={getLabel(value)} onPress={() => onChange(value)} />
        ))}
      </View>
    </View>
  )
}

const GameChip = ({ isSelected, label, onPress }: { isSelected: boolean; label: string; onPress: () => void }) => (
  <Chip disabledActionColor={!isSelected} isSelected={isSelected} onPress={onPress}>
    {label}
  </Chip>
)

/**
 * Declared below its use, which works because it is read only on rendering, after the module has
 * loaded. The same goes for the styles.
 */
const requiredColor = '#f43f5e'

const styles = StyleSheet.create({
  dialog: { width: '100%', maxWidth: 500 },
  body: { gap: THEME_SPACING_4 },
  profile: { alignItems: 'center', gap: THEME_SPACING_2 },
  choice: { gap: THEME_SPACING_2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: THEME_SPACING_2 },
})
