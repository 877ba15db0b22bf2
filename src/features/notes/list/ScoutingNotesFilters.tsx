import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DateTimePicker } from '#/forms/DateTimePicker'
import { FormControlWrapper } from '#/forms/FieldFrame'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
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

const noFilters: NotesFilters = { endDate: null, tags: [], myNotesStatus: NotesOrigin.All }

/** What is chosen stays until "done" applies it, or until the list's own filters change. */
const useDraft = (filters: NotesFilters) => {
  const [draft, setDraft] = useState(filters)
  const [followed, setFollowed] = useState(filters)
  if (followed !== filters) {
    setFollowed(filters)
    setDraft(filters)
  }
  return [draft, setDraft] as const
}

export const ScoutingNotesFilters = ({ isOpen, onClose, filters, onFiltersChange, tags, tagsStatus }: Props) => {
  const [draft, setDraft] = useDraft(filters)
  const apply = () => {
    onFiltersChange(draft)
    onClose()
  }
  const origins = [
    { value: NotesOrigin.All, label: translate('note.all_visible_notes') },
    { value: NotesOrigin.Mine, label: translate('note.my_notes_only') },
    { value: NotesOrigin.MineAndShared, label: translate('note.my_notes_and_shared') },
  ]
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('filters')}
      renderFooter={
        <View style={styles.footer}>
          <IconButton
            iconName="undo-variant"
            variant="outlined"
            accessibilityLabel={translate('reset')}
            onPress={() => setDraft(noFilters)}
          />
          <Button borderRadius="full" flex={1} onPress={apply}>
            {translate('done')}
          </Button>
        </View>
      }
    >
      <View style={styles.fields}>
        <Select
          multiple
          label={translate('note.tags')}
          options={[...new Set(tags)].map((tag) => ({ value: tag, label: translate('hash_tag', { tag }) }))}
          value={draft.tags}
          onChange={(chosen) => setDraft({ ...draft, tags: chosen })}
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
            maximumDate={dayjs().endOf('day').toDate()}
            date={draft.endDate ? new Date(draft.endDate) : null}
            onDateChange={(date) =>
              setDraft({ ...draft, endDate: date ? dayjs(date).endOf('day').toISOString() : null })
            }
          />
        </FormControlWrapper>
        <Select<NotesOrigin>
          label={translate('note.notes_origin')}
          options={origins}
          value={draft.myNotesStatus}
          onChange={(origin) => setDraft({ ...draft, myNotesStatus: origin ?? NotesOrigin.All })}
        />
      </View>
    </FiltersSlider>
  )
}

const styles = StyleSheet.create({
  fields: { gap: THEME_SPACING_2 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2 },
})
