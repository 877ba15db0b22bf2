/*
 * Defines the state of a wizard and how it changes: the visible panels, the index of the active
 * one and the validators by index. Indexes count visible panels only, so hiding a panel shifts
 * those behind it. For that reason new panels and the moved validators are returned together.
 * Steps forward and back, and a new `activePanelId`, all go through `onSetActivePanelIndex`, which
 * keeps `currentPanel` in step with the index.
 */
import type { ConfigActions, StoreConfig } from '#/store/useLocalStore'
import type { WizardActions, WizardPanel, WizardProps, WizardState } from './WizardContext'

type Panels = readonly WizardPanel[]

const getVisiblePanels = (panels: Panels) => panels.filter(({ hidden }) => !hidden)

/**
 * An id that is unknown, hidden or not given is found at -1, which becomes 0, the first visible
 * panel.
 */
export const findDefaultActivePanelIdIndex = (id: string | null | undefined, panels: Panels) =>
  Math.max(
    0,
    getVisiblePanels(panels).findIndex((panel) => panel.id === id),
  )

/** The nearest panel before a position that has none. */
export const findPreviousExistingPanelIndex = (panelIndex: number, visiblePanels: Panels) =>
  Math.max(0, Math.min(panelIndex, visiblePanels.length) - 1)

export const getInitialState = ({ panels, activePanelId, defaultActivePanelId }: WizardProps): WizardState => ({
  visiblePanels: getVisiblePanels(panels),
  activePanelIndex: findDefaultActivePanelIdIndex(activePanelId ?? defaultActivePanelId, panels),
  validationPanelMap: {},
})

/** A validator stays with its panel: one left behind would block whichever panel takes the position. */
const moveValidators = ({ visiblePanels, validationPanelMap }: WizardState, panels: Panels) => {
  const isSameOrder =
    panels.length === visiblePanels.length && panels.every(({ id }, index) => id === visiblePanels[index].id)
  // With the same ids in the same order the map itself is returned, not a copy. Otherwise, when b
  // is hidden from a, b, c, the validator of c moves from 2 to 1, and a panel that wasn't visible
  // before gets undefined.
  if (isSameOrder) return validationPanelMap
  return Object.fromEntries(
    panels.map(({ id }, index) => [index, validationPanelMap[visiblePanels.findIndex((panel) => panel.id === id)]]),
  )
}

export const wizardActions: ConfigActions<WizardState, WizardProps, WizardActions> = {
  onSetActivePanelIndex: ({ s, args: [activePanelIndex] }) => ({
    activePanelIndex,
    currentPanel: s.visiblePanels[activePanelIndex],
  }),
  // Registering the same function again gives null instead of a new map.
  onSetPanelValidatior: ({ s, args: [panelIndex, validator] }) =>
    s.validationPanelMap[panelIndex] === validator
      ? null
      : { validationPanelMap: { ...s.validationPanelMap, [panelIndex]: validator } },
  onNext: { sideEffects: ({ s, a }) => a.onSetActivePanelIndex(s.activePanelIndex + 1) },
  onPrevious: { sideEffects: ({ s, a }) => a.onSetActivePanelIndex(s.activePanelIndex - 1) },
}

export const wizardConfig: StoreConfig<WizardState, WizardProps, WizardActions> = {
  name: 'WizardContext',
  getInitialState,
  actions: wizardActions,
  onPropsChange: [
    {
      getDeps: ({ panels }) => [panels],
      effects: ({ s, p }) => {
        // `s` still holds the former panels here, and `moveValidators` needs them to look up the
        // old positions.
        const visiblePanels = getVisiblePanels(p.panels)
        return { visiblePanels, validationPanelMap: moveValidators(s, visiblePanels) }
      },
    },
    {
      getDeps: ({ activePanelId }) => [activePanelId],
      sideEffects: ({ p, a }) =>
        p.activePanelId && a.onSetActivePanelIndex(findDefaultActivePanelIdIndex(p.activePanelId, p.panels)),
    },
  ],
}
