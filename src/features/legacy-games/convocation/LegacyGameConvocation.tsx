/*
 * Shows who is called up for a game and opens the two ways to change that. Pressing a player opens
 * a dialog that saves through the game's store, while the manage button opens the wizard, which
 * edits a draft and saves it as a whole. The list is drawn from the store's sections, and the
 * players map is used to mark those who are missing from it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePlayers } from '#/club/players/PlayersContext'
import { translatePlayer, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { alert } from '#/platform/alert'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { FullScreenModal } from '#/ui/components/FullScreenModal'
import { IconButton } from '#/ui/components/IconButton'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { kvColor } from '#/ui/theme/kvColor'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useLegacyGame } from '../LegacyGameContext'
import { LegacyPlayerRow } from '../LegacyPlayerRow'
import { hasMissingPlayerInTeam, validatePlayerPositionGroup } from '../lineupPlayerMaps'
import { ConvocationSectionList } from './ConvocationSectionList'
import { GameConvocationPlayerModalAdapter } from './GameConvocationPlayerModalAdapter'
import { GameConvocationWizard } from './GameConvocationWizard'

/** The tab of a game with the players who are called up. */
export const LegacyGameConvocation = () => {
  const { sportId } = useSdk()
  const playersMap = usePlayers((players) => players.playersMap)
  const game = useLegacyGame((store) => ({
    lineupPlayers: store.lineupPlayers,
    playersRepartitions: store.playersRepartitions,
    captainId: store.captainId,
    isSaving: Boolean(store.loadingMap.onUpdateLineupPlayers),
    onGetGame: store.onGetGame,
    onUpdateLineupPlayers: store.onUpdateLineupPlayers,
  }))
  // Pulling the list down reloads the game; the club's players are not requested again here.
  const [isRefreshing, refresh] = useRefreshControl(() => game.onGetGame())
  // The wizard is mounted only while this is true. Closing it unmounts it together with its draft,
  // and the next opening starts from the lineup then in the store.
  const [showWizard, onShowWizard, onHideWizard] = useShowHideModal()
  // The id alone decides whether the dialog is open: null means closed, and closing sets it back
  // to null.
  const [selectedPlayerId, setSelectedPlayerId] = useState<string | null>(null)
  // This one flag controls both the help button and the red names. A name is red only if the flag
  // holds and playersMap has no entry for that player, so the explanation is there whenever a name
  // is red.
  const hasMissingPlayers = hasMissingPlayerInTeam(game.lineupPlayers, playersMap)
  // The floating button needs at least one lineup player; an empty list offers its own button
  // instead, so the wizard can be reached either way. When the wizard is done, onHideWizard goes
  // to the store's update as a callback and is not called directly, so a failed save does not
  // close it from here. The catch keeps a rejected promise from going unhandled. While saving, the
  // modal is marked as loading.
  return (
    <ViewWrapper paperBackground disabledPadding>
      {hasMissingPlayers && <GameConvocationHelpModal />}
      <ConvocationSectionList
        players={game.playersRepartitions}
        isRefreshing={isRefreshing}
        onRefreshing={refresh}
        renderEmptyComponent={<RenderEmptyConvocation onShowWizard={onShowWizard} />}
        renderItem={({ playerId, teamId, userInfo, positionGroupId }) => (
          <LegacyPlayerRow
            playerId={playerId}
            teamId={teamId}
            lastName={userInfo.lastName}
            name={translatePlayer(userInfo)}
            nameColor={hasMissingPlayers && !playersMap[playerId] ? kvColor.red.main : undefined}
            isCaptain={playerId === game.captainId}
            info={
              validatePlayerPositionGroup(positionGroupId, sportId)
                ? translateSportPositionGroup(sportId, positionGroupId)
                : null
            }
            onPress={() => setSelectedPlayerId(playerId)}
          />
        )}
      />
      {game.lineupPlayers.length > 0 && (
        <View style={styles.manage}>
          <IconButton
            iconName="account-multiple-plus"
            accessibilityLabel={translate('convocation.manage_convocation')}
            onPress={onShowWizard}
          />
        </View>
      )}
      <GameConvocationPlayerModalAdapter
        showPlayerModal={Boolean(selectedPlayerId)}
        selectedPlayerId={selectedPlayerId}
        sportId={sportId}
        onCloseModal={() => setSelectedPlayerId(null)}
      />
      {showWizard && (
        <FullScreenModal isOpen avoidAndroidStatusBar isCardHeader isLoading={game.isSaving} onClose={onHideWizard}>
          <GameConvocationWizard
            onLeave={onHideWizard}
            // Whoever was chosen stays chosen until that is saved.
            onDone={(players, captainId) => game.onUpdateLineupPlayers(players, captainId, onHideWizard).catch(noOp)}
          />
        </FullScreenModal>
      )}
    </ViewWrapper>
  )
}

/**
 * Stands in for the list when nobody is called up. Its title is the counted players text with a
 * count of 0, and its button opens the same wizard as the floating one.
 */
const RenderEmptyConvocation = ({ onShowWizard }: { onShowWizard: () => void }) => (
  <EmptyComponent title={translate('x_players', { count: 0 })} style={styles.empty}>
    <Button borderRadius="full" startIconName="account-multiple-plus-outline" onPress={onShowWizard}>
      {translate('convocation.manage_convocation')}
    </Button>
  </EmptyComponent>
)

/** Explains the red names. */
const GameConvocationHelpModal = () => {
  // Purely informative: the single button has the cancel style and no handler, and the alert may
  // also be dismissed without it.
  const explain = () =>
    alert(
      translate('warning'),
      translate('game.player_not_in_team'),
      [{ text: translate('confirm'), style: 'cancel' }],
      { cancelable: true },
    )
  return (
    <View style={styles.help}>
      <IconButton isSmall iconName="help" accessibilityLabel={translate('warning')} onPress={explain} />
    </View>
  )
}

/**
 * The manage button is taken out of the layout and floats 16 from the right and bottom edges, so
 * it does not shrink the list.
 */
const styles = StyleSheet.create({
  manage: { position: 'absolute', right: 16, bottom: 16 },
  empty: { margin: VIEW_SPACING },
  help: { alignItems: 'flex-end', padding: VIEW_SPACING },
})
