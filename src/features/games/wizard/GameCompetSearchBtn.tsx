/*
 * Connects the competition held in the wizard store to the shared `PickedEntity` view. It keeps no
 * state: searching, creating and removing are handed to store callbacks, and the result shows once
 * the store's `competition` changes.
 */
import { retrieveCompetitionTypeNameLocalized } from '#/club/games/gameSelections'
import { translate } from '#/i18n/toolkit'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { useGameWizard } from './GameWizardContext'
import { GAME_WIZARD_COMPETITION_KEY } from './gameWizardRules'
import { PickedEntity } from './PickedEntity'

export const GameCompetSearchBtn = ({ isReadOnly }: { isReadOnly: boolean }) => {
  const wizard = useGameWizard((store) => ({
    competition: store.competition,
    competitions: store.competitions,
    canCreateCompetition: store.canCreateCompetition,
    onSetCompetitions: store.onSetCompetitions,
    onNavigateSearchCompetition: store.onNavigateSearchCompetition,
    onNavigateCreateCompetition: store.onNavigateCreateCompetition,
  }))
  const { competition, competitions } = wizard
  // Keyed by id for the name lookup below; with duplicate ids the last entry wins.
  const competitionsMap = Object.fromEntries(competitions.map((entry) => [entry.id, entry]))
  // These go along to the search screen; a competition without a name gets an empty label.
  const options = competitions.map(({ id, name }) => ({ value: id, label: name ?? '' }))
  // Without a competition `name` stays null, which makes `PickedEntity` offer the search. An
  // undefined `onCreate` leaves out its plus button.
  return (
    <PickedEntity
      name={competition && retrieveCompetitionTypeNameLocalized(competition, competitionsMap)}
      logoUrl={competition?.logo}
      logoProps={{ fallbackImage: <CompetitionIcon size={20} /> }}
      isReadOnly={isReadOnly}
      emptyText={translate('x_competitions', { count: 0 })}
      searchText={translate('game.search_competition')}
      onSearch={() => wizard.onNavigateSearchCompetition(GAME_WIZARD_COMPETITION_KEY, options)}
      onCreate={wizard.canCreateCompetition ? wizard.onNavigateCreateCompetition : undefined}
      onRemove={() => wizard.onSetCompetitions(null)}
    />
  )
}
