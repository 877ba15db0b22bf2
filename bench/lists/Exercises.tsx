/*
 * Renders the exercise cards with a thousand made-up exercises, inside the session and taxonomy
 * contexts that surround the list. All data is made once, when the module loads, and the loading
 * and error flags stay off, so scrolling is the only work left.
 */
import type { Exercise } from '#/club/exercises/exerciseRecords'
import { TaxonomiesContext } from '#/club/exercises/TaxonomiesContext'
import { ExerciseCardList } from '#/features/exercises/list/ExerciseCardList'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'

initTranslator('en-GB')

/**
 * The picture is part of its own address, so no request over the network can disturb the frames.
 */
const picture = `data:image/svg+xml;base64,${btoa('<svg xmlns="http://www.w3.org/2000/svg"><circle r="9" /></svg>')}`
const tags = ['1', '2', '3']
const taxonomyMap = Object.fromEntries(tags.map((id) => [id, { id, value: `Tag ${id}` }]))

/**
 * The titles read Player 0, Player 1 and so on because the benchmark waits for the text Player 1.
 * Every third exercise, from index 0 on, has no picture, so cards with and without one are mixed:
 * 334 of the thousand go without.
 */
const exercises = Array.from(
  { length: 1000 },
  (_, index): Exercise => ({
    id: `${index}`,
    source: 'search',
    author: 'A.Lopez',
    tags,
    searchOptions: {},
    base: { title: `Player ${index}`, duration: 600 },
    visuals: index % 3 ? [{ visualId: `${index}`, imageUrl: picture, order: 1, mimeType: 'image/svg+xml' }] : [],
    taxonomies: {},
    parameters: [],
  }),
)
/**
 * Holds just the dao part of a session. The cast lets it pass as the whole context value.
 */
const session = { dao: { baseUri: '', storageUris: [] } } as never
const doNothing = () => undefined

/** The exercise library, scrolled through a thousand cards. */
export const Exercises = () => (
  <SdkContext value={session}>
    <StoreProvider context={TaxonomiesContext} value={{ taxonomyMap, loadingMap: {}, errorMap: {} } as never}>
      <ExerciseCardList
        exercises={exercises}
        exerciseParameters={null}
        loading={false}
        haveError={false}
        haveErrorMore={false}
        loadingMore={false}
        loadingParams={false}
        enabledFooterLoading={false}
        onAddExercise={doNothing}
        onSetIndexModalParameters={doNothing}
        onEndReached={doNothing}
      />
    </StoreProvider>
  </SdkContext>
)
