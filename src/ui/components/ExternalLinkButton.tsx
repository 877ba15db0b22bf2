/*
 * Draws a button that hands `url` to `onPressExternalLink`. An empty label gives way to a
 * translated one, and an `onPress` among the props replaces the opening of the link.
 */
import { translate } from '#/i18n/toolkit'
import { Button, type ButtonProps } from './Button'
import { onPressExternalLink } from './onPressExternalLink'

export type ExternalLinkButtonProps = Omit<ButtonProps, 'children'> & {
  /** Without it nothing is drawn. */
  url?: string | null
  label?: string | null
  showLinkInMsg?: boolean
}

export const ExternalLinkButton = ({ url, label, showLinkInMsg, ...props }: ExternalLinkButtonProps) =>
  url ? (
    <Button onPress={() => onPressExternalLink(url, showLinkInMsg)} {...props}>
      {label || translate('open_browser.open_in_browser')}
    </Button>
  ) : null
