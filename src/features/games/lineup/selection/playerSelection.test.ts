/*
 * Checks the plain functions behind choosing players for a lineup: building the candidates for a
 * press, filtering them, putting them into sections, and turning a search result into a player.
 * Season records go through `season`, which runs the real mapper, so the later tests rely on its
 * result as well. `open` feeds one press into the candidate builder along with fixed data for the
 * away side and for ana. No state is shared between the tests; the expected arrays also fix the
 * order of the results.
 */
import { expect, test } from 'vitest'
import type { GamePlayer } from '#/club/games/gameRecords'
import { createPlayer } from '#/club/games/testGames'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { SportGroup, SportPosition } from '#/model/positionTables'
import { computeGroupsOptions, emptyFilters, filterAvailablePlayers } from './candidateFilters'
import { computePlayerSelectionSection, computeStatusPlayerSelectionSection } from './candidateSections'
import {
  haveInjuredPlayer,
  type LineupCandidate,
  mapPerfPlayerToGamePlayer,
  mapSearchPlayerToGamePlayer,
  updateAvailablePlayersEffect,
} from './lineupCandidates'

/**
 * Both groups go in, but the account passed is 'A', so just 'mine' should come out. `changes` is
 * spread last and therefore replaces any default, the injured 'blesse' status included.
 */
const season = (id: string, changes: Partial<TeamSeasonPlayer> = {}) =>
  mapPerfPlayerToGamePlayer(
    {
      playerId: `p-${id}`,
      userId: id,
      firstName: 'Ana',
      lastName: id,
      teams: [{ teamId: 'own' }, { teamId: 'u19' }],
      groups: [
        { groupId: 'mine', name: 'Mine', accountSubscriptionId: 'A' },
        { groupId: 'theirs', name: 'Theirs', accountSubscriptionId: 'B' },
      ],
      status: 'blesse',
      positionGroupId: SportGroup.FOOTBALL_FORWARD,
      ...changes,
    },
    'own',
    'A',
  ) as LineupCandidate

const idsOf = (players: GamePlayer[]) => players.map(({ participant }) => participant.userInfo.id)

/**
 * Ana holds position '1' and kim is the one away player in every call. `ticked` lists the keys of
 * the selection map without looking at their values.
 */
const open = (press: PositionPressInfo, homePlayers: GamePlayer[], teamPlayers: LineupCandidate[] = []) => {
  const { availablePlayers, selectedPosPlayersMap } = updateAvailablePlayersEffect(
    press,
    [{ userId: 'ana', positionId: '1' }],
    [],
    homePlayers,
    [createPlayer('kim', 'guest', { status: 'starter' })],
    { ana: { nickName: 'Annie', shirtNumber: 9, positionGroupId: SportGroup.FOOTBALL_DEFENDER } },
    teamPlayers,
  )
  return { availablePlayers, ids: idsOf(availablePlayers), ticked: Object.keys(selectedPosPlayersMap) }
}

// Ana is both in the game and in the season list, yet must appear once, in her place among the
// side's players.
test('candidates are the players of the side, then the others of its team', () => {
  const ana = createPlayer('ana', 'own', { status: 'starter', isCaptain: true })
  const { ids, availablePlayers } = open({ side: 'home', status: 'starter' }, [ana], [season('zoe'), season('ana')])
  expect(ids).toEqual(['ana', 'zoe'])
  // One candidate is merged from several sources: status and captaincy from the game, the spot
  // from the positions, nickname, shirt and group from the player details, and teams, form and
  // account groups from the season. The details win over the season, so she is a defender here
  // although `season` makes her a forward.
  expect(availablePlayers[0]).toMatchObject({
    status: 'starter',
    isCaptain: true,
    positionId: '1',
    nickName: 'Annie',
    shirtNumber: 9,
    positionGroupId: SportGroup.FOOTBALL_DEFENDER,
    otherTeamIds: ['own', 'u19'],
    form: 'blesse',
    groups: [{ groupId: 'mine' }],
  })
  // The away press gets no team players, so kim stands alone and nobody of the home side leaks in.
  expect(open({ side: 'away', status: 'starter' }, [ana]).ids).toEqual(['kim'])
})

test('a held spot ticks its player alone, a status everybody who has it', () => {
  const players = [
    createPlayer('ana', 'own', { status: 'starter' }),
    createPlayer('bea', 'own', { status: 'starter' }),
    createPlayer('cleo', 'own', { status: 'substitute' }),
  ]
  const tick = (press: Partial<PositionPressInfo>) => open({ side: 'home', ...press }, players).ticked
  // Bea is a starter too, but the press names a player, so the status doesn't widen the selection.
  expect(tick({ status: 'starter', positionId: '1', player: players[0] })).toEqual(['ana'])
  expect(tick({ status: 'starter' })).toEqual(['ana', 'bea'])
  expect(tick({ status: 'substitute' })).toEqual(['cleo'])
  expect(tick({})).toEqual([])
})

test('candidates are found by name in either order, team, status, form and group', () => {
  // The 'apte' given to `season` becomes the candidate's form, not the lineup status. That is why
  // eric's `status` and jose's `form` are set through `changes`, which comes last.
  const named = (id: string, firstName: string, lastName: string, changes: Partial<LineupCandidate>) => ({
    ...season(id, { status: 'apte' }),
    participant: { userInfo: { id, firstName, lastName } },
    ...changes,
  })
  const players: LineupCandidate[] = [
    named('eric', 'Éric', 'Blanc', { status: 'starter' }),
    named('jose', 'Jose', 'Pérez', { form: 'malade', groups: [] }),
    createPlayer('guest', 'own', { status: 'convened' }),
  ]
  const find = (text: string, filters = {}) =>
    idsOf(filterAvailablePlayers(players, text, { ...emptyFilters, ...filters }))
  // Accents are ignored on both sides: plain 'eric' finds 'Éric', and 'José Perez' finds 'Jose
  // Pérez'.
  expect(find('blanc eric')).toEqual(['eric'])
  expect(find('José Perez')).toEqual(['jose'])
  // 'NONE' picks the players without a lineup status, and several values widen the result:
  // 'starter' with 'NONE' gives eric and jose but not the convened guest.
  expect(find('', { status: ['NONE'] })).toEqual(['jose'])
  expect(find('', { status: ['starter', 'NONE'] })).toEqual(['eric', 'jose'])
  expect(find('', { teamIds: ['u19'] })).toEqual(['eric', 'jose'])
  expect(find('', { formIds: ['malade'] })).toEqual(['jose'])
  expect(find('', { groupIds: ['mine'] })).toEqual(['eric'])
  // Options are gathered from the candidates' own groups; jose has none, so eric alone supplies
  // 'mine'.
  expect(computeGroupsOptions(players)).toEqual([{ value: 'mine', label: 'Mine' }])
})

test('sections begin with what was pressed and end with the unknown', () => {
  // The groups are deliberately out of order, so that the expected order can't come from the
  // input. `as const` keeps the names literal, which indexing `SportGroup` needs.
  const groups = ['FOOTBALL_OTHER', 'FOOTBALL_FORWARD', 'FOOTBALL_GOALKEEPER', 'FOOTBALL_DEFENDER'] as const
  const players = [
    createPlayer('nobody', 'own'),
    ...groups.map((group) => createPlayer(group, 'own', { positionGroupId: SportGroup[group], status: 'substitute' })),
    createPlayer('zoe', 'own', { positionGroupId: SportGroup.FOOTBALL_FORWARD, status: 'convened' }),
    createPlayer('chosen', 'own', { positionGroupId: SportGroup.FOOTBALL_FORWARD, status: 'starter' }),
  ]
  // The last player is the one being replaced and must be missing from the sections by position.
  const chosen = players.at(-1)
  const byPosition = computePlayerSelectionSection(players, 'football', SportPosition.FOOTBALL_RIGHT_BACK, chosen)
  // A right back brings the defenders to the top. Among the forwards, convened zoe precedes the
  // substitute although she is later both in the list and in the alphabet.
  expect(byPosition.map(({ data }) => idsOf(data))).toEqual([
    ['FOOTBALL_DEFENDER'],
    ['FOOTBALL_GOALKEEPER'],
    ['zoe', 'FOOTBALL_FORWARD'],
    ['FOOTBALL_OTHER'],
    ['nobody'],
  ])
  const byStatus = computeStatusPlayerSelectionSection(players, 'football', 'substitute')
  expect(byStatus.map(({ id }) => id)).toEqual(['substitute', 'convened', 'starter', 'UNKNOWN'])
  // Inside a status the players follow their position groups, not the order they were given in.
  expect(idsOf(byStatus[0].data)).toEqual([
    'FOOTBALL_GOALKEEPER',
    'FOOTBALL_DEFENDER',
    'FOOTBALL_FORWARD',
    'FOOTBALL_OTHER',
  ])
  // The slice keeps the four substitutes. Football groups give no order in tennis, so they are
  // expected sorted by id.
  const [tennis] = computeStatusPlayerSelectionSection(players.slice(1, 5), 'tennis', null)
  expect(idsOf(tennis.data)).toEqual([...groups].sort())
})

test('an injured or sick player is told of only while ticked', () => {
  // The map's value counts, not the mere presence of the key: `{ ana: false }` must not report
  // her.
  expect(haveInjuredPlayer([season('ana')], { ana: true })).toBe(true)
  expect(haveInjuredPlayer([season('ana')], { ana: false })).toBe(false)
  expect(haveInjuredPlayer([season('ana', { status: 'apte' })], { ana: true })).toBe(false)
})

test('a player picked in the search takes the group of the press, else keeps the own one', () => {
  const result = { playerData: { userId: 'kim', positionGroupId: '4' } }
  const pick = (positionGroupId?: string) =>
    mapSearchPlayerToGamePlayer(result, { side: 'away', status: 'substitute', positionGroupId })
  // The pressed group '2' beats the player's own '4', which returns when the press has none.
  expect(pick('2')).toMatchObject({ positionGroupId: '2', status: 'substitute', teamId: null })
  expect(pick()?.positionGroupId).toBe('4')
  // A result without `playerData` gives null, hence the `?.` after `pick()` above.
  expect(mapSearchPlayerToGamePlayer({}, { side: 'away' })).toBeNull()
})
