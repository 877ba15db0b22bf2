/*
 * Draws the game's lineups on a pitch, as a second way to pick somebody. Each position of a lineup
 * is matched to a player of the squad and then to the grid's filtered people, and that match
 * decides whether the jersey is pale, disabled or marked as answered. A press passes on a matched
 * person or, where allowed, offers to add a player who isn't in the form. The pitch disappears
 * while its data loads or after loading has failed.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Respondent } from '#/api/helpers/questionnaireAnswers'
import type { GameLineup, GamePlayer } from '#/club/games/gameRecords'
import { PitchComposition } from '#/club/pitch/PitchComposition'
import { PitchPlayerJersey } from '#/club/pitch/PitchPlayerJersey'
import type { LocalStore } from '#/store/useLocalStore'
import { Icon } from '#/ui/components/Icon'
import { getContrastColor } from '#/ui/theme/colors'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'
import { type GridEntity, listSquads } from './gridEntities'
import type { GridGameActions, GridGameState } from './gridGameStore'

type Props = LocalStore<GridGameState, GridGameActions> & {
  /** Everybody in the form. */
  people: Respondent[]
  /** Those whom search and filters leave. */
  entities: GridEntity[]
  allowEntitiesUpdate: boolean
  onPress: (person: Respondent, hasAnswer: boolean) => void
  onLongPress: (person: Respondent) => void
  onAddPlayer: (player: GamePlayer) => void
}

/**
 * The pitch turns horizontal above this window width; at exactly 800 it is still vertical.
 */
const widestUpright = 800
/**
 * Added to the jersey's size for the height of its box, so that the name has room.
 */
const nameHeight = 20

/**
 * Maps each position to its player in the squad. Positions without an id and users not found in
 * the squad are left out, and a missing lineup gives an empty map. Should a position id occur
 * twice, the later entry wins.
 */
const placePlayers = (squad: GamePlayer[], lineup: GameLineup | null) =>
  Object.fromEntries(
    (lineup?.playerPositions ?? []).flatMap(({ positionId, userId }) => {
      const player = squad.find(({ participant }) => participant.userInfo.id === userId)
      return positionId && player ? [[positionId, player]] : []
    }),
  )

/** The lineups of a scouted game. Whoever isn't in the form is pale. */
export const QuestionnaireEntityAnswerPitch = ({
  state,
  actions,
  loadingMap,
  errorMap,
  people,
  entities,
  ...props
}: Props) => {
  const { width } = useWindowDimensions()
  const { isDark, secondary } = useTheme()
  const { game, homeLineup, awayLineup, lineupViewType } = state
  const isLoading = loadingMap.onInit || loadingMap.onGetGameInformations || loadingMap.onGetGameLineups
  // Only the pitch gives way here, since the cards are drawn by a sibling. The return has to stay
  // below the hooks above, which must run on every render.
  if (isLoading || errorMap.onGetGameInformations || errorMap.onGetGameLineups) return null

  const { home, away } = listSquads(game?.teams)
  const contrast = getContrastColor(secondary)
  const renderPlayer = (player: GamePlayer, size: number) => {
    const { id } = player.participant.userInfo
    // Somebody without a userId is matched by playerId instead. The search is in the filtered
    // people, so a player in the form whom a filter leaves out finds no match and turns pale.
    const entity = entities.find(({ userId, playerId }) => (userId || playerId) === id)
    // This looks at everybody in the form and not at the filtered people: somebody hidden by the
    // search is already in it and must not be offered again.
    const canBeAdded = props.allowEntitiesUpdate && !people.some(({ userId }) => userId === id)
    // A match comes before adding. With neither, the press does nothing, and the jersey is
    // disabled as well.
    const press = () => {
      if (entity) props.onPress(entity, entity.hasAnswer)
      else if (canBeAdded) props.onAddPlayer(player)
    }
    // A matched player is disabled only when answered and no longer editable; an unmatched one is
    // disabled unless it can be added. The overlay's icon makes the same distinction, a pencil for
    // answers that can be edited and a check for the others.
    return (
      <View style={{ opacity: entity ? 1 : 0.4 }}>
        <PitchPlayerJersey
          player={player}
          size={size}
          isCaptain={player.isCaptain}
          isDarkMode={isDark}
          disabled={entity ? entity.hasAnswer && !entity.canBeEdited : !canBeAdded}
          onPress={press}
          onLongPress={entity && (() => props.onLongPress(entity))}
          avatarOverlay={
            entity?.hasAnswer && (
              <View
                style={[
                  StyleSheet.absoluteFill,
                  FULLY_CENTER,
                  styles.overlay,
                  { backgroundColor: secondary, borderColor: contrast },
                ]}
              >
                <Icon name={entity.canBeEdited ? 'circle-edit-outline' : 'check'} size={size / 2} color={contrast} />
              </View>
            )
          }
        />
      </View>
    )
  }
  // A press on a team narrows the view to that side when both are shown; from a single side,
  // either team leads back to both.
  return (
    <View style={styles.pitch}>
      <PitchComposition
        sportId={game?.sportId}
        homeTeam={game?.teams.home?.team}
        awayTeam={game?.teams.away?.team}
        homePlayersPosMap={placePlayers(home, homeLineup)}
        awayPlayersPosMap={placePlayers(away, awayLineup)}
        homePlayersPositions={homeLineup?.playerPositions}
        awayPlayersPositions={awayLineup?.playerPositions}
        orientation={width > widestUpright ? 'horizontal' : 'vertical'}
        viewType={lineupViewType}
        enabledOffset
        onPressTeam={(side) => actions.onSetLineupViewType(lineupViewType === 'all' ? side : 'all')}
        renderPosition={(_side, player, _positionId, cellWidth) => {
          // For a cell 72 wide, 43.2 is rounded down to 43 and the box is 63 high. A cell too
          // narrow for a single pixel draws nothing, as does a position without a player.
          const size = Math.floor(cellWidth * 0.6)
          return player && size > 0 ? (
            <View style={{ height: size + nameHeight }}>{renderPlayer(player, size)}</View>
          ) : null
        }}
      />
    </View>
  )
}

/**
 * The pitch fills narrow windows and stops growing at 900, where it stays centred.
 */
const styles = StyleSheet.create({
  pitch: { alignSelf: 'center', width: '100%', maxWidth: 900 },
  overlay: { borderWidth: 2, borderRadius: 50 },
})
