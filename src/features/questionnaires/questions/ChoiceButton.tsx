/*
 * Wraps the shared Button for one answer option and lays a tick over it once the option is chosen.
 * It keeps no state: the parent says what is chosen and decides what a press means.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { extractAnswerTitle } from '#/api/helpers/questionnaireAnswers'
import type { AnswerOption } from '#/club/questionnaires/questionnaireRecords'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * The style goes to the outer View, so a parent can size the button within its row.
 */
type Props = { option: AnswerOption; isChosen: boolean; onPress: () => void; style?: StyleProp<ViewStyle> }

const paleness = 0.6
const checkSize = 16

/** One of a question's options in its colour, pale until it is chosen. */
export const ChoiceButton = ({ option, isChosen, onPress, style }: Props) => {
  const { primary } = useTheme()
  // An option without a colour, or with an empty one, takes the theme's primary colour.
  const color = option.color || primary
  return (
    <View style={style}>
      <Button
        color={color}
        notSelected={!isChosen}
        lightenDarkenRatio={paleness}
        isSelected={isChosen}
        onPress={onPress}
        buttonStyle={styles.button}
      >
        {extractAnswerTitle(option) ?? ''}
      </Button>
      {isChosen && (
        <View style={styles.check}>
          <Icon name="check-circle" size={checkSize} color={getContrastColor(color)} />
        </View>
      )}
    </View>
  )
}

/**
 * The tick takes up 8 + 16 = 24 from the right edge and the padding is 16 + 12 = 28, which leaves
 * 4 between them. Without pointerEvents none the tick would catch presses meant for the button
 * beneath it.
 */
const styles = StyleSheet.create({
  // The label stays clear of the tick.
  button: { minHeight: 44, paddingHorizontal: checkSize + 12 },
  check: { position: 'absolute', right: 8, top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'none' },
})
