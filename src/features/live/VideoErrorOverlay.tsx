/*
 * Draws an error message with a retry button below it. The caller supplies the text, the icon and
 * what a retry does.
 */
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'

type Props = { message: string; retryIconName: string; onRetry: () => void }

/**
 * Fixed instead of taken from the theme, because the text lies over a video.
 */
const white = '#ffffff'

/** Over the picture of a video that can't be played. */
export const VideoErrorOverlay = ({ message, retryIconName, onRetry }: Props) => (
  <>
    <Typography color={white} textAlign="center">
      {message}
    </Typography>
    <IconButton
      variant="ghost"
      color={white}
      iconName={retryIconName}
      accessibilityLabel={translate('retry')}
      onPress={onRetry}
    />
  </>
)
