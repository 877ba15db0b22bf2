/*
 * Shows the sheet in which players are filtered by team, group, status and position. Depending on
 * the loading state, its body is a placeholder, an error with a reload button, or the fields. Each
 * field reports its change at once through one shared callback, and the new values come back as
 * props. The footer stays in place in all three cases.
 */
import { StyleSheet, View } from 'react-native'
import type { FormType } from '#/api/services/players'
import type { AccountFilters } from '#/club/account/AccountContext'
import { useFormTypes } from '#/club/players/FormTypesContext'
import { PlayerStatusBadge } from '#/club/players/PlayerStatusBadge'
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Button } from '#/ui/components/Button'
import { Skeleton } from '#/ui/components/Skeleton'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { ConvocationFilterValues } from './convocationFilterRules'

export type ConvocationFiltersViewProps = {
  /**
   * The values chosen so far, with one list of ids for each field.
   */
  filters: ConvocationFilterValues
  /** What can be chosen. */
  filtersValues: AccountFilters | null
  /**
   * Needed to name the positions; without it that field is left out.
   */
  sportId: string | null
  /** How many players pass. */
  playerLength: number
  isLoading: boolean
  isError: boolean
  showFilter: boolean
  onReload: () => void
  /**
   * The key tells which field changed, so one handler serves them all.
   */
  onFilterChange: (key: keyof ConvocationFilterValues, values: string[]) => void
  onResetFilter: () => void
  onHideFilter: () => void
  onValidate: () => void
}

type Options = SelectOption<string>[]

/**
 * Turns the status ids into options with label and badge. An id whose form type isn't in the map
 * is dropped, as there would be no label for it: with two ids and one known type, one option
 * remains.
 */
const getStatusOptions = (
  status: AccountFilters['status'],
  formTypesMap: Record<string, FormType | undefined>,
): Options =>
  status.flatMap(({ formTypeId }) => {
    const formType = formTypesMap[formTypeId]
    // flatMap removes the empty array, so no gap is left among the options.
    return formType
      ? [{ value: formType.id, label: formType.label, icon: <PlayerStatusBadge status={formType.id} /> }]
      : []
  })

/**
 * Loading wins over an error: during a reload the placeholders replace the error message, even if
 * the old error is still set. The fields appear when neither holds.
 */
export const ConvocationFiltersView = (props: ConvocationFiltersViewProps) => {
  const { isLoading, isError, onResetFilter, onValidate } = props
  // Applied to both footer buttons, so they change state together.
  const isBusy = { loading: isLoading, disabled: isError }
  return (
    <Slide
      isOpen={props.showFilter}
      onClose={props.onHideFilter}
      modalProps={{ 'aria-label': translate('filters') }}
      viewStyle={styles.body}
      renderFooter={
        <View style={[CENTER_ROW, styles.body]}>
          <Button flex={1} borderRadius="full" variant="outlined" {...isBusy} onPress={() => onResetFilter()}>
            {translate('reset')}
          </Button>
          <Button flex={1} borderRadius="full" {...isBusy} onPress={() => onValidate()}>
            {translate('close')}
          </Button>
        </View>
      }
    >
      {isLoading && (
        <>
          <Skeleton />
          <Skeleton />
          <Skeleton />
        </>
      )}
      {isError && !isLoading && <ErrorComponent onReload={props.onReload} />}
      {!isLoading && !isError && <FilterFields {...props} />}
    </Slide>
  )
}

/**
 * Kept apart so that the form types are read only once the fields are really shown.
 */
const FilterFields = ({
  filters,
  filtersValues,
  sportId,
  playerLength,
  onFilterChange,
}: ConvocationFiltersViewProps) => {
  const formTypesMap = useFormTypes((formTypes) => formTypes.formTypesMap)
  // The defaults cover absent filter values and single missing lists, so the code below can map
  // without checks. They don't cover a list that is null.
  const { teams = [], groups = [], status = [], positionGroups = [] } = filtersValues ?? {}
  const statusOptions = getStatusOptions(status, formTypesMap)
  const positionOptions = positionGroups.map(({ positionGroupId }) => ({
    value: positionGroupId,
    label: translateSportPositionGroup(sportId, positionGroupId),
  }))
  // A plain function that returns an element, so it must not use hooks. The label is a translation
  // key, while the options already carry finished labels. They are sorted by label in a copy.
  const renderSelect = (key: keyof ConvocationFilterValues, label: string, options: Options) => (
    <Select
      multiple
      label={translate(label)}
      options={[...options].sort(compareLabels)}
      value={filters[key]}
      onChange={(values) => onFilterChange(key, values)}
    />
  )
  // Teams and groups are shown even with nothing to choose from; status and position need at least
  // one option.
  return (
    <>
      <Typography bold textAlign="center">
        {translate('x_result', { x: playerLength })}
      </Typography>
      {renderSelect(
        'teamIds',
        'teams',
        teams.map(({ teamId, name }) => ({ value: teamId, label: name })),
      )}
      {renderSelect(
        'groupIds',
        'groups',
        groups.map(({ groupId, name }) => ({ value: groupId, label: name })),
      )}
      {statusOptions.length > 0 && renderSelect('statusIds', 'player_status.title', statusOptions)}
      {sportId && positionOptions.length > 0 && renderSelect('positionGroupIds', 'position', positionOptions)}
    </>
  )
}

const styles = StyleSheet.create({ body: { gap: THEME_SPACING_2 } })
