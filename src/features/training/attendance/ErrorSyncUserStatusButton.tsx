/*
 * Offers to load the attendance statuses again, as an icon button or as a labelled one.
 */
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { kvColor } from '#/ui/theme/kvColor'

type Props = { isSmall?: boolean; isLoading?: boolean; onRetry?: () => void }

/** The account's attendance statuses couldn't be loaded. */
export const ErrorSyncUserStatusButton = ({ isSmall, isLoading, onRetry }: Props) => {
  // Without onRetry the button stays visible but disabled. The handlers below wrap onRetry in a
  // function of their own, so the press event isn't passed on to it.
  const common = { variant: 'ghost' as const, color: kvColor.red.main, loading: isLoading, disabled: !onRetry }
  return isSmall ? (
    <IconButton
      {...common}
      size="xs"
      iconName="sync-alert"
      accessibilityLabel={translate('retry')}
      onPress={() => onRetry?.()}
    />
  ) : (
    <Button {...common} startIconName="sync-alert" onPress={() => onRetry?.()}>
      {translate('retry')}
    </Button>
  )
}
