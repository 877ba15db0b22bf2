import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { useTheme } from '#/ui/theme/useTheme'
import { FixtureRow } from './FixtureRow'
import { LinkedGameCard } from './LinkedGameCard'
import { useScoutingEvent } from './ScoutingEventContext'
import { findFixtureId } from './scoutingEventRules'

/** The official game that the event is about. */
export const ScoutEventLinkedFixtureDetails = () => {
  const { background } = useTheme()
  const { fixtureId, details, isLoading, hasFailed, onGetFixtureDetails } = useScoutingEvent(
    ({ loadingMap, errorMap, ...store }) => ({
      fixtureId: findFixtureId(store.scoutEvent),
      details: store.fixture,
      isLoading: Boolean(loadingMap.onGetFixtureDetails || loadingMap.onSearchGame),
      hasFailed: Boolean(errorMap.onGetFixtureDetails),
      onGetFixtureDetails: store.onGetFixtureDetails,
    }),
  )
  if (!fixtureId) return null
  return (
    <LinkedGameCard isLoading={isLoading} hasFailed={hasFailed} onReload={onGetFixtureDetails}>
      {details?.fixture && (
        <FixtureRow
          disabledCard
          fixture={details.fixture}
          competition={details.competition}
          backgroundColor={background.paper}
          onPressTeam={(id, label) => onNavigateToScoutingEntity(ScoutingEntityType.Team, { id, label })}
        />
      )}
    </LinkedGameCard>
  )
}
