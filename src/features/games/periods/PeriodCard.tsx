/*
 * Frames one entry of the editor with a header and a footer around whatever fields the caller
 * passes in. The entry's own flags and the editor's maps, looked up by the entry's id, are boiled
 * down here to a few booleans. Header and footer get the same ones and the same `save`, so they
 * can't disagree.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '#/ui/components/Card'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { GamePeriodDetailsFooter } from './GamePeriodDetailsFooter'
import { GamePeriodDetailsHeader } from './GamePeriodDetailsHeader'
import type { PeriodEntry } from './periodData'
import type { PeriodsEditor } from './periodsEditor'

type Props = {
  editor: PeriodsEditor
  entry: PeriodEntry
  title: string
  titleIcon?: string
  children: ReactNode
}

/** One part of the game with the state of its changes. */
export const PeriodCard = ({ editor, entry, title, titleIcon, children }: Props) => {
  const { id, isDirty, deleted, error } = entry
  const hasSaveError = Boolean(editor.errorMapSave[id])
  // An entry that is new, deleted or invalid isn't reported as unsaved, even when dirty. With
  // `isDirty` and `error` both true, the card shows the invalid data message and no check button.
  const hasUnsavedChanges = isDirty && !deleted && !entry.new && !error
  const save = () => editor.onSavePeriod(id)
  // Readers get no footer, since its press would save.
  return (
    <Card disabledPadding>
      <View style={styles.content}>
        <GamePeriodDetailsHeader
          title={title}
          titleIcon={titleIcon}
          isReadOnly={editor.isReadOnly}
          isDisabled={editor.isLoadingResync}
          isSaving={Boolean(editor.loadingMapSave[id])}
          hasSaveError={hasSaveError}
          hasDataError={error}
          hasUnsavedChanges={hasUnsavedChanges}
          onDelete={() => editor.onDeletePeriod(id)}
          onSave={save}
        />
        {children}
      </View>
      {!editor.isReadOnly && (
        <GamePeriodDetailsFooter
          hasSaveError={hasSaveError}
          hasDataError={error}
          hasUnsavedChanges={hasUnsavedChanges}
          onPress={save}
        />
      )}
    </Card>
  )
}

const styles = StyleSheet.create({ content: { gap: VIEW_SPACING, padding: CARD_PADDING } })
