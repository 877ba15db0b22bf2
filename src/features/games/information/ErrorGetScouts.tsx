/*
 * Offers another try at loading the scouts, as a labelled button or, where space is short, as a
 * bare icon, and shows in both forms when a try is running.
 */
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { kvColor } from '#/ui/theme/kvColor'

type Props = { isSmall?: boolean; isLoading?: boolean; onRetry: () => void }

const color = kvColor.red.main

/** Nobody knows whom to send, since the scouts could not be loaded. */
export const ErrorGetScouts = ({ isSmall, isLoading, onRetry }: Props) => {
  const label = translate('game.retry_get_scouts')
  if (!isSmall) {
    return (
      <Button
        variant="outlined"
        borderRadius="full"
        color={color}
        startIconName="reload-alert"
        loading={isLoading}
        onPress={onRetry}
      >
        {label}
      </Button>
    )
  }
  // The spinner takes the place of the icon, so a second press is impossible while loading.
  if (isLoading) return <Spinner color={color} />
  // The icon has no text, so the label is given to screen readers, and hitSlop widens the small
  // target.
  return (
    <Touchable onPress={onRetry} hitSlop={20} aria-label={label}>
      <Icon name="reload-alert" color={color} />
    </Touchable>
  )
}
