/*
 * Keeps how a career is displayed: its grouping, its filters and whether their sheet is open. The
 * start depends on the props and, outside the widget, on the stored grouping, which
 * onChangeCareerContext writes back. Validated filters replace the old ones whole and close the
 * sheet.
 */
import type { OfficialSource } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import { type CareerFilters, OTHER, OWN_DATA } from './careerMaps'
import { CareerContext } from './careerTree'

/**
 * Under another key the groupings already stored would no longer be found.
 */
const GROUP_PREFERENCE = 'mobile.app.players.career.group_by'

export const competitionKinds = ['international', 'club', OTHER] as const

/**
 * Two official sources give four entries, with the own data first and OTHER last.
 */
export const listSources = (availableOfficialSources: readonly OfficialSource[]) => [
  OWN_DATA,
  ...availableOfficialSources,
  OTHER,
]

export type PlayerCareerViewState = {
  careerContext: CareerContext
  showFilters: boolean
  filters: Required<CareerFilters>
}

export type PlayerCareerViewProps = {
  /** A short form among other cards, for club competitions alone. */
  isWidget?: boolean
  availableOfficialSources: OfficialSource[]
}

export type PlayerCareerViewActions = {
  onChangeCareerContext: (careerContext: CareerContext) => void
  onToggleFilters: () => void
  onValidateFilters: (filters: Required<CareerFilters>) => void
}

export const playerCareerConfig: StoreConfig<PlayerCareerViewState, PlayerCareerViewProps, PlayerCareerViewActions> = {
  name: 'PlayerCareerView',
  // The widget ignores the stored grouping and starts by season. Elsewhere season is the fallback
  // when nothing is stored, and all kinds of competition are selected.
  getInitialState: ({ isWidget, availableOfficialSources }) => ({
    careerContext: (!isWidget && userPreferences.get<CareerContext | null>(GROUP_PREFERENCE)) || CareerContext.Season,
    showFilters: false,
    filters: {
      sources: listSources(availableOfficialSources),
      competitions: isWidget ? ['club'] : [...competitionKinds],
    },
  }),
  actions: {
    onChangeCareerContext: {
      effects: ({ args: [careerContext] }) => ({ careerContext }),
      sideEffects: ({ args: [careerContext] }) => {
        // The new grouping doesn't wait for this write, and a failed one goes unreported.
        userPreferences.set(GROUP_PREFERENCE, careerContext).catch(noOp)
      },
    },
    onToggleFilters: ({ s }) => ({ showFilters: !s.showFilters }),
    onValidateFilters: ({ args: [filters] }) => ({ filters, showFilters: false }),
  },
}
