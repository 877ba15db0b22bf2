/*
 * Shows the lineups of the open game as a pitch or as a list. GameLineupInfo handles the cases
 * without a game or without players, and Lineups does the rest once there is something to draw.
 * Lineups and view type come from the game store, formations from the account store, and the
 * choice between pitch and list from the user's preferences. A long press on a player is kept as
 * local state and opens the sheet of scouting actions for that person.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import type { GamePlayer, GameV2 } from '#/club/games/gameRecords'
import { isPitchAvailableForSport } from '#/club/pitch/pitchRules'
import type { PressScoutingEntity } from '#/club/scouting/onNavigateToScoutingEntity'
import { useQuestGridScoutingActions } from '#/club/scouting/useQuestGridScoutingActions'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, GameContext } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { BackgroundRender } from '#/ui/components/BackgroundRender'
import { Button } from '#/ui/components/Button'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { SlideActions } from '#/ui/components/SlideActions'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useGameV2 } from '../GameV2Context'
import { GameUsersList } from '../lineup/players/GameUsersList'
import { GameCompoInfo } from './GameCompoInfo'

type GameLineupInfoProps = {
  onNavigateToPlayer: (player: GamePlayer) => void
  onPressScoutingEntity: PressScoutingEntity
  /**
   * Without it the empty state shows its title but no button to create a lineup.
   */
  onNavigateToComposition?: () => void
}

/** Who plays in the open game. */
export const GameLineupInfo = (props: GameLineupInfoProps) => {
  const game = useGameV2((store) => store.game)
  if (!game) return null
  const { home, away } = game.teams
  // Players on one side are enough to count as a lineup. An absent sheet and an empty one are
  // treated alike.
  const isEmpty = !home?.players?.players.length && !away?.players?.players.length
  if (isEmpty) return <NoLineup onCreate={props.onNavigateToComposition} />
  return (
    <BackgroundRender>
      <Lineups {...props} game={game} />
    </BackgroundRender>
  )
}

const NoLineup = ({ onCreate }: { onCreate?: () => void }) => (
  <EmptyComponent title={translate('game.composition.empty_title')}>
    {onCreate && (
      <Button isSmall variant="half-contained" borderRadius="full" startIconName="account-circle" onPress={onCreate}>
        {translate('game.composition.create_composition')}
      </Button>
    )}
  </EmptyComponent>
)

/**
 * The ids serve as button values, as the stored preference and as the last part of the translation
 * key, so renaming one touches all three.
 */
const displayTypes = ['pitch', 'list'] as const
type DisplayType = (typeof displayTypes)[number]
const DISPLAY_PREFERENCE = 'mobile.app.game.players_view_type'

const Lineups = ({ game, onNavigateToPlayer, onPressScoutingEntity }: GameLineupInfoProps & { game: GameV2 }) => {
  const session = useSdk()
  // The game and its lineups load separately, and the pitch counts as loading while either is
  // under way.
  const { homeLineup, awayLineup, viewType, onViewTypeChange, isLoading } = useGameV2((store) => ({
    homeLineup: store.homeLineup,
    awayLineup: store.awayLineup,
    viewType: store.lineupViewType,
    onViewTypeChange: store.onLineupViewTypeChange,
    isLoading: Boolean(store.loadingMap.onGetGame || store.loadingMap.onGetGameLineups),
  }))
  const { lineupDefinitionMap, onLazyGetLineupDefinitons } = useAccount((account) => ({
    lineupDefinitionMap: account.lineupDefinitionMap,
    onLazyGetLineupDefinitons: account.onLazyGetLineupDefinitons,
  }))
  // Only the names and shapes of formations depend on this request, so a failure is swallowed and
  // the players are shown without them.
  useEffect(() => {
    onLazyGetLineupDefinitons().catch(noOp)
  }, [onLazyGetLineupDefinitons])

  // Passed as a function so that the preference is read once, on mount, and not on each render.
  const [preferredDisplay, setPreferredDisplay] = useState(
    () => userPreferences.get<DisplayType>(DISPLAY_PREFERENCE) ?? 'pitch',
  )
  const hasPitch = isPitchAvailableForSport(session.sportId)
  // The stored choice is overruled but not overwritten: a user who prefers the pitch gets the list
  // in a sport without one, and the pitch again elsewhere.
  const display = hasPitch ? preferredDisplay : 'list'
  // The screen changes at once. Saving runs behind it, and if that fails the choice still holds
  // until the component unmounts.
  const chooseDisplay = (type: DisplayType) => {
    setPreferredDisplay(type)
    userPreferences.set(DISPLAY_PREFERENCE, type).catch(noOp)
  }

  // Doubles as the open state of the sheet: null means closed, and closing it sets null again.
  const [pressedPlayer, setPressedPlayer] = useState<GamePlayer | null>(null)
  const person = pressedPlayer?.participant.userInfo
  // Runs on each render, also before a player is pressed, when person is undefined. The long press
  // relies on this, as it looks at the resulting list before it selects anybody.
  const actions = useQuestGridScoutingActions(
    { type: CalendarEventTypes.GameV2, gameContext: game.context },
    person && { userId: person.id, firstname: person.firstName, lastname: person.lastName, hasAnswer: false },
    onPressScoutingEntity,
  )

  // Stays undefined as long as the map has no such definition, for example before the request
  // above is answered. The names are therefore read with optional access further down.
  const homeLD = lineupDefinitionMap[homeLineup?.lineupDefinitionId ?? '']
  const awayLD = lineupDefinitionMap[awayLineup?.lineupDefinitionId ?? '']
  // Both displays get the same props, so switching between them keeps the view type and the
  // reactions to presses.
  const shared = {
    sportId: game.sportId ?? session.sportId,
    gameTeams: game.teams,
    hideAttendance: game.context !== GameContext.Performance,
    viewType,
    onViewTypeChange,
    onNavigateToPlayer,
    // Without actions the press is ignored, as it would only open an empty sheet.
    onLongPressPlayer: (player: GamePlayer) => {
      if (actions.length > 0) setPressedPlayer(player)
    },
  }
  return (
    <View style={styles.block}>
      {hasPitch && (
        <ButtonGroup
          items={displayTypes.map((id) => ({ id, label: translate(`game.composition_display.${id}`) }))}
          value={display}
          onChange={chooseDisplay}
          style={styles.switch}
        />
      )}
      {display === 'pitch' ? (
        <GameCompoInfo
          {...shared}
          homePlayersPositions={homeLineup?.playerPositions}
          awayPlayersPositions={awayLineup?.playerPositions}
          homeLD={homeLD}
          awayLD={awayLD}
          isLoading={isLoading}
        />
      ) : (
        <GameUsersList {...shared} showStarter homeLineupName={homeLD?.name} awayLineupName={awayLD?.name} />
      )}
      <SlideActions isOpen={Boolean(pressedPlayer)} onClose={() => setPressedPlayer(null)} options={actions} />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: THEME_SPACING_2 },
  switch: { alignSelf: 'center' },
})
