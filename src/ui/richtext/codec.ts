// Rich text is stored as a JSON list of short positional lists, for example
// [["p",[["t","Good header",["b"]]],{"align":"c"}]]. The back end, the web app and the editor page read it too.

export type RichTextAlign = 'left' | 'center' | 'right' | 'justify'
/**
 * "regular" never comes back from storage: it has no code in the tables below, so it is stored as
 * null beside a colour, or not at all, and decodes to a leaf without a size.
 */
export type RichTextSize = 'small' | 'regular' | 'large' | 'huge'

export type RichTextLeaf = {
  type?: undefined
  text: string
  bold?: boolean
  italic?: boolean
  underline?: boolean
  code?: boolean
  strikethrough?: boolean
  color?: string
  backgroundColor?: string
  size?: RichTextSize
}

export type RichTextElement = {
  /** Paragraph, headings, lists and their items, check list, sticker, link and tag. */
  type: 'p' | 'h1' | 'h2' | 'ul' | 'ol' | 'cl' | 'li' | 'svg' | 'a' | 'tag'
  children: RichTextNode[]
  align?: RichTextAlign
  checked?: boolean
  /** The sticker's identifier. */
  svg?: string
  url?: string
  /** The shown text of a link, or the name of a tag. */
  label?: string
}

/** Null stands for a stored node of an unknown kind. */
export type RichTextNode = RichTextElement | RichTextLeaf | null

/**
 * These kinds share one stored shape: kind, children, attributes. Links and tags have shapes of
 * their own and must stay out, as isSerializedBlock goes by this list.
 */
const blockTypes = ['p', 'h1', 'h2', 'ul', 'ol', 'cl', 'li', 'svg'] as const
type BlockType = (typeof blockTypes)[number]

export type SerializedAttributes = { align?: string; on?: 1; svg?: string }
export type SerializedStyle = { c?: string; bg?: string; s?: string | null }
export type SerializedBlock = [type: BlockType, children: SerializedNode[], attributes?: SerializedAttributes]
export type SerializedText = ['t', text: string, marks?: string[], style?: SerializedStyle]
export type SerializedLink = ['a', url: string, label: string]
export type SerializedTag = ['#', label: string]
export type SerializedNode = SerializedBlock | SerializedText | SerializedLink | SerializedTag

/** The JSON text of a list of serialised nodes; empty for an empty document. */
export type SerializedRichText = string

/**
 * The letters are the stored form and serve both directions, so changing one makes text already
 * stored lose that mark.
 */
const marks = { b: 'bold', i: 'italic', u: 'underline', c: 'code', s: 'strikethrough' } as const
const alignCodes: Record<string, string | undefined> = { left: 'l', center: 'c', right: 'r', justify: 'j' }
/**
 * Left has no entry: its code "l" is written, but decodeAlign turns a code that isn't listed here
 * into left.
 */
const aligns: Record<string, RichTextAlign | undefined> = { c: 'center', r: 'right', j: 'justify' }
const sizeCodes: Record<string, string | undefined> = { small: 's', large: 'l', huge: 'h' }
const sizes: Record<string, RichTextSize | undefined> = { s: 'small', l: 'large', h: 'huge' }

/** No editor nests that deep. What lies deeper is dropped, since it would exhaust the stack. */
const deepestLevel = 200

const isList = (value: unknown): value is unknown[] => Array.isArray(value)
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !isList(value)
/**
 * Numbers become text, and other values, null included, become an empty string, so stored or
 * parsed data of the wrong type doesn't throw here.
 */
const toText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '')

/**
 * The guards below look at the first item alone, so the decoders must still check the other
 * positions themselves.
 */
const kindOf = (node: unknown) => (isList(node) ? node[0] : undefined)
export const isSerializedBlock = (node: unknown): node is SerializedBlock =>
  blockTypes.includes(kindOf(node) as BlockType)
export const isSerializedText = (node: unknown): node is SerializedText => kindOf(node) === 't'
export const isSerializedLink = (node: unknown): node is SerializedLink => kindOf(node) === 'a'
export const isSerializedTag = (node: unknown): node is SerializedTag => kindOf(node) === '#'

/** Writes every 16-bit unit from 0x1000 on as an escape: an emoji becomes two. */
export const encodeUnicodeEmoji = (text: string) =>
  text.replace(/[\u1000-\uffff]/g, (unit) => `\\u${unit.charCodeAt(0).toString(16)}`)

export const decodeUnicodeEmoji = (text: string) =>
  text.replace(/\\u([0-9a-f]{4})/gi, (_, code: string) => String.fromCharCode(Number.parseInt(code, 16)))

export const decodeAlign = (code?: unknown): RichTextAlign => aligns[toText(code)] ?? 'left'
export const decodeSize = (code?: unknown) => sizes[toText(code)]

const isElement = (node: RichTextNode): node is RichTextElement => Boolean(node?.type)

const childrenOf = ({ children }: RichTextElement): RichTextNode[] => (isList(children) ? children : [])

const encodeLeaf = (leaf: RichTextLeaf): SerializedText => {
  const { color, backgroundColor, size } = leaf
  const set = Object.entries(marks).flatMap(([letter, mark]) => (leaf[mark] ? [letter] : []))
  const text = encodeUnicodeEmoji(toText(leaf.text))
  const sizeCode = sizeCodes[size ?? '']
  // A regular size alone doesn't call for a style record. Positions are fixed, so with a style the
  // mark list is written even when empty: red text without marks is ["t","Hi",[],{"c":"#ff0000"}],
  // plain text just ["t","Hi"].
  if (color || backgroundColor || sizeCode) {
    const style = {
      ...(color && { c: color }),
      ...(backgroundColor && { bg: backgroundColor }),
      ...(size && { s: sizeCode ?? null }),
    }
    return ['t', text, set, style]
  }
  return set.length ? ['t', text, set] : ['t', text]
}

const encodeAttributes = ({ align, checked, svg }: RichTextElement): SerializedAttributes => {
  const alignCode = alignCodes[align ?? '']
  return { ...(alignCode && { align: alignCode }), ...(checked && { on: 1 }), ...(svg && { svg }) }
}

/** A sticker takes its look from its first child, and shows no text. */
const isPlainSticker = (element: RichTextElement) => {
  const [first] = childrenOf(element)
  const isStyled = first && !isElement(first) && (first.backgroundColor || first.color || first.size)
  return Boolean(element.svg) && !isStyled
}

const encodeNode = (node: RichTextNode, tags: Set<string> | undefined, level: number) => {
  if (!node) return null
  return isElement(node) ? encodeBlock(node, tags, level) : encodeLeaf(node)
}

/** Encodes one element and adds the labels of its tags to the set. */
export const encodeBlock = (element: RichTextElement, tags?: Set<string>, level = 0): SerializedNode => {
  const { type, align, checked, svg, url = '', label = '' } = element
  if (type === 'tag') {
    // The set keeps a repeated label once. Tags are found only while encoding, so those below a
    // cut block or a plain sticker are not collected.
    tags?.add(label)
    return ['#', label]
  }
  if (type === 'a') return ['a', url, label]
  // Levels count from 0 at the root: a block at level 200 is still written, but with no children.
  // The decoder cuts at the same level.
  const isCut = level >= deepestLevel || isPlainSticker(element)
  const children = isCut ? [] : childrenOf(element).map((child) => encodeNode(child, tags, level + 1))
  const block = [type, children]
  if (align || checked || svg) block.push(encodeAttributes(element) as never)
  return block as SerializedBlock
}

/**
 * Null and whitespace are blank; an element never is, so a paragraph that holds only a tag or a
 * link still gets stored.
 */
const isBlank = (node: RichTextNode) => !node || (!isElement(node) && !toText(node.text).trim())

export const encodeRichText = (nodes?: readonly RichTextNode[] | null, tags?: Set<string>): SerializedRichText => {
  if (!isList(nodes)) return ''
  const [first] = nodes
  // The check holds for an empty list too, so a lone paragraph without children is also an empty
  // document, and its alignment goes with it. Two blank paragraphs are stored.
  if (nodes.length === 1 && first && isElement(first) && first.type === 'p' && childrenOf(first).every(isBlank)) {
    return ''
  }
  return JSON.stringify(nodes.map((node) => encodeNode(node, tags, 0)))
}

/**
 * A new object for each call, so that decoded nodes never share a leaf.
 */
const emptyLeaf = (): RichTextLeaf => ({ text: '' })

const decodeText = ([, text, markList, styleRecord]: unknown[]): RichTextLeaf => {
  const set = isList(markList) ? markList : []
  const { c, bg, s } = isRecord(styleRecord) ? styleRecord : {}
  const size = decodeSize(s)
  return {
    text: decodeUnicodeEmoji(toText(text)),
    ...Object.fromEntries(
      Object.entries(marks).flatMap(([letter, mark]) => (set.includes(letter) ? [[mark, true]] : [])),
    ),
    ...(c ? { color: toText(c) } : null),
    ...(bg ? { backgroundColor: toText(bg) } : null),
    ...(size && { size }),
  }
}

const decodeBlock = ([type, content, attributes]: unknown[], level: number): RichTextElement => {
  // A decoded element has at least one child: ["p",[]] becomes a paragraph with an empty leaf, and
  // so does a paragraph at the deepest level.
  const children = isList(content) && level < deepestLevel ? content.map((child) => decodeNode(child, level + 1)) : []
  const { align, on, svg } = isRecord(attributes) ? attributes : {}
  return {
    type: type as BlockType,
    children: children.length ? children : [emptyLeaf()],
    ...(align ? { align: decodeAlign(align) } : null),
    ...(on ? { checked: true } : null),
    ...(svg ? { svg: toText(svg) } : null),
  }
}

const decodeNode = (node: unknown, level: number): RichTextNode => {
  if (isSerializedBlock(node)) return decodeBlock(node, level)
  if (isSerializedText(node)) return decodeText(node)
  if (isSerializedLink(node)) {
    return { type: 'a', url: toText(node[1]), label: toText(node[2]), children: [emptyLeaf()] }
  }
  // An unknown kind yields null instead of being skipped, so the result has as many nodes as the
  // stored list.
  return isSerializedTag(node) ? { type: 'tag', label: toText(node[1]), children: [emptyLeaf()] } : null
}

const parseList = (text: string) => {
  try {
    const parsed: unknown = JSON.parse(text)
    // Valid JSON that isn't a list counts as unparsed, so a note that says just 42 stays text.
    return isList(parsed) ? parsed : null
  } catch {
    return null
  }
}

/** Reads plain text too, such as notes from before there was rich text. */
export const decodeRichText = (text?: SerializedRichText | null): RichTextNode[] => {
  const list = text ? parseList(text) : null
  if (!list) return [{ type: 'p', children: [{ text: decodeUnicodeEmoji(toText(text)) }] }]
  // A single node stored without the outer list starts with its kind, a string: ["p",[["t","Hi"]]]
  // is wrapped and read as a document of one paragraph.
  const nodes = typeof list[0] === 'string' ? [list] : list
  return nodes.map((node) => decodeNode(node, 0))
}
