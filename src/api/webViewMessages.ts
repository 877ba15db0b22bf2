/*
 * Carries JSON messages between the app and the pages in its web views. Outgoing messages are
 * turned into text and posted to the view, with a boolean telling whether that worked. Incoming
 * ones must come from the origin of the expected page and carry a known type before they are
 * handed on. Neither direction throws on a bad message or a failing view: the result is false or
 * null, so callers have to look at it.
 */
import type { PageMessage, PageViewHandle } from '#/platform/pageView'

/** What the app and the pages in its web views tell each other, by the words that go over the wire. */
export const WindowMessageTypes = {
  Navigate: 'navigate',
  Theme: 'theme',
  getAppCommonInit: 'getAppCommonInit',
  sendAppCommonInit: 'sendAppCommonInit',
  sendOpenLinkMessage: 'sendOpenLinkMessage',
  sendFatalError: 'sendFatalError',
  getFatalError: 'getFatalError',
  getPerfBiCtx: 'getPerfbCtx',
  sendPerfBiCtx: 'sendPerfBiCtx',
  openPerfBiDateRangePicker: 'openPerfBiDateRangePicker',
  sendPerfBiDateRange: 'sendPerfBiDateRange',
  openPerfBiPlayerSelect: 'openPerfBiPlayerSelect',
  sendPerfBiPlayerIds: 'sendPerfBiPlayerIds',
  openPerfBiSortSelect: 'openPerfBiSortSelect',
  sendPerfBiSort: 'sendPerfBiSort',
  openPerfBiEntitySheet: 'openPerfBiEntitySheet',
  openPerfBiReportFile: 'openPerfBiReportFile',
  generatePerfBiReport: 'generatePerfBiReport',
  changePerfBiReportStatus: 'changePerfBiReportStatus',
  openPerfBiReportSelect: 'openPerfBiReportSelect',
  openScoutingStatusSelect: 'openScoutingStatusSelect',
  sendScoutingStatus: 'sendScoutingStatus',
  goToPerfBi: 'gotoPerfBi',
  showPerfBiLinkedEntities: 'showPerfBiLinkedEntities',
  showQuestionnaireAnswering: 'showQuestionnaireAnswering',
  openGenericSelectBool: 'openGenericSelectBool',
  sendGenericSelectBool: 'sebdGenericSelectBool',
  openGenericSelect: 'openGenericSelect',
  openGenericSelectMultiple: 'openGenericSelectMultiple',
  sendGenericSelectValue: 'sendGenericSelectValue',
  sendGenericSelectMultipleValues: 'sendGenericSelectMultipleValues',
  openGenericStatusSelect: 'openGenericStatusSelect',
  sendGenericStatus: 'sendGenericStatus',
  getRichTextCtx: 'getRichTextCtx',
  sendRichTextCtx: 'sendRichTextCtx',
  getRichTextContent: 'getRichTextContent',
  sendRichTextContent: 'sendRichTextContent',
  sendRichTextNewTag: 'sendRichTextNewTag',
  sendRichTextTagListMessage: 'sendRichTextTagListMessage',
  sendRichTextBackgroundColor: 'sendRichTextBackgroundColor',
  openRichTextSizeSelect: 'openRichTextSizeSelect',
  sendRichTextSizeSelect: 'sendRichTextSizeSelect',
  openRichTextAlignSelect: 'openRichTextAlignSelect',
  sendRichTextAlignSelect: 'sendRichTextAlignSelect',
  openRichTextColorsSelect: 'openRichTextColorsSelect',
  sendRichTextColorsSelect: 'sendRichTextColorsSelect',
  openRichTextSvgSelect: 'openRichTextSvgSelect',
  openRichTextLink: 'openRichTextLink',
  sendRichTextLink: 'sendRichTextLink',
  sendRichTextSvgSelect: 'sendRichTextSvgSelect',
  sendRichTextToggleMark: 'sendRichTextToggleMark',
  sendRichTextToggleBlock: 'sendRichTextToggleBlock',
  openRichTextState: 'openRichTextState',
  queryRichTextSelectedText: 'queryRichTextSelectedText',
  sendRichTextSelectedText: 'sendRichTextSelectedText',
  sendRichTextClear: 'sendRichTextClear',
} as const
/**
 * The union of the wire values, not of the keys. The two differ in places, as with Navigate and
 * 'navigate', so code should name the constant and not type the word.
 */
export type WindowMessageTypes = (typeof WindowMessageTypes)[keyof typeof WindowMessageTypes]

/**
 * The data is unknown by default, and naming a type for it checks nothing at run time.
 */
export type WebViewMessage<Data = unknown> = { type: WindowMessageTypes; data?: Data }
export type SendMessageToWebView = (message: WebViewMessage) => boolean

/**
 * Built once from the values. The element type is unknown so that a parsed type of whatever kind
 * can be looked up without a cast.
 */
const wireValues = new Set<unknown>(Object.values(WindowMessageTypes))

const getOrigin = (address: string) => {
  try {
    return new URL(address).origin
  } catch {
    return null
  }
}

/** Whether the message reached the view. Nothing tells whether the page has read it. */
export const sendMessageToWebView = (view: PageViewHandle | null | undefined, message: WebViewMessage): boolean => {
  // A view that isn't mounted is an ordinary case, so it is reported as false without a log entry.
  if (!view) return false
  // Covers both steps: JSON.stringify throws on circular data, and the post itself may throw.
  try {
    view.post(JSON.stringify(message))
    return true
  } catch (error) {
    console.debug('message loss', error)
    return false
  }
}

/** The message that a page posted, or null when it isn't one or comes from another page than the view was to show. */
export const transformWebViewMessage = ({ data, url }: PageMessage, pageAddress: string): WebViewMessage | null => {
  const origin = getOrigin(url)
  // The check for a missing origin comes first, because two addresses that can't be parsed would
  // both give null and count as equal.
  if (!origin || origin !== getOrigin(pageAddress)) return null
  try {
    // The text 'null' is valid JSON and parses to null, hence the optional access to the type on
    // the next line.
    const message: Partial<WebViewMessage> | null = JSON.parse(data)
    // Only the type is checked here. Whoever handles the message must check the shape of its data.
    return wireValues.has(message?.type) ? (message as WebViewMessage) : null
  } catch (error) {
    console.debug('message loss', error)
    return null
  }
}
