/*
 * Offers the sizes of richTextSizes as a sheet of choices, with the one at the page's selection
 * marked. It keeps no state: a press only sends a message, and the mark moves when the owner
 * passes another size.
 */
import { type SendMessageToWebView, WindowMessageTypes } from '#/api/webViewMessages'
import { translate } from '#/i18n/toolkit'
import { SlideActions } from '#/ui/components/SlideActions'
import type { RichTextSize } from '#/ui/richtext/codec'
import { richTextSizes } from './richTextTools'

type Props = {
  size?: RichTextSize
  isOpen: boolean
  onClose: () => void
  onSendMessageToWebView: SendMessageToWebView
}

export const RichTextEditorSlideSizes = ({ size: current, isOpen, onClose, onSendMessageToWebView }: Props) => (
  <SlideActions
    isOpen={isOpen}
    onClose={onClose}
    options={richTextSizes.map((size) => ({
      id: size,
      text: translate(`rich_text.size.${size}`, undefined, size),
      selected: size === current,
      // This is the message of marks like bold, but with a size in place of enabled.
      action: () =>
        onSendMessageToWebView({
          type: WindowMessageTypes.sendRichTextToggleMark,
          data: { ref: null, mark: 'size', size },
        }),
    }))}
  />
)
