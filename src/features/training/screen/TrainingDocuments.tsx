import { useEffect } from 'react'
import type { DocumentPlayer } from '#/features/documents/documentRecords'
import { DocumentsList } from '#/features/documents/list/DocumentsList'
import { type PlayerMap, usePlayers } from '#/features/players/PlayersContext'
import { FileContext, FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { noOp } from '#/session/PreferenceManager'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useTraining } from '../TrainingContext'
import type { TrainingPlayer } from '../trainingRecords'

/** Documents concern users, who are known once the players are loaded. */
const findDocumentUsers = (players: TrainingPlayer[], playersMap: PlayerMap): DocumentPlayer[] =>
  players.flatMap(({ playerId, firstName, lastName }) => {
    const userId = playersMap[playerId]?.userId
    return userId ? { userId, playerId, firstName: firstName ?? '', lastName: lastName ?? '' } : []
  })

/** The tab of a training with the documents attached to it. */
export const TrainingDocuments = () => {
  const { trainingId, teamId, isCoach, players } = useTraining((store) => ({
    trainingId: store.trainingId,
    teamId: store.teamId,
    isCoach: store.isCoach,
    players: store.training?.players,
  }))
  const { playersMap, onLazyGetPlayers } = usePlayers(({ playersMap, onLazyGetPlayers }) => ({
    playersMap,
    onLazyGetPlayers,
  }))
  useEffect(() => {
    onLazyGetPlayers().catch(noOp)
  }, [onLazyGetPlayers])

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
