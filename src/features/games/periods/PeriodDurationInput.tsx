/*
 * Edits one length of a period, normal or extra, and hands the typed text to the editor as a
 * number. Keystrokes change the editor's copy without saving it, and leaving the field reports the
 * text once more with the save flag set.
 */
import type { Ref } from 'react'
import { convertStringToNumber } from '#/api/helpers/conversions'
import type { FieldHandle } from '#/forms/fieldProps'
import { Input } from '#/forms/Input'
import { translate } from '#/i18n/toolkit'
import { FLEX1 } from '#/ui/theme/layout'
import type { PeriodEntry } from './periodData'
import { isPeriodDisabled, type PeriodsEditor } from './periodsEditor'

type Props = {
  editor: PeriodsEditor
  entry: PeriodEntry
  field: 'duration' | 'extraDuration'
  ref?: Ref<FieldHandle>
  /** The field to go to from here, which saves this one as any leaving does. */
  onNext?: () => void
}

/** Minutes that are saved when the field is left. */
export const PeriodDurationInput = ({ editor, entry, field, ref, onNext }: Props) => {
  // The store's `onPeriodDataChange` skips a number it already holds, so the repeated report on
  // blur changes no data and merely starts the save of an entry that is still dirty.
  const change = (text: string | null, isSaved: boolean) =>
    editor.onPeriodDataChange(entry.id, field, convertStringToNumber(text), isSaved)
  return (
    <Input
      ref={ref}
      inputType="number"
      min={0}
      step={1}
      disabledClearable
      label={translate(field === 'duration' ? 'duration' : 'extra_duration')}
      startIconName={field === 'duration' ? 'timer-outline' : undefined}
      value={entry[field]}
      disabled={isPeriodDisabled(editor, entry)}
      onChangeText={(text) => change(text, false)}
      onBlur={(text) => change(text, true)}
      onSubmit={(text) => (onNext ? onNext() : change(text, true))}
      returnKeyType={onNext ? 'next' : 'done'}
      inputProps={{ selectTextOnFocus: true }}
      style={FLEX1}
    />
  )
}
