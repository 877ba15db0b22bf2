/*
 * Creates the games store for the components below it and feeds it from the session, the navigator
 * and the user's calendar. To the store's state and actions it adds what depends on the user's
 * rights, namely the contexts and the own teams, and a deletion that asks first.
 */
import type { ReactNode } from 'react'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { translate } from '#/i18n/toolkit'
import type { GameContext } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { askToDelete } from '#/ui/components/askToDelete'
import { AccountGamesContext } from './AccountGamesContext'
import { computeOwnTeamIdsByAvailableContexts } from './accountGameRights'
import { accGameStore } from './accountGamesStore'

export const AccountGamesContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, sportId, locale, featureAccess, visibleTeamIds, allTeamsPermissionsMap } =
    useSdk()
  const { reloadGame } = useNavigatorContext()
  // Both are spread into the store's props below, so their names must match what the store
  // expects.
  const calendar = useUserCalendar(({ lastDeleteDate, onRemoveEventWithUniqueId }) => ({
    lastDeleteDate,
    onRemoveEventWithUniqueId,
  }))
  const availableGamesContext = featureAccess.game.crudAvailableCtx
  const { state, actions, ...maps } = useLocalStore(accGameStore, {
    ...calendar,
    dao,
    accountSubscriptionId,
    sportId,
    locale,
    reloadGame,
    availableGamesContext,
  })
  // Sends nothing by itself; the store's deletion starts from onDelete, with the context handed
  // through as it came, even if undefined.
  const onConfirmDeleteGame = (groupingId: string, context?: GameContext) =>
    askToDelete({
      title: translate('game.delete.title'),
      message: translate('game.delete.description'),
      onDelete: () => actions.onDeleteGame(groupingId, context),
    })
  // Worked out on each render, so it follows changes in the visible teams and their permissions.
  const ownTeamIds = computeOwnTeamIdsByAvailableContexts(availableGamesContext, visibleTeamIds, allTeamsPermissionsMap)
  return (
    <StoreProvider
      context={AccountGamesContext}
      value={{ ...state, ...actions, ...maps, availableGamesContext, ownTeamIds, onConfirmDeleteGame }}
    >
      {children}
    </StoreProvider>
  )
}
