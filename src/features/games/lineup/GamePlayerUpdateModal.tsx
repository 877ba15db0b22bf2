/*
 * Edits one player's captaincy, status and position group on a form copy. Nothing reaches the
 * lineup until Save hands the copy to `onUpdatePlayer`, together with the press that says where
 * the player belongs; closing the dialog drops the changes. Taking the status back and saving has
 * the same effect as the delete button: the player is removed.
 */
import { StyleSheet, View } from 'react-native'
import { retrieveAllowedPositionGroupBySport } from '#/club/games/compositionRules'
import type { GamePlayer, GamePlayerPosition } from '#/club/games/gameRecords'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { useFormState } from '#/forms/useFormState'
import { translatePlayer, translatePlayerCompositionStatus, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerCompositionStatus } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { Modal } from '#/ui/components/Modal'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useGameV2 } from '../GameV2Context'
import { findPlayerPositionOnPitch } from './pitchPositions'

export type GamePlayerUpdateModalProps = {
  /**
   * Not enough alone: the dialog also needs a press that holds a player.
   */
  show: boolean
  /** A press on a listed player. */
  positionPressInfo: PositionPressInfo | null
  homePlayers: GamePlayer[]
  awayPlayers: GamePlayer[]
  homePlayersPositions: GamePlayerPosition[]
  awayPlayersPositions: GamePlayerPosition[]
  /**
   * Leaves out the choice of position group, whatever the player's status.
   */
  hidePositionGroup?: boolean
  /**
   * The second argument is the opening press, updated with the chosen status, group and position.
   */
  onUpdatePlayer: (player: GamePlayer, press: PositionPressInfo) => void
  onRemovePlayer: (userId: string) => void
  onClose: () => void
}

/** Changes one player of the lineup. It begins anew at each opening. */
export const GamePlayerUpdateModal = ({ show, positionPressInfo, ...props }: GamePlayerUpdateModalProps) =>
  show && positionPressInfo?.player ? (
    <PlayerDialog {...props} press={positionPressInfo} player={positionPressInfo.player} />
  ) : null

/**
 * The outer component has checked for a player by now, so the dialog can rely on having one.
 */
type DialogProps = Omit<GamePlayerUpdateModalProps, 'show' | 'positionPressInfo'> & {
  press: PositionPressInfo
  player: GamePlayer
}

const { Convened, Starter, Substitute, OffGameSheet } = PlayerCompositionStatus

const PlayerDialog = (props: DialogProps) => {
  const { press, player, homePlayers, awayPlayers, homePlayersPositions, awayPlayersPositions } = props
  const game = useGameV2((store) => store.game)
  // `player` keeps the values from the opening, while `edited` takes the changes.
  const [edited, setValue] = useFormState(player)
  const { userInfo } = player.participant

  // A team id other than the home team's counts as away.
  const isHomePlayer = player.teamId === game?.teams.home?.team?.teamId
  // Looked for on the player's own side, so the other team's captain plays no part.
  const captain = (isHomePlayer ? homePlayers : awayPlayers).find(({ isCaptain }) => isCaptain)
  const captainInfo = captain?.participant.userInfo
  // Warns who holds the role now. With Bo as captain, opening Ana adds Bo's name in brackets to
  // the switch label; opening Bo himself adds nothing.
  const otherCaptain = captainInfo && captainInfo.id !== userInfo.id ? ` (${translatePlayer(captainInfo, true)})` : ''

  const pitchPosition = findPlayerPositionOnPitch(player, homePlayersPositions, awayPlayersPositions)
  // A starter found on the pitch is not offered a position group. A convened player, or a starter
  // without a spot, is.
  const isPlaced = Boolean(pitchPosition) && press.status === Starter
  // An empty list hides the choice altogether.
  const groupIds = props.hidePositionGroup || isPlaced ? [] : retrieveAllowedPositionGroupBySport(game?.sportId)

  const remove = () => {
    props.onRemovePlayer(userInfo.id)
    props.onClose()
  }
  const save = () => {
    // Pressing the chosen status again sets it to null, which means out of the lineup. The return
    // matters: without it the player would be updated after being removed.
    if (!edited.status) return remove()
    // For a press without a `positionId` the new status decides. A starter moved to convened gives
    // false and gets `positionId` null, so he leaves the pitch; one who stays a starter keeps the
    // spot found above.
    const staysPlaced = press.positionId || edited.status === Starter
    // The press repeats the edited group and status, so that it agrees with the player passed
    // beside it.
    props.onUpdatePlayer(edited, {
      ...press,
      positionId: staysPlaced ? pitchPosition : null,
      positionGroupId: edited.positionGroupId,
      status: edited.status,
    })
    props.onClose()
  }

  return (
    <Modal
      isOpen
      avoidKeyboard
      allowClickAwayDismiss
      onClose={props.onClose}
      style={styles.dialog}
      viewStyle={styles.body}
      renderHeader={<PlayerProfile player={player} />}
      renderFooter={() => (
        <View style={styles.footer}>
          <IconButton variant="outlined" iconName="delete" accessibilityLabel={translate('remove')} onPress={remove} />
          <Button borderRadius="full" flex={1} onPress={save}>
            {translate('save')}
          </Button>
        </View>
      )}
    >
      <Switch
        label={`${translate('game.captain')}${otherCaptain}`}
        value={edited.isCaptain}
        onPress={(isCaptain) => setValue('isCaptain', isCaptain)}
      />
      <Choice
        title={translate('game.choose_player_status')}
        values={[Convened, Starter, Substitute, OffGameSheet]}
        chosen={edited.status}
        getLabel={(status) => translatePlayerCompositionStatus(status)}
        onChange={(status) => setValue('status', status)}
      />
      {groupIds.length > 0 && (
        <Choice
          title={translate('game.choose_position_group')}
          values={groupIds}
          chosen={edited.positionGroupId}
          getLabel={(groupId) => translateSportPositionGroup(game?.sportId, groupId)}
          onChange={(groupId) => setValue('positionGroupId', groupId)}
        />
      )}
    </Modal>
  )
}

/**
 * The name takes the width left by the avatar and is cut after one line.
 */
const PlayerProfile = ({ player: { participant } }: { player: GamePlayer }) => {
  const name = translatePlayer(participant.userInfo, true)
  return (
    <View style={styles.profile}>
      <UserAvatar userId={participant.userInfo.id} name={name} avatarProps={{ size: 50 }} />
      <Typography bold numberOfLines={1} role="heading" style={styles.name}>
        {name}
      </Typography>
    </View>
  )
}

/**
 * The type parameter ties the callback to the list: statuses give back a status, group ids a group
 * id.
 */
type ChoiceProps<Value extends string> = {
  title: string
  values: Value[]
  /**
   * With null or undefined no chip is selected.
   */
  chosen?: string | null
  getLabel: (value: Value) => string
  /** Pressing the chosen value takes it back. */
  onChange: (value: Value | null) => void
}

/**
 * Holds no state: a press is reported to the caller, and the chips change once `chosen` does.
 */
const Choice = <Value extends string>({ title, values, chosen, getLabel, onChange }: ChoiceProps<Value>) => (
  <View style={styles.choice}>
    <Typography>{title}</Typography>
    <View style={styles.chips}>
      {values.map((value) => {
        // With Convened chosen, pressing Convened reports null and pressing Starter reports
        // Starter, so at most one of several distinct values is chosen.
        const isSelected = value === chosen
        return (
          <Chip
            key={value}
            variant={isSelected ? 'contained' : 'outlined'}
            isSelected={isSelected}
            onPress={() => onChange(isSelected ? null : value)}
          >
            {getLabel(value)}
          </Chip>
        )
      })}
    </View>
  </View>
)

const styles = StyleSheet.create({
  dialog: { width: '100%', maxWidth: 500 },
  body: { gap: VIEW_SPACING * 2 },
  profile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: VIEW_SPACING,
    paddingLeft: CARD_PADDING,
    paddingTop: VIEW_SPACING,
  },
  name: { flex: 1 },
  choice: { gap: VIEW_SPACING },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: VIEW_SPACING },
  footer: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING },
})
