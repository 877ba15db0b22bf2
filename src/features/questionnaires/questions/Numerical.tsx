/*
 * Lets a number be typed or stepped with two buttons and shows its limits below. The value lives
 * outside as the text of currentAnswer; both ways of changing it end in report, which runs it
 * through convertValue with the question's limits and step before it reaches onAddAnswer.
 */
import { StyleSheet, View } from 'react-native'
import { Input } from '#/forms/Input'
import { convertValue, convertValueToNumber } from '#/forms/numberTyping'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { SingleAnswerViewProps } from './questionViewProps'
import { useRepeatingPress } from './useRepeatingPress'

/** A number, typed or reached step by step. */
export const Numerical = ({ question, currentAnswer, onAddAnswer }: SingleAnswerViewProps) => {
  const { min, max, step } = question.numericalOptions ?? {}
  const text = currentAnswer?.text ?? null
  // Counts the digits behind the point of the step, so that the limits are written just as finely:
  // a step of 0.25 gives 2 and shows a minimum of 1 as 1.00. A whole or missing step gives 0.
  const decimals = String(step ?? '').split(/[.,]/)[1]?.length ?? 0
  const report = (typed: string | null) => onAddAnswer(null, convertValue(typed, false, min, max, step))
  const move = (direction: 1 | -1) => {
    // From an empty field a step up counts from the minimum and a step down from the maximum, or
    // from 0 without that limit. With a minimum of 10 and a step of 2, the first press up hands 12
    // to report.
    const start = convertValueToNumber(text) ?? (direction === 1 ? min : max) ?? 0
    report(String(start + direction * (step || 1)))
  }
  // A limit is shown if it is a number, so 0 appears while null and undefined don't.
  const bounds = [
    { name: translate('minimum'), value: min },
    { name: translate('maximum'), value: max },
  ]
  return (
    <View>
      <View style={[CENTER_ROW, styles.row]}>
        <Input
          inputType="number"
          value={text}
          min={min ?? undefined}
          max={max ?? undefined}
          step={step ?? undefined}
          onChangeText={report}
          style={styles.field}
          inputProps={{ 'aria-label': question.shortText ?? question.longText ?? undefined }}
        />
        <View>
          <StepButton iconName="chevron-up" name={`+${step || 1}`} onStep={() => move(1)} />
          <StepButton iconName="chevron-down" name={`-${step || 1}`} onStep={() => move(-1)} />
        </View>
      </View>
      <View style={[CENTER_ROW, styles.row]}>
        {bounds.map(({ name, value }) =>
          typeof value === 'number' ? (
            <Typography key={name} sub>{`${name}: ${value.toFixed(decimals)}`}</Typography>
          ) : null,
        )}
      </View>
    </View>
  )
}

/**
 * A component of its own, so that each button has its own call of the hook. The onStep it gets
 * counts from the text of the render that made it, so a held press moves on only with the newest
 * one.
 */
const StepButton = ({ iconName, name, onStep }: { iconName: string; name: string; onStep: () => void }) => (
  <IconButton
    iconName={iconName}
    accessibilityLabel={name}
    variant="ghost"
    size="sm"
    buttonProps={useRepeatingPress(onStep)}
  />
)

const styles = StyleSheet.create({
  row: { gap: VIEW_SPACING },
  field: { flex: 1 },
})
