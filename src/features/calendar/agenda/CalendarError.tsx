/*
 * Shows a failed load as an error card with fixed texts, so the cause isn't told, and hands a
 * reload to the caller's retry.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'

export const CalendarError = ({ onRetryError }: { onRetryError: () => void }) => (
  <ErrorComponent
    title={translate('errors.title')}
    message={translate('errors.get')}
    onReload={onRetryError}
    style={styles.card}
  />
)

const styles = StyleSheet.create({ card: { marginHorizontal: 10, marginVertical: 5, padding: THEME_SPACING_4 } })
