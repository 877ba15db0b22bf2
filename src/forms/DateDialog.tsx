import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { type DatePickerMode, SystemDatePicker } from '#/platform/SystemDatePicker'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { useTheme } from '#/ui/theme/useTheme'

export type DateDialogProps = {
  mode: Exclude<DatePickerMode, 'datetime'>
  /** Read when the dialog opens. */
  startDate: Date
  minimumDate?: Date
  maximumDate?: Date
  title?: string | null
  /** Called once; null when the dialog was dismissed. */
  onAnswer: (date: Date | null) => void
}

/** A dialog for systems that draw their picker in place, where each turn of a wheel reports another date. */
export const DateDialog = ({ mode, startDate, minimumDate, maximumDate, title, onAnswer }: DateDialogProps) => {
  const { isDark, readable } = useTheme()
  const locale = useSdk()?.locale
  const [chosen, setChosen] = useState<Date | null>(startDate)
  return (
    <Modal
      isOpen
      onClose={() => onAnswer(null)}
      allowClickAwayDismiss
      title={title}
      // On a phone in landscape a calendar is higher than the window, while wheels don't turn in what scrolls.
      disabledScrollView={mode === 'time'}
      renderFooter={() => (
        <Button flex={1} borderRadius="full" disabled={!chosen} onPress={() => onAnswer(chosen)}>
          {translate('ok')}
        </Button>
      )}
    >
      <View style={styles.picker}>
        <SystemDatePicker
          value={chosen ?? startDate}
          onChange={setChosen}
          accentColor={readable.primary}
          label={title}
          onSubmit={() => chosen && onAnswer(chosen)}
          {...{ mode, minimumDate, maximumDate, locale, isDark }}
        />
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({ picker: { minWidth: 280 } })
