import type { PressScoutingEntity } from '#/club/scouting/onNavigateToScoutingEntity'
import { translate } from '#/i18n/toolkit'
import type { GameContext } from '#/model/enums'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { CardPlaceholders } from '#/ui/components/CardPlaceholders'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useAccountGames } from './AccountGamesContext'
import { AccountGamesHeader } from './AccountGamesHeader'
import { AccountGamesListView } from './AccountGamesListView'
import { computeGameRightToEdit } from './accountGameRights'
import { hasActiveAccountGamesFilters } from './accountGamesFilters'
import type { CanEditGame } from './computeGameRowActions'

type Props = {
  onNavigateToEntity: PressScoutingEntity
  /** Without an id a new one is created. */
  onNavigateToGameCrud: (gameId?: string, injectedContext?: GameContext) => void
}

export const AccountGamesList = ({ onNavigateToEntity, onNavigateToGameCrud }: Props) => {
  const { featureAccess, connectedUserId, allTeamsMap, ...account } = useSdk()
  const store = useAccountGames((value) => ({
    games: value.games,
    page: value.page,
    totalPage: value.totalPage,
    totalEntries: value.totalEntries,
    hasMultiGameContext: value.availableGamesContext.length > 1,
    isFiltered: hasActiveAccountGamesFilters(value.filters),
    isLoading: Boolean(value.loadingMap.onSearchAccountGames),
    hasFailed: Boolean(value.errorMap.onSearchAccountGames),
    isDeleting: Boolean(value.loadingMap.onDeleteGame),
    onSearchAccountGames: value.onSearchAccountGames,
    onConfirmDeleteGame: value.onConfirmDeleteGame,
  }))
  const { games, page, totalPage, totalEntries, isLoading, hasFailed, onSearchAccountGames } = store
  const mayCreate = featureAccess.feature.gameV2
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
  const errorProps = {
    message: translate('errors.get'),
    onReload: () => onSearchAccountGames(games.length > 0 ? page + 1 : undefined),
  }
  const create = () => onNavigateToGameCrud()
  const createLabel = translate('game.create')

  return (
    <ViewWrapper
      disabledPadding
      showError={hasFailed && games.length === 0 && page === 0 && totalEntries === 0}
      errorProps={errorProps}
    >
      <AccountGamesHeader />
      <AccountGamesListView
        games={games}
        connectedUserId={connectedUserId}
        haveLXAPI={featureAccess.scouting.competition}
        hasMultiGameContext={store.hasMultiGameContext}
        allTeamsMap={allTeamsMap}
        canEditGameFunc={canEditGameFunc}
        onSearchAccountGames={onSearchAccountGames}
        onNavigateToEntity={onNavigateToEntity}
        onNavigateToGameCrud={onNavigateToGameCrud}
        onConfirmDeleteGame={store.isDeleting ? null : store.onConfirmDeleteGame}
        onEndReached={() => {
          // After a failure the error card, which moves the end of the list, waits for the person.
          if (!isLoading && !hasFailed && page + 1 < totalPage) onSearchAccountGames(page + 1)
        }}
        ListEmptyComponent={
          isLoading || hasFailed ? null : (
            <EmptyComponent
              title={translate(`account_data.${store.isFiltered ? 'empty_list_filtered' : 'empty_list'}`)}
            >
              {mayCreate && (
                <Button borderRadius="full" startIconName="soccer-field" onPress={create}>
                  {createLabel}
                </Button>
              )}
            </EmptyComponent>
          )
        }
        ListFooterComponent={isLoading ? <CardPlaceholders /> : hasFailed ? <ErrorComponent {...errorProps} /> : null}
      />
      {mayCreate && (
        <SpeedDial
          noMenuIfOneOption
          options={[{ id: 'create-game', text: createLabel, iconName: 'plus', action: create }]}
        />
      )}
    </ViewWrapper>
  )
}
