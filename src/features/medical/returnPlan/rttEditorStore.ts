/*
 * Holds the editor state for one cell of the return plan and saves it without dropping what others
 * stored meanwhile. Loading fills the edited fields and also rawCell, the base against which the
 * user's changes are measured. A save reads the stored cell again, merges the edits into it,
 * writes the result and then announces it through PubSub. Edits and a failed save set isDirty; the
 * start of a load or of a save clears it.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetRTTPlanning, onUpdatePlayerRttValue, type RttCell } from '#/api/services/medical'
import { translate } from '#/i18n/toolkit'
import { mergeChanges } from '#/model/mergeChanges'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { onEncodeRichText } from '#/ui/richtext/richTextModel'
import { withoutPlan } from './playerRttStore'

export type RttEditorState = RttCell & {
  /** The editor's page is loaded. */
  isInitialize: boolean
  /**
   * Set by an edit even if the new value equals the old one, as nothing is compared.
   */
  isDirty: boolean
  /** As it was loaded or last saved; null when nothing was planned. */
  rawCell: RttCell | null
  showSlideBgColors: boolean
}

export type RttEditorInputs = { userId: string; categoryId: string; date: string }
export type RttEditorProps = RttEditorInputs & { dao: APIClient; accountSubscriptionId: string | null }

export type RttEditorActions = {
  onInit: () => RttCell | null
  onSetInitialize: (isInitialize: boolean) => void
  /** Gets the page's document as JSON text. */
  onContentChange: (document: string) => void
  onBackgroundColorChange: (color: string | null) => void
  onOpenHideSlideBgColors: () => void
  onPasteContent: (cell: RttCell) => void
  /** Gives what the user had written. */
  onSave: () => RttCell
}

/** Null when nothing is planned. */
const getStoredCell = async ({ dao, accountSubscriptionId, userId, date, categoryId }: RttEditorProps) => {
  // The one day serves as both first and last day of the request.
  const { rttPlanning } = await onGetRTTPlanning(dao, accountSubscriptionId, userId, date, date).catch(withoutPlan)
  return rttPlanning[date]?.[categoryId] ?? null
}

/**
 * Stands in for a missing cell on either side of the merge, so that both have the same two fields.
 */
const emptyCell: RttCell = { content: null, backgroundColor: null }

const getInitialState = (): RttEditorState => ({
  content: null,
  backgroundColor: null,
  isInitialize: false,
  isDirty: false,
  rawCell: null,
  showSlideBgColors: false,
})

export const configRttEditor: StoreConfig<RttEditorState, RttEditorProps, RttEditorActions> = {
  name: 'RttEditor',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: {
    // Another player, day or category loads anew, and onInit first resets the state so that
    // nothing of the previous cell remains.
    getDeps: ({ userId, date, categoryId }) => [userId, date, categoryId],
    onMount: true,
    sideEffects: ({ a }) => a.onInit(),
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      preEffects: getInitialState,
      getPromise: ({ p }) => getStoredCell(p),
      effects: ({ res: rawCell }) => ({
        rawCell,
        content: rawCell?.content ?? null,
        backgroundColor: rawCell?.backgroundColor ?? null,
      }),
    },

    onSetInitialize: ({ args: [isInitialize] }) => ({ isInitialize }),
    onContentChange: ({ args: [document] }) => ({ content: onEncodeRichText(document), isDirty: true }),
    onBackgroundColorChange: ({ args: [backgroundColor] }) => ({ backgroundColor, isDirty: true }),
    onOpenHideSlideBgColors: ({ s }) => ({ showSlideBgColors: !s.showSlideBgColors }),

    // Replaces content and colour together and counts as an edit; rawCell stays as it was.
    onPasteContent: ({ args: [cell] }) => ({ ...cell, isDirty: true }),

    onSave: {
      getErrorMessage: () => translate('medical.e_save_rtt_comment'),
      // What is written while it saves is unsaved again.
      preEffects: () => ({ isDirty: false }),
      getPromise: async ({ s, p }) => {
        const { dao, accountSubscriptionId, userId, date, categoryId } = p
        // Fixed before the first await, so the merge and the later rawCell rest on the same
        // version even if the user goes on writing.
        const edited: RttCell = { content: s.content, backgroundColor: s.backgroundColor }
        // Spreading null adds nothing, so an unplanned cell becomes emptyCell.
        const present = { ...emptyCell, ...(await getStoredCell(p)) }
        // If the cell was opened as 'Run', the user changed only the colour to red and a colleague
        // has stored 'Swim', the result is 'Swim' in red.
        const cell = mergeChanges({ opened: s.rawCell ?? emptyCell, edited, present })
        await onUpdatePlayerRttValue(dao, accountSubscriptionId, userId, date, categoryId, cell)
        // The plan follows in any case.
        PubSub.notify(PubSubMessageType.RttEditor, { userId, date, categoryId, ...cell, content: cell.content || null })
        // The base must be what the user's fields held, not the merged cell. Otherwise, in the
        // example of 'Run' and 'Swim', the next save would take the old 'Run' for a change and
        // overwrite the colleague's text.
        return edited
      },
      effects: ({ res: rawCell }) => ({ rawCell }),
      // Takes back the early reset, as the edits are still unsaved.
      errorEffects: () => ({ isDirty: true }),
    },
  },
}
