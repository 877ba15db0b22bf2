/*
 * Shows the documents of one session and opens the gallery or the edition screen from them. The
 * session's players come without user ids, so the component loads the club's players and joins the
 * two by player id. Until that load is done the list is rendered with the users known so far,
 * possibly none.
 */
import { useEffect } from 'react'
import type { DocumentPlayer } from '#/club/documents/documentRecords'
import { DocumentsList } from '#/club/documents/list/DocumentsList'
import { type PlayerMap, usePlayers } from '#/club/players/PlayersContext'
import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { FileContext, FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { noOp } from '#/session/PreferenceManager'
import { ViewWrapper } from '#/ui/components/ViewWrapper'

/** Documents concern users, who are known once the players are loaded. */
const findDocumentUsers = (players: TrainingPlayer[], playersMap: PlayerMap): DocumentPlayer[] =>
  players.flatMap(({ playerId, firstName, lastName }) => {
    const userId = playersMap[playerId]?.userId
    // The empty array makes `flatMap` drop players who are not loaded or have no user, so each
    // entry has a user id.
    return userId ? { userId, playerId, firstName: firstName ?? '', lastName: lastName ?? '' } : []
  })

type Props = { trainingId: string; teamId: string; isCoach: boolean; players?: TrainingPlayer[] | null }

/** The documents attached to a training or to a player's own session. */
export const SessionDocuments = ({ trainingId, teamId, isCoach, players }: Props) => {
  const { playersMap, onLazyGetPlayers } = usePlayers(({ playersMap, onLazyGetPlayers }) => ({
    playersMap,
    onLazyGetPlayers,
  }))
  useEffect(() => {
    // If the load fails, the documents still appear, without the users that couldn't be found.
    onLazyGetPlayers().catch(noOp)
  }, [onLazyGetPlayers])

  // Their ids also form the reload key: once the players are loaded it changes, for example from
  // an empty text to 'u1-u2'.
  const users = findDocumentUsers(players ?? [], playersMap)
  return (
    <ViewWrapper disabledPadding>
      <DocumentsList
        entity={{ teamId, entityId: trainingId, type: FileType.Training, context: FileContext.Hpt }}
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
