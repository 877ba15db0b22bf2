/*
 * Keeps the state of a wizard that creates or edits one exercise, with the actions that load,
 * change and save it. On mount, onInit fetches the taxonomies and the parameter list together,
 * then the exercise if there is an id. Edits in between return partial states built from the
 * current one. Saving starts at onCreateOrUpdateExercise, which prepares the picked visuals first
 * and hands them to the create or the update action; once that has succeeded, finish closes the
 * wizard or warns about visuals that are missing.
 */
import type { APIClient } from '#/api/APIClient'
import {
  createExercise,
  type DynamicParameter,
  getDynamicParametersExercise,
  getExercise,
  updateExercise,
} from '#/api/services/exercises'
import type { LocalFile, UploadedDocument } from '#/club/documents/documentRecords'
import type { StorageUploadActions } from '#/club/documents/storage/StorageUploadContext'
import { UPLOAD_CHUNK_SIZE } from '#/club/documents/storage/uploadToStorageWithChunks'
import type { Exercise, ExerciseOutput } from '#/club/exercises/exerciseRecords'
import type { TaxonomiesActions } from '#/club/exercises/TaxonomiesContext'
import { translate, translateExercise } from '#/i18n/toolkit'
import { Visibilities } from '#/model/enums'
import { alert } from '#/platform/alert'
import { type BoundActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { ExerciseConfiguration } from '../exerciseConfiguration'
import { convertExerciseFromExerciseOutput } from '../exerciseConverters'
import {
  convertExerciseToWizardState,
  convertExerciseWizardStateToCreateInput,
  convertExerciseWizardStateToUpdateInput,
  type ExerciseFormData,
  type ExerciseWizardState,
  emptyExerciseForm,
  mergeExercise,
  type PreparedVisual,
  type WizardParameter,
} from './exerciseWizardForm'

type State = ExerciseWizardState & {
  /** The parameters that exercises can have. */
  dynamicParameters: DynamicParameter[]
}

export type ExerciseWizardProps = {
  /** Edits that exercise. */
  exerciseId?: string
  /** The exercise is saved. */
  onDone: () => void
  dao: APIClient
  locale: string
  accountSubscriptionId: string | null
  sportId: string | null | undefined
  exerciseConfiguration: ExerciseConfiguration
  onLazyGetTaxonomies: BoundActions<TaxonomiesActions>['onLazyGetTaxonomies']
  onUploadFile: BoundActions<StorageUploadActions>['onUploadFile']
  onSetReloadExercises: (stamp: string) => unknown
}

export type ExerciseWizardActions = {
  onInit: () => void
  onGetExercise: () => Exercise | undefined
  onFormChange: (name: keyof ExerciseFormData, value: unknown) => void
  onGetDynamicParameters: () => { parameters: DynamicParameter[] }
  onAddDynamicParameter: (id: string) => void
  onAddAllDynamicParameters: () => void
  onRemoveDynamicParameter: (id: string) => void
  /**
   * The position counts from 0 and is the index that the entry has after the move.
   */
  onMoveDynamicParameter: (id: string, position: number) => void
  onDynamicParameterChange: (id: string, value: number | null) => void
  onVisualToUploadChange: (files: LocalFile[]) => void
  onVisualUploadedChange: (visuals: UploadedDocument[]) => void
  onRemoveUploadedVisual: (id: string) => void
  /**
   * The entry point for saving. The two actions below expect visuals that are already prepared, so
   * they are called from here.
   */
  onCreateOrUpdateExercise: () => void
  onCreateExercise: (visuals: PreparedVisual[]) => void
  onUpdatedExercise: (visuals: PreparedVisual[]) => void
}

/**
 * Ids that already have an entry are skipped, which keeps the value entered for them. New ones
 * continue the numbering: with entries a and b, adding b and c appends c alone, with order 2. This
 * relies on the existing orders running from 0 without gaps.
 */
const addParameters = (entries: WizardParameter[], ids: string[]) => {
  const added = ids.filter((id) => !entries.some(({ parameter }) => parameter === id))
  return [...entries, ...added.map((parameter, index) => ({ parameter, order: entries.length + index }))]
}

/**
 * Takes the order from the place in the array, so that a removal or a move leaves neither gaps nor
 * doubles.
 */
const numberParameters = (entries: WizardParameter[]) => entries.map((entry, order) => ({ ...entry, order }))

const prepareVisual = async (
  { file, order }: LocalFile,
  { onUploadFile, accountSubscriptionId }: ExerciseWizardProps,
): Promise<PreparedVisual | null> => {
  const { base64, size, mimeType, name } = file
  // A small file whose content is at hand travels inside the exercise input. A file without
  // content, of unknown or zero size, or of exactly the chunk size or more goes to storage first
  // and is then referred to by its URL.
  if (base64 && size && size < UPLOAD_CHUNK_SIZE)
    return { order, fileInput: { content: base64, mimeType, filename: name } }
  const visibility = { visibility: Visibilities.Public, ownershipInformation: { accountSubscriptionId } }
  // The file's card shows the failure, and the alert after saving tells of it.
  const stored = await onUploadFile(file, visibility).catch(() => null)
  return stored ? { order, imageUrl: stored.url } : null
}

/** Not an action, which gives nothing once the wizard was left. */
const onUploadVisuals = async ({ visualsToUplaod }: State, props: ExerciseWizardProps) => {
  // The uploads run side by side. A rejected upload becomes null in prepareVisual, so it doesn't
  // reject the whole batch, and the nulls are dropped afterwards.
  const prepared = await Promise.all(visualsToUplaod.map((file) => prepareVisual(file, props)))
  return prepared.filter((visual) => visual !== null)
}

/**
 * Used both for opening and just before an update, so that the two readings that are merged have
 * the same converted shape.
 */
const readExercise = ({ dao, exerciseId, locale }: ExerciseWizardProps) =>
  getExercise<ExerciseOutput>(dao, exerciseId, locale).then(convertExerciseFromExerciseOutput)

/** Some visuals may have failed on their way, which doesn't undo the exercise. */
const finish = (
  { onDone }: ExerciseWizardProps,
  { visualsToUplaod }: State,
  visuals: PreparedVisual[],
  partialError: string,
) => {
  // With 3 picked files and 2 prepared ones the alert appears, and onDone waits for its button.
  // With no files, 0 equals 0 and the wizard closes at once.
  if (visuals.length === visualsToUplaod.length) return onDone()
  alert(translate('warning'), translateExercise(partialError), [{ text: translate('confirm'), onPress: onDone }])
}

export const configExerciseWizard: StoreConfig<State, ExerciseWizardProps, ExerciseWizardActions> = {
  getInitialState: () => ({
    rawExercise: null,
    dynamicParameters: [],
    dynamicParametersData: [],
    visualsToUplaod: [],
    visualsUploaded: [],
    formData: emptyExerciseForm,
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMountDeferred: ({ a }) => a.onInit(),
  actions: {
    onInit: {
      getPromise: async ({ p, a }) => {
        // Both must succeed before the exercise is asked for; neither depends on the other, so
        // they needn't wait in turn.
        await Promise.all([p.onLazyGetTaxonomies(), a.onGetDynamicParameters()])
        return a.onGetExercise()
      },
    },

    onGetExercise: {
      isErrorManaged: true,
      getPromise: ({ p }) => (p.exerciseId ? readExercise(p) : null),
      // For a new exercise the result is null, which the && passes on without a conversion.
      effects: ({ p, res }) => res && convertExerciseToWizardState(res, p.exerciseConfiguration.clubTaxoGroupIds),
    },

    onFormChange: ({ s, args: [name, value] }) => ({ formData: { ...s.formData, [name]: value } }),

    onGetDynamicParameters: {
      isErrorManaged: true,
      getPromise: ({ p }) => getDynamicParametersExercise(p.dao, p.locale),
      effects: ({ res }) => ({ dynamicParameters: res.parameters }),
    },

    onAddDynamicParameter: ({ s, args: [id] }) => ({
      dynamicParametersData: addParameters(s.dynamicParametersData, [id]),
    }),

    // Parameters that were added before keep their place and value; the missing ones follow in the
    // order of the list of possible parameters.
    onAddAllDynamicParameters: ({ s }) => ({
      dynamicParametersData: addParameters(
        s.dynamicParametersData,
        s.dynamicParameters.map(({ id }) => id),
      ),
    }),

    onRemoveDynamicParameter: ({ s, args: [id] }) => ({
      dynamicParametersData: numberParameters(s.dynamicParametersData.filter(({ parameter }) => parameter !== id)),
    }),

    onMoveDynamicParameter: ({ s, args: [id, position] }) => {
      const moved = s.dynamicParametersData.find(({ parameter }) => parameter === id)
      // An id without an entry changes nothing.
      if (!moved) return null
      const others = s.dynamicParametersData.filter((entry) => entry !== moved)
      // The position applies to the list without the moved entry. Moving a to 2 in a, b, c first
      // leaves b, c, and a then lands behind both: b, c, a with the orders 0, 1, 2.
      return {
        dynamicParametersData: numberParameters([...others.slice(0, position), moved, ...others.slice(position)]),
      }
    },

    onDynamicParameterChange: ({ s, args: [id, defaultValue] }) => ({
      dynamicParametersData: s.dynamicParametersData.map((entry) =>
        entry.parameter === id ? { ...entry, defaultValue } : entry,
      ),
    }),

    onVisualToUploadChange: ({ args: [visualsToUplaod] }) => ({ visualsToUplaod }),
    onVisualUploadedChange: ({ args: [visualsUploaded] }) => ({ visualsUploaded }),
    onRemoveUploadedVisual: ({ s, args: [id] }) => ({
      visualsUploaded: s.visualsUploaded.filter((visual) => visual.id !== id),
    }),

    onCreateOrUpdateExercise: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ s, p, a }) => {
        // This must come before the save, because the input for the exercise contains the inline
        // files or the URLs that result from it.
        const visuals = await onUploadVisuals(s, p)
        return p.exerciseId ? a.onUpdatedExercise(visuals) : a.onCreateExercise(visuals)
      },
    },

    onCreateExercise: {
      getPromise: async ({ s, p, args: [visuals] }) => {
        await createExercise(p.dao, convertExerciseWizardStateToCreateInput(s, visuals, p.sportId, p.locale))
        // Reached only when the creation has succeeded; the new time stamp is the signal to reload
        // the exercises.
        p.onSetReloadExercises(new Date().toISOString())
      },
      getErrorMessage: () => translateExercise('wizard.errors.create'),
      sideEffects: ({ s, p, args: [visuals] }) => finish(p, s, visuals, 'wizard.errors.partial_create'),
    },

    onUpdatedExercise: {
      getPromise: async ({ s, p, args: [visuals] }) => {
        // The raw exercise starts as null, and the merge below can't do without it.
        if (!s.rawExercise) throw new Error('There is no exercise to save')
        const { clubTaxoGroupIds } = p.exerciseConfiguration
        // The exercise is read again right before saving, so the merge has three sources: what was
        // entered, the exercise held since loading, and the one stored now.
        const merged = mergeExercise(s, s.rawExercise, await readExercise(p), clubTaxoGroupIds)
        const input = convertExerciseWizardStateToUpdateInput(merged, visuals, clubTaxoGroupIds)
        await updateExercise(p.dao, p.exerciseId, input)
        p.onSetReloadExercises(new Date().toISOString())
      },
      getErrorMessage: () => translateExercise('wizard.errors.update'),
      sideEffects: ({ s, p, args: [visuals] }) => finish(p, s, visuals, 'wizard.errors.partial_update'),
    },
  },
}
