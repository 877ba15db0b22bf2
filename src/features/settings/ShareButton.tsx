/*
 * Draws a share button, or nothing when there is no onShare to call.
 */
import { translate } from '#/i18n/toolkit'
import { IconButton, type IconButtonProps } from '#/ui/components/IconButton'

type Props = { onShare?: (() => void) | null; iconButtonProps?: IconButtonProps }

export const getShareIconName = () => 'share-variant'

/**
 * The extra props come last, so they can replace any default, even the press handler.
 */
export const ShareButton = ({ onShare, iconButtonProps }: Props) =>
  onShare ? (
    <IconButton
      variant="ghost"
      iconName={getShareIconName()}
      accessibilityLabel={translate('share_file.share')}
      onPress={() => onShare()}
      {...iconButtonProps}
    />
  ) : null
