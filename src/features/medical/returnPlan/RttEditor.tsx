/*
 * Edits one cell of the plan in a web view that holds the rich text. The store keeps the content,
 * the colour and whether something is unsaved; the web view reports edits through callbacks, and
 * messages sent through the ref carry changes the other way. The web view is mounted only after
 * onInit has ended without an error, because its first content comes from the state.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RttCell } from '#/api/services/medical'
import { type SendMessageToWebView, WindowMessageTypes } from '#/api/webViewMessages'
import { useMedical } from '#/club/medical/MedicalContext'
import { RichTextEditorSlideBackgroundColors } from '#/forms/richtext/RichTextEditorSlideBackgroundColors'
import { RichTextWebView, type RichTextWebViewHandle } from '#/forms/richtext/RichTextWebView'
import { useAskBeforeLeaving } from '#/forms/useAskBeforeLeaving'
import { MinorAppFeature } from '#/model/enums'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Spinner } from '#/ui/components/Spinner'
import { useTheme } from '#/ui/theme/useTheme'
import { RttEditorBar } from './RttEditorBar'
import { configRttEditor, type RttEditorInputs } from './rttEditorStore'

/** Writes what is planned for one day in one category. */
export const RttEditor = (inputs: RttEditorInputs) => {
  const { dao, accountSubscriptionId, locale, sportId, isQA } = useSdk()
  // The copied cell lives in the medical context and not in this editor's store, so it can be
  // pasted into another day or category.
  const { copyContent, onCopyContent } = useMedical(({ copyContent, onCopyContent }) => ({
    copyContent,
    onCopyContent,
  }))
  const { isDark } = useTheme()
  const editor = useRef<RichTextWebViewHandle>(null)
  const { state, actions, loadingMap, errorMap } = useLocalStore(configRttEditor, {
    ...inputs,
    dao,
    accountSubscriptionId,
  })
  // The web view is given the colour of rawCell, while the colour choice and copying use
  // backgroundColor from the state.
  const { rawCell, content, backgroundColor } = state
  const isSaving = Boolean(loadingMap.onSave)
  // A save may still fail.
  useAskBeforeLeaving(state.isDirty || isSaving)
  const theme = isDark ? 'dark' : 'light'
  // Gives false while no web view is attached, so the caller can tell that the message went
  // nowhere.
  const send: SendMessageToWebView = (message) => editor.current?.onSendMessageToWebView(message) ?? false

  // The early returns stand below all hooks, since React needs the same hooks in the same order on
  // each render.
  if (loadingMap.onInit) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  if (errorMap.onInit) return <ErrorComponent isSmall onReload={() => actions.onInit()} />

  // What the web view starts from. Without a stored cell the colour is undefined.
  const onInitRttContext = async () => ({
    theme,
    locale,
    content: state.content,
    backgroundColor: rawCell?.backgroundColor,
    disabledCreateTags: true,
  })
  // The web view and the store each hold the content, so a paste must reach both; otherwise the
  // screen and what is saved would differ. A cell without a colour sends an explicit null.
  const paste = (cell: RttCell) => {
    send({ type: WindowMessageTypes.sendRichTextContent, data: cell.content })
    send({ type: WindowMessageTypes.sendRichTextBackgroundColor, data: cell.backgroundColor ?? null })
    actions.onPasteContent(cell)
  }
  // Copying takes the content and colour from the state, unsaved changes included. Pasting is
  // offered only if the copied cell has content. One action both opens and closes the colour
  // choice, which is why the bar and onClose share it.
  return (
    <View style={styles.screen}>
      <RttEditorBar
        isDirty={state.isDirty}
        isSaving={isSaving}
        onChooseColor={actions.onOpenHideSlideBgColors}
        onCopy={() => onCopyContent({ content, backgroundColor })}
        onPaste={copyContent?.content ? () => paste(copyContent) : undefined}
        onSave={actions.onSave}
      />
      <FeatureUpdater featureId={MinorAppFeature.RichTextEditor}>
        <RichTextWebView
          ref={editor}
          isToolbarBottom
          isQA={isQA}
          commonAppCtx={{ theme, baseGatewayUri: dao.baseUri, accountSubscriptionId, locale, sportId }}
          isInitialize={state.isInitialize}
          onSetInitialize={actions.onSetInitialize}
          onInitContext={onInitRttContext}
          onContentChange={actions.onContentChange}
          backgroundColor={rawCell?.backgroundColor ?? undefined}
        />
      </FeatureUpdater>
      <RichTextEditorSlideBackgroundColors
        isOpen={state.showSlideBgColors}
        backgroundColor={state.backgroundColor}
        onClose={actions.onOpenHideSlideBgColors}
        onChange={actions.onBackgroundColorChange}
        onSendMessageToWebView={send}
      />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
