/*
 * Keeps the taxonomies for tagging, in English and French, and answers questions about them. One
 * table, nested by group and then by taxonomy id, is the source for everything: groupOf turns it
 * round to find the group of an id, describeTag gives a single tag in both languages, and
 * listTaxonomies flattens the whole table into one language. The match day group is not written
 * out but derived from trainingTags, whose translations must keep English first and French second.
 */
import { trainingTags } from './trainings'

/**
 * The order matters, since the names are taken apart by position.
 */
type Names = [english: string, french: string]

/** By group id: the group's name, then its taxonomies by id. */
const groups: Record<string, { names: Names; taxonomies: Record<string, Names> }> = {
  exercice_sub_theme: {
    names: ['Theme', 'Thème'],
    taxonomies: {
      possession: ['Possession', 'Conservation'],
      'build-up': ['Build-up', 'Relance'],
      finishing: ['Finishing', 'Finition'],
      pressing: ['Pressing', 'Pressing'],
      transition: ['Transition', 'Transition'],
      defending: ['Defending', 'Défense'],
      fitness: ['Fitness', 'Athlétique'],
    },
  },
  keyword: {
    names: ['Keywords', 'Mots-clés'],
    taxonomies: {
      'warm-up': ['Warm-up', 'Échauffement'],
      'small-sided-game': ['Small-sided game', 'Jeu réduit'],
      'one-on-one': ['1 v 1', '1 contre 1'],
      goalkeeper: ['Goalkeeper', 'Gardien'],
      'set-piece': ['Set piece', 'Coup de pied arrêté'],
    },
  },
  'xrf-level': {
    names: ['Level', 'Niveau'],
    taxonomies: {
      xrf_u11: ['U11', 'U11'],
      xrf_u13: ['U13', 'U13'],
      xrf_u15: ['U15', 'U15'],
      xrf_u17: ['U17', 'U17'],
    },
  },
  exercice_intensity: {
    names: ['Intensity', 'Intensité'],
    taxonomies: {
      min: ['Minimal', 'Minimale'],
      light: ['Light', 'Légère'],
      supported: ['Sustained', 'Soutenue'],
      max: ['Maximal', 'Maximale'],
    },
  },
  'xrf-body-zone': {
    names: ['Body zone', 'Zone du corps'],
    taxonomies: {
      'upper-body': ['Upper body', 'Haut du corps'],
      core: ['Core', 'Tronc'],
      'lower-body': ['Lower body', 'Bas du corps'],
    },
  },
  'xrf-muscle-chain': {
    names: ['Muscle chain', 'Chaîne musculaire'],
    taxonomies: {
      'anterior-chain': ['Anterior chain', 'Chaîne antérieure'],
      'posterior-chain': ['Posterior chain', 'Chaîne postérieure'],
    },
  },
  'xrf-limb': {
    names: ['Limbs', 'Membres'],
    taxonomies: { 'one-leg': ['One leg', 'Une jambe'], 'both-legs': ['Both legs', 'Deux jambes'] },
  },
  'xrf-targeted-muscular-group': {
    names: ['Muscle group', 'Groupe musculaire'],
    taxonomies: {
      quadriceps: ['Quadriceps', 'Quadriceps'],
      hamstrings: ['Hamstrings', 'Ischio-jambiers'],
      abdominals: ['Abdominals', 'Abdominaux'],
    },
  },
  'training-context': {
    names: ['Match day', 'Jour de match'],
    taxonomies: Object.fromEntries(
      trainingTags.map(({ taxonomy, taxonomyTranslations }) => [
        taxonomy.taxonomyId,
        [taxonomyTranslations[0]?.value ?? '', taxonomyTranslations[1]?.value ?? ''],
      ]),
    ),
  },
}

/**
 * From taxonomy id to group id, so "goalkeeper" leads to "keyword". The groups share this one map,
 * so an id has to be unique across all of them; with a duplicate, the later group would win.
 */
const groupOf = Object.fromEntries(
  Object.entries(groups).flatMap(([groupId, { taxonomies }]) => Object.keys(taxonomies).map((id) => [id, groupId])),
)

/**
 * An id that no group lists gives undefined, although the inferred type is string.
 */
export const getTaxonomyGroup = (taxonomyId: string) => groupOf[taxonomyId]

/** As an event carries it that has it as a tag. */
export const describeTag = (taxonomyId: string) => {
  // The id must be listed in a group. For another one this is undefined, and the next line throws
  // when it reads the taxonomies.
  const taxonomyGroupId = groupOf[taxonomyId]
  const [english, french] = groups[taxonomyGroupId].taxonomies[taxonomyId]
  return {
    taxonomy: { taxonomyId, taxonomyGroupId },
    taxonomyTranslations: [
      { locale: 'en-GB', value: english },
      { locale: 'fr-FR', value: french },
    ],
  }
}

/** In French or in English. */
export const listTaxonomies = (locale = '') => {
  // Any locale that begins with "fr" counts as French, so both "fr-FR" and "fr_FR" do. Every other
  // one, the empty default included, gets English.
  const translate = ([english, french]: Names) => (locale.startsWith('fr') ? french : english)
  return {
    taxonomies: Object.entries(groups).flatMap(([groupId, { taxonomies }]) =>
      Object.entries(taxonomies).map(([id, names]) => ({
        id,
        groupId,
        value: translate(names),
        activeInAccount: true,
      })),
    ),
    groups: Object.fromEntries(Object.entries(groups).map(([groupId, { names }]) => [groupId, translate(names)])),
  }
}
