/*
 * Edits the filters of the notes list in a slider, on a draft, so that no notes are fetched while
 * the user is still choosing. Done hands the whole draft over and closes the slider. Reset changes
 * the draft alone, so it too takes effect only with Done.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { DateTimePicker } from '#/forms/DateTimePicker'
import { FormControlWrapper } from '#/forms/FieldFrame'
import { FiltersFooter } from '#/forms/FiltersFooter'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translate } from '#/i18n/toolkit'
import { useToday } from '#/session/useToday'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { type NotesFilters, NotesOrigin } from './notesListStore'

type Props = {
  isOpen: boolean
  onClose: () => void
  filters: NotesFilters
  onFiltersChange: (filters: NotesFilters) => void
  /** All of the account. */
  tags: string[]
  tagsStatus: { loading: boolean; error: unknown; onReload: () => void }
}

/**
 * Reset names all three fields because the other calls of `change` pass a single one; a field left
 * out here could keep its draft value.
 */
const noFilters: NotesFilters = { endDate: null, tags: [], myNotesStatus: NotesOrigin.All }

export const ScoutingNotesFilters = ({ isOpen, onClose, filters, onFiltersChange, tags, tagsStatus }: Props) => {
  const today = useToday()
  const [draft, change] = useWorkingCopy(filters)
  // The draft goes out in one piece, so several changed fields lead to one call of
  // `onFiltersChange` and not to one for each field.
  const apply = () => {
    onFiltersChange(draft)
    onClose()
  }
  const origins = [
    { value: NotesOrigin.All, label: translate('note.all_visible_notes') },
    { value: NotesOrigin.Mine, label: translate('note.my_notes_only') },
    { value: NotesOrigin.MineAndShared, label: translate('note.my_notes_and_shared') },
  ]
  // A picked day is kept as its last local moment: 5 March chosen at UTC+1 becomes 5 March
  // 22:59:59.999Z, so the whole day is covered. The end of today is the latest choice, and
  // clearing the date gives null. A cleared origin falls back to `All`, since the filters have no
  // empty origin. Tags pass through a set, so a repeated tag makes one option.
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('filters')}
      renderFooter={<FiltersFooter label={translate('done')} onReset={() => change(noFilters)} onValidate={apply} />}
    >
      <View style={styles.fields}>
        <Select
          multiple
          label={translate('note.tags')}
          options={[...new Set(tags)].map((tag) => ({ value: tag, label: translate('hash_tag', { tag }) }))}
          value={draft.tags}
          onChange={(chosen) => change({ tags: chosen })}
          isLoading={tagsStatus.loading}
          loadingError={tagsStatus.error}
          loadingErrorRetry={tagsStatus.onReload}
        />
        <FormControlWrapper label={translate('start_date')}>
          <DateTimePicker
            mode="date"
            label={translate('start_date')}
            placeholder={translate('today')}
            enabledClearable
            maximumDate={dayjs(today).endOf('day').toDate()}
            date={draft.endDate ? new Date(draft.endDate) : null}
            onDateChange={(date) => change({ endDate: date ? dayjs(date).endOf('day').toISOString() : null })}
          />
        </FormControlWrapper>
        <Select<NotesOrigin>
          label={translate('note.notes_origin')}
          options={origins}
          value={draft.myNotesStatus}
          onChange={(origin) => change({ myNotesStatus: origin ?? NotesOrigin.All })}
        />
      </View>
    </FiltersSlider>
  )
}

const styles = StyleSheet.create({
  fields: { gap: THEME_SPACING_2 },
})
