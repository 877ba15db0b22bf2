/*
 * Checks the medical rules and the consultation filters on small fixed data: rights by team and
 * reason, days of absence, the display of medical days, and how filters select, offer options and
 * survive storage. The filter tests share one season and four consultations, which differ in date,
 * reason, diagnosis or laterality.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import type { Injury } from '#/club/medical/medicalRecords'
import {
  computeConsultationUserPermissions,
  findPermissionsInPlayerTeams,
  formatMedicalDay,
  getAvailableConsultationReasonSorted,
  getIndisponibilityDuration,
} from '#/club/medical/medicalRules'
import { AclModule, InjuryLaterality } from '#/model/enums'
import {
  DEFAULT_CONSULTATION_FILTERS,
  hasMedicalPlayerConsultationsFilter,
  onFilterConsultations,
  onValidateMedicalPlayerFilters,
  transformDiagnosticsInSelectOption,
} from './consultationFilters'

test('one team that grants the right is enough, and without teams there is none', () => {
  // `b` has an entry without the right, so the first call succeeds through `a` alone.
  const permissions = { a: { medical: true }, b: {} }
  expect(findPermissionsInPlayerTeams([{ teamId: 'b' }, { teamId: 'a' }], permissions, AclModule.Medical)).toBe(true)
  expect(findPermissionsInPlayerTeams([{ teamId: 'b' }], permissions, AclModule.Medical)).toBe(false)
  expect(findPermissionsInPlayerTeams([], permissions, AclModule.Medical)).toBe(false)
})

test('paramedical staff look after visits alone, and read no medical comment', () => {
  expect(getAvailableConsultationReasonSorted(false, true)).toEqual([
    'pedicure',
    'podiatry',
    'physio',
    'osteopathy',
    'other',
    'other_team_group',
  ])
  // With neither right there is nothing to choose from; the medical right opens ten reasons.
  expect(getAvailableConsultationReasonSorted(false, false)).toEqual([])
  expect(getAvailableConsultationReasonSorted(true, false)).toHaveLength(10)
  expect(computeConsultationUserPermissions(false, true, 'physio')).toEqual({
    create: true,
    manage: true,
    documents: false,
    displayMedicalComment: false,
  })
  // Reasons outside the six above, known or not, cannot be managed with the paramedical right
  // alone.
  expect(computeConsultationUserPermissions(false, true, 'covid').manage).toBe(false)
  expect(computeConsultationUserPermissions(false, true, 'some later reason').manage).toBe(false)
})

/**
 * Months count from 0, so this is 31 March 2026, nine in the morning local time.
 */
const today = new Date(2026, 2, 31, 9)
// Days run from the start to the real end, else the estimated end, else today: 28 to 31 March
// gives 3, 20 to 30 March gives 10, and a real end on the 22nd gives 2. Where clocks move on 29
// March, the first case holds a day of 23 hours, which must not cost a day.
test.each([
  ['without an end until today, over a change of clocks', { startDate: '2026-03-28T00:00:00.000Z' }, 3],
  ['not begun', { startDate: '2026-04-01T00:00:00.000Z' }, 0],
  [
    'until the estimated end',
    { startDate: '2026-03-20T00:00:00.000Z', estimatedEndDate: '2026-03-30T00:00:00.000Z' },
    10,
  ],
  [
    'until the real end, whatever was estimated',
    {
      startDate: '2026-03-20T00:00:00.000Z',
      estimatedEndDate: '2026-03-30T00:00:00.000Z',
      realEndDate: '2026-03-22T00:00:00.000Z',
    },
    2,
  ],
  ['without a start', {}, 0],
])('a player is away %s', (_case, consultation, days) => {
  expect(getIndisponibilityDuration(consultation, today)).toBe(days)
})

test('a medical day is the same day everywhere', () => {
  const zone = process.env.TZ
  // One zone lies behind UTC and one ahead. Midnight UTC is still 27 March in Los Angeles, so
  // formatting in local time would show the day before.
  for (const place of ['America/Los_Angeles', 'Asia/Tokyo']) {
    process.env.TZ = place
    // Built from local parts, so the expected day is 28 March in either zone.
    expect(formatMedicalDay('2026-03-28T00:00:00.000Z')).toBe(dayjs(new Date(2026, 2, 28)).format('LL'))
  }
  process.env.TZ = zone
})

/**
 * Covers 2026, which leaves `old` of 2025 outside.
 */
const seasons = [{ id: 's', startDate: dayjs('2026-01-01'), endDate: dayjs('2026-12-31') }]
const injury = (id: string, startDate: string, more: Partial<Injury> = {}): Injury => ({
  id,
  startDate,
  consultationReasonId: 'injury',
  ...more,
})
/**
 * Listed from the oldest to the latest, so the expected lists below also check the sorting.
 */
const consultations = [
  injury('old', '2025-05-01T00:00:00.000Z', { diagnosticId: 'sprain' }),
  injury('own', '2026-02-01T00:00:00.000Z', { diagnosticId: 'strain', laterality: InjuryLaterality.Left }),
  injury('coded', '2026-03-01T00:00:00.000Z', { orchardOsiics: { orchardOsiicsId: 'TMHB', label: 'Biceps' } }),
  injury('ill', '2026-04-01T00:00:00.000Z', { consultationReasonId: 'illness', diagnosticId: 'flu' }),
]

// `TMHB` matches `coded` by its OSIICS code and `sprain` matches `old` by its own id, both through
// the one filter for diagnoses.
test.each([
  [{}, ['ill', 'coded', 'own', 'old']],
  [{ seasonId: 's' }, ['ill', 'coded', 'own']],
  [{ diagnostics: ['TMHB', 'sprain'] }, ['coded', 'old']],
  [{ consultationsReasons: ['illness'] }, ['ill']],
  [{ laterality: InjuryLaterality.Left }, ['own']],
])('the filters %o keep %o', (filters, ids) => {
  const kept = onFilterConsultations({ ...DEFAULT_CONSULTATION_FILTERS, ...filters }, consultations, seasons)
  expect(kept.map(({ id }) => id)).toEqual(ids)
  // An empty change equals the defaults and must not count as a filter.
  expect(hasMedicalPlayerConsultationsFilter({ ...DEFAULT_CONSULTATION_FILTERS, ...filters })).toBe(
    Object.keys(filters).length > 0,
  )
})

test("a season's injuries offer their own diagnoses and the coded ones", () => {
  const map = { strain: { id: 'strain', label: 'Strain' }, sprain: { id: 'sprain', label: 'Sprain' } }
  // `old` lies outside the season and `ill` is no injury. Options are sorted by label, so Biceps
  // precedes Strain although its injury comes later.
  expect(transformDiagnosticsInSelectOption(consultations, seasons, 's', map)).toEqual([
    { value: 'TMHB', label: 'Biceps' },
    { value: 'strain', label: 'Strain' },
  ])
})

test('of stored filters the reasons survive, and the season as long as there is one', () => {
  const stored = { seasonId: 'gone', consultationsReasons: ['physio'], diagnostics: ['sprain'] }
  const clean = { ...DEFAULT_CONSULTATION_FILTERS, consultationsReasons: ['physio'] }
  expect(onValidateMedicalPlayerFilters(stored, 's', { s: true })).toEqual({ ...clean, seasonId: 's' })
  expect(onValidateMedicalPlayerFilters(stored, null, {})).toEqual(clean)
})
