/*
 * Lets the user prepare a choice of team and groups in a sliding sheet and hands it to the store
 * when the button is pressed. Until then the choice lives in local state, which is replaced
 * whenever the applied filters change in content. The groups on offer depend on the chosen team,
 * so choosing a team also trims the selected groups.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { CommunityGroup } from '#/api/services/players'
import { usePlayers } from '#/club/players/PlayersContext'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { AclModule } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useDashboard } from '../DashboardContext'
import { retrieveAvailableGroups } from './playerStatusCards'
import type { PlayerStatusFilters } from './teamPlayersStatusStore'

type Props = {
  isOpen: boolean
  onClose: () => void
  filters: PlayerStatusFilters
  onSetDashboardFilters: (filters: PlayerStatusFilters) => void
}

/**
 * Compares contents, as the store can hand over a new object with the same team and groups. The
 * order of the groups counts: a,b and b,a are different choices.
 */
const isSameChoice = (one: PlayerStatusFilters, other: PlayerStatusFilters) =>
  one.activeTeamId === other.activeTeamId && one.groupIds.join() === other.groupIds.join()

/** The sheet with which the user chooses the team and the groups. */
export const TeamPlayersStatusFilters = ({ isOpen, onClose, filters, onSetDashboardFilters }: Props) => {
  const dashboardGroups = useDashboard((dashboard) => dashboard.dashboardGroups)
  const teamPlayersMap = usePlayers((players) => players.currentSeasonTeamPlayersMap)
  // The applied filters that the choice was last taken from, kept to notice when they change.
  const [followed, setFollowed] = useState(filters)
  const [choice, setChoice] = useState(filters)
  // Setting state during render makes React render again before the outdated choice is shown.
  // followed has to move along, or the condition would hold on each render and loop.
  if (!isSameChoice(followed, filters)) {
    setFollowed(filters)
    setChoice(filters)
  }

  // Uses the function with which the store checks saved groups, so a group offered here also
  // passes there for the same team and players.
  const getGroups = (teamId: string | undefined) =>
    retrieveAvailableGroups(teamId, dashboardGroups, teamPlayersMap[teamId ?? ''])
  const chooseTeam = (activeTeamId: string) => {
    const groups = getGroups(activeTeamId)
    // Groups without players in the new team are dropped: with attack and defence chosen, a team
    // that has players only in defence keeps defence.
    const groupIds = choice.groupIds.filter((groupId) => groups.some(({ id }) => id === groupId))
    setChoice({ ...choice, activeTeamId, groupIds })
  }
  return (
    <Slide
      isOpen={isOpen}
      onClose={onClose}
      title={translate('dashboard.widgets.team_player_status')}
      viewStyle={styles.fields}
      renderFooter={
        <Button
          borderRadius="full"
          onPress={() => {
            // The store applies the choice and saves it; before this step the cards still follow
            // the earlier filters.
            onSetDashboardFilters(choice)
            onClose()
          }}
        >
          {translate('validate')}
        </Button>
      }
    >
      <TeamFilter teamId={choice.activeTeamId} onChange={chooseTeam} />
      <GroupsFilter
        groups={getGroups(choice.activeTeamId)}
        groupIds={choice.groupIds}
        onChange={(groupIds) => setChoice({ ...choice, groupIds })}
      />
    </Slide>
  )
}

type TeamProps = { teamId: string | undefined; onChange: (teamId: string) => void }

const TeamFilter = ({ teamId, onChange }: TeamProps) => {
  const { allTeamsMap, allTeamsPermissionsMap } = useSdk()
  const dashboardTeamIds = useDashboard((dashboard) => dashboard.dashboardTeamIds)
  // Keeps the teams whose players the user may see. An id without an entry in allTeamsMap becomes
  // an empty array, which flatMap leaves out.
  const options = dashboardTeamIds
    .filter((id) => allTeamsPermissionsMap[id]?.[AclModule.Player])
    .flatMap((id) => allTeamsMap[id] ?? [])
    .map((team) => ({ value: team.teamId, label: team.fullName ?? '' }))
  return <Select label={translate('team')} disabledClearable options={options} value={teamId} onChange={onChange} />
}

type GroupsProps = { groups: CommunityGroup[]; groupIds: string[]; onChange: (groupIds: string[]) => void }

const GroupsFilter = ({ groups, groupIds, onChange }: GroupsProps) => {
  // map has made a new array, so sorting in place leaves the caller's groups as they are.
  const options = groups.map(({ id, name }) => ({ value: id, label: name })).sort(compareLabels)
  return (
    <Select
      multiple
      label={translate('groups')}
      isDisabled={options.length === 0}
      options={options}
      value={groupIds}
      onChange={onChange}
    />
  )
}

const styles = StyleSheet.create({ fields: { gap: VIEW_SPACING } })
