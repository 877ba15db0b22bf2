import type { PressScoutingEntity } from '#/club/scouting/onNavigateToScoutingEntity'
import { translate } from '#/i18n/toolkit'
import type { GameContext } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { useTheme } from '#/ui/theme/useTheme'
import { useAccountGames } from './AccountGamesContext'
import { AccountGamesHeader } from './AccountGamesHeader'
import { AccountGamesListView } from './AccountGamesListView'
import { computeGameRightToEdit } from './accountGameRights'
import { hasActiveAccountGamesFilters } from './accountGamesFilterRules'
import type { CanEditGame } from './computeGameRowActions'

type Props = {
  onNavigateToEntity: PressScoutingEntity
  /** Without an id a new one is created. */
  onNavigateToGameCrud: (gameId?: string, injectedContext?: GameContext) => void
}

export const AccountGamesList = ({ onNavigateToEntity, onNavigateToGameCrud }: Props) => {
  const { background } = useTheme()
  const { featureAccess, connectedUserId, allTeamsMap, ...account } = useSdk()
  const today = useToday()
  const { hasMultiGameContext, isFiltered, isDeleting, onConfirmDeleteGame, ...pages } = useAccountGames((store) => ({
    hasMultiGameContext: store.availableGamesContext.length > 1,
    isFiltered: hasActiveAccountGamesFilters(store.filters, today),
    isDeleting: Boolean(store.loadingMap.onDeleteGame),
    onConfirmDeleteGame: store.onConfirmDeleteGame,
    data: store.games,
    page: store.page,
    totalPage: store.totalPage,
    totalEntries: store.totalEntries,
    isLoading: Boolean(store.loadingMap.onSearchAccountGames),
    hasFailed: Boolean(store.errorMap.onSearchAccountGames),
    onSearch: store.onSearchAccountGames,
  }))
  const canEditGameFunc: CanEditGame = (context, sportId, teamIds) =>
    computeGameRightToEdit(
      context,
      sportId ?? account.sportId,
      teamIds,
      account.allTeamsPermissionsMap,
      account.accountSubscriptionPermissionsMap,
      account.profileUserType,
      account.accountSubscriptionId,
    )
  return (
    <AccountGamesListView
      {...pages}
      header={<AccountGamesHeader />}
      emptyTitle={translate(`account_data.${isFiltered ? 'empty_list_filtered' : 'empty_list'}`)}
      create={
        featureAccess.feature.gameV2
          ? {
              id: 'create-game',
              text: translate('game.create'),
              iconName: 'soccer-field',
              action: () => onNavigateToGameCrud(),
            }
          : null
      }
      settings={{
        connectedUserId,
        backgroundColor: background.paper,
        haveLXAPI: featureAccess.scouting.competition,
        hasMultiGameContext,
        allTeamsMap,
        canEditGameFunc,
        onNavigateToEntity,
        onNavigateToGameCrud,
        onConfirmDeleteGame: isDeleting ? null : onConfirmDeleteGame,
      }}
    />
  )
}
