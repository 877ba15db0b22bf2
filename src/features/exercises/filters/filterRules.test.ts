/*
 * Runs the filter rules in a store without a screen and follows one draft through presses, a
 * change of section, a reset and new props. The steps build on each other: each expects the state
 * that the one before it left, so they can't be reordered.
 */
import { expect, test } from 'vitest'
import { ExerciseSorts, PlatformContext, Products, SportId } from '#/model/enums'
import { createStore } from '#/store/engine'
import { getExerciseConfiguration, getExerciseSourcesByProduct } from '../exerciseConfiguration'
import {
  actionsExerciseFilters,
  type ExerciseFiltersInputs,
  getInitialState,
  optionsExerciseFilters,
} from './filterRules'

const sources = getExerciseSourcesByProduct(['xrf'], SportId.Football)
/**
 * Tags, title and teams are all filled, so that a reset and a return to these filters give
 * different states.
 */
const inputs: ExerciseFiltersInputs = {
  config: getExerciseConfiguration(PlatformContext.PRO, Products.Pro, SportId.Football, sources),
  isOpen: true,
  filters: {
    section: 'club',
    subSections: { club: true, personnal: false },
    taxoGroups: { account: ['possession'] },
    title: 'rondo',
    sort: ExerciseSorts.Date,
    teams: ['team'],
  },
}

test('one sub-section of the club, any of the community; what isn’t applied is dropped', () => {
  const config = { ...optionsExerciseFilters, getInitialState, actions: actionsExerciseFilters }
  const store = createStore({ ...config, fullStateEffects: true }, inputs)
  store.mount()
  const { actions } = store
  const getState = () => store.getView().state

  // The second press shows that the club's active sub-section can't be switched off by pressing it
  // again.
  for (const _ of ['on', 'still on']) actions.onSubSectionChange('personnal')
  expect(getState().currentSubSections).toEqual({ club: false, personnal: true })

  actions.onSectionChange('community')
  expect(getState()).toMatchObject({ currentSubSections: { xrf: true, community: true }, currentTeams: [] })
  // Tags survive a change of section, unlike teams.
  expect(getState().currentTaxoGroups).toEqual({ account: ['possession'] })
  // In the community each press toggles its own sub-section, so both can end up off.
  for (const id of ['xrf', 'community']) actions.onSubSectionChange(id)
  expect(getState().currentSubSections).toEqual({ xrf: false, community: false })

  actions.onReset()
  // Section and sort are as before the reset; the rest is back to its defaults.
  expect(getState()).toEqual({
    currentSection: 'community',
    currentSubSections: { xrf: true, community: true },
    currentTaxoGroups: {},
    currentTitle: '',
    currentSort: ExerciseSorts.Date,
    currentTeams: [],
  })

  // Only isOpen changes here, and that is enough to bring back the club section and the title
  // "rondo".
  store.setProps({ ...inputs, isOpen: false })
  store.runWatches()
  expect(getState()).toEqual(getInitialState(inputs))
  store.unmount()
})
