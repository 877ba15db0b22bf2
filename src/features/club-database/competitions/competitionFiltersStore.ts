/*
 * Holds the draft behind the filter sheet, apart from the filters in force. Filters become plain
 * values for the inputs when the store is created, and onValidate turns them back into filters for
 * onFiltersChange.
 */
import type { CompetitionFormat, CompetitionType } from '#/model/enums'
import type { StoreConfig } from '#/store/useLocalStore'
import type { AccountCompetitionsFilters } from './competitionFilters'

type State = {
  currentName: string | null
  currentFormats: CompetitionFormat[]
  currentCountries: string[]
  currentType?: CompetitionType | null
}

type Props = {
  filters: AccountCompetitionsFilters
  onFiltersChange: (filters: AccountCompetitionsFilters) => void
}

type Actions = {
  /**
   * Field ties the value to its name, so a list of formats cannot be stored as the name.
   */
  onChangeFilters: <Field extends keyof State>(field: Field, value: State[Field]) => void
  onReset: () => void
  onValidate: () => void
}

/** What is being chosen. Nothing is searched before it is validated. */
export const accCompetFiltersConfig: StoreConfig<State, Props, Actions> = {
  name: 'AccountCompetitionsFilters',
  getInitialState: ({ filters }) => ({
    currentName: filters.name ?? '',
    currentFormats: filters.competitionFormats ?? [],
    currentCountries: filters.countryIds ?? [],
    currentType: filters.competitionType,
  }),
  actions: {
    onChangeFilters: ({ args: [field, value] }) => ({ [field]: value }),
    onReset: { sideEffects: ({ p }) => p.onFiltersChange({}) },
    onValidate: {
      // The four values go out even when empty; computeCompetitionFilterForInput later leaves out
      // empty lists, a missing type and a null name.
      sideEffects: ({ s, p }) =>
        p.onFiltersChange({
          name: s.currentName,
          countryIds: s.currentCountries,
          competitionFormats: s.currentFormats,
          competitionType: s.currentType,
        }),
    },
  },
}
