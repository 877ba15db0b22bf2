/*
 * Shows up to three facts about a player, read from a shared store by user id. If the store has
 * nothing for that user, an effect asks for it; the countries are requested as well, because the
 * record holds only a country code. The render then goes through loading, failure and missing data
 * before it builds the facts.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { getBirthDateLabel, getCountryLabelWithEmoji } from '#/club/people/personLabels'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translateLaterality } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useToday } from '#/session/useToday'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { PlayerStats } from './gameStats'

type Props = { player: PlayerStats; sportId?: string | null }

/** Nationality, age and better foot, as far as they are known. */
export const GamePlayerAdditionalData = ({ player, sportId }: Props) => {
  const userId = player.user.id
  const { data, isLoading, hasFailed, onGetUserAdditionalData } = useUserDataManager((store) => ({
    data: store.userAdditionalDataMap[userId],
    isLoading: store.loadingParallelMap.onGetUserAdditionalData[userId],
    hasFailed: Boolean(store.errorParallelMap.onGetUserAdditionalData[userId]),
    onGetUserAdditionalData: store.onGetUserAdditionalData,
  }))
  const { countriesMap, onLazyGetCountries } = useScouting((store) => ({
    countriesMap: store.countriesMap,
    onLazyGetCountries: store.onLazyGetCountries,
  }))
  // The effect depends on whether data exists, not on the object, so a refreshed record triggers
  // no new request. After a failure this stays false, so the effect doesn't run again by itself
  // and the reload button has to ask.
  const isKnown = Boolean(data)
  useEffect(() => {
    if (!isKnown) onGetUserAdditionalData(userId)
  }, [isKnown, userId, onGetUserAdditionalData])
  useEffect(() => {
    onLazyGetCountries()
  }, [onLazyGetCountries])

  const today = useToday()
  // This comes before the failure check, so a retry without data shows the skeleton. Data already
  // there stays visible during a reload.
  if (isLoading && !data) return <Skeleton width="100%" />
  if (hasFailed) {
    return (
      <ErrorComponent
        isSmall
        message={translate('errors.e_get_user_data')}
        onReload={() => onGetUserAdditionalData(userId)}
      />
    )
  }
  // On the first render the effect hasn't run yet, so there can be neither data nor a loading
  // flag.
  if (!data) return null
  const country = countriesMap[data.nationalityCountryCode ?? '']
  // A fact without a value is dropped together with its caption. A player with only a birth date
  // gets the age alone.
  const facts = [
    { caption: translate('citizenship'), value: getCountryLabelWithEmoji(country) },
    {
      caption: translate('age'),
      value: data.birthDate && translate('x_years', { count: Number(getBirthDateLabel(data.birthDate, today)) }),
    },
    {
      caption: translate('medical.label.laterality'),
      value: data.laterality && translateLaterality(data.laterality, sportId),
    },
  ].filter(({ value }) => value)
  // Without this an empty row would still take up space in the parent's gap.
  if (facts.length === 0) return null
  return (
    <View style={styles.row}>
      {facts.map(({ caption, value }) => (
        <View key={caption} style={styles.fact}>
          <Typography numberOfLines={2} textAlign="center">
            {value}
          </Typography>
          <Typography sub isTruncated>
            {caption}
          </Typography>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: VIEW_SPACING },
  fact: { flexShrink: 1, alignItems: 'center', paddingHorizontal: VIEW_SPACING },
})
