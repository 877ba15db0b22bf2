/*
 * Connects the periods view to a local store made from the game, the sport's descriptor and the
 * game operations. The store's state and actions are spread into the view as its editor, and its
 * loading and error maps become plain flags. Closing takes one path, whether from the view's
 * button or from the parent through the ref: `leave` asks the store, which gets `onClose` to call.
 */
import { type Ref, useImperativeHandle } from 'react'
import { useAccount } from '#/club/account/AccountContext'
import type { GameV2 } from '#/club/games/gameRecords'
import { finishTyping } from '#/forms/pendingTyping'
import { useIsThere } from '#/forms/useIsThere'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useGameV2 } from '../GameV2Context'
import { GamePeriodsModalView } from './GamePeriodsModalView'
import { configGamePeriodsDetails } from './gamePeriodsDetailsStore'

export type PeriodsDetailsHandle = { leave: () => void }
type Props = { game: GameV2; onClose: () => void; ref?: Ref<PeriodsDetailsHandle> }

/** The periods editor with its store. */
export const GamePeriodsDetails = ({ game, onClose, ref }: Props) => {
  const account = useSdk()
  const isThere = useIsThere()
  const descriptor = useAccount(({ sportGameDescriptor, onLazyGetSportGameDescriptor }) => ({
    sportGameDescriptor,
    onLazyGetSportGameDescriptor,
  }))
  // `canManagePeriods` is taken out here, so the store gets just the operations; the permission
  // reaches the view as `isReadOnly`.
  const { canManagePeriods, ...operations } = useGameV2((store) => ({
    canManagePeriods: store.gamePermissions.canManagePeriods,
    onReadGamePeriods: store.onReadGamePeriods,
    onUpdateGamePeriod: store.onUpdateGamePeriod,
    onDeleteGamePeriod: store.onDeleteGamePeriod,
    onCreateGamePeriod: store.onCreateGamePeriod,
    onResyncGamePeriodFull: store.onResyncGamePeriodFull,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configGamePeriodsDetails, {
    game,
    sportId: game.sportId ?? account.sportId,
    // A question that stays open meanwhile doesn't close it a second time.
    onClose: () => isThere() && onClose(),
    ...descriptor,
    ...operations,
  })
  // Pending typing has to be finished before `onLeave`, or the store would decide without the last
  // input.
  const leave = () => {
    finishTyping()
    actions.onLeave()
  }
  // Without a dependency list the handle is renewed on every render, so the parent calls the
  // current `leave`.
  useImperativeHandle(ref, () => ({ leave }))
  // The maps are keyed by the store's action names: `onLazyGetSportGameDescription` here, not the
  // context's `onLazyGetSportGameDescriptor`.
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
      onClose={leave}
    />
  )
}
