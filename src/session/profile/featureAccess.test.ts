/*
 * Checks the configuration builder against plain lists of module names, covering feature flags,
 * calendar, game and scouting rights and the defaults. The names become a permission map through
 * `reduceAccountModuleToPermissions`, and a shared helper passes that map to
 * `computeAppConfiguration` with fixed teams and federation. Cases vary the modules and, where
 * needed, product, player identity, sport or media centers. Expected features are compared in the
 * order of `AppFeature`, so reordering that enumeration breaks the table without a change in
 * rights.
 */
import { expect, test } from 'vitest'
import { AppFeature, type Products, type SportId } from '#/model/enums'
import { computeAppConfiguration, defaultAppConfiguration, retrieveAvailableOfficialSources } from './featureAccess'
import { reduceAccountModuleToPermissions } from './permissions'
import { makeTeam } from './testProfile'

type Given = {
  product?: Products
  isPlayer?: boolean
  sportId?: SportId
  mediaCenters?: { id: string; label: string }[]
}

/**
 * The fixed arguments shape the results: 'XRF' is the federation that `manage_licensees` asks for,
 * and the final `true` puts games of all contexts in use.
 */
const compute = (
  modules: string[],
  { product = 'pro', isPlayer = false, sportId = 'football', mediaCenters = [] }: Given = {},
) =>
  computeAppConfiguration(
    product,
    [makeTeam('100', { roles: ['coach'] }), makeTeam('101')],
    reduceAccountModuleToPermissions(modules),
    isPlayer,
    sportId,
    'XRF',
    mediaCenters,
    true,
  )

const coach = ['admin', 'admin_base', 'player', 'game', 'game_v2', 'training']
const everything = [
  ...coach,
  'medical',
  'medical_partner',
  'monitoring_player',
  'player_sessions',
  'exercise',
  'administrative',
]
const mediaCenters = [{ id: 'mc-1', label: 'Media' }]

// The whole joined string is compared, so a flag that is wrongly on fails a case just like a
// missing one. The player with no modules gets four features beside the calendar, but no
// dashboard, because that rule looks at modules alone.
test.each<[string, string[], Given, string]>([
  ['coach', coach, {}, 'dashboard calendar training game gameV2 playerSession effectif snapshot database'],
  ['player', [], { isPlayer: true }, 'calendar training game gameV2 playerMonitoring'],
  [
    'player with sessions',
    ['player_sessions', 'player_app'],
    { isPlayer: true },
    'dashboard calendar training game gameV2 playerMonitoring playerSession snapshot',
  ],
  [
    'training alone is no session for a player',
    ['training'],
    { isPlayer: true },
    'dashboard calendar training game gameV2 playerMonitoring',
  ],
  ['scout', ['account_scouting'], {}, 'dashboard calendar scouting snapshot activity database'],
  ['scouting module of a team', ['scouting'], {}, 'calendar'],
  [
    'federation edition',
    everything,
    { product: 'dizavovuved' },
    'dashboard calendar training game gameV2 effectif medical',
  ],
  ['no media center', ['mediacenter'], {}, 'calendar'],
  ['media center', ['player_mediacenter'], { mediaCenters }, 'calendar mediaCenter'],
  ['the rest', ['paramedical', 'performance_bi', 'settings'], {}, 'calendar medical perfbi settings'],
])('features: %s', (_, modules, given, expected) => {
  const { feature } = compute(modules, given)
  expect(
    Object.values(AppFeature)
      .filter((id) => feature[id])
      .join(' '),
  ).toBe(expected)
})

test('what a coach may do', () => {
  // `toMatchObject` ignores properties left out here, but arrays must match in full. The coach
  // lacks the monitoring module, so 'playermonitoring' is missing from the types, yet it isn't
  // among the unpressable ones, which don't depend on rights.
  expect(compute(coach)).toMatchObject({
    calendar: {
      types: ['game', 'training', 'playersession', 'event', 'birthday', 'gamev2'],
      notPressableEvent: ['course', 'userreview', 'birthday', 'performancetest', 'busy', 'gathering'],
      staffs: false,
      players: true,
    },
    questionnaire: { haveQuestionnaire: true, manageQuestionnaire: false },
    game: {
      crudAvailableCtx: ['performance'],
      actions: { create_old: true, create_performance: true, create_scouting: false },
    },
    player: { actions: { create: true, manage_licensees: true } },
    roleByTeam: { 100: { isCoach: true, isPlayer: false }, 101: { isCoach: false, isPlayer: false } },
    manageExercise: true,
    create_snapshot: false,
  })
  // Surf is neither football nor in the set of sports for performance games, so both actions go
  // off. The context stays, because it is derived without looking at the sport.
  expect(compute(coach, { sportId: 'surf' }).game).toMatchObject({
    crudAvailableCtx: ['performance'],
    actions: { create_old: false, create_performance: false },
  })
})

test('outside the main product the own tools are off whatever the rights', () => {
  expect(compute(everything, { product: 'dizavovuved' })).toMatchObject({
    questionnaire: { haveQuestionnaire: false, manageQuestionnaire: false },
    medical: { manageInjuries: false, manageAllergies: false, manageDocuments: false, partnerProvider: false },
    game: { actions: { create_old: false, create_performance: false } },
    manageExercise: false,
  })
})

test('what a scout may do grows with the role', () => {
  const calendarOf = (module: string) => compute([module]).calendar.staffs
  expect(['account_scouting', 'account_assistant_scouting', 'account_head_scouting'].map(calendarOf)).toEqual([
    false,
    true,
    true,
  ])
  // A scouting role passes the check for creating a competition, but a plain one can't see a
  // player's status.
  expect(compute(['account_scouting']).scouting).toMatchObject({
    search: true,
    view_status: false,
    actions: { create_player: false, change_status: false, create_competition: true },
  })
  expect(compute(['account_scouting_set_status']).scouting).toMatchObject({
    view_status: true,
    actions: { change_status: true, create_status: false },
  })
})

// Plain XRF access makes the source searchable but opens no competitions; that takes the calendar
// module or the LXAPI one.
test.each([
  [['account_data_xrf'], ['XRF'], false],
  [['account_data_xrf_calendar'], ['XRF'], true],
  [['account_data_lxapi', 'account_data_xrf'], ['TALLYX', 'XRF'], true],
])('data sources of %j', (modules, sources, competition) => {
  expect(retrieveAvailableOfficialSources(reduceAccountModuleToPermissions(modules))).toEqual(sources)
  expect(compute(modules).scouting.competition).toBe(competition)
})

test('before an account is opened there is only a calendar to look at', () => {
  const { feature, calendar } = defaultAppConfiguration
  expect(Object.values(AppFeature).filter((id) => feature[id])).toEqual(['calendar'])
  expect(calendar.types).toEqual(['event', 'birthday'])
  // Thirteen is the full count of event types: eight tied to a feature and five that aren't. A new
  // type changes this number.
  expect(calendar.notPressableEvent).toHaveLength(13)
})
