/*
 * Works out the next notification preferences after a press, and the order in which modules are
 * listed. The toggles go through changeModule, those for categories and teams by way of
 * changeCategory, and these fill in defaults for whatever was never stored. Nothing is changed in
 * place: every level on the way to the change is copied, and the rest is carried over.
 */
import type {
  CategoryPreference,
  ModulePreference,
  ModulePreferences,
  NotificationModule,
} from '#/api/services/account'
import { compareLabels } from '#/model/compareTexts'
import { NotificationPreferenceType } from '#/model/enums'

/**
 * Null stands for a user without stored choices, and the toggles then start from the defaults.
 */
type Preferences = ModulePreferences | null

/** By name; within a module, what concerns teams comes last. */
export const sortModules = (modules: NotificationModule[]): NotificationModule[] =>
  modules
    .map((module) => ({
      ...module,
      categories: [...(module.categories ?? [])].sort(
        (one, other) =>
          Number(Boolean(one.isTeamBased)) - Number(Boolean(other.isTeamBased)) || compareLabels(one, other),
      ),
    }))
    .sort(compareLabels)

/**
 * The order of the spreads matters: stored values win over the default, and categoryPreferences
 * comes last so that a missing or null one becomes an empty object.
 */
const changeModule = (
  preferences: Preferences,
  moduleId: string,
  change: (preference: ModulePreference) => ModulePreference,
): ModulePreferences => ({
  ...preferences,
  [moduleId]: change({
    disabled: false,
    ...preferences?.[moduleId],
    categoryPreferences: preferences?.[moduleId]?.categoryPreferences ?? {},
  }),
})

const changeCategory = (
  preferences: Preferences,
  moduleId: string,
  categoryId: string,
  change: (preference: CategoryPreference) => CategoryPreference,
) =>
  changeModule(preferences, moduleId, (module) => {
    const category = module.categoryPreferences?.[categoryId]
    // A first press stores a complete category, not just the changed field. Stored fields win,
    // even a null one, which is why the team toggle still guards excludedTeamIds.
    const complete = { disabled: false, types: [NotificationPreferenceType.Push], excludedTeamIds: [], ...category }
    return { ...module, categoryPreferences: { ...module.categoryPreferences, [categoryId]: change(complete) } }
  })

/**
 * Touches only the module's own flag, so its categories keep their choices for when it is switched
 * on again.
 */
export const toggleModule = (preferences: Preferences, moduleId: string) =>
  changeModule(preferences, moduleId, (module) => ({ ...module, disabled: !module.disabled }))

export const toggleCategory = (preferences: Preferences, moduleId: string, categoryId: string) =>
  changeCategory(preferences, moduleId, categoryId, (category) => ({ ...category, disabled: !category.disabled }))

/** Leaves the category itself on, even when its last team goes. */
export const toggleCategoryTeam = (preferences: Preferences, moduleId: string, categoryId: string, teamId: string) =>
  changeCategory(preferences, moduleId, categoryId, (category) => {
    const excluded = category.excludedTeamIds ?? []
    const others = excluded.filter((id) => id !== teamId)
    // A shorter list means the team was excluded and is now let back in; otherwise it is added.
    // With 1 and 2 excluded, pressing 1 leaves 2, and pressing 3 gives 1, 2, 3.
    return { ...category, excludedTeamIds: others.length < excluded.length ? others : [...excluded, teamId] }
  })
