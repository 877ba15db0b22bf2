/*
 * Checks two pure functions: one reduces a dashboard to what its visible widgets need, the other
 * turns results into a text for each player. The first is tried on a definition with hidden,
 * unused, missing and circular data sources, the second on one player for each form a value can
 * take.
 */
import { expect, test } from 'vitest'
import { cleanDashboardDefinition, computeUserDataSourceMap, type DashboardDefinition } from './dashboardDefinition'

/**
 * Builds a value derived from the given data sources. The extra session leaf also carries an id,
 * "unused", which must not count as a reference because its type is not datasourceId.
 */
const derive = (...ids: string[]) => ({
  type: 'node' as const,
  childrenNodes: [
    { type: 'leaf' as const, value: { type: 'session' as const, dataSourcePropValue: { id: 'unused' } } },
    ...ids.map((id) => ({
      type: 'leaf' as const,
      value: { type: 'datasourceId' as const, dataSourcePropValue: { id } },
    })),
  ],
})

test('a dashboard keeps what its visible widgets draw, through values that are worked out of others', () => {
  const definition: DashboardDefinition = {
    id: 'd',
    type: 'snapshot',
    ui: {
      widgets: [
        {
          dataSets: [
            { dataSourceId: 'hidden', aggColorMappingId: 'hidden', hidden: true },
            { dataSourceId: 'ratio', aggColorMappingId: 'warm' },
            { hidden: true },
            {},
          ],
        },
        { dataSets: [{ hidden: true }] },
      ],
      dataSources: {
        hidden: { id: 'hidden', analysisColorMappingId: 'cold' },
        unused: { id: 'unused' },
        ratio: { id: 'ratio', derivedValue: derive('speed', 'gone') },
        speed: { id: 'speed', derivedValue: derive('ratio', 'raw') },
        raw: { id: 'raw', analysisColorMappingId: 'blue' },
      },
      customColorMappings: { hidden: 1, cold: 2, warm: 3, blue: 4 },
    },
  }
  // A deep copy, compared at the end to prove that cleaning leaves its input unchanged.
  const before = structuredClone(definition)
  const { widgets, dataSources, customColorMappings } = cleanDashboardDefinition(definition)?.ui ?? {}
  // Hidden data sets go, and the index counts those that remain: 0 for ratio, 1 for the empty one.
  // A widget left without data sets is kept.
  expect(widgets).toEqual([
    { dataSets: [{ dataSourceId: 'ratio', aggColorMappingId: 'warm', index: 0 }, { index: 1 }] },
    { dataSets: [] },
  ])
  // The path runs from ratio to speed and on to raw. It has to stop where speed points back to
  // ratio, and "gone" is skipped as no such source exists.
  expect(Object.keys(dataSources ?? {})).toEqual(['ratio', 'speed', 'raw'])
  // "warm" is used by a visible data set and "blue" by raw, which is reached only through speed.
  // "cold" belongs to a hidden source and goes.
  expect(customColorMappings).toEqual({ warm: 3, blue: 4 })
  expect(definition).toEqual(before)
  const composite = { ...definition, type: 'composite' }
  // A composite dashboard comes back as the very same object, not a copy.
  expect(cleanDashboardDefinition(composite)).toBe(composite)
  expect(cleanDashboardDefinition({ id: 'd', ui: null })?.ui).toMatchObject({ widgets: [], dataSources: {} })
})

test('what a data source says of each player', () => {
  const data = {
    allPlayers: ['zero', 'answered', 'written', 'long', 'nothing'].map((userId) => ({ userId })),
    answerTextMap: { a: { text: 'Good' } },
    snapshotData: {
      results: { ds: { zero: { sessionValue: 0 }, answered: { sessionValue: 7.5, answerId: 'a' } } },
      textResults: { ds: { written: [{ text: 'Calm' }], long: [{ text: 'x'.repeat(301) }] } },
    },
  }
  // A value of 0 is shown and not taken for missing. A text of 301 characters is cut to 300 and an
  // ellipsis, and a player without any result gets null.
  expect(computeUserDataSourceMap(data, 'ds')).toEqual({
    zero: '0 ',
    answered: '7.5  - Good',
    written: 'Calm ',
    long: `${'x'.repeat(300)}…`,
    nothing: null,
  })
  // Without a data source each player still has an entry, with null as its value.
  expect(Object.values(computeUserDataSourceMap(data, null))).toEqual([null, null, null, null, null])
})
