/*
 * Shows an underlined link that takes the user to a video conference outside the app. The typed
 * text is examined on the press, not while rendering, so an unusable address still shows a link
 * and is reported only when somebody follows it.
 */
import { translate } from '#/i18n/toolkit'
import { notifyError } from '#/navigation/toasts'
import { Icon } from '#/ui/components/Icon'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { findWebAddress } from './findWebAddress'

/** Leads to a conference whose address somebody else has typed. */
export const VideoConferenceLink = ({ address }: { address: string }) => {
  const open = () => {
    // What opens is the address found in the text, not the text itself.
    const webAddress = findWebAddress(address)
    if (webAddress) onPressExternalLink(webAddress, true)
    else notifyError(translate('errors.open_link'))
  }
  return (
    <Touchable role="link" onPress={open} style={CENTER_ROW}>
      <Icon name="link" size={18} />
      <Typography underline marginLeft={THEME_SPACING}>
        {translate('participate')}
      </Typography>
    </Touchable>
  )
}
