/*
 * Offers ready-made schedules as buttons and reports the chosen option to the parent, which has to
 * apply it. Skipping is a choice too: it reports `CUSTOM`, so `onSelect` is called either way.
 */
import { StyleSheet } from 'react-native'
import { translateTreatmentPrefillOption } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { TreatmentPrefillOption } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { ScrollView } from '#/ui/components/ScrollView'
import { SecondTapGuard } from '#/ui/components/SecondTapGuard'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * Options without a label get no button. An option added to the enum therefore stays hidden until
 * `translateTreatmentPrefillOption` has a text for it.
 */
const getTreatmentPrefilledOption = () =>
  Object.values(TreatmentPrefillOption)
    .map((value) => ({ value, label: translateTreatmentPrefillOption(value) }))
    .filter(({ label }) => label)

/** Common schedules, so that they take one press. */
export const PrefillOptionsSelector = ({ onSelect }: { onSelect: (option: TreatmentPrefillOption) => void }) => {
  // The plain background sets the ready-made options apart from the skip button, which is a ghost
  // one.
  const { background } = useTheme()
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {/* They come where the medications were. */}
      <SecondTapGuard style={styles.options}>
        {getTreatmentPrefilledOption().map(({ value, label }) => (
          <Button key={value} color={background.paper} onPress={() => onSelect(value)}>
            {label}
          </Button>
        ))}
        <Button variant="ghost" onPress={() => onSelect(TreatmentPrefillOption.CUSTOM)}>
          {translate('skip')}
        </Button>
      </SecondTapGuard>
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { padding: VIEW_SPACING }, options: { gap: VIEW_SPACING } })
