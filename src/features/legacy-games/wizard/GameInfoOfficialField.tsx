/*
 * Shows a value that can only be read, beside a badge icon, in one of three states. Loading goes
 * first and hides an error still passed from before; then comes the error, and last the label,
 * with a dash when it is null, missing or empty.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  label?: string | null
  loading?: boolean
  /**
   * Only whether it is set counts; the text shown is a general one.
   */
  loadingError?: unknown
  /**
   * Without it the error still shows, but can't be pressed, and the hint to reload is left out.
   */
  loadingErrorRetry?: () => void
}

/** What a federation has told of its game; it can't be changed here. */
export const GameInfoOfficialField = ({ label, loading, loadingError, loadingErrorRetry }: Props) => (
  <View style={[CENTER_ROW, styles.row]}>
    <Icon name="check-decagram" />
    {loading && <Skeleton width={100} height={18} />}
    {!loading && Boolean(loadingError) && (
      <Touchable disabled={!loadingErrorRetry} onPress={loadingErrorRetry} style={[CENTER_ROW, styles.row]}>
        <Icon name="reload-alert" color={kvColor.red.main} />
        <Typography fontSize="xs" color={kvColor.red.main}>
          {[translate('errors.get'), loadingErrorRetry && translate('press_to_reload')].filter(Boolean).join(' ')}
        </Typography>
      </Touchable>
    )}
    {!loading && !loadingError && <Typography>{label || '-'}</Typography>}
  </View>
)

/**
 * Used by the outer row and by the error inside it. The minimum height keeps the row steady when
 * the lower skeleton gives way to text.
 */
const styles = StyleSheet.create({ row: { gap: THEME_SPACING_2, minHeight: 44 } })
