/*
 * Lays out the tabs of the team page and hides those for which the account lacks the feature or
 * right. Each tab's root gets no props from here and finds its team through the page's context.
 * The loader above passes in the tab to start with and is told of each one opened, so that it can
 * give that name back after a reload.
 */
import { ScoutingNotesBase } from '#/features/notes/list/ScoutingNotesBase'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { translate, translateScouting } from '#/i18n/toolkit'
import { DashboardSnapshotEntityType, NoteEntityType } from '#/model/enums'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { ScoutingTeamInformationsRoot } from './informations/ScoutingTeamInformationsRoot'
import { ScoutingTeamPlayersRoot } from './players/ScoutingTeamPlayersRoot'
import { ScoutingTeamRankingRoot } from './ranking/ScoutingTeamRankingRoot'
import { useScoutingTeam } from './ScoutingTeamContext'
import { ScoutingTeamCalendarRoot } from './schedule/ScoutingTeamCalendarRoot'

/**
 * Follows the shown team, so the notes change with the options. The link is undefined as long as
 * that team isn't in the map.
 */
const NotesComp = () => {
  const team = useScoutingTeam(({ clubTeamsMap, clubTeamId }) => clubTeamsMap[clubTeamId])
  return <ScoutingNotesBase link={team && { id: team.id, label: team.name, type: NoteEntityType.Team }} />
}

/** Of the team with which the page was opened, whichever is shown now. */
const ScoutingTeamPerfbiSnapshotsRoot = () => (
  <PerfbiSnapshotsTab
    entity={{ id: useScoutingTeam(({ teamId }) => teamId), type: DashboardSnapshotEntityType.ScoutingTeam }}
  />
)

/**
 * Both carry a tab's name, not its translated title.
 */
type Props = { initialRouteName?: string; onOpenTab: (name: string) => void }

export const ScoutingTeamRootTabs = ({ initialRouteName, onOpenTab }: Props) => {
  const { feature, scouting } = useSdk().featureAccess
  // The names are what a route's initialRouteName is compared with, so renaming one breaks the
  // links that use it. Players is the one tab without a condition.
  const tabs = [
    {
      name: 'Informations',
      title: translateScouting('informations'),
      component: ScoutingTeamInformationsRoot,
      hide: !feature.scouting,
    },
    { name: 'Players', title: translateScouting('players'), component: ScoutingTeamPlayersRoot },
    {
      name: 'Schedule',
      title: translateScouting('calendar.title'),
      component: ScoutingTeamCalendarRoot,
      hide: !feature.scouting,
    },
    {
      name: 'Ranking',
      title: translateScouting('ranking.title'),
      component: ScoutingTeamRankingRoot,
      hide: !feature.scouting,
    },
    { name: 'Notes', title: translateScouting('notes.title'), component: NotesComp, hide: !scouting.notes },
    {
      name: 'Snapshots',
      title: translate('menu_configuration.labels.perfbi-snapshots'),
      component: ScoutingTeamPerfbiSnapshotsRoot,
      hide: !feature.snapshot,
    },
  ]
  // Passes a starting tab on only if it exists and isn't hidden. Asking for Notes without the
  // right to scouting notes gives undefined, as does an unknown name.
  return (
    <NavigationTabs
      disabledHideAction
      userPreferenceKey="mobile.app.tabs.scouting.team"
      initialRouteName={tabs.find(({ name, hide }) => name === initialRouteName && !hide)?.name}
      onOpenTab={onOpenTab}
      tabs={tabs}
    />
  )
}
