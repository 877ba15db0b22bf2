import { useAccount } from '#/club/account/AccountContext'
import type { GameV2 } from '#/club/games/gameRecords'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useGameV2 } from '../GameV2Context'
import { GamePeriodsModalView } from './GamePeriodsModalView'
import { configGamePeriodsDetails } from './gamePeriodsDetailsStore'

type Props = { game: GameV2; onClose: () => void }

/** The periods editor with its store. */
export const GamePeriodsDetails = ({ game, onClose }: Props) => {
  const account = useSdk()
  const descriptor = useAccount(({ sportGameDescriptor, onLazyGetSportGameDescriptor }) => ({
    sportGameDescriptor,
    onLazyGetSportGameDescriptor,
  }))
  const { canManagePeriods, ...operations } = useGameV2((store) => ({
    canManagePeriods: store.gamePermissions.canManagePeriods,
    onUpdateGamePeriod: store.onUpdateGamePeriod,
    onDeleteGamePeriod: store.onDeleteGamePeriod,
    onCreateGamePeriod: store.onCreateGamePeriod,
    onResyncGamePeriodFull: store.onResyncGamePeriodFull,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configGamePeriodsDetails, {
    game,
    sportId: game.sportId ?? account.sportId,
    ...descriptor,
    ...operations,
  })
  return (
    <GamePeriodsModalView
      {...state}
      {...actions}
      game={game}
      sportGameDescriptor={descriptor.sportGameDescriptor}
      isReadOnly={!canManagePeriods}
      isLoadingInit={Boolean(loadingMap.onLazyGetSportGameDescription)}
      haveErrorInit={Boolean(errorMap.onLazyGetSportGameDescription)}
      isLoadingSave={Boolean(loadingMap.onSavePeriod)}
      isLoadingResync={Boolean(loadingMap.onResyncFullPeriod)}
      haveErrorResync={Boolean(errorMap.onResyncFullPeriod)}
      onClose={onClose}
    />
  )
}
