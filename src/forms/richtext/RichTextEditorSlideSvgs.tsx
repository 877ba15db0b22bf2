/*
 * Shows the stickers in a grid; a press sends the sticker's id to the page and closes the sheet.
 * The drawings come through the parse context, whose loading and error entries decide whether a
 * spinner, an error with a reload or the grid is shown.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { type SendMessageToWebView, WindowMessageTypes } from '#/api/webViewMessages'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useParseContext } from '#/session/ParseContext'
import { noOp } from '#/session/PreferenceManager'
import { Slide } from '#/ui/components/Slide'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { RitchTxtSvg } from '#/ui/richtext/RitchTxtSvg'
import { useTheme } from '#/ui/theme/useTheme'
import { richTextStickerIds } from './richTextTools'

type Props = { isOpen: boolean; onClose: () => void; onSendMessageToWebView: SendMessageToWebView }

/** The stickers that a text can hold. */
export const RichTextEditorSlideSvgs = ({ isOpen, onClose, onSendMessageToWebView }: Props) => {
  const { onLazyGetRitchTextSvgs, loadingMap, errorMap } = useParseContext()
  const { textColor } = useTheme()
  // The rejection is dropped because the render reads the failure from errorMap.
  const load = () => onLazyGetRitchTextSvgs().catch(noOp)
  // Asks for the drawings on mount, even while the sheet is closed. It doesn't use load, which is
  // new at each render and as a dependency would run the effect each time.
  useEffect(() => {
    onLazyGetRitchTextSvgs().catch(noOp)
  }, [onLazyGetRitchTextSvgs])

  const choose = (svgId: string) => {
    onSendMessageToWebView({ type: WindowMessageTypes.sendRichTextSvgSelect, data: { ref: null, svgId } })
    onClose()
  }
  const renderContent = () => {
    if (loadingMap.onLazyGetRitchTextSvgs) {
      return (
        <CenterView>
          <Spinner />
        </CenterView>
      )
    }
    if (errorMap.onLazyGetRitchTextSvgs) return <ErrorComponent isSmall disabledBackground onReload={load} />
    return (
      <View style={styles.grid}>
        {richTextStickerIds.map((svgId) => (
          <Touchable key={svgId} aria-label={svgId} onPress={() => choose(svgId)} style={styles.cell}>
            <RitchTxtSvg svgId={svgId} size={stickerSize} color={textColor} />
          </Touchable>
        ))}
      </View>
    )
  }
  return (
    <Slide isOpen={isOpen} onClose={onClose} disabledKeyboardListener>
      {renderContent()}
    </Slide>
  )
}

/**
 * With its margins a cell takes 35 + 2 * 8 = 51 points each way.
 */
const stickerSize = 35

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  cell: { width: stickerSize, height: stickerSize, margin: 8 },
})
