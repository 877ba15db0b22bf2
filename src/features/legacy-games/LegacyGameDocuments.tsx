/*
 * Shows the documents of the open game, shared among the players of its lineup. Lineup entries are
 * first turned into document users, and the list reports back when visuals or the editor should
 * open. Coaches get both the admin view and editing; everyone else gets neither.
 */
import type { DocumentPlayer } from '#/club/documents/documentRecords'
import { DocumentsList } from '#/club/documents/list/DocumentsList'
import { FileContext, FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useLegacyGame } from './LegacyGameContext'
import type { LegacyLineupPlayer } from './legacyComposition'

const toDocumentPlayers = (players: LegacyLineupPlayer[]): DocumentPlayer[] =>
  players.flatMap(({ playerId, userId, userInfo }) => {
    // The entry's own user id goes first and the one in `userInfo` fills in. A player with neither
    // is dropped, because flatMap flattens the empty array away.
    const id = userId ?? userInfo.id
    return id ? { userId: id, playerId, firstName: userInfo.firstName ?? '', lastName: userInfo.lastName ?? '' } : []
  })

/** The tab of a game with the documents that its players share. */
export const LegacyGameDocuments = () => {
  const { gameId, teamId, isCoach, lineupPlayers } = useLegacyGame((store) => ({
    gameId: store.gameId,
    teamId: store.teamId,
    isCoach: store.isCoach,
    lineupPlayers: store.lineupPlayers,
  }))
  // Built anew on each render, so the reload key below is made of the ids: users 4 and 9 give
  // "4-9", which changes only when the ids or their order do.
  const users = toDocumentPlayers(lineupPlayers)
  return (
    <ViewWrapper disabledPadding>
      <DocumentsList
        entity={{ entityId: gameId, type: FileType.Game, context: FileContext.Hpt, teamId }}
        users={users}
        isAdmin={isCoach}
        enabledEdition={isCoach}
        forceReloadUUID={users.map(({ userId }) => userId).join('-')}
        onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
        onNavigateToEdition={(entity, linkedEntities, documentUsers) =>
          Navigation.onNavigate('DocumentsEdition', { entity, users: documentUsers, linkedEntities })
        }
      />
    </ViewWrapper>
  )
}
