import { StyleSheet, View } from 'react-native'
import type { Country } from '#/api/services/scouting'
import type { ScoutingState } from '#/club/scouting/ScoutingContext'
import type { SelectOption } from '#/forms/SelectOption'
import { translateCompetitionFormat, translateCompetitionType, translateParticipantType } from '#/i18n/labels'
import { CompetitionFormat, CompetitionType, Confederation, ParticipantType } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { ConfederationsLogo } from './ConfederationsLogo'

const sortByLabel = <Option extends SelectOption>(options: Option[]) =>
  options.sort((one, other) => one.label.localeCompare(other.label))

const getEnumOptions = <Value extends string>(values: Record<string, Value>, translate: (value: Value) => string) =>
  sortByLabel(Object.values(values).map((value): SelectOption<Value> => ({ value, label: translate(value) })))

export const retrieveCompetFormatOptions = () =>
  getEnumOptions(CompetitionFormat, (format) => translateCompetitionFormat(format))

export const retrieveCompetTypeOptions = () => getEnumOptions(CompetitionType, (type) => translateCompetitionType(type))

export const retrieveParticipantTypeOptions = () =>
  getEnumOptions(ParticipantType, (type) => translateParticipantType(type))

/** Only what the back end knows is offered. */
export const retrieveConfederationOptions = (
  confederationsMap: ScoutingState['confederationsMap'] = {},
): SelectOption<Confederation>[] =>
  sortByLabel(
    Object.values(Confederation).flatMap((value) => {
      const confederation = confederationsMap[value]
      if (!confederation) return []
      const icon = confederation.logoUrl ? (
        <View style={styles.logo}>
          <ConfederationsLogo confederation={confederation} size={14} />
        </View>
      ) : null
      return { value, label: confederation.name, icon }
    }),
  )

export const retrieveCountryOptions = (countries: Country[]): SelectOption<string>[] =>
  sortByLabel(
    countries.map(({ name, kvCountryCode, emoji }) => ({
      label: name,
      value: kvCountryCode,
      icon: emoji ? <Typography>{emoji}</Typography> : null,
    })),
  )

const styles = StyleSheet.create({
  logo: { margin: 4, borderRadius: 6, backgroundColor: kvColor.grey.light },
})
