/*
 * Hosts the note editor's web page and carries messages between it, the native toolbar, the link
 * dialog and the owner. What the page posts is parsed in receive and sorted in handle, which sets
 * local state or calls the owner; messages to the page leave through send. The page asks for its
 * content itself, while the theme and the app context are pushed once it has loaded and again when
 * they change.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import {
  WindowMessageTypes as Messages,
  type SendMessageToWebView,
  sendMessageToWebView,
  transformWebViewMessage,
  type WebViewMessage,
} from '#/api/webViewMessages'
import { translate } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { type PageMessage, PageView, type PageViewHandle } from '#/platform/pageView'
import { settings } from '#/settings'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { Spinner } from '#/ui/components/Spinner'
import { useKeyboardHeight } from '#/ui/components/useKeyboardHeight'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { RichTextState } from './richTextTools'
import { type RichTextLink, ScoutingNoteEditorSlideLink } from './ScoutingNoteEditorSlideLink'
import { ScoutingNoteEditorToolbar } from './ScoutingNoteEditorToolbar'

export type CommonAppContext = {
  theme: 'dark' | 'light'
  baseGatewayUri: string
  accountSubscriptionId: string | null
  locale: string
  sportId?: string | null
}

/**
 * Lets the owner reload the page, send to it, or hand in a parsed message that is then treated
 * like one from the page.
 */
export type RichTextWebViewHandle = {
  onRefresh: () => void
  onHandleWindowMessageData: (message: WebViewMessage) => void
  onSendMessageToWebView: SendMessageToWebView
}

type Props = {
  ref?: Ref<RichTextWebViewHandle>
  commonAppCtx: CommonAppContext
  /** All that the editor can offer. */
  tags?: string[]
  /** The page is loaded. The owner keeps it. */
  isInitialize: boolean
  /**
   * Called with false at each start of loading and with true at its end, so the owner must pass
   * the value back as isInitialize for the context to be sent.
   */
  onSetInitialize: (isInitialize: boolean) => void
  /** What the page begins with. */
  onInitContext: () => Promise<unknown>
  /** Gets the page's document as JSON text at each change. */
  onContentChange: (content: string) => void
  onAddTag?: (tag: string) => void
  isToolbarBottom: boolean
  backgroundColor?: string
  isQA?: boolean
}

/** The editor of rich texts: a page of the club's, with the app's own controls around it. */
export const RichTextWebView = ({ ref, commonAppCtx, tags, isInitialize, isToolbarBottom, ...props }: Props) => {
  const { background, isDark } = useTheme()
  const page = useRef<PageViewHandle>(null)
  const [toolbarState, setToolbarState] = useState<RichTextState | null>(null)
  const [link, setLink] = useState<RichTextLink | null>(null)
  const keyboardHeight = useKeyboardHeight()
  const theme = isDark ? 'dark' : 'light'
  // The theme is part of the address, so a switch between dark and light changes the url as well
  // as sending a Theme message.
  const url = `${props.isQA ? settings.webPagesUriQa : settings.webPagesUriProd}/note-editor?theme=${theme}`
  const backgroundColor = props.backgroundColor ?? background.default

  // Sending a link also closes the link dialog, whether the dialog or the owner, through the ref,
  // sends it.
  const send: SendMessageToWebView = (message) => {
    const isSent = sendMessageToWebView(page.current, message)
    if (message.type === Messages.sendRichTextLink) setLink(null)
    return isSent
  }
  const answerContext = async () => {
    // A rejected promise is turned into null, and without data no context is sent.
    const data = await props.onInitContext().catch(() => null)
    if (data) send({ type: Messages.sendRichTextCtx, data })
  }
  const handle = ({ type, data }: WebViewMessage) => {
    switch (type) {
      case Messages.getRichTextCtx:
        answerContext()
        return
      case Messages.openRichTextState:
        return setToolbarState(data as RichTextState)
      case Messages.sendOpenLinkMessage:
        return onPressExternalLink(String(data), true)
      case Messages.sendRichTextContent:
        return props.onContentChange(String(data))
      case Messages.sendRichTextNewTag:
        return props.onAddTag?.(String(data))
      // Both messages open the link dialog with what they carry, and null closes it. Data without
      // a url makes it a dialog for adding a link.
      case Messages.openRichTextLink:
      case Messages.sendRichTextSelectedText:
        return setLink(data as RichTextLink | null)
    }
  }
  const receive = (event: PageMessage) => {
    const message = transformWebViewMessage(event, url)
    if (message) handle(message)
  }
  // Without a dependency list the handle is rebuilt after each render, so the owner's calls reach
  // functions that see the current props.
  useImperativeHandle(ref, () => ({
    onRefresh: () => page.current?.reload(),
    onHandleWindowMessageData: handle,
    onSendMessageToWebView: send,
  }))

  // An effect event reads the newest values without being a dependency itself.
  const sendAppContext = useEffectEvent(() => {
    send({ type: Messages.Theme, data: theme })
    send({ type: Messages.sendAppCommonInit, data: commonAppCtx })
  })
  // A reload turns isInitialize off and on again, so the newly loaded page gets its context too.
  // commonAppCtx is compared by identity: an owner that builds it at each render would have it
  // sent each time.
  useEffect(() => {
    if (isInitialize) sendAppContext()
  }, [isInitialize, commonAppCtx, theme])

  // The page gets the first tags with its context.
  const sendTags = useEffectEvent(() => {
    if (isInitialize) send({ type: Messages.sendRichTextTagListMessage, data: tags ?? [] })
  })
  // Only a change of the list counts here. The end of loading doesn't send tags, and a missing
  // list is sent as an empty one.
  useEffect(() => sendTags(), [tags])

  const cover = [styles.cover, { backgroundColor }]
  const toolbar = (
    <ScoutingNoteEditorToolbar
      toolbarState={toolbarState}
      isToolbarBottom={isToolbarBottom}
      onSendMessageToWebView={send}
    />
  )
  // The padding of the keyboard's height keeps the page and a toolbar at the bottom above the
  // keyboard.
  return (
    <View style={[styles.fill, { backgroundColor, paddingBottom: keyboardHeight }]}>
      {!isToolbarBottom && toolbar}
      <View style={styles.fill}>
        <PageView
          ref={page}
          url={url}
          backgroundColor={backgroundColor}
          onMessage={receive}
          onLoadStart={() => props.onSetInitialize(false)}
          onLoadEnd={() => props.onSetInitialize(true)}
          renderLoading={() => (
            <CenterView style={cover}>
              <Spinner />
            </CenterView>
          )}
          renderError={() => (
            <View style={[cover, styles.error]}>
              <ErrorComponent message={translate('note.error_web_view')} onReload={() => page.current?.reload()} />
            </View>
          )}
        />
      </View>
      {isToolbarBottom && toolbar}
      {link && (
        <ScoutingNoteEditorSlideLink
          link={link}
          onSave={(data) => send({ type: Messages.sendRichTextLink, data })}
          onClose={() => setLink(null)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill },
  error: { padding: VIEW_SPACING },
})
