/*
 * Shows a colour picker in a slide and hands a chosen colour to the parent, then to the web view
 * if there is one, and closes. It keeps no state, so the picker shows the new colour once the
 * parent passes it back.
 */
import { type SendMessageToWebView, WindowMessageTypes } from '#/api/webViewMessages'
import { ColorPicker } from '#/forms/ColorPicker'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { RICH_TEXT_BACKGROUND_COLORS } from './richTextTools'

type Props = {
  backgroundColor?: string | null
  isOpen: boolean
  onClose: () => void
  onChange: (color: string | null) => void
  /**
   * May be left out; onChange alone then carries the colour.
   */
  onSendMessageToWebView?: SendMessageToWebView
}

/** The colour behind a whole text. */
export const RichTextEditorSlideBackgroundColors = (props: Props) => {
  // A missing colour becomes null, the same value that choose reports for no colour.
  const { backgroundColor = null, isOpen, onClose, onChange, onSendMessageToWebView } = props
  // Null takes the same three steps as a colour, so removing the background is reported too.
  const choose = (color: string | null) => {
    onChange(color)
    onSendMessageToWebView?.({ type: WindowMessageTypes.sendRichTextBackgroundColor, data: color })
    onClose()
  }
  return (
    <Slide
      isOpen={isOpen}
      onClose={onClose}
      disabledKeyboardListener
      renderFooter={
        <Button variant="ghost" onPress={onClose}>
          {translate('close')}
        </Button>
      }
    >
      <ColorPicker
        label={translate('note.background_color')}
        colors={RICH_TEXT_BACKGROUND_COLORS}
        value={backgroundColor}
        onChange={choose}
      />
    </Slide>
  )
}
