/*
 * Toggles picture in picture for the given player, and is left out where the platform doesn't
 * support it. The icon changes to its outline form while the mode is on.
 */
import { translate } from '#/i18n/toolkit'
import { isPictureInPictureSupported } from '#/platform/video'
import { IconButton, type IconButtonProps } from '#/ui/components/IconButton'
import type { VideoParams } from '#/ui/video/VideoPlayerView'

/**
 * Casting disables the button too, whatever the value of disabled.
 */
type Props = { player: VideoParams; size: IconButtonProps['size']; disabled?: boolean }

/** Not on devices that can't do it. */
export const PictureInPictureButton = ({ player, size, disabled }: Props) =>
  isPictureInPictureSupported() && (
    <IconButton
      variant="ghost"
      size={size}
      iconName={`picture-in-picture-bottom-right${player.isPictureInPicture ? '-outline' : ''}`}
      accessibilityLabel={translate('picture_in_picture')}
      disabled={disabled || player.isChromecasting}
      onPress={player.onTogglePictureInPicture}
    />
  )
