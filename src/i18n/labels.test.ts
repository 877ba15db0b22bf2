/*
 * Pins the English labels that the helpers return for stored values. One test covers the forms of
 * a person's name, a table runs one call per row, and the last test goes through enums, positions
 * and groups for values left without a readable label. The translator has to be set up before any
 * of them calls a helper.
 */
import { beforeAll, expect, test } from 'vitest'
import * as enums from '#/model/enums'
import { getSportGroupsBySport, getSportPositionsBySport } from '#/model/positions'
import { SportGroup } from '#/model/positionTables'
import * as labels from './labels'
import { initTranslator } from './toolkit'

beforeAll(() => initTranslator('en-GB'))

test('a person is named by whatever the record calls the names', () => {
  const { translatePlayer } = labels
  const person = { familyName: 'Lovelace', givenName: 'Ada', nickName: 'Countess' }
  // The flags are nickname, swapped and short, in that order. A nickname wins over the other two,
  // hence `Countess` with all three set. The given name of two spaces is truthy and gets past the
  // choice of spelling, but trimming leaves no initial, so `Lovelace` stands without a dot.
  expect([
    translatePlayer(person),
    translatePlayer(person, false, true),
    translatePlayer(person, false, false, true),
    translatePlayer(person, true, true, true),
    translatePlayer({ ...person, givenName: '  ' }, false, false, true),
    translatePlayer({ firstName: 'Ada' }),
    translatePlayer(null),
  ]).toEqual(['Lovelace Ada', 'Ada Lovelace', 'A.Lovelace', 'Countess', 'Lovelace', 'Ada', 'Unknown user'])
  // A lone name is returned whole: `Ada` isn't cut to an initial when no last name follows it.
  expect(labels.translateShortUserName({ lastName: 'Lovelace' })).toBe('Lovelace')
  expect(labels.translateShortUserName({ firstName: 'Ada' })).toBe('Ada')
})

// Each label is wrapped in a function because the table is built while the tests are collected,
// before `beforeAll` has run; a direct call would come too early. `rugby.FOOTBALL_GOALKEEPER` is
// the key itself, which is what a position without a text under that sport gives when no group is
// passed. The lowercase `both` is unknown to `translateLaterality`, though the scouting helper
// accepts it.
test.each<[string, () => string | null | undefined, string | null | undefined]>([
  ['position', () => labels.translateSportPosition('football', '1'), 'Goalkeeper'],
  ['position of another sport', () => labels.translateSportPosition('rugby', '1'), 'rugby.FOOTBALL_GOALKEEPER'],
  ['its group instead', () => labels.translateSportPosition('rugby', '1', SportGroup.RUGBY_BACK), 'Back'],
  ['position misspelled in the tables', () => labels.translateSportPosition('futsal', '145'), 'Left fixo'],
  ['no position', () => labels.translateSportPosition('football', null), 'Unknown'],
  ['group without its sport', () => labels.translatePositionGroup(SportGroup.RUGBY_BACK), 'Back'],
  ['referee', () => labels.translatePositionGroup(SportGroup.REFEREE), 'Referee'],
  ['referee in a rugby club', () => labels.translateScoutingPosition(SportGroup.REFEREE, 'rugby'), 'Referee'],
  ['no group', () => labels.translatePositionGroup('no group'), 'Unknown'],
  [
    'group of another sport',
    () => labels.translateSportPositionGroup(enums.SportId.Football, SportGroup.BASKET_SHOOTING_GUARD),
    'Shooting guard',
  ],
  ['scouting word', () => labels.translateScoutingPosition('attacker'), 'Striker'],
  ['injured side', () => labels.translateLaterality('right', 'handball'), 'Right'],
  ['side unknown to players', () => labels.translateLaterality('both', 'football'), 'Not defined'],
  ['scouting side', () => labels.translateScoutingLaterality('n/a'), 'N/A'],
  ['short gender', () => labels.translateGender('F', true), 'F'],
  ['short gender, absent', () => labels.translateGender(null, true), 'Not defined'],
  ['starters', () => labels.translatePlayerCompositionStatus('starter', 3), 'Starters'],
  ['off the sheet', () => labels.translatePlayerCompositionStatus('off_game_sheet'), 'Not on scoresheet'],
  ['new status', () => labels.translatePlayerCompositionStatus('new'), 'new'],
  ['idle substitute', () => labels.translatePlayerCompositionStatusWithPlaytime('substitute', false), 'Unused sub'],
  ['performance', () => labels.translateGameContext('performance'), 'HPT'],
  ['file', () => labels.translateFileType('psychology'), 'Document'],
  ['level', () => labels.translateScoutingEventLevel('u19'), 'U19'],
  ['age', () => labels.translateScoutingAgeCategory('U17'), 'U17'],
  ['no age', () => labels.translateScoutingAgeCategory('senior'), null],
  ['sport without a text', () => labels.translateSport('chess'), 'chess'],
  ['menu without a subtitle', () => labels.translateSubtitleMenu('no menu'), ''],
])('%s', (_, label, expected) => expect(label()).toBe(expected))

// A raw key has a dot or an underscore and no space.
const isRaw = (text: string | null | undefined) => !text || /^[\w-]+(\.[\w-]+)+$|_/.test(text)

test('every stored value has a label', () => {
  // Pairs a table of stored values with its helper. The helper gets the value alone, so optional
  // arguments keep their defaults; `DosageUnit` stands twice to cover the short units too.
  const every: [Record<string, string>, (value: string) => string | null | undefined][] = [
    [enums.GameContext, labels.translateGameContext],
    [enums.GamePeriodType, labels.translateGamePeriodType],
    [enums.PlayerCompositionStatus, labels.translatePlayerCompositionStatus],
    [enums.PlayerCareerAppearance, labels.translateScoutingAppearance],
    [enums.TeamAgeCategory, labels.translateScoutingAgeCategory],
    [enums.CompetitionType, labels.translateScoutingCompetition],
    [enums.ScoutingEventLevel, labels.translateScoutingEventLevel],
    [enums.DosageUnit, labels.translateDosageUnit],
    [enums.DosageUnit, (unit) => labels.translateDosageUnit(unit, true)],
    [enums.DoseType, labels.translateDoseType],
    [enums.TreatmentPrefillOption, labels.translateTreatmentPrefillOption],
    [enums.AllergySeverity, labels.translateAllergySeverity],
    [enums.AllergyType, labels.translateAllergyType],
    [enums.AttendanceStatus, labels.translateAttendanceStatusGroup],
    [enums.LicenceStatus, labels.translateLicenceStatus],
    [enums.CompetitionFormat, labels.translateCompetitionFormat],
    [enums.ParticipantType, labels.translateParticipantType],
    [enums.SportId, labels.translateSport],
    [enums.FileType, labels.translateFileType],
  ]
  // `isRaw` also counts null, undefined and an empty text as raw, so a helper that gives up on a
  // member of its enum is caught as well.
  const raw = every.flatMap(([table, label]) => Object.values(table).filter((value) => isRaw(label(value))))
  const sports = Object.values(enums.SportId)
  // Positions are asked for without a group, since a group would hide a missing text behind its
  // own label.
  const rawPositions = sports.flatMap((sport) => [
    ...getSportPositionsBySport(sport, true).filter((id) => isRaw(labels.translateSportPosition(sport, id))),
    ...getSportGroupsBySport(sport).filter((id) => isRaw(labels.translateSportPositionGroup(sport, id))),
  ])
  // Comparing lists instead of counts makes a failure print the values concerned.
  expect([...raw, ...rawPositions]).toEqual([])
})
