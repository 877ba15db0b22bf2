/*
 * Renders a button that opens a searchable list of a scouted game's players who are not yet in the
 * form. The squads are narrowed to the side being viewed, sorted, stripped of people already among
 * the entities, and grouped by team. The chosen ids are turned back into user records and handed
 * to the parent. Nothing is stored here, so a player leaves the list when the parent passes new
 * entities.
 */
import type { Respondent } from '#/api/helpers/questionnaireAnswers'
import { sortGamePlayers } from '#/club/games/gamePlayers'
import type { GameTeams, LineupViewType } from '#/club/games/gameRecords'
import type { UserInfo } from '#/club/people/personRecords'
import { isEventScoutingGame } from '#/club/questionnaires/isEventScoutingGame'
import { Select } from '#/forms/Select'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import type { EventInfo } from '#/navigation/routes'
import { Button } from '#/ui/components/Button'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { listSquads } from './gridEntities'
import type { GridDisplayOptions } from './gridOptions'

type Props = {
  eventInfo: EventInfo
  /** Who is in the form already. */
  entities: Respondent[]
  /** Absent where nobody can be added. */
  teams?: GameTeams | null
  lineupViewType: LineupViewType
  displayOptions: GridDisplayOptions
  /**
   * Receives at least one user, since an empty choice is dropped before the call.
   */
  onAddEntities: (users: UserInfo[]) => void
}

/** Adds players of a scouted game to the form. */
export const QuestionnaireEntityGridSelect = (props: Props) => {
  const { eventInfo, entities, teams, lineupViewType, displayOptions, onAddEntities } = props
  // Both teams are needed; with one of them absent nothing is rendered, even if the other has
  // players.
  if (!teams?.home || !teams.away || !isEventScoutingGame(eventInfo)) return null
  const squads = listSquads(teams)
  const sides = lineupViewType === 'all' ? (['home', 'away'] as const) : [lineupViewType]
  // With 'all' the home squad comes before the away squad, each sorted on its own. If the home
  // squad is ana and bea, the away squad is dan, and bea is in the form, then ana and dan remain.
  const candidates = sides
    .flatMap((side) => sortGamePlayers(squads[side]))
    .filter(({ participant }) => !entities.some(({ userId }) => userId === participant.userInfo.id))
  if (candidates.length === 0) return null

  const getTeamName = (teamId: string) =>
    [teams.home, teams.away].find((sheet) => sheet?.team?.teamId === teamId)?.team?.name || translate('unknown_value')
  const options = candidates.map(({ participant: { userInfo }, teamId }) => {
    const label = translatePlayer(userInfo, displayOptions.showNickname, false, true)
    return { value: userInfo.id, label, groupId: teamId, icon: <UserAvatar userId={userInfo.id} name={label} /> }
  })
  const add = (userIds: string[]) => {
    // Filtering the candidates, rather than looking up each id, yields the users in list order and
    // ignores ids that match no candidate.
    const users = candidates.map(({ participant }) => participant.userInfo).filter(({ id }) => userIds.includes(id))
    if (users.length > 0) onAddEntities(users)
  }
  return (
    <Select
      multiple
      enabledSearch
      enabledCheckAll
      options={options}
      value={[]}
      getSectionTitle={getTeamName}
      onChange={add}
      renderSelect={(open) => (
        <Button variant="ghost" startIconName="account-plus" onPress={open}>
          {translate('questionnaire.add_players_to_form')}
        </Button>
      )}
    />
  )
}
