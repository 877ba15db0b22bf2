/*
 * Defines the context through which the steps of the report wizard share one value: the inputs,
 * the store's state, actions and derived state, plus ready-made descriptions of two selects.
 */
import type { SelectOption } from '#/forms/SelectOption'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type {
  CreateSnapshotActions,
  CreateSnapshotDerivedState,
  CreateSnapshotInputs,
  CreateSnapshotState,
} from './createSnapshotStore'

/**
 * What a select needs to show its options, a spinner, or an error with a retry.
 */
type SelectDescription = { error: boolean; loading: boolean; options: SelectOption<string>[]; retryFunc: () => void }

export type CreateSnapshotValue = CreateSnapshotInputs &
  StoreValue<CreateSnapshotState, CreateSnapshotActions, CreateSnapshotDerivedState> & {
    dashboardTemplatesSelect: SelectDescription
    dashboardStatusSelect: SelectDescription
    onLeave: () => void
  }

/** The report that is being put together. */
export const CreateSnapshotContext = createStoreContext<CreateSnapshotValue>()

/**
 * Pass a selector that picks just the needed fields, so that a panel is tied to its slice and not
 * to the whole wizard.
 */
export const useCreateSnapshot = <Slice>(select: (wizard: CreateSnapshotValue) => Slice): Slice =>
  useStoreSlice(CreateSnapshotContext, select)
