/*
 * Lets the colours of a text and its background be picked in one slide and sends both to the web
 * view with each choice. The choice is kept here, so the pickers show it at once, until other
 * colours come in through the props and replace it. Choosing doesn't close the slide, so both
 * colours can be set in one go.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { type SendMessageToWebView, WindowMessageTypes } from '#/api/webViewMessages'
import { ColorPicker } from '#/forms/ColorPicker'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { RICH_TEXT_COLORS } from './richTextTools'

type Colors = { color: string | null; backgroundColor: string | null }
type Props = Colors & { isOpen: boolean; onClose: () => void; onSendMessageToWebView: SendMessageToWebView }

/** The colours of the selected text and of what lies behind it. */
export const RichTextEditorSlideColors = ({
  isOpen,
  onClose,
  onSendMessageToWebView,
  color,
  backgroundColor,
}: Props) => {
  const [chosen, setChosen] = useState<Colors>({ color, backgroundColor })
  // The props as last taken over. Comparing them with the chosen colours instead would undo a
  // choice at the next render, before the props have caught up.
  const [followed, setFollowed] = useState<Colors>({ color, backgroundColor })
  // React allows a component to set its own state while it renders and then renders it again at
  // once. The first call makes the condition false for that second pass; without it the renders
  // would never end.
  if (followed.color !== color || followed.backgroundColor !== backgroundColor) {
    setFollowed({ color, backgroundColor })
    setChosen({ color, backgroundColor })
  }
  const choose = (change: Partial<Colors>) => {
    // The message needs both colours, so the untouched one comes from the last choice: with red
    // text chosen, picking a yellow background sends red and yellow. A null in the change wins
    // over the old colour and clears it.
    const colors = { ...chosen, ...change }
    setChosen(colors)
    onSendMessageToWebView({
      type: WindowMessageTypes.sendRichTextColorsSelect,
      data: { ref: null, selectedColor: colors.color, selectedBgColor: colors.backgroundColor },
    })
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
      <View style={{ gap: THEME_SPACING_2 }}>
        <ColorPicker
          label={translate('note.text_color')}
          colors={RICH_TEXT_COLORS}
          value={chosen.color}
          onChange={(next) => choose({ color: next })}
        />
        <ColorPicker
          label={translate('note.background_color')}
          colors={RICH_TEXT_COLORS}
          value={chosen.backgroundColor}
          onChange={(next) => choose({ backgroundColor: next })}
        />
      </View>
    </Slide>
  )
}
