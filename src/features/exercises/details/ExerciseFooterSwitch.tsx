/*
 * Draws a bottom bar with previous and next buttons around a position counter. It holds no index
 * itself: a press reports the wanted one, and the bar changes once the parent passes a new
 * currentIndex.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { SafeArea } from '#/ui/components/SafeArea'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * currentIndex counts from 0, while the counter shows it from 1: index 0 of three reads "1 / 3".
 */
type Props = { exerciseIds: string[]; currentIndex: number; onExerciseChange: (index: number) => void }

/** Moves between the exercises; nothing for a single one. */
export const ExerciseFooterSwitch = ({ exerciseIds, currentIndex, onExerciseChange }: Props) => {
  const { background } = useTheme()
  // Also covers an empty list, which would otherwise read "1 / 0".
  if (exerciseIds.length < 2) return null
  // The coloured view encloses the safe area, so the paper colour also fills the inset at the
  // bottom. The buttons pass the neighbouring index without limiting it: among three exercises,
  // "previous" on the first reports -1 and "next" on the last reports 3, and onExerciseChange
  // decides what these mean.
  return (
    <View style={{ backgroundColor: background.paper }}>
      <SafeArea disabledFlex safeAreaBottom>
        <View style={styles.row}>
          <IconButton
            variant="ghost"
            iconName="chevron-left"
            accessibilityLabel={translate('previous')}
            onPress={() => onExerciseChange(currentIndex - 1)}
          />
          <Typography>{`${currentIndex + 1} / ${exerciseIds.length}`}</Typography>
          <IconButton
            variant="ghost"
            iconName="chevron-right"
            accessibilityLabel={translate('next')}
            onPress={() => onExerciseChange(currentIndex + 1)}
          />
        </View>
      </SafeArea>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...SB_ROW, paddingHorizontal: THEME_SPACING_2, paddingVertical: THEME_SPACING },
})
