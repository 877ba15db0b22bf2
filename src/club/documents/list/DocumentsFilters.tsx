/*
 * Edits a draft of the list's filters: the file types, a start date and an end date. The draft
 * lives in a local store, and each field writes to it through an action. The list learns of it
 * only when the button in the footer is pressed.
 */
import dayjs from 'dayjs'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { FormDateTimePicker } from '#/forms/FormDateTimePicker'
import { Select } from '#/forms/Select'
import { translateFileType } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import type { FileType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { getFileTypeAvailable } from '../documentHelpers'
import { actionsDocumentsFilters } from './documentFiltersStore'
import type { DocumentFilters } from './documentsListStore'

type Props = {
  isOpen: boolean
  onClose: () => void
  onValidate: (filters: DocumentFilters) => void
  /**
   * Null as long as no filters were applied; the draft then begins with defaults.
   */
  filters: DocumentFilters | null
  /** The list loads. */
  loading: boolean
}

export const DocumentsFilters = ({ isOpen, onClose, onValidate, filters, loading }: Props) => {
  const { seasons, seasonId, featureAccess } = useSdk()
  // Undefined when no season has this id. The pickers then have no limits, and the draft falls
  // back to the calendar year.
  const season = seasons.find(({ id }) => id === seasonId)
  // The draft is reset when filters changes, not when isOpen does, so closing without the button
  // keeps what was entered.
  const { state, actions } = useLocalStore(actionsDocumentsFilters, { filters, season })
  const dateProps = {
    mode: 'date',
    disabled: loading,
    minimumDate: season?.extendedStartDate.toDate(),
    maximumDate: season?.extendedEndDate.toDate(),
  } as const
  // A picker that reports no date changes nothing, while a cleared type selection becomes an empty
  // list.
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      renderFooter={
        <Button
          borderRadius="full"
          disabled={loading}
          onPress={() => {
            // DocumentsListView passes a toggle as onClose, so one press must call it once: a
            // second call would open the slider again.
            onClose()
            onValidate(state)
          }}
        >
          {translate('done')}
        </Button>
      }
    >
      <Select<FileType>
        multiple
        label={translate('documents.entity_type')}
        options={getFileTypeAvailable(featureAccess).map((type) => ({ value: type, label: translateFileType(type) }))}
        value={state.types}
        onChange={(types) => actions.onTypesChange(types ?? [])}
      />
      <FormDateTimePicker
        {...dateProps}
        label={translate('start_date')}
        date={state.startDate.toDate()}
        onDateChange={(date) => date && actions.onStartDateChange(dayjs(date))}
      />
      <FormDateTimePicker
        {...dateProps}
        label={translate('end_date')}
        date={state.endDate.toDate()}
        onDateChange={(date) => date && actions.onEndDateChange(dayjs(date))}
      />
    </FiltersSlider>
  )
}
