/*
 * Defines the value that the steps of the wizard share, and the hook with which each takes its
 * part of it.
 */
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type {
  TrainingWizardActions,
  TrainingWizardDerivedState,
  TrainingWizardInputs,
  TrainingWizardState,
} from './trainingWizardStore'

/**
 * Both ids are those the wizard was opened with and do not follow the form. onDone is no action of
 * the store; the provider adds it.
 */
export type TrainingWizardValue = Pick<TrainingWizardInputs, 'trainingId' | 'teamId'> &
  StoreValue<TrainingWizardState, TrainingWizardActions, TrainingWizardDerivedState> & {
    /** Creates the training, or saves its changes. */
    onDone: () => Promise<unknown>
  }

export const TrainingWizardContext = createStoreContext<TrainingWizardValue>()

export const useTrainingWizard = <Slice>(select: (wizard: TrainingWizardValue) => Slice): Slice =>
  useStoreSlice(TrainingWizardContext, select)
