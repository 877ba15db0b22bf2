/*
 * Chooses the translation key for the title of each part of an exercise, by the club's product,
 * its organisation or both. Special wordings come from a comparison or a small table, and what
 * matches none gets the general key. The functions return keys, not texts, and share no state.
 */
import { Organization, Products } from '#/model/enums'

// Clubs of some products, and those of some organisations, have words of their own for the parts of an exercise.

type Text = string | null | undefined

export const getObjectiveTranslationKey = (product: Text) =>
  product === Products.DiroroDuzo ? 'label.general_objective' : 'label.objective'

const descriptionKeys: Record<string, string | undefined> = {
  [Organization.CNF]: 'label.criteria_cnf',
  [Organization.AMITREL]: 'label.criteria_amq',
  [Organization.XRF]: 'label.purpose',
}
/**
 * An organisation that the table doesn't list gets the scenario wording.
 */
export const getExerciseDescriptionTranslationKey = (organizationId: Text) =>
  descriptionKeys[organizationId ?? ''] ?? 'label.scenario'

export const getAdviceTranslationKey = (product: Text) =>
  product === Products.ZerudiZoDIRscrime ? 'label.advice' : 'label.instructions'

/**
 * Both conditions are needed: a Classic club that belongs to an organisation gets the general key.
 */
export const getCriteriaTranslationKey = (product: Text, organizationId: Text) =>
  product === Products.Classic && !organizationId ? 'label.criteria_classic' : 'label.criteria'

const observers: Text[] = [Organization.XRF, Organization.XRESCRIME, Organization.XRBS]
export const getChecklistTranslationKey = (organizationId: Text) =>
  observers.includes(organizationId) ? 'label.observe' : 'label.checklist'

const installationKeys: Record<string, string | undefined> = {
  [Organization.CNF]: 'label.installation_cnf',
  [Organization.AMITREL]: 'label.installation_amq',
  [Organization.XRVB]: 'label.installation_xrvb',
}
/**
 * The product is asked first, so its wording wins even over an organisation that has an entry in
 * the table.
 */
export const getInstallationTranslationKey = (product: Text, organizationId: Text) =>
  product === Products.DiroroDuzo
    ? 'label.installation_bfc'
    : (installationKeys[organizationId ?? ''] ?? 'label.installation')
