/*
 * Checks sorting, searching, filtering and the category tree on a few small records. Results are
 * compared as ids joined by spaces, so one string covers both which records came back and in what
 * order.
 */
import { expect, test } from 'vitest'
import type { MediaDocument } from '#/api/services/notes'
import { initTranslator } from '#/i18n/toolkit'
import { getSearchedDocuments, getSortedDocuments, SortType } from './documentOrder'
import { DocType, getFilteredDocuments, getIconLabel } from './documentTypes'
import { getAllCategories, getSearchedCategories } from './mediaCategories'

// getIconLabel translates, and the labels expected below are the English ones.
initTranslator('en-GB')

/**
 * The gaps are deliberate cases: 'eval' has no creation date, 'anthem' has no views, and the type
 * of 'rules' names two kinds.
 */
const documents: MediaDocument[] = [
  { id: 'zone', title: 'Zone', fileMimeType: 'video/mp4', views: 2, createdAt: '2026-01-02T08:00:00Z' },
  { id: 'eval', title: 'Évaluation', fileMimeType: 'application/pdf', views: 9 },
  { id: 'anthem', title: 'evaluation song', fileMimeType: 'audio/mpeg', createdAt: '2026-01-03T08:00:00Z' },
  { id: 'rules', title: 'Rules', fileMimeType: 'pdf-link', views: 3, createdAt: '2026-01-01T08:00:00Z' },
]
const getIds = (records: { id: string }[]) => records.map(({ id }) => id).join(' ')

// By views the order is 9, 3, 2 and then 'anthem', which counts as 0. By date 'eval' drops out, as
// it has none.
test.each([
  [SortType.Default, 'zone eval anthem rules'],
  [SortType.Alphabetic, 'eval anthem rules zone'],
  [SortType.MostViewed, 'eval rules zone anthem'],
  [SortType.LastAdded, 'anthem zone rules'],
])('documents by %s', (sortType, ids) => {
  expect(getIds(getSortedDocuments(documents, sortType))).toBe(ids)
})

test('a search knows neither accents nor case', () => {
  expect(getIds(getSearchedDocuments(documents, 'ÉVAL'))).toBe('eval anthem')
})

test('a filter takes every kind that a type names, a label the first', () => {
  // 'video/mp4' contains 'video' and 'pdf-link' contains 'link'; the order stays that of the
  // input.
  expect(getIds(getFilteredDocuments(documents, [DocType.Link, DocType.Movie]))).toBe('zone rules')
  expect(getIds(getFilteredDocuments(documents, [DocType.Pdf]))).toBe('eval rules')
  // Each document has one label, so 'rules' reads 'Pdf' although the Link filter finds it too.
  expect(documents.map(({ fileMimeType }) => getIconLabel(fileMimeType))).toEqual([
    'Video tutorial',
    'Pdf',
    'Audio tutorial',
    'Pdf',
  ])
})

test('categories are found in the whole tree, and by name among their own', () => {
  const tree = {
    id: 'root',
    children: [
      { id: 'b', label: 'Physical', children: [{ id: 'b1', label: 'Été' }] },
      { id: 'a', label: 'nutrition' },
    ],
  }
  // Depth first: 'b1' follows its parent 'b' and comes before 'a', the sibling of that parent.
  expect(getIds(getAllCategories(tree))).toBe('root b b1 a')
  // An empty text keeps both, sorted by label without regard to case: 'nutrition' before
  // 'Physical'.
  expect(getIds(getSearchedCategories(tree.children, ''))).toBe('a b')
  expect(getIds(getSearchedCategories(tree.children, 'PHYS'))).toBe('b')
  expect(getSearchedCategories(undefined, 'x')).toEqual([])
})
