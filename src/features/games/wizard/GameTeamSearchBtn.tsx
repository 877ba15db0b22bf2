/*
 * Connects one side of the game to the shared `PickedEntity` view. `selectionId` picks the side to
 * show and is passed back with every search, creation or removal, so the store knows which side is
 * meant.
 */
import { translate } from '#/i18n/toolkit'
import { useGameWizard } from './GameWizardContext'
import { GAME_WIZARD_HOME_TEAM_KEY, type GameWizardTeamKey } from './gameWizardRules'
import { PickedEntity } from './PickedEntity'

type Props = { selectionId: GameWizardTeamKey; isReadOnly: boolean }

export const GameTeamSearchBtn = ({ selectionId, isReadOnly }: Props) => {
  // A key other than the home key reads the away team.
  const wizard = useGameWizard((store) => ({
    team: selectionId === GAME_WIZARD_HOME_TEAM_KEY ? store.homeTeam : store.awayTeam,
    hptTeamIds: store.hptTeamIds,
    canCreateTeam: store.canCreateTeam,
    onSetTeam: store.onSetTeam,
    onCreatingTeam: store.onCreatingTeam,
    onNavigateSearchTeam: store.onNavigateSearchTeam,
  }))
  const { team } = wizard
  // A team without a name becomes an empty string, not null, so it still counts as picked and can
  // be removed.
  return (
    <PickedEntity
      name={team && (team.name ?? '')}
      logoUrl={team?.logoUrl}
      logoProps={{ fallbackIcon: 'image-outline' }}
      isReadOnly={isReadOnly}
      emptyText={translate('x_teams', { count: 0 })}
      searchText={translate('game.search_team')}
      onSearch={() => wizard.onNavigateSearchTeam(selectionId, wizard.hptTeamIds)}
      onCreate={wizard.canCreateTeam ? () => wizard.onCreatingTeam(selectionId) : undefined}
      onRemove={() => wizard.onSetTeam(selectionId, null)}
    />
  )
}
