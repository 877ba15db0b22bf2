/*
 * Renders exercise cards in a real browser and compares their measured height with fixed numbers,
 * since the layout computes heights that must match what is drawn. Further tests cover the tag row
 * and exercises that can't be opened. `show` supplies the session and taxonomies that the card's
 * children read.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { Exercise, ExerciseVisual } from '#/club/exercises/exerciseRecords'
import { TaxonomiesContext, type TaxonomiesValue } from '#/club/exercises/TaxonomiesContext'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { ExerciseCard } from './ExerciseCard'

const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA='
/**
 * Comes first by `order`, so the picture case proves that an image is preferred over an earlier
 * visual of another type.
 */
const pdf: ExerciseVisual = { visualId: 'pdf', order: 0, mimeType: 'application/pdf', imageUrl: 'https://club/a.pdf' }
const image: ExerciseVisual = { visualId: 'image', order: 1, mimeType: 'image/gif', imageUrl: picture }
const exercise: Exercise = {
  id: 'rondo',
  source: 'search',
  tags: [],
  searchOptions: {},
  base: { title: 'A very long title that would never find room on a single line of a small phone', duration: 600 },
  authorInfos: { name: 'Ana Lopez' },
  visuals: [],
  taxonomies: {},
  parameters: [],
}
/**
 * Without a picture a card shows two tags, so the third becomes "+1"; the second has no taxonomy
 * and falls back to its id.
 */
const tags = ['possession', 'unknown', 'third']
const entry = { id: 'rondo', order: 0, duration: 0 }
const taxonomies = { taxonomyMap: { possession: { id: 'possession', value: 'Possession' } }, loadingMap: {} }

const session = { dao: { baseUri: '', storageUris: [] } } as unknown as SdkContextValue

type Props = Partial<Parameters<typeof ExerciseCard>[0]>

/**
 * Props are spread last, so a case can replace the default exercise.
 */
const show = (props: Props) =>
  render(
    <SdkContext value={session}>
      <StoreProvider context={TaxonomiesContext} value={taxonomies as unknown as TaxonomiesValue}>
        <ExerciseCard exercise={exercise} {...props} />
      </StoreProvider>
    </SdkContext>,
  )

// The bare card is 16 for padding + 24 for the title + 36 for the author = 76. A picture and tags
// add 150 + 38, a PDF alone adds 100, a button 45; training values swap the author's 36 for 74,
// which gives 114.
test.each<[string, number, Props]>([
  ['nothing but a title and an author', 76, {}],
  ['a picture behind a PDF', 264, { exercise: { ...exercise, visuals: [pdf, image], tags } }],
  ['a PDF alone', 176, { exercise: { ...exercise, visuals: [pdf] } }],
  ['the values of a training', 114, { parameters: entry }],
  ['a button', 121, { enabledSelection: true }],
])('a card with %s is as high as what it shows', async (_, height, props) => {
  await show(props)
  const card = page.getByTestId('card').element() as HTMLElement
  expect(card.offsetHeight).toBe(height)
  // The outer height is set by style and would pass alone; the scroll height also catches content
  // that overflows it.
  expect(card.scrollHeight).toBe(height)
})

test('tags that find no room are counted, unknown ones show their id', async () => {
  await show({ exercise: { ...exercise, tags } })
  for (const text of ['Possession', 'unknown', '+1']) await expect.element(page.getByText(text)).toBeVisible()
})

test('an exercise that the library no longer has can’t be opened', async () => {
  const onPressExercise = vi.fn()
  await show({ exercise: { ...exercise, source: 'training' }, parameters: entry, onPressExercise })
  await page.getByText('Unknown exercise').click()
  expect(onPressExercise).not.toHaveBeenCalled()
})
