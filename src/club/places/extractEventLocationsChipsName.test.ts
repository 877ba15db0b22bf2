/*
 * Checks the name of a booked place against a tree from `buildLocationTree`, which supplies the
 * link from the place to its centre.
 */
import { expect, test } from 'vitest'
import { buildLocationTree } from '#/club/account/buildLocationTree'
import { extractEventLocationsChipsName } from './extractEventLocationsChipsName'

test('a place reads without the name that its centre lacks', () => {
  const tree = buildLocationTree([
    { id: 'centre', type: 'training_center', order: 0 },
    { id: 'pitch', name: 'Main pitch', type: 'pitch', parentId: 'centre', order: 0 },
  ])
  expect(extractEventLocationsChipsName(null, { locationIds: ['pitch'] }, tree)).toEqual(['Main pitch'])
})
