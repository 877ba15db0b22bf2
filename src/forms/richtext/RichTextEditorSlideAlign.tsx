/*
 * Offers the alignments of a text as a list of actions and sends the chosen one to the web view as
 * a message that toggles a block. It keeps no state: the mark stands at the align it is given, so
 * it moves when the parent passes another.
 */
import { type SendMessageToWebView, WindowMessageTypes } from '#/api/webViewMessages'
import { translate } from '#/i18n/toolkit'
import { SlideActions } from '#/ui/components/SlideActions'
import type { RichTextAlign } from '#/ui/richtext/codec'
import { richTextAligns } from './richTextTools'

type Props = {
  align?: RichTextAlign
  isOpen: boolean
  onClose: () => void
  onSendMessageToWebView: SendMessageToWebView
}

export const RichTextEditorSlideAlign = ({ align: current, isOpen, onClose, onSendMessageToWebView }: Props) => (
  <SlideActions
    isOpen={isOpen}
    onClose={onClose}
    options={richTextAligns.map(({ align, iconName }) => ({
      id: align,
      text: translate(`rich_text.align.${align}`, undefined, align),
      iconName,
      selected: align === current,
      // Sends the message and nothing else; the parent's align isn't changed from here.
      action: () =>
        onSendMessageToWebView({
          type: WindowMessageTypes.sendRichTextToggleBlock,
          data: { ref: null, block: 'align', align },
        }),
    }))}
  />
)
