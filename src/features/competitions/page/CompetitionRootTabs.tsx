/*
 * Lays out the tabs of a competition and decides which of them are hidden. Visibility comes from
 * the account's feature access plus one fact from the store, whether the competition has a
 * tournament. The notes and snapshots tabs are thin wrappers here that turn store values into the
 * link or entity a shared list expects.
 */
import { ScoutingNotesBase } from '#/features/notes/list/ScoutingNotesBase'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { translate, translateScouting } from '#/i18n/toolkit'
import { DashboardSnapshotEntityType, NoteEntityType } from '#/model/enums'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { CompetitionCalendar } from './CompetitionCalendar'
import { useCompetition } from './CompetitionContext'
import { CompetitionInformations } from './CompetitionInformations'
import { CompetitionRanking } from './CompetitionRanking'
import { getAvailableCompetitionTabs } from './competitionTabs'

/**
 * The store holds null until the competition is loaded, and the link is then null as well; name
 * and id come from the same loaded object.
 */
const NotesComp = () => {
  const competition = useCompetition((store) => store.competition)
  return (
    <ScoutingNotesBase
      link={competition && { id: competition.id, label: competition.name, type: NoteEntityType.CompetitionV2 }}
    />
  )
}

/**
 * Needs only the id, which is known before the competition itself is loaded.
 */
const SnapshotsComp = () => (
  <PerfbiSnapshotsTab
    entity={{
      id: useCompetition(({ competitionId }) => competitionId),
      type: DashboardSnapshotEntityType.ScoutingCompetitionV2,
    }}
  />
)

export const CompetitionRootTabs = () => {
  // A competition that isn't loaded, one without a list and one with an empty list all give false,
  // so Ranking stays hidden until a season is there.
  const hasTournament = useCompetition(({ competition }) => Boolean(competition?.tournaments?.length))
  const available = getAvailableCompetitionTabs(useSdk().featureAccess, hasTournament)
  return (
    <NavigationTabs
      disabledHideAction
      disabledOrderTab
      initialRouteName="Informations"
      tabs={[
        { name: 'Informations', title: translateScouting('informations'), component: CompetitionInformations },
        {
          name: 'Ranking',
          title: translateScouting('ranking.title'),
          component: CompetitionRanking,
          hide: !available.Ranking,
        },
        {
          name: 'Schedule',
          title: translateScouting('calendar.title'),
          component: CompetitionCalendar,
          hide: !available.Schedule,
        },
        { name: 'Notes', title: translateScouting('notes.title'), component: NotesComp, hide: !available.Notes },
        {
          name: 'Snapshots',
          title: translate('menu_configuration.labels.perfbi-snapshots'),
          component: SnapshotsComp,
          hide: !available.Snapshots,
        },
      ]}
    />
  )
}
