/*
 * Shows the chosen club of a team, or a button that leads to the club search. The search screen
 * does not answer directly: its result appears in the shared selection map under this component's
 * id, where an effect takes it out and passes it to onChange. The owner keeps the value and the
 * club, so nothing about the choice is stored here.
 */
import { useContext, useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Club } from '#/api/services/clubDatabase'
import { getCountryLabelWithEmoji } from '#/club/people/personLabels'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { type SelectedSearchResult, useSearch } from '#/club/search/SearchContext'
import { FormEditedContext } from '#/forms/formData'
import { translate, translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Image } from '#/ui/components/Image'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

/**
 * Key in the shared selection map. The search gets the same id, which is how its result finds the
 * way back here.
 */
const SELECTION_ID = 'club-select-button'

type Props = {
  value: string | null
  /** Null while only the id is known. */
  club: Club | null
  loading: boolean
  disabled: boolean
  /**
   * Both arguments are null when the club is removed.
   */
  onChange: (clubId: string | null, club: Club | null) => void
  onNavigateToSearch: (params: RouteParams['ScoutingGlobalSearch']) => void
}

/** The existing club of a team, or the way to one. */
export const ScoutingClubSelectButton = ({ value, club, loading, disabled, onChange, onNavigateToSearch }: Props) => {
  const onEdited = useContext(FormEditedContext)
  const countriesMap = useScouting((scouting) => scouting.countriesMap)
  const { picked, onRemoveSelectionInMap } = useSearch((search) => ({
    picked: search.selectionMap[SELECTION_ID],
    onRemoveSelectionInMap: search.onRemoveSelectionInMap,
  }))
  // As an effect event it sees the current onChange and countriesMap without making them
  // dependencies of the effect below.
  const take = useEffectEvent(({ id, label, clubData }: SelectedSearchResult) => {
    // The pick is consumed first, so that a later mount does not take it again.
    onRemoveSelectionInMap(SELECTION_ID)
    onEdited?.()
    // The club is put together from the search result alone. A country code missing from
    // countriesMap becomes undefined, and the empty teams list means that no team count is shown.
    onChange(id, {
      id,
      name: label,
      logo: clubData?.logoUrl,
      countryCode: countriesMap[clubData?.countryCode ?? '']?.code,
      isOfficial: clubData?.isOfficial,
      teams: [],
    })
  })
  // Removing the pick changes the dependency too, and that second run finds nothing to take.
  useEffect(() => {
    if (picked) take(picked)
  }, [picked])

  // A leftover pick is dropped before the search opens, so only a new result can arrive under this
  // id.
  const search = () => {
    onRemoveSelectionInMap(SELECTION_ID)
    onNavigateToSearch({
      selectionId: SELECTION_ID,
      forceAutoFocus: true,
      hideGameSelection: true,
      searchableEntityTypes: [FullTextUnifiedDataType.Club],
    })
  }
  if (!value) {
    return (
      <Button borderRadius="full" startIconName="magnify" onPress={search} style={styles.button}>
        {translateScouting('club.select_club')}
      </Button>
    )
  }
  // An id without its club is shown as a skeleton only while loading. Otherwise the row below
  // appears with a general text in place of the name.
  if (!club && loading) return <Skeleton height={50} />

  const country = getCountryLabelWithEmoji(countriesMap[club?.countryCode ?? ''], club?.countryCode ?? '')
  // A club with no teams gives null here, which the filter drops together with an empty country,
  // so no stray dash is left.
  const details = [country, club?.teams.length ? translate('x_teams', { count: club.teams.length }) : null]
  return (
    <View style={styles.row}>
      <Touchable disabled={disabled} onPress={search} style={[styles.row, styles.club]}>
        {club && (
          <Image source={{ uri: club.logo }} fallbackIcon="image-outline" contentFit="contain" style={styles.logo} />
        )}
        <View style={styles.texts}>
          <Typography>{club?.name ?? translateScouting('club.club_selected')}</Typography>
          {club && <Typography sub>{details.filter(Boolean).join(' - ')}</Typography>}
        </View>
        {!disabled && <Icon name="swap-horizontal" size="md" />}
      </Touchable>
      {!disabled && <IconButton iconName="delete" variant="ghost" isSmall onPress={() => onChange(null, null)} />}
    </View>
  )
}

const logoSize = 40

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2 },
  club: { flex: 1, minHeight: 50 },
  logo: { width: logoSize, height: logoSize, borderRadius: 6 },
  texts: { flex: 1 },
})
