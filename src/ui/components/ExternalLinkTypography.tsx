/*
 * Draws an underlined text that hands `url` to `onPressExternalLink` when pressed. The remaining
 * props style the text and don't reach the pressable area around it.
 */
import { translate } from '#/i18n/toolkit'
import { onPressExternalLink } from './onPressExternalLink'
import { PressableBase } from './PressableBase'
import { Typography, type TypographyProps } from './Typography'
import { getTouchMargin } from './touchArea'

export type ExternalLinkTypographyProps = Omit<TypographyProps, 'children' | 'onPress'> & {
  /** Without it nothing is drawn. */
  url?: string | null
  label?: string | null
  showLinkInMsg?: boolean
}

/**
 * Only the basis for the touch margin; it doesn't set the height of the text.
 */
const lineHeight = 21

export const ExternalLinkTypography = ({ url, label, showLinkInMsg, ...props }: ExternalLinkTypographyProps) =>
  url ? (
    <PressableBase
      role="link"
      hitSlop={getTouchMargin(lineHeight)}
      onPress={() => onPressExternalLink(url, showLinkInMsg)}
    >
      <Typography underline {...props}>
        {label || translate('open_browser.open_in_browser')}
      </Typography>
    </PressableBase>
  ) : null
