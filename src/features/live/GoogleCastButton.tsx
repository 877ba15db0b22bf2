import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { CastButton } from '#/platform/castButton'
import { casting } from '#/platform/casting'
import { IconButton } from '#/ui/components/IconButton'
import { useTheme } from '#/ui/theme/useTheme'

const size = 46

const explain = () =>
  alert('Google Cast', 'Casting is not available in the development client', [{ text: translate('ok') }], {
    cancelable: true,
  })

/** Sends the video to a television. */
export const GoogleCastButton = ({ disabled }: { disabled?: boolean }) => {
  const { textColor } = useTheme()
  if (!CastButton) return null
  // Being disabled also leads here, so a disabled button shows the crossed icon even when casting
  // is available.
  if (disabled || !casting.isAvailable()) {
    return (
      <IconButton
        variant="ghost"
        iconName="cast-off"
        accessibilityLabel="Google Cast"
        disabled={disabled}
        onPress={explain}
      />
    )
  }
  return <CastButton style={{ width: size, height: size, tintColor: textColor }} />
}
