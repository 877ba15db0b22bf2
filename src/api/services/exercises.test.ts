/*
 * Pins down how chosen exercise filters become the body of a search. The first test compares a
 * whole body, the table goes through combinations of choices and the visibilities they lead to,
 * and the last covers the choice of sources.
 */
import { expect, test } from 'vitest'
import { type ExerciseFilters, getExoSourcesFromFilterSources, setSearchPayload } from './exercises'

/**
 * The filters are spread last, so a case can replace the default sort, page and limit.
 */
const search = (filters: Partial<ExerciseFilters>) => setSearchPayload({ sort: 'date', page: 1, limit: 20, ...filters })

test('the search body holds what was chosen', () => {
  const chosen = { sportId: 'surf', locale: 'fr-FR', authorIds: ['ana'], teamIds: ['7'], title: 'run' } as const
  // toStrictEqual tells an undefined key from an absent one, hence the undefined entries. Page 3
  // of 20 gives offset 40. The two lists are repeated because `as const` made those in `chosen`
  // readonly.
  expect(search({ ...chosen, authorIds: ['ana'], teamIds: ['7'], sort: 'alphabetical', page: 3 })).toStrictEqual({
    filters: {
      sportId: 'surf',
      locale: ['fr-FR'],
      taxonomyIds: undefined,
      visibilityFilters: { publicExercises: false, clubExercises: [], sources: [], teamOfClubExercises: ['7'] },
      duration: undefined,
      title: 'run',
      authorIds: ['ana'],
    },
    sort: { sort: 'alphabetical', direction: 'asc' },
    limit: 20,
    offset: 40,
  })
  // With no team and no visibility chosen, those two keys are absent, not empty.
  expect(Object.keys(search({ authorIds: [], teamIds: [] }).filters.visibilityFilters)).toEqual([
    'publicExercises',
    'clubExercises',
    'sources',
  ])
})

// biome-ignore format: one choice a line
test.each<[Partial<ExerciseFilters>, string[]]>([
  [{ community: true }, ['user public']],
  [{ community: true, personnal: true }, ['user public', 'user private', 'user club']],
  [{ personnal: true, hasSourcePremium: true }, ['user club', 'premium public', 'premium private', 'premium club']],
  [{ clubId: '1', hasSourcePremium: true }, ['user club', 'premium club']],
  [{ sources: ['xrf', 'xrh'] }, ['xrf public', 'xrh public']],
  [{ sources: ['xrsurf'], hasSourcePremium: true, sportId: 'surf' }, ['xrsurf public']],
  [{ sources: ['xrf'], hasSourcePremium: true, sportId: 'football', clubId: '1' }, ['user club', 'premium club']],
])('%o shows %o', (filters, visibilities) => {
  // `ownExercises` is missing when nothing is wanted, and the order of the pairs counts in the
  // comparison.
  const { ownExercises, sources } = search(filters).filters.visibilityFilters
  const shown = (ownExercises?.ownExerciseVisibilities ?? []).map((pair) => `${pair.source} ${pair.ownExerciseVisibility}`)
  expect(shown).toEqual(visibilities)
  // A chosen source may be sent only if its public pair is shown too, so premium with football
  // expects none.
  expect(sources).toEqual((filters.sources ?? []).filter((source) => shown.includes(`${source} public`)))
})

test('the community is no source', () => {
  // `community` is dropped although it is on, `xrh` because it is off.
  expect(getExoSourcesFromFilterSources({ xrf: true, community: true, xrh: false })).toEqual(['xrf'])
})
