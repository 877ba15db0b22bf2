/*
 * Lets a person prepare a new set of player filters in a sheet without touching the list behind
 * it. The applied filters come in as props and are copied into a draft; each field reads the draft
 * and writes its change back there. Resetting only empties the draft too, and the owner hears of
 * the choices through onFiltersChange when the footer validates. Statuses and countries come from
 * shared contexts, which also provide the loading, error and retry props of their fields, while
 * positions, years, genders and lateralities are worked out on the spot.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCountryLabelWithEmoji } from '#/club/people/personLabels'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingPlayerStatusOptions } from '#/club/scouting-players/status/useScoutingPlayerStatusOptions'
import { FormControlWrapper } from '#/forms/FieldFrame'
import { FiltersFooter } from '#/forms/FiltersFooter'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import { translateGender, translateScoutingLaterality, translateSportPositionGroup } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Gender, PlayerLaterality } from '#/model/enums'
import { getSportGroupsBySport } from '#/model/positions'
import { useSdk } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { changeEndYear, changeStartYear, noFilters, type PlayersManagementFilters } from './playersManagementFilters'

type Props = {
  isOpen: boolean
  onClose: () => void
  filters: PlayersManagementFilters
  onFiltersChange: (filters: PlayersManagementFilters) => void
}

/**
 * Compares by JSON text, so two arrays built separately with the same content are equal. Order
 * counts: ['a','b'] and ['b','a'] are different.
 */
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** What is ticked stays until it is validated, until the sheet opens or closes, or until that very filter changes. */
const useDraft = ({ filters, isOpen }: Pick<Props, 'filters' | 'isOpen'>) => {
  // Starts as the applied filters. Later renders ignore this argument, which is why the block
  // below has to carry changes over.
  const [draft, setDraft] = useState(filters)
  // The props that the draft last took into account, kept to notice when a render brings others.
  const [followed, setFollowed] = useState({ filters, isOpen })
  // Setting state while rendering makes React render again before the children do, so the fields
  // don't show an outdated draft first. The followed props must be updated in the same block:
  // otherwise the condition would stay true and the renders would not end.
  if (followed.filters !== filters || followed.isOpen !== isOpen) {
    setFollowed({ filters, isOpen })
    const names = Object.keys(filters) as (keyof PlayersManagementFilters)[]
    // Opening or closing takes over every filter, which discards ticks that were not validated.
    // Otherwise only filters with new content count: if gender 'F' is ticked but not validated and
    // the applied statuses go from [] to ['watch'], only statuses is overwritten and 'F' stays
    // ticked.
    const changed = names.filter((name) => followed.isOpen !== isOpen || !isSame(followed.filters[name], filters[name]))
    setDraft({ ...draft, ...Object.fromEntries(changed.map((name) => [name, filters[name]])) })
  }
  // The changes are merged into the draft of the current render, so fields that must change
  // together belong in one call. A second call from the same render would start from the old draft
  // and undo the first.
  return [draft, (changes: Partial<PlayersManagementFilters>) => setDraft({ ...draft, ...changes })] as const
}

const yearsOffered = 100

/**
 * Newest year first, with this year included: for 2026 the list runs from 2026 down to 1927.
 * Values are strings, so the year fields convert with Number and String at their edges.
 */
const listYears = (thisYear: number) =>
  Array.from({ length: yearsOffered }, (_, age) => {
    const year = String(thisYear - age)
    return { value: year, label: year }
  })

/**
 * The order here is the order of the options on screen.
 */
const lateralities = [PlayerLaterality.Both, PlayerLaterality.Left, PlayerLaterality.Right]
const genders = [Gender.Male, Gender.Female]

/**
 * Single-choice fields turn a cleared value into null, the form in which the filters express no
 * choice. The two year fields go through changeStartYear and changeEndYear, so picking 2010 as the
 * start of 2000–2005 gives 2010–2010, and the cross beside them is what empties both ends at once.
 */
export const ScoutingPlayersManagementFilters = ({ isOpen, onClose, filters, onFiltersChange }: Props) => {
  const { sportId, featureAccess } = useSdk()
  const [draft, change] = useDraft({ filters, isOpen })
  // The initialiser runs once per mount, so the options are not translated again at each tick.
  const [positionOptions] = useState(() =>
    getSportGroupsBySport(sportId).map((id) => ({ value: id, label: translateSportPositionGroup(sportId, id) })),
  )
  const statusOptions = useScoutingPlayerStatusOptions()
  // Loading may come from the lazy call or the direct one, so both are watched. Retrying uses the
  // direct call. The names returned are those of the Select's props, because the whole object is
  // spread onto it.
  const statuses = useScoutingPlayerStatuses(({ loadingMap, errorMap, onGetScoutingPlayerStatuses }) => ({
    isLoading: loadingMap.onGetScoutingPlayerStatuses || loadingMap.onLazyGetScoutingPlayerStatuses,
    loadingError: errorMap.onGetScoutingPlayerStatuses ?? errorMap.onLazyGetScoutingPlayerStatuses,
    loadingErrorRetry: onGetScoutingPlayerStatuses,
  }))
  // The countries feed the options; what remains of the object is spread onto the Select as its
  // loading and error props.
  const { countries, ...countriesStatus } = useScouting(({ countries, loadingMap, errorMap, onGetCountries }) => ({
    countries,
    isLoading: loadingMap.onGetCountries || loadingMap.onLazyGetCountries,
    loadingError: errorMap.onGetCountries ?? errorMap.onLazyGetCountries,
    loadingErrorRetry: onGetCountries,
  }))
  // The first four characters of today's date are its year: '2026-05-01' gives 2026.
  const years = listYears(Number(useToday().slice(0, 4)))
  // Either end may be missing in a range read from the preferences, so each year field tests its
  // own end and shows nothing for an absent one.
  const { birthYearRange } = draft

  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('players')}
      renderFooter={<FiltersFooter onReset={() => change(noFilters)} onValidate={() => onFiltersChange(draft)} />}
    >
      <View style={styles.fields}>
        {featureAccess.scouting.view_status && (
          <Select
            multiple
            enabledCheckAll
            label={translateScouting('status')}
            options={statusOptions}
            value={draft.statuses}
            onChange={(chosen) => change({ statuses: chosen })}
            {...statuses}
          />
        )}
        <Select
          multiple
          enabledCheckAll
          label={translateScouting('positions')}
          options={positionOptions}
          value={draft.positionGroupIds}
          onChange={(positionGroupIds) => change({ positionGroupIds })}
        />
        <Select<PlayerLaterality>
          label={translateScouting('player.laterality')}
          options={lateralities.map((value) => ({ value, label: translateScoutingLaterality(value) }))}
          value={draft.laterality}
          onChange={(laterality) => change({ laterality: laterality ?? null })}
        />
        <Select<Gender>
          label={translate('gender.label')}
          options={genders.map((value) => ({ value, label: translateGender(value) }))}
          value={draft.gender}
          onChange={(gender) => change({ gender: gender ?? null })}
        />
        <Select
          multiple
          enabledSearch
          label={translateScouting('player.citizenship')}
          options={countries.map((country) => ({ value: country.code, label: getCountryLabelWithEmoji(country) }))}
          value={draft.nationalityCountryCodes}
          onChange={(nationalityCountryCodes) => change({ nationalityCountryCodes })}
          {...countriesStatus}
        />
        <FormControlWrapper label={translateScouting('player-management.filters.year_birthdate_range')}>
          <View style={[CENTER_ROW, styles.row]}>
            <Select
              enabledSearch
              disabledClearable
              style={FLEX1}
              options={years}
              value={birthYearRange?.start ? String(birthYearRange.start) : null}
              onChange={(year) =>
                change({ birthYearRange: year ? changeStartYear(birthYearRange, Number(year)) : null })
              }
            />
            <Typography>{' - '}</Typography>
            <Select
              enabledSearch
              disabledClearable
              style={FLEX1}
              options={years}
              value={birthYearRange?.end ? String(birthYearRange.end) : null}
              onChange={(year) => change({ birthYearRange: year ? changeEndYear(birthYearRange, Number(year)) : null })}
            />
            <IconButton
              isSmall
              iconName="close"
              variant="ghost"
              accessibilityLabel={translate('remove')}
              onPress={() => change({ birthYearRange: null })}
            />
          </View>
        </FormControlWrapper>
      </View>
    </FiltersSlider>
  )
}

const styles = StyleSheet.create({
  fields: { gap: THEME_SPACING_2 },
  row: { gap: THEME_SPACING_2 },
})
