import { translateExercise } from '#/i18n/toolkit'
import { ExerciseSource, ExerciseSourceType, PlatformContext, Products, SportId } from '#/model/enums'
import { getExerciseConfig } from '#/model/exerciseConfig'
import { athleticDetailsTaxoKeys } from '#/model/exerciseConfigTable'

/** A library that an account can search besides its own. */
export type ExerciseSourceEntry = { sourceKey: string; sourceType: ExerciseSourceType }

export type LibrarySection = 'club' | 'community'
export type SubSection = { id: string; type: 'club' | 'personnal' | ExerciseSourceType; label: string }

/** What the library offers an account. */
export type ExerciseConfiguration = {
  /** The first one is open at first. */
  sections: { type: LibrarySection; label: string }[]
  clubSubSections: SubSection[]
  communitySubSections: SubSection[]
  /** The filters of the community's section. */
  taxoGroupIds: string[]
  /** The filters of the club's section and fields of the wizard. */
  clubTaxoGroupIds: string[]
  /** The groups that the sheet's rows can show. */
  sheetGroupIds: string[]
  /** The cards of an exercise's sheet, each with its taxonomy groups and fields. */
  consultationMainOrder: string[][]
}

export const getExerciseSourcesByProduct = (sourceKeys: string[], sportId?: string | null): ExerciseSourceEntry[] => [
  ...sourceKeys.map((sourceKey) => ({ sourceKey, sourceType: ExerciseSourceType.Federal })),
  ...(sportId === SportId.Surf ? [{ sourceKey: ExerciseSource.Brisella, sourceType: ExerciseSourceType.Expert }] : []),
  { sourceKey: ExerciseSourceType.Community, sourceType: ExerciseSourceType.Community },
]

const footballThemes = ['exercice_sub_theme', 'xrf-level', 'keyword']

const createSubSection = (type: SubSection['type'], id: string = type): SubSection => ({
  id,
  type,
  label: translateExercise(`sub_sections.${type}`),
})

const createSection = (type: LibrarySection) => ({ type, label: translateExercise(`sections.${type}`) })

export const getExerciseConfiguration = (
  platform: string | null | undefined,
  product: string | null | undefined,
  sportId: string | null | undefined,
  sources: ExerciseSourceEntry[] = [],
  organizationId?: string | null,
): ExerciseConfiguration => {
  const isPro = platform === PlatformContext.PRO
  const hasSources = sources.length > 0
  const { taxoGroupIds = [], consultationMainOrder = [] } = getExerciseConfig(sportId, product, organizationId) ?? {}
  const without = (hiddenIds: string[]) =>
    sportId === SportId.Football && product === Products.Pro
      ? taxoGroupIds.filter((id) => !hiddenIds.includes(id))
      : taxoGroupIds
  return {
    sections: [...(isPro ? [createSection('club')] : []), ...(hasSources ? [createSection('community')] : [])],
    clubSubSections: isPro ? [createSubSection('club'), createSubSection('personnal')] : [],
    communitySubSections: hasSources
      ? [
          ...sources.map(({ sourceKey, sourceType }) => createSubSection(sourceType, sourceKey || sourceType)),
          ...(isPro ? [] : [createSubSection('personnal')]),
        ]
      : [],
    taxoGroupIds: without(athleticDetailsTaxoKeys),
    clubTaxoGroupIds: without(footballThemes),
    sheetGroupIds: taxoGroupIds,
    consultationMainOrder,
  }
}
