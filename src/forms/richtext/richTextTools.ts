/*
 * Holds the choices that the editor offers and turns the state told by the page into the toolbar's
 * buttons. getRichTextTools keeps nothing between calls: it builds the messages and translated
 * labels anew from the state it gets, so a button's message fits the state it was drawn with. The
 * toolbar sends these messages or opens the sheet that a tool names.
 */
import { WindowMessageTypes as Messages, type WebViewMessage } from '#/api/webViewMessages'
import { translate } from '#/i18n/toolkit'
import type { RichTextAlign, RichTextSize } from '#/ui/richtext/codec'

/** How the text at the page's selection looks. What is missing is off. */
export type RichTextState = {
  align?: RichTextAlign
  size?: RichTextSize
  color?: string | null
  backgroundColor?: string | null
} & Partial<Record<ToggledBlock | ToggledMark, boolean>>

/**
 * Each name is at once a key of RichTextState, the name sent to the page and the end of a
 * translation key, so a new one needs all three.
 */
type ToggledBlock = 'h1' | 'h2' | 'ul' | 'ol' | 'cl'
type ToggledMark = 'bold' | 'italic' | 'underline' | 'strikethrough'

/**
 * A name here needs a sheet in the toolbar that opens on it.
 */
export type RichTextSheet = 'size' | 'colors' | 'align' | 'stickers'

/** A button of the toolbar sends a message or opens a sheet. */
export type RichTextTool = {
  iconName: string
  /** For screen readers. */
  label: string
  /**
   * Left undefined for tools that are never on or off, such as those that open a sheet.
   */
  isActive?: boolean
  message?: WebViewMessage
  sheet?: RichTextSheet
}

export const RICH_TEXT_COLORS = [
  '#000',
  '#fff',
  '#d32f2f',
  '#f57c00',
  '#fbc02d',
  '#689f38',
  '#00796b',
  '#1976d2',
  '#7b1fa2',
]

export const RICH_TEXT_BACKGROUND_COLORS = [
  '#d7fed1',
  '#fffacc',
  '#ffebba',
  '#ffb2b2',
  '#ccf6f5',
  '#a5d8d8',
  '#6dc9c9',
  '#ffcfdd',
  '#ffd5bd',
  '#e8def7',
]

/**
 * In the order of the sheet. Each size also ends a translation key under rich_text.size.
 */
export const richTextSizes: RichTextSize[] = ['small', 'regular', 'large', 'huge']

/**
 * The first entry gives the toolbar's icon when the alignment is unknown, so its place matters.
 */
export const richTextAligns: { align: RichTextAlign; iconName: string }[] = [
  { align: 'left', iconName: 'format-align-left' },
  { align: 'center', iconName: 'format-align-center' },
  { align: 'right', iconName: 'format-align-right' },
  { align: 'justify', iconName: 'format-align-justify' },
]

/** As they are offered; the drawings are those of the stickers in texts. */
export const richTextStickerIds =
  'activation team indiv rehab stren physio phy_test recovery prevention field run swim bath bike ball course_tapis1 wattbike speed care player_ball work_exo'.split(
    ' ',
  )

/** The toolbar in groups. */
export const getRichTextTools = (state: RichTextState | null): RichTextTool[][] => {
  // A block is sent by name alone, without the wanted state that a mark carries.
  const block = (name: ToggledBlock, iconName: string): RichTextTool => ({
    iconName,
    label: translate(`rich_text.tools.${name}`),
    isActive: state?.[name],
    message: { type: Messages.sendRichTextToggleBlock, data: { block: name, ref: null } },
  })
  // The message says what the mark should become, the opposite of what is shown: with { bold: true
  // } the bold button sends enabled false, and with a null state it sends true.
  const mark = (name: ToggledMark, iconName: string): RichTextTool => ({
    iconName,
    label: translate(`rich_text.tools.${name}`),
    isActive: state?.[name],
    message: { type: Messages.sendRichTextToggleMark, data: { mark: name, ref: null, enabled: !state?.[name] } },
  })
  // The button shows the current alignment: 'center' gives format-align-center, while a null state
  // or a missing align falls back to format-align-left.
  const { iconName: alignIcon } = richTextAligns.find(({ align }) => align === state?.align) ?? richTextAligns[0]
  // The toolbar draws a separator between groups and uses the icon names as keys, so an icon may
  // occur only once within a group.
  return [
    [
      block('h1', 'format-header-1'),
      block('h2', 'format-header-2'),
      { iconName: 'format-size', label: translate('rich_text.tools.size'), sheet: 'size' },
    ],
    [
      mark('bold', 'format-bold'),
      mark('italic', 'format-italic'),
      mark('underline', 'format-underline'),
      mark('strikethrough', 'format-strikethrough-variant'),
      { iconName: 'palette-outline', label: translate('note.text_color'), sheet: 'colors' },
    ],
    [
      { iconName: alignIcon, label: translate('rich_text.tools.align'), sheet: 'align' },
      block('ul', 'format-list-bulleted'),
      block('ol', 'format-list-numbered'),
      block('cl', 'format-list-checks'),
    ],
    [
      { iconName: 'sticker-emoji', label: translate('rich_text.tools.sticker'), sheet: 'stickers' },
      { iconName: 'link', label: translate('add_link'), message: { type: Messages.queryRichTextSelectedText } },
      {
        iconName: 'format-clear',
        label: translate('rich_text.tools.clear'),
        message: { type: Messages.sendRichTextClear },
      },
    ],
  ]
}
