/*
 * Pins down how a label with markdown-like links is split into parts, and how a single link is
 * read into a type, an id and parameters.
 */
import { expect, test } from 'vitest'
import { convertActivityLabel, parseKvProUrl } from './activityLabel'

test('a label is cut into its texts and its links', () => {
  expect(convertActivityLabel('[Alice](kvpro://scouting_user/12) was  added to [Top 10](kvpro://shortlist/7)')).toEqual(
    [
      { type: 'scouting_user', id: '12', label: 'Alice' },
      ' was  added to ',
      { type: 'shortlist', id: '7', label: 'Top 10' },
    ],
  )
  // An unknown kind and a web address both shrink to their bare text, while brackets without a
  // following address stay as they were written.
  expect(convertActivityLabel('[x](kvpro://unknown_kind/1) [see](https://club.example) [draft]')).toEqual([
    'x',
    ' ',
    'see',
    ' [draft]',
  ])
  // The pattern's dot doesn't match a line break, so a link text broken over two lines is left as
  // plain text.
  expect(convertActivityLabel('a [link\n](kvpro://note/1)')).toEqual(['a [link\n](kvpro://note/1)'])
  expect(convertActivityLabel('')).toEqual([])
})

// Covers the less obvious readings: a missing id becomes null, a slash inside the query isn't
// taken for the start of an id, and the last of two equal parameters wins. With the scouting
// context, the parent G9 becomes the target and E1 its child.
test.each([
  ['kvpro://shortlist/', { type: 'shortlist', id: null }],
  ['kvpro://shortlist?sort=name', { type: 'shortlist', id: null, params: { sort: 'name' } }],
  ['kvpro://shortlist?path=a/b', { type: 'shortlist', id: null, params: { path: 'a/b' } }],
  ['kvpro://note/5/extra?x=1&x=a+b%21', { type: 'note', id: '5/extra', params: { x: 'a b!' } }],
  [
    'kvpro://scouting_event/E1?context=scouting&parent_group_id=G9&tab=players',
    { type: 'gamev2_scouting', id: 'G9', childId: 'E1', childType: 'scouting_event', params: { tab: 'players' } },
  ],
  [
    'kvpro://scouting_event/E1?context=performance&parent_group_id=G9',
    { type: 'scouting_event', id: 'E1', params: { context: 'performance', parent_group_id: 'G9' } },
  ],
  ['other://shortlist/7', null],
  ['kvpro://toString/7', null],
])('%s', (url, link) => {
  expect(parseKvProUrl(url)).toEqual(link)
})
