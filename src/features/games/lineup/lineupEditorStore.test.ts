/*
 * Runs the lineup editor's store without a screen and checks what its actions do to players,
 * positions and the unsaved flag. open builds a store on a shared game with three home players and
 * one guest, and returns the actions together with short readers of the state. The tests go from
 * single edits over saving to props that change while work is unsaved, for which change plays the
 * part of the parent. The last two tests check helpers of pitchPositions without a store.
 */
import { expect, test, vi } from 'vitest'
import type { GamePlayer } from '#/club/games/gameRecords'
import { createGame, createPlayer } from '#/club/games/testGames'
import { SportGroup } from '#/model/positionTables'
import { createStore } from '#/store/engine'
import { configGameLineupEditor, type LineupEditorProps } from './lineupEditorStore'
import { canShowAttendanceBtn, findPlayerPositionOnPitch } from './pitchPositions'

/**
 * Each side has a captain, ana and kim, so that moving kim over brings two of them together.
 */
const players = {
  ana: createPlayer('ana', 'own', { status: 'starter', isCaptain: true, positionGroupId: '2' }),
  bea: createPlayer('bea', 'own', { status: 'starter', positionGroupId: '3' }),
  cleo: createPlayer('cleo', 'own', { status: 'substitute', positionGroupId: '2' }),
  kim: createPlayer('kim', 'guest', { status: 'starter', isCaptain: true }),
}
const game = createGame({
  teams: {
    home: { team: { teamId: 'own' }, players: { players: [players.ana, players.bea, players.cleo] } },
    away: { team: { teamId: 'guest' }, players: { players: [players.kim] } },
  },
})
/**
 * The id is the list of positions, so formation('1', '2') gets the id "1,2" under which the map
 * below holds it.
 */
const formation = (...positionIds: string[]) => ({
  id: positionIds.join(),
  positions: positionIds.map((positionId) => ({ positionId })),
})

/**
 * By default ana stands on 1 and bea on 2 in a lineup that is already saved under L1. A test
 * overrides single props through changes.
 */
const open = (changes: Partial<LineupEditorProps> = {}) => {
  // Saving succeeds unless a test makes one call fail.
  const save = vi.fn(async () => undefined)
  let props: LineupEditorProps = {
    game,
    owningTeamSide: 'home',
    homeLineup: {
      id: 'L1',
      lineupDefinitionId: '1,2',
      playerPositions: [
        { userId: 'ana', positionId: '1' },
        { userId: 'bea', positionId: '2' },
      ],
    },
    awayLineup: null,
    lineupDefinitionMap: { '1,2': formation('1', '2'), '1,3': formation('1', '3') },
    onUpdateParticipantsAndLineups: save,
    onFork: vi.fn(),
    onLazyGetLineupDefinitons: vi.fn(async () => []),
    ...changes,
  }
  const store = createStore(configGameLineupEditor, props)
  store.mount()
  // Reads the view on each call, so a test sees the state after the latest action.
  const getState = () => store.getView().state
  // Writes a player as "ana starter C", where C marks the captain.
  const tell = (list: GamePlayer[]) =>
    list.map(({ participant, status, isCaptain }) => `${participant.userInfo.id} ${status}${isCaptain ? ' C' : ''}`)
  return {
    ...store.actions,
    getView: store.getView,
    save,
    getState,
    // Hands over new props and runs the watches, through which onPropsChange reaches followGame.
    // Props that aren't named remain the same objects.
    change: (next: Partial<LineupEditorProps>) => {
      props = { ...props, ...next }
      store.setProps(props)
      store.runWatches()
    },
    // Searches both teams, since some tests move players between them.
    find: (userId: string) =>
      [...getState().homePlayers, ...getState().awayPlayers].find(
        ({ participant }) => participant.userInfo.id === userId,
      ),
    getHome: () => tell(getState().homePlayers),
    getAway: () => tell(getState().awayPlayers),
    getSpots: () => getState().homePlayersPositions.map(({ userId, positionId }) => `${userId} ${positionId}`),
  }
}

test('a player takes a held spot; the holder stays convened without position', () => {
  const editor = open()
  // Opens the dialog first, so that the last check can show that assigning closes it.
  editor.onOpenModalPosition({ side: 'home', status: 'starter', positionId: '2', player: players.bea })
  // Position 2 is freed before cleo gets it: bea turns convened and loses position and group, and
  // cleo goes to the end of the list.
  editor.onAssignPosition(players.cleo, { side: 'home', status: 'starter', positionId: '2', player: players.bea })
  expect(editor.getHome()).toEqual(['ana starter C', 'bea convened', 'cleo starter'])
  expect(editor.getSpots()).toEqual(['ana 1', 'cleo 2'])
  expect(editor.find('bea')).toMatchObject({ positionId: null, positionGroupId: null })
  expect(editor.getState()).toMatchObject({ isDirty: true, showPositionModal: false, selectedPosition: null })
})

test('a captain who changes sides is the only one there', () => {
  const editor = open()
  // Kim brings the captaincy along, so ana loses hers. Position 3 isn't in the formation "1,2";
  // placing doesn't check that.
  editor.onAssignPosition(players.kim, { side: 'home', status: 'starter', positionId: '3' })
  expect(editor.getHome()).toEqual(['ana starter', 'bea starter', 'cleo substitute', 'kim starter C'])
  expect(editor.find('kim')?.teamId).toBe('own')
  expect(editor.getAway()).toEqual([])
})

test('several players take a status, beside those who have it or in their place', () => {
  // The group isn't one of those allowed for the game's sport, so dora is expected to lose it when
  // added.
  const added = createPlayer('dora', 'own', { positionGroupId: SportGroup.BASKET_CENTER })
  const editor = open()
  // Neither a press nor an argument gives a status, so both become convened.
  editor.onAssignMultiPlayers([players.kim, added], 'own')
  expect(editor.getHome().slice(-2)).toEqual(['kim convened C', 'dora convened'])
  expect(editor.find('dora')?.positionGroupId).toBeNull()

  editor.onOpenModalPosition({ side: 'home', status: 'starter' })
  // The open press asks for starters, which beats the "convened" passed here. Replacing drops the
  // starters ana and bea, and bea returns through the list. She keeps position 2, ana's position 1
  // goes with her, and cleo starts without one.
  editor.onAssignMultiPlayers([players.bea, players.cleo], 'own', 'convened', 'replace')
  expect(editor.getHome()).toEqual(['kim convened C', 'dora convened', 'bea starter', 'cleo starter'])
  expect(editor.getSpots()).toEqual(['bea 2'])

  // The call before closed the dialog, so now the passed status counts. An empty list with
  // "replace" just removes the starters.
  editor.onAssignMultiPlayers([], 'own', 'starter', 'replace')
  expect(editor.getHome()).toEqual(['kim convened C', 'dora convened'])
  expect(editor.getSpots()).toEqual([])
})

test('a new formation sends from the pitch whose position it lacks; a saved one cannot be cleared', () => {
  const editor = open()
  // The new formation has 1 but not 2, so ana stays and bea is sent from the pitch.
  editor.onHomeLineupChange('1,3')
  expect(editor.getHome()).toEqual(['ana starter C', 'bea convened', 'cleo substitute'])
  // The lineup has an id from the back end, so the request to clear it leaves the formation in
  // place.
  editor.onHomeLineupChange(null)
  expect(editor.getState().homeLineupId).toBe('1,3')

  // Without a saved lineup the formation may be cleared as soon as the state is dirty, which
  // choosing "1,2" already brings about.
  const unsaved = open({ homeLineup: null })
  unsaved.onHomeLineupChange('1,2')
  unsaved.onAssignPosition(players.ana, { side: 'home', status: 'starter', positionId: '1' })
  unsaved.onHomeLineupChange(null)
  expect(unsaved.getState()).toMatchObject({ homeLineupId: null, homePlayersPositions: [] })
  // The starters bea and ana become convened and cleo keeps the bench. Ana comes last because
  // placing her put her at the end.
  expect(unsaved.getHome()).toEqual(['bea convened', 'cleo substitute', 'ana convened C'])
})

test('saving tells positions and who is asked; a failure keeps the work, the new game replaces it', async () => {
  const editor = open()
  editor.onRemovePlayer('bea')
  // Fails the first save; the second one further down succeeds.
  editor.save.mockRejectedValueOnce(new Error('offline'))
  await editor.onSave()
  expect(editor.getHome()).toEqual(['ana starter C', 'cleo substitute'])
  expect(editor.getState().isDirty).toBe(true)

  await editor.onSave()
  // Positions come from the list of spots, so cleo has none. The home team owns the game, which is
  // why its players are asked and kim isn't.
  expect(editor.save).toHaveBeenLastCalledWith({
    homeLineupId: '1,2',
    awayLineupId: null,
    homePlayers: [
      { ...players.ana, positionId: '1', collectAnswers: true },
      { ...players.cleo, positionId: undefined, collectAnswers: true },
    ],
    awayPlayers: [{ ...players.kim, positionId: undefined, collectAnswers: false }],
  })
  // A copied teams object is enough to count as a new game. Nothing is unsaved any more, so its
  // three home players replace the two that were left.
  editor.change({ game: { ...game, teams: { ...game.teams } } })
  expect(editor.getHome()).toHaveLength(3)
  expect(editor.getState().isDirty).toBe(false)
})

test('unsaved work outlasts the answers of players who are asked whether they come', () => {
  const { getState, change, onRemovePlayer } = open()
  onRemovePlayer('cleo')
  // A deep copy, because the loop below writes to the participants and the game is shared by the
  // tests.
  const asked = createGame({ teams: structuredClone(game.teams) })
  for (const { participant } of asked.teams.home?.players?.players ?? [])
    participant.convocationResponseStatus = 'pending'
  change({ game: asked })
  // The removal of cleo holds while the new answers of ana and bea arrive: decisions come from the
  // own edit, the rest from the saved record.
  expect(getState()).toMatchObject({
    isDirty: true,
    homePlayers: ['ana', 'bea'].map((id) => ({
      participant: { userInfo: { id }, convocationResponseStatus: 'pending' },
    })),
  })
})

test('unsaved work outlasts a reload that brings the same lineups, not the switch to another copy of the game', () => {
  const { getState, change, onRemovePlayer } = open()
  const homeLineup = { id: 'L1', lineupDefinitionId: '1,2', playerPositions: [] }
  // Comes before any edit, so the store takes the empty positions over as its new starting point.
  change({ homeLineup })
  onRemovePlayer('cleo')
  const reloaded = structuredClone(game)
  // A rating is nothing a coach decides here, so it mustn't disturb the unsaved removal.
  for (const player of reloaded.teams.home?.players?.players ?? []) player.rating = 7
  change({ game: reloaded })
  change({ homeLineup: structuredClone(homeLineup) })
  // The empty objects just count the players: two are left.
  expect(getState()).toMatchObject({ isDirty: true, homePlayers: [{}, {}] })
  // Another context means another copy of the game, so the unsaved removal is dropped and all
  // three players are back.
  change({ game: { ...structuredClone(game), context: 'scouting' } })
  expect(getState()).toMatchObject({ isDirty: false, homePlayers: [{}, {}, {}] })
})

/**
 * Replaces the home team and leaves the guests as they are.
 */
const withHome = (...homePlayers: GamePlayer[]) =>
  createGame({ teams: { ...game.teams, home: { team: { teamId: 'own' }, players: { players: homePlayers } } } })
/**
 * Keeps the id L1, so it counts as a later version of the lineup already saved.
 */
const withSpots = (...spots: [userId: string, positionId: string][]) => ({
  id: 'L1',
  lineupDefinitionId: '1,2',
  playerPositions: spots.map(([userId, positionId]) => ({ userId, positionId })),
})
/**
 * The own edit for the tests below: cleo goes from the bench to 2 and bea becomes convened.
 */
const putCleoInBeasPlace = (editor: ReturnType<typeof open>) =>
  editor.onAssignPosition(players.cleo, { side: 'home', status: 'starter', positionId: '2' })

test('what a colleague saved comes into unsaved work, also when the players arrive before their positions', () => {
  const editor = open()
  putCleoInBeasPlace(editor)
  const dora = createPlayer('dora', 'own', { status: 'starter' })
  // Dora is already a starter here, but the lineup still has ana on 1 and bea on 2.
  editor.change({ game: withHome({ ...players.ana, status: 'substitute' }, players.bea, players.cleo, dora) })
  // Second half of the colleague's save, merged against the first half as the new base. Dora gets
  // 1. Bea's saved position 2 loses to the own edit, which gave it to cleo.
  editor.change({ homeLineup: withSpots(['dora', '1'], ['bea', '2']) })
  expect(editor.getHome().sort()).toEqual(['ana substitute C', 'bea convened', 'cleo starter', 'dora starter'])
  expect(editor.getSpots().sort()).toEqual(['cleo 2', 'dora 1'])
  expect(editor.getState().isDirty).toBe(true)
})

/**
 * What the back end holds of the players once the own edit is saved; savedSpots is the other half,
 * the positions.
 */
const savedPlayers = {
  game: withHome(
    players.ana,
    { ...players.bea, status: 'convened', positionGroupId: null },
    { ...players.cleo, status: 'starter' },
  ),
}
const savedSpots = { homeLineup: withSpots(['ana', '1'], ['cleo', '2']) }

// The flag in each row says whether something is left to save. It is false in the last one, where
// the saved state already equals the own edit.
test.each([
  ['the players alone', savedPlayers, true],
  ['the positions alone', savedSpots, true],
  ['all, though its answer was lost', { ...savedPlayers, ...savedSpots }, false],
])('of a save that failed, the back end has %s', async (_, saved, isDirty) => {
  const editor = open()
  putCleoInBeasPlace(editor)
  editor.save.mockRejectedValueOnce(new Error('offline'))
  await editor.onSave()
  editor.change(saved)
  // The lineup on screen is the same in each row, whichever half arrived.
  expect(editor.getHome().sort()).toEqual(['ana starter C', 'bea convened', 'cleo starter'])
  expect(editor.getSpots()).toEqual(['ana 1', 'cleo 2'])
  expect(editor.getState().isDirty).toBe(isDirty)
})

test('formations loaded anew take back the first failure', async () => {
  // The first load fails, the later ones bring an empty list.
  const load = vi.fn(async () => []).mockRejectedValueOnce(new Error('offline'))
  const editor = open({ onLazyGetLineupDefinitons: load })
  await editor.onInit()
  expect(editor.getView().errorMap.onInit).toBeDefined()
  await editor.onReloadLineupDefinitions()
  // The argument true goes with a reload, not with the first load.
  expect(load).toHaveBeenLastCalledWith(true)
  expect(editor.getView().errorMap.onInit).toBeUndefined()
})

test('players can be asked until an hour after the game, to the full hour', () => {
  const ended = createGame({ event: { id: 'G', endDate: '2024-06-16T20:30:00' } })
  const canAsk = (now: string, side: 'home' | 'away' | null = 'home') =>
    canShowAttendanceBtn(ended, side, [players.ana], [], now)
  // The game ends at 20:30, an hour later is 21:30, and that is stretched to the full hour:
  // 21:59:59 still counts, 22:00:00 doesn't.
  expect(canAsk('2024-06-16T21:59:59')).toBe(true)
  expect(canAsk('2024-06-16T22:00:00')).toBe(false)
  // Early enough, but the away side or no side at all rules it out.
  expect(canAsk('2024-06-16T12:00:00', 'away')).toBe(false)
  expect(canAsk('2024-06-16T12:00:00', null)).toBe(false)
})

test('the home position of a player counts first', () => {
  const at = (positionId: string) => [{ userId: 'ana', positionId }]
  // Ana is on both lists, and the 1 from the home list is given. Whoever is on neither gives null.
  expect(findPlayerPositionOnPitch(players.ana, at('1'), at('2'))).toBe('1')
  expect(findPlayerPositionOnPitch(players.bea, at('1'), at('2'))).toBeNull()
  expect(findPlayerPositionOnPitch(null, [], [])).toBeNull()
})
