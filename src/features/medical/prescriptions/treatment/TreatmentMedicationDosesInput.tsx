/*
 * Edits the doses of a treatment, with fields that depend on the type of dose. The parent owns the
 * list: adding, changing and deleting each pass a new array to `onChange` and leave the old one as
 * it was. `DoseInput` reports only the fields that changed, and the list merges them into the dose
 * at that position.
 */
import { StyleSheet, View } from 'react-native'
import { FormDateTimePicker } from '#/forms/FormDateTimePicker'
import { Input } from '#/forms/Input'
import { translate } from '#/i18n/toolkit'
import { DoseType } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { removeOnce } from '#/ui/components/removeOnce'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getTreatmentDoses } from '../doseTexts'
import type { Dose } from '../prescriptionRecords'
import type { TreatmentForm } from './treatmentForm'

type Props = Pick<TreatmentForm, 'doses' | 'doseType' | 'treatmentType'> & { onChange: (doses: Dose[]) => void }

/** Each dose of a treatment. */
export const TreatmentMedicationDosesInput = ({ doses, doseType, treatmentType, onChange }: Props) => {
  const isTimed = doseType === DoseType.Time
  // Doses can be added and deleted for these two types alone. An interval or a single dose shows
  // no add button, and its entry can't be deleted.
  const isCounted = isTimed || doseType === DoseType.Default
  // A new dose copies the last one: after 2 at 20:30 comes another 2 at 20:30, to be adjusted by
  // the user. With no dose before it, it starts at 1.
  const add = () => {
    const last = doses.at(-1)
    // For a type without times this is false, and spreading false adds no keys, so the new dose
    // has an amount and nothing else.
    const time = isTimed && { hours: last?.hours ?? 0, minutes: last?.minutes ?? 0 }
    onChange([...doses, { dose: last?.dose ?? 1, ...time }])
  }
  // Doses have no id, so their position serves as key and as target of a change. The last
  // remaining dose gets no delete button, which keeps at least one in the list.
  return (
    <View style={styles.list}>
      {[...doses.entries()].map(([index, dose]) => (
        <DoseInput
          key={index}
          position={index + 1}
          dose={dose}
          doseType={doseType}
          treatmentType={treatmentType}
          onChange={(change) => onChange(doses.map((one, at) => (at === index ? { ...one, ...change } : one)))}
          onDelete={
            isCounted && doses.length > 1
              ? () => removeOnce(() => onChange(doses.filter((_, at) => at !== index)))
              : undefined
          }
        />
      ))}
      {isCounted && (
        <Button variant="outlined" startIconName="plus" onPress={add}>
          {translate('medical.prescriptions.add_dose')}
        </Button>
      )}
    </View>
  )
}

type DoseProps = Pick<Props, 'doseType' | 'treatmentType'> & {
  position: number
  dose: Dose
  /**
   * Takes just the changed fields: `{ dose: 3 }` on a dose of 1 at 08:00 gives 3 at 08:00.
   */
  onChange: (change: Dose) => void
  onDelete?: () => void
}

/**
 * An emptied field becomes null, not 0 or NaN. Decimals are cut off: '2.5' gives 2.
 */
const readWhole = (text: string | null) => (text ? Number.parseInt(text, 10) : null)

const DoseInput = ({ position, dose, doseType, treatmentType, onChange, onDelete }: DoseProps) => {
  const { readable } = useTheme()
  const label = translate('medical.prescriptions.dose_x', { count: position })
  // The heading is the text of this dose alone, made from a schedule with one entry, and follows
  // the input at once. It is empty while the amount is missing, and for a timed dose also at 0:00,
  // which counts as no time. The date given to the time picker is only a carrier for hours and
  // minutes. Changing an interval clears the minutes, since an interval is in whole hours.
  return (
    <View style={[styles.dose, { borderColor: readable.primary }]}>
      <View style={SB_ROW}>
        <Typography bold flex={1}>
          {getTreatmentDoses({ treatmentType, schedule: { type: doseType, doses: [dose] } })}
        </Typography>
        {onDelete && (
          <IconButton
            isSmall
            variant="ghost"
            iconName="delete"
            accessibilityLabel={`${translate('delete')}: ${label}`}
            onPress={onDelete}
          />
        )}
      </View>
      <Input
        isRequired
        disabledClearable
        variant="contained"
        inputType="number"
        label={label}
        min={1}
        max={100}
        step={1}
        value={dose.dose}
        onChangeText={(text) => onChange({ dose: readWhole(text) })}
      />
      {doseType === DoseType.Time && (
        <FormDateTimePicker
          mode="time"
          label={translate('hours')}
          date={new Date(2000, 0, 1, dose.hours ?? 0, dose.minutes ?? 0)}
          onDateChange={(date) => date && onChange({ hours: date.getHours(), minutes: date.getMinutes() })}
        />
      )}
      {doseType === DoseType.Interval && (
        <Input
          isRequired
          disabledClearable
          variant="contained"
          inputType="number"
          label={translate('hours')}
          min={1}
          max={24}
          step={1}
          value={dose.hours}
          onChangeText={(text) => onChange({ hours: readWhole(text), minutes: null })}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: THEME_SPACING_2 },
  dose: { gap: THEME_SPACING_2, borderLeftWidth: 3, paddingLeft: THEME_SPACING_2 },
})
