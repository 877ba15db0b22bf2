/*
 * Keeps the text and the found options of a search dialog. Mounting and each change of the text
 * run onSearchOptions, which passes the stored text to the promise prop and puts the result in the
 * list.
 */
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { SelectOption } from './SelectOption'

export type SearchPromise = (search: string) => Promise<readonly SelectOption[]>

type State = { searchValue: string; searchOptions: readonly SelectOption[] }
type Props = { promise?: SearchPromise; options?: readonly SelectOption[] | null }
type Actions = {
  onSearchChange: (search: string) => void
  onSearchOptions: () => Promise<readonly SelectOption[]>
}

export const configSearchFormInputModal: StoreConfig<State, Props, Actions> = {
  name: 'SearchFormInputModal',
  getInitialState: ({ options }) => ({ searchValue: '', searchOptions: options ?? [] }),
  onMount: ({ a }) => a.onSearchOptions(),
  onPropsChange: {
    getDeps: ({ options }) => [options],
    // A new options list replaces what was found; when options become null or undefined, the list
    // stays as it is.
    effects: ({ p: { options } }) => (options ? { searchOptions: options } : null),
  },
  actions: {
    onSearchChange: {
      // The text is stored before the search starts, because onSearchOptions reads it from the
      // state.
      preEffects: ({ args: [searchValue] }) => ({ searchValue }),
      sideEffects: ({ a }) => a.onSearchOptions(),
    },
    onSearchOptions: {
      isErrorManaged: true,
      // The list must not change under the finger to the matches of an earlier text.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ s, p }) => p.promise?.(s.searchValue) ?? Promise.resolve([]),
      effects: ({ res }) => ({ searchOptions: res }),
    },
  },
}
