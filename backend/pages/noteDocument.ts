/*
 * Turns the nodes of a rich text into DOM elements for the editor page, and reads such elements
 * back into nodes. Tags, links, stickers, check lists and ticks are kept in data attributes, which
 * the writing half sets and the reading half looks for, so both have to change together. Both
 * directions recurse through nested content. Marks are written as inline styles on a span and read
 * back by climbing from the text to its block.
 */
import { DEFAULT_RITCH_TXT_SVGS } from '#/session/remoteConfiguration/ritchTextSvgs'
import type { RichTextElement, RichTextLeaf, RichTextNode } from '#/ui/richtext/codec'

// Between the editor's document and what a person edits in the page.

export const fontSizes = { small: 'small', regular: 'medium', large: 'x-large', huge: 'xx-large' }

type Marks = Omit<RichTextLeaf, 'text' | 'type'>
type Children = (Node | string)[]

const create = (name: string, data: Record<string, string> = {}, children: Children = []) => {
  const element = document.createElement(name)
  Object.assign(element.dataset, data)
  element.append(...children)
  return element
}

/** Stays whole: the caret can't enter it. */
const createWhole = (name: string, data: Record<string, string>, children: Children) => {
  const element = create(name, data, children)
  element.contentEditable = 'false'
  return element
}

export const createTag = (label: string) => createWhole('span', { tag: label }, [`#${label}`])
/**
 * The element has no href and so leads nowhere by itself; the address lives in data-url. Without a
 * label the address is shown, while the stored label stays empty.
 */
export const createLink = (url: string, label: string) => createWhole('a', { url, label }, [label || url])

export const createSticker = (id: string, look: Marks = {}) => {
  const drawing = DEFAULT_RITCH_TXT_SVGS.find((sticker) => sticker.id === id)
  const shape = create('i')
  // Encoding is needed because quotes and "#" in the drawing would otherwise end or cut the URL.
  shape.style.mask = `url("data:image/svg+xml,${encodeURIComponent(drawing?.svg ?? '')}") center / contain no-repeat`
  // The look is stored as JSON because readBlock takes it from there, not from the styles set
  // below.
  const sticker = createWhole('div', { sticker: id, look: JSON.stringify(look) }, [shape])
  Object.assign(sticker.style, { color: look.color ?? '', backgroundColor: look.backgroundColor ?? '' })
  return sticker
}

const writeText = ({ text, bold, italic, underline, strikethrough, ...look }: RichTextLeaf) => {
  // Both lines share one CSS property, so they are joined: a text with both gets "underline
  // line-through".
  const lines = [underline && 'underline', strikethrough && 'line-through'].filter(Boolean).join(' ')
  const style = {
    fontWeight: bold ? 'bold' : '',
    fontStyle: italic ? 'italic' : '',
    textDecorationLine: lines,
    color: look.color ?? '',
    backgroundColor: look.backgroundColor ?? '',
    fontSize: look.size ? fontSizes[look.size] : '',
  }
  // Text without marks needs no span around it.
  if (!Object.values(style).some(Boolean)) return document.createTextNode(text)
  const span = create('span', {}, [text])
  Object.assign(span.style, style)
  return span
}

const writeNode = (node: RichTextNode): Node[] => {
  if (!node) return []
  // A node without a type is text. Empty text is dropped, so a block that holds nothing else ends
  // up empty and gets its line break in the code below.
  if (!node.type) return node.text ? [writeText(node)] : []
  const { type, label = '', url = '', svg = '', children, align, checked } = node
  if (type === 'tag') return [createTag(label)]
  if (type === 'a') return [createLink(url, label)]
  if (type === 'svg') {
    // A sticker has no text of its own; its colors sit on its first child.
    const { text: _text, type: _type, ...look } = (children[0] ?? {}) as RichTextLeaf
    return [createSticker(svg, look)]
  }
  // "cl" is no HTML element, so a check list is written as a "ul" with data-check, which readBlock
  // turns back.
  const element = create(type === 'cl' ? 'ul' : type, type === 'cl' ? { check: '' } : {}, writeDocument(children))
  if (checked) element.dataset.on = ''
  if (align) element.style.textAlign = align
  // An empty block has no height, and nowhere to put the caret.
  if (!element.hasChildNodes()) element.append(document.createElement('br'))
  return [element]
}

export const writeDocument = (nodes: RichTextNode[]) => nodes.flatMap(writeNode)

const toHex = (color: string) =>
  color.replace(/^rgba?\((\d+), (\d+), (\d+).*$/, (_, ...channels: string[]) => {
    // The browser reports colors as "rgb(255, 0, 128)", which becomes "#ff0080"; the padding keeps
    // the 0 two digits wide. An alpha value is lost, and a color in another notation passes
    // unchanged.
    const digits = channels.slice(0, 3).map((channel) => Number(channel).toString(16).padStart(2, '0'))
    return `#${digits.join('')}`
  })

/**
 * Marks may stand in a style or in a tag such as B or EM, so both are checked. A mark that is off
 * is left out rather than set to false.
 */
const readStyle = ({ tagName, style }: HTMLElement): Marks => {
  const lines = style.textDecorationLine
  // Sizes are recognized only by the exact keywords in fontSizes; other font sizes are dropped.
  const size = (Object.keys(fontSizes) as (keyof typeof fontSizes)[]).find((key) => fontSizes[key] === style.fontSize)
  return {
    ...((style.fontWeight === 'bold' || /^(B|STRONG)$/.test(tagName)) && { bold: true }),
    ...((style.fontStyle === 'italic' || /^(I|EM)$/.test(tagName)) && { italic: true }),
    ...((lines.includes('underline') || tagName === 'U') && { underline: true }),
    ...((lines.includes('line-through') || /^(S|STRIKE)$/.test(tagName)) && { strikethrough: true }),
    ...(style.color && { color: toHex(style.color) }),
    ...(style.backgroundColor && { backgroundColor: toHex(style.backgroundColor) }),
    ...(size && { size }),
  }
}

/**
 * MAIN is among them so that readMarks stops at the editor itself.
 */
const blockNames = /^(P|DIV|H1|H2|UL|OL|LI|MAIN)$/
const isElement = (node: Node | null): node is HTMLElement => node instanceof HTMLElement
const isBlock = (node: Node) => isElement(node) && blockNames.test(node.tagName)

/** How the text at the node looks, block and defaults aside. */
export const readMarks = (node: Node | null): Marks => {
  if (!node || isBlock(node)) return {}
  // The parent's marks come first, so that the innermost element wins where both set a color or
  // size.
  return { ...readMarks(node.parentNode), ...(isElement(node) && readStyle(node)) }
}

const typedTag = /(^|\s)#([\p{L}\p{N}_-]+)/gu

/** A typed "#word" is a tag as well. */
const readText = (text: string, marks: Marks): RichTextNode[] => {
  const nodes: RichTextNode[] = []
  let end = 0
  const addText = (part: string) => part && nodes.push({ text: part, ...marks })
  for (const { index, 0: match, 1: space, 2: label } of text.matchAll(typedTag)) {
    // The pattern also takes the space before the "#", which is given back to the text here. "see
    // #run now" becomes the text "see ", the tag "run" and the text " now". In "a#b" no space
    // precedes the "#", so it stays text.
    addText(text.slice(end, index) + space)
    nodes.push({ type: 'tag', label, children: [{ text: '' }] })
    end = index + match.length
  }
  addText(text.slice(end))
  return nodes
}

const readInline = (node: Node): RichTextNode[] => {
  // Non-breaking spaces, such as the one the editor puts behind an inserted tag, are stored as
  // ordinary ones.
  if (!isElement(node)) return readText((node.textContent ?? '').replace(/\u00a0/g, ' '), readMarks(node))
  const { tag, url, label } = node.dataset
  // Returning before the children are read keeps the shown "#label" from being stored as text too.
  if (tag) return [{ type: 'tag', label: tag, children: [{ text: '' }] }]
  if (url) return [{ type: 'a', url, label, children: [{ text: '' }] }]
  return [...node.childNodes].flatMap(readInline)
}

const withLook = (element: HTMLElement, type: RichTextElement['type'], children: RichTextNode[]): RichTextElement => ({
  type,
  children: children.length > 0 ? children : [{ text: '' }],
  ...(element.style.textAlign && { align: element.style.textAlign as RichTextElement['align'] }),
  ...('on' in element.dataset && { checked: true }),
})

const readBlock = (element: HTMLElement): RichTextNode[] => {
  const { tagName, dataset, childNodes } = element
  // This has to come first: a sticker is a DIV and would otherwise be read as a paragraph.
  if (dataset.sticker) {
    const look = { text: '', ...JSON.parse(dataset.look ?? '{}') }
    return [{ type: 'svg', svg: dataset.sticker, children: [look] }]
  }
  if (tagName === 'UL' || tagName === 'OL') {
    const listType = 'check' in dataset ? 'cl' : (tagName.toLowerCase() as 'ul' | 'ol')
    const items = [...element.querySelectorAll('li')].map((item) => withLook(item, 'li', readInline(item)))
    return [{ type: listType, children: items }]
  }
  // An element that holds blocks is only a wrapper, so its contents take its place.
  if ([...childNodes].some(isBlock)) return readDocument(element)
  const type = tagName === 'H1' || tagName === 'H2' ? (tagName.toLowerCase() as 'h1' | 'h2') : 'p'
  return [withLook(element, type, readInline(element))]
}

/** Text that stands between the blocks becomes a paragraph. */
export const readDocument = (root: HTMLElement): RichTextNode[] => {
  const nodes: RichTextNode[] = []
  let loose: RichTextNode[] = []
  const closeParagraph = () => {
    if (loose.length > 0) nodes.push({ type: 'p', children: loose })
    loose = []
  }
  for (const child of root.childNodes) {
    if (isBlock(child)) {
      // The text gathered so far has to be stored before the block, or the two would swap places.
      closeParagraph()
      nodes.push(...readBlock(child as HTMLElement))
    } else loose.push(...readInline(child))
  }
  closeParagraph()
  return nodes
}
