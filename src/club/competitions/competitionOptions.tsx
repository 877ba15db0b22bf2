/*
 * Turns enums, confederations and countries into options for select fields. Each list is sorted by
 * label, so its order follows the translated or given names and not that of the source.
 */
import { StyleSheet, View } from 'react-native'
import type { Country } from '#/api/services/scouting'
import type { ScoutingState } from '#/club/scouting/ScoutingContext'
import type { SelectOption } from '#/forms/SelectOption'
import { translateCompetitionFormat, translateCompetitionType, translateParticipantType } from '#/i18n/labels'
import { compareLabels } from '#/model/compareTexts'
import { CompetitionFormat, CompetitionType, Confederation, ParticipantType } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { ConfederationsLogo } from './ConfederationsLogo'

/**
 * Labels are translated on each call, so a list built before a change of language keeps its old
 * texts and order.
 */
const getEnumOptions = <Value extends string>(values: Record<string, Value>, translate: (value: Value) => string) =>
  Object.values(values)
    .map((value): SelectOption<Value> => ({ value, label: translate(value) }))
    .sort(compareLabels)

export const retrieveCompetFormatOptions = () =>
  getEnumOptions(CompetitionFormat, (format) => translateCompetitionFormat(format))

export const retrieveCompetTypeOptions = () => getEnumOptions(CompetitionType, (type) => translateCompetitionType(type))

export const retrieveParticipantTypeOptions = () =>
  getEnumOptions(ParticipantType, (type) => translateParticipantType(type))

/** Only what the back end knows is offered. */
export const retrieveConfederationOptions = (
  confederationsMap: ScoutingState['confederationsMap'] = {},
): SelectOption<Confederation>[] =>
  Object.values(Confederation)
    .flatMap((value) => {
      // An empty array makes flatMap leave the confederation out, so the default empty map gives
      // no options at all.
      const confederation = confederationsMap[value]
      if (!confederation) return []
      // Without a logo the option has no icon, instead of the fallback that ConfederationsLogo
      // would draw.
      const icon = confederation.logoUrl ? (
        <View style={styles.logo}>
          <ConfederationsLogo confederation={confederation} size={14} />
        </View>
      ) : null
      return { value, label: confederation.name, icon }
    })
    .sort(compareLabels)

/**
 * Sorting works on the new array from map, so the caller's countries keep their order.
 */
export const retrieveCountryOptions = (countries: Country[]): SelectOption<string>[] =>
  countries
    .map(({ name, kvCountryCode, emoji }) => ({
      label: name,
      value: kvCountryCode,
      icon: emoji ? <Typography>{emoji}</Typography> : null,
    }))
    .sort(compareLabels)

const styles = StyleSheet.create({
  logo: { margin: 4, borderRadius: 6, backgroundColor: kvColor.grey.light },
})
