/*
 * Lets the user tick teams, positions, form types and groups in a slider and hands the result back
 * in one go. The choices are built from the options of the current list, while ticks go into a
 * working copy, so the caller hears of them only through onDone. Validating reports that copy and
 * closes; resetting ticks the offered choices again in the copy alone.
 */
import { CheckboxColumns } from '#/forms/CheckboxColumns'
import { FiltersFooter } from '#/forms/FiltersFooter'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import type { ProfileClub } from '#/session/profile/processProfile'
import { NO_GROUP, type PlayerGroup, type PlayerListFilterValues, type PlayerListOptions } from './playerListOptions'

type Props = {
  isOpen: boolean
  onClose: () => void
  filters: PlayerListFilterValues
  onDone: (filters: PlayerListFilterValues) => void
  options: PlayerListOptions
  clubMap: Record<string, ProfileClub | undefined>
  hasMultiClub: boolean
}

/**
 * Subtracting the two comparisons puts NO_GROUP last whatever its label: the result is 1 when only
 * the first is NO_GROUP, -1 when only the second is, and 0 for two ordinary groups, which then go
 * by label. A nameless group shows its id.
 */
const toGroupOptions = (groups: PlayerGroup[]) =>
  groups
    .map(({ groupId, name }) => ({ value: groupId, label: name || groupId }))
    .sort(
      (one, other) => Number(one.value === NO_GROUP) - Number(other.value === NO_GROUP) || compareLabels(one, other),
    )

export const PlayerListFilters = ({ isOpen, onClose, filters, onDone, options, clubMap, hasMultiClub }: Props) => {
  const [copy, change] = useWorkingCopy(filters)
  const { positionGroups, formTypes } = options
  // The club name is needed only where teams of several clubs stand side by side and could share a
  // name.
  const teams = options.teams
    .map(({ teamId, fullName, clubId }) => ({
      value: teamId,
      label: fullName,
      subLabel: hasMultiClub ? clubMap[clubId]?.fullName : null,
    }))
    .sort(compareLabels)
  const forms = formTypes.map(({ id, label }) => ({ value: id, label: label || id }))
  const groups = toGroupOptions(options.groups)

  const valuesOf = (choices: { value: string }[]) => choices.map(({ value }) => value)
  // A filter without choices is left out of the change, so its value in the copy stays as it was:
  // with no form types, spreading false adds no formTypes key.
  const reset = () =>
    change({
      ...(teams.length > 0 && { teamIds: valuesOf(teams) }),
      ...(positionGroups.length > 0 && { positionGroupIds: valuesOf(positionGroups) }),
      ...(forms.length > 0 && { formTypes: valuesOf(forms) }),
      ...(groups.length > 0 && { groupIds: valuesOf(groups) }),
    })
  // onClose alone reports nothing, so the copy has to be handed over here.
  const validate = () => {
    onDone(copy)
    onClose()
  }

  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('players')}
      sections={[
        {
          title: translate('teams'),
          render: <CheckboxColumns options={teams} value={copy.teamIds} onChange={(teamIds) => change({ teamIds })} />,
        },
        {
          title: translate('positions'),
          render: (
            <CheckboxColumns
              options={positionGroups}
              value={copy.positionGroupIds}
              onChange={(positionGroupIds) => change({ positionGroupIds })}
            />
          ),
        },
        {
          title: translate('form_type.title'),
          hide: forms.length === 0,
          render: (
            <CheckboxColumns
              options={forms}
              value={copy.formTypes}
              onChange={(formTypeIds) => change({ formTypes: formTypeIds })}
            />
          ),
        },
        {
          title: translate('groups'),
          hide: groups.length === 0,
          render: (
            <Select
              multiple
              enabledCheckAll
              options={groups}
              value={copy.groupIds}
              onChange={(groupIds) => change({ groupIds })}
            />
          ),
        },
      ]}
      renderFooter={<FiltersFooter onReset={reset} onValidate={validate} />}
    />
  )
}
