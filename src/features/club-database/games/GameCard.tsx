import { StyleSheet, View } from 'react-native'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { SearchGameRow } from '#/club/games/SearchGameRow'
import { type PressScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { translatePlayer } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import type { GameContext } from '#/model/enums'
import type { ProfileTeam } from '#/session/profile/processProfile'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { CardFooter } from './CardFooter'
import { type CanEditGame, computeGameRowActions } from './computeGameRowActions'

type Props = {
  game: GameSearchItem
  connectedUserId: string | null
  backgroundColor: string
  /** The account may open official data. */
  haveLXAPI: boolean
  hasMultiGameContext: boolean
  allTeamsMap: Record<string, ProfileTeam>
  canEditGameFunc: CanEditGame
  onNavigateToEntity: PressScoutingEntity
  onNavigateToGameCrud: (gameId: string, context?: GameContext) => void
  /** None while a game is being deleted. */
  onConfirmDeleteGame: ((groupingId: string, context?: GameContext) => void) | null
}

export const GameCard = ({ game, ...settings }: Props) => {
  const { haveLXAPI, allTeamsMap, onNavigateToEntity } = settings
  return (
    <SearchGameRow
      gameData={game}
      ownTeamId={game.owningTeamId}
      backgroundColor={settings.backgroundColor}
      actions={{
        sections: computeGameRowActions(
          game,
          settings.connectedUserId,
          settings.canEditGameFunc,
          onNavigateToEntity,
          settings.onNavigateToGameCrud,
          settings.onConfirmDeleteGame,
        ),
        ActionHeader: <GameCreator creator={game.creator} />,
      }}
      onPressScore={({ id, context, label }) =>
        onNavigateToEntity(ScoutingEntityType.Game, { id, context, label: label ?? undefined })
      }
      onPressCompetition={(id, label) => onNavigateToEntity(ScoutingEntityType.Competition, { id, label })}
      onPressTeam={
        haveLXAPI
          ? (id, label) => {
              if (!allTeamsMap[id]) onNavigateToEntity(ScoutingEntityType.Team, { id, label })
            }
          : undefined
      }
      innerFooter={
        <CardFooter game={game} hasMultiGameContext={settings.hasMultiGameContext} allTeamsMap={allTeamsMap} />
      }
    />
  )
}

const GameCreator = ({ creator }: Pick<GameSearchItem, 'creator'>) => (
  <View>
    <Typography color="primary">{translateScouting('shortlist.created_by')}</Typography>
    <View style={[CENTER_ROW, styles.creator]}>
      <UserAvatar userId={creator?.id} name={creator?.lastName} />
      <Typography flex={1}>{translatePlayer(creator)}</Typography>
    </View>
  </View>
)

const styles = StyleSheet.create({ creator: { gap: THEME_SPACING_2, marginVertical: THEME_SPACING_2 } })
