/*
 * Lets the surrounding app control a rich text editor by messages. Commands act on the remembered
 * selection and are followed by a report of the state at the caret; other messages set the theme,
 * tags or content, or ask for the selected text. An observer reads the document after changes in
 * the editor and posts it when it differs from what was last known. The setup at the end shows the
 * first content before observing it, then asks the app for its context.
 */
import { WindowMessageTypes as Messages } from '#/api/webViewMessages'
import { decodeRichText } from '#/ui/richtext/codec'
import {
  createLink,
  createSticker,
  createTag,
  type fontSizes,
  readDocument,
  readMarks,
  writeDocument,
} from './noteDocument'

type Link = { url?: string; text?: string }

const editor = document.querySelector('main') as HTMLElement
const suggestions = document.querySelector('#tags') as HTMLElement

const { ReactNativeWebView: app } = window as { ReactNativeWebView?: { postMessage: (text: string) => void } }
const post = (type: string, data?: unknown) => {
  const text = JSON.stringify({ type, data })
  if (app) app.postMessage(text)
  else if (document.referrer) parent.postMessage(text, new URL(document.referrer).origin)
}

let tags: string[] = []
/** The last one within the text: the app's own controls take the focus away. */
let selection: Range | null = null
/**
 * The link that was clicked last. The next setLink replaces it instead of inserting a new one, and
 * then forgets it.
 */
let editedLink: HTMLElement | null = null

const setTheme = (theme: string) => {
  document.documentElement.style.colorScheme = theme
}

const readEditor = () => JSON.stringify(readDocument(editor))
/** What the app knows already. */
let content = readEditor()
const changes = new MutationObserver(() => {
  suggestTags()
  const current = readEditor()
  // Many changes to the elements leave the document the same, and those aren't worth a message.
  if (current === content) return
  content = current
  post(Messages.sendRichTextContent, content)
})
const showContent = (stored?: string) => {
  editor.replaceChildren(...writeDocument(decodeRichText(stored)))
  // Observers are called only after the running code has finished. By then content matches the
  // editor, so what the app has just sent isn't posted back to it.
  content = readEditor()
}

const readSelection = () => {
  const current = document.getSelection()
  // A copy, so that later moves of the caret don't alter it. A selection outside the editor counts
  // as none.
  return current?.rangeCount && editor.contains(current.anchorNode) ? current.getRangeAt(0).cloneRange() : null
}

const restoreSelection = () => {
  // Whoever types on while a message of the app arrives is further than the last event told.
  selection = readSelection() ?? selection
  editor.focus()
  const current = document.getSelection()
  // Nobody has placed the caret yet, so it goes to the end of the text.
  if (!selection) {
    current?.selectAllChildren(editor)
    current?.collapseToEnd()
    return
  }
  current?.removeAllRanges()
  current?.addRange(selection)
}
const run = (command: string, value?: string) => document.execCommand(command, false, value)

/** The browser's own command takes tags and links out of their sentences and makes one block of several. */
const formatBlock = (name: string) => {
  const chosen = document.getSelection()
  if (!chosen?.rangeCount) return
  const range = chosen.getRangeAt(0)
  // Taken before blocks are replaced, because a live range shifts when the nodes around it move.
  const { startContainer, startOffset, endContainer, endOffset } = range
  /** A sentence that is selected as a whole ends where the next one begins. */
  const isOnlyTouched = (block: HTMLElement) => {
    const reached = document.createRange()
    reached.selectNodeContents(block)
    // Only the part of the block up to the end of the selection counts as reached.
    if (block.contains(endContainer)) reached.setEnd(endContainer, endOffset)
    // With the first paragraph selected up to offset 0 of the second, the reached part of the
    // second is empty, so it is left alone. A mere caret is no such case: its block also contains
    // the start, and is formatted.
    return !block.contains(startContainer) && reached.collapsed
  }
  const blocks = [...editor.querySelectorAll<HTMLElement>('p, h1, h2')].filter(
    (block) => range.intersectsNode(block) && !isOnlyTouched(block),
  )
  // The first words stand in no block yet.
  if (blocks.length === 0) {
    run('formatBlock', name)
    return
  }
  const formatted = new Map<Node, Node>()
  for (const block of blocks) {
    const element = document.createElement(name)
    element.style.textAlign = block.style.textAlign
    // The children are moved, not copied, so tags and links stay whole and text nodes that hold
    // the selection remain valid.
    element.append(...block.childNodes)
    block.replaceWith(element)
    formatted.set(block, element)
  }
  // If the selection was anchored on a block itself, its replacement takes over. The offset still
  // fits, since the children kept their order.
  const getPlace = (node: Node) => formatted.get(node) ?? node
  chosen.setBaseAndExtent(getPlace(startContainer), startOffset, getPlace(endContainer), endOffset)
}

const findAround = (selector: string) => {
  const node = selection?.startContainer
  const element = node instanceof HTMLElement ? node : node?.parentElement
  const found = element?.closest<HTMLElement>(selector)
  // closest also climbs past the editor, so a match outside it is discarded.
  return found && editor.contains(found) ? found : null
}

const insert = (element: HTMLElement) => {
  // Callers have to restore the selection first: getRangeAt throws when there is none.
  const range = document.getSelection()?.getRangeAt(0)
  if (!range) return
  range.deleteContents()
  const space = document.createTextNode('\u00a0')
  // Each node goes in at the start of the range, so the space is inserted first and the element
  // then lands before it. The caret ends behind the space, where typing can go on outside the
  // element.
  range.insertNode(space)
  range.insertNode(element)
  document.getSelection()?.collapse(space, 1)
}

const insertBlock = (element: HTMLElement) => {
  // The outermost block around the caret, so a sticker lands after a whole list and not within one
  // of its items.
  const block = findAround('main > *')
  const next = document.createElement('p')
  // The line break gives the new paragraph a height and a place for the caret, which can't enter
  // the sticker.
  next.append(document.createElement('br'))
  if (block) block.after(element, next)
  else editor.append(element, next)
  document.getSelection()?.collapse(next, 0)
}

const aligns = { left: 'justifyLeft', center: 'justifyCenter', right: 'justifyRight', justify: 'justifyFull' }

const toggleBlock = (block: string, align: keyof typeof aligns) => {
  const isCheckList = Boolean(findAround('ul[data-check]'))
  if (block === 'align') run(aligns[align])
  else if (block === 'h1' || block === 'h2') formatBlock(findAround(block) ? 'p' : block)
  else if (block === 'ol') run('insertOrderedList')
  else {
    // True if the list at the caret is already of the chosen kind, and the command then toggles it
    // off. Outside a list the command creates one. Between "ul" and "cl" the list stays as it is
    // and only data-check changes.
    const isWanted = isCheckList === (block === 'cl')
    if (isWanted || !findAround('ul')) run('insertUnorderedList')
    // The command may have rebuilt the elements, and findAround starts from this variable.
    selection = document.getSelection()?.getRangeAt(0) ?? null
    findAround('ul')?.toggleAttribute('data-check', block === 'cl')
  }
}

const toggleMark = (mark: string, size: keyof typeof fontSizes) => {
  // The command takes HTML font sizes from 1 to 7. With styleWithCSS these four come out as small,
  // medium, x-large and xx-large, the keywords that fontSizes knows.
  if (mark === 'size') run('fontSize', { small: '2', regular: '3', large: '5', huge: '6' }[size])
  else run(mark === 'strikethrough' ? 'strikeThrough' : mark)
}

const setColors = (color: string | null, background: string | null) => {
  const { color: oldColor, backgroundColor: oldBackground } = readMarks(selection?.startContainer ?? null)
  // Null stands for the default color. Only a color that differs from the one at the caret is
  // applied.
  if ((oldColor ?? null) !== color) run('foreColor', color ?? 'initial')
  if ((oldBackground ?? null) !== background) run('hiliteColor', background ?? 'transparent')
}

const setLink = ({ url = '', text = '' }: Link) => {
  const link = createLink(url, text)
  if (editedLink) editedLink.replaceWith(link)
  else insert(link)
  editedLink = null
}

const clear = () => {
  // These commands toggle, so each runs only where its list is on; otherwise it would create one.
  for (const list of ['insertUnorderedList', 'insertOrderedList']) if (document.queryCommandState(list)) run(list)
  for (const command of ['removeFormat', 'justifyLeft']) run(command)
  // removeFormat strips inline marks only, so headings are turned into paragraphs separately.
  formatBlock('p')
}

const reportState = () => {
  const { color, backgroundColor, size } = readMarks(selection?.startContainer ?? null)
  // To the browser a check list is an ordinary "ul", so the state below reports "ul" only when it
  // isn't one. Bold is reported as off in headings, whatever the browser says there.
  const [h1, h2, cl] = ['h1', 'h2', 'ul[data-check]'].map((selector) => Boolean(findAround(selector)))
  const isOn = (command: string) => document.queryCommandState(command)
  post(Messages.openRichTextState, {
    h1,
    h2,
    cl,
    ul: !cl && isOn('insertUnorderedList'),
    ol: isOn('insertOrderedList'),
    bold: !h1 && !h2 && isOn('bold'),
    italic: isOn('italic'),
    underline: isOn('underline'),
    strikethrough: isOn('strikeThrough'),
    align: findAround('p, h1, h2, li')?.style.textAlign || 'left',
    size: size ?? 'regular',
    color,
    backgroundColor,
  })
}

/** The "#word" that ends at the caret. */
const findTypedTag = () => {
  const { startContainer: node, startOffset: end = 0 } = selection ?? {}
  if (!(node instanceof Text)) return null
  const [typed, label] = node.data.slice(0, end).match(/#([\p{L}\p{N}_-]*)(\s?)$/u) ?? []
  if (typed === undefined) return null
  // With the caret behind "go #ru", the typed part is "#ru" and the label "ru": 3 is not more than
  // 3, so the tag is still being typed. A space after it makes 4 against 3, and the tag is done.
  return { node, start: end - typed.length, end, label, isDone: typed.length > label.length + 1 }
}

const suggestTags = () => {
  const typed = findTypedTag()
  if (typed?.isDone && typed.label && !tags.includes(typed.label)) {
    // Remembered at once, so that the same word isn't announced again at the next change.
    tags.push(typed.label)
    post(Messages.sendRichTextNewTag, typed.label)
  }
  const found =
    typed && !typed.isDone ? tags.filter((tag) => tag.toLowerCase().startsWith(typed.label.toLowerCase())) : []
  // A lone "#" matches all tags, of which the first eight are offered.
  const buttons = found.slice(0, 8).map((tag) => {
    const button = document.createElement('button')
    button.textContent = `#${tag}`
    button.addEventListener('click', () => {
      restoreSelection()
      // Selects the typed "#word", which insert then deletes and replaces with the tag.
      if (typed) document.getSelection()?.setBaseAndExtent(typed.node, typed.start, typed.node, typed.end)
      insert(createTag(tag))
    })
    return button
  })
  suggestions.replaceChildren(...buttons)
}

/** What the app asks for in the text, by message. */
const commands: Record<string, (data: never) => void> = {
  [Messages.sendRichTextToggleBlock]: ({ block, align }: { block: string; align: never }) => toggleBlock(block, align),
  [Messages.sendRichTextToggleMark]: ({ mark, size }: { mark: string; size: never }) => toggleMark(mark, size),
  [Messages.sendRichTextColorsSelect]: (colors: { selectedColor: string | null; selectedBgColor: string | null }) =>
    setColors(colors.selectedColor, colors.selectedBgColor),
  [Messages.sendRichTextSvgSelect]: ({ svgId }: { svgId: string }) => insertBlock(createSticker(svgId)),
  [Messages.sendRichTextLink]: setLink,
  [Messages.sendRichTextClear]: clear,
}

/** What the app tells the page. */
const news: Record<string, (data: never) => void> = {
  [Messages.Theme]: setTheme,
  [Messages.sendRichTextCtx]: (context: {
    content?: string
    tags?: string[]
    theme: string
    backgroundColor?: string
  }) => {
    setTheme(context.theme)
    tags = context.tags ?? []
    document.documentElement.style.backgroundColor = context.backgroundColor ?? ''
    showContent(context.content)
  },
  [Messages.sendRichTextTagListMessage]: (list: string[]) => {
    tags = [...list]
  },
  [Messages.sendRichTextBackgroundColor]: (color: string | null) => {
    document.documentElement.style.backgroundColor = color ?? ''
  },
  [Messages.sendRichTextContent]: (content: string) =>
    editor.replaceChildren(...writeDocument(decodeRichText(content))),
  [Messages.queryRichTextSelectedText]: () =>
    post(Messages.sendRichTextSelectedText, { url: '', text: selection?.toString() ?? '' }),
}

window.addEventListener('message', ({ source, data }) => {
  if (source !== window && source !== parent) return
  // A type that isn't listed is ignored. News is handled without moving the caret; only commands
  // need the selection restored first and the state reported afterwards.
  news[data?.type]?.(data.data as never)
  const command = commands[data?.type]
  if (!command) return
  restoreSelection()
  command(data.data as never)
  reportState()
})

document.addEventListener('selectionchange', () => {
  const current = readSelection()
  // When the focus leaves the editor, the last selection within it is kept for the next command.
  if (!current) return
  selection = current
  reportState()
  suggestTags()
})

editor.addEventListener('paste', (event) => {
  event.preventDefault()
  // Pasting as plain text keeps foreign markup out of the document.
  run('insertText', event.clipboardData?.getData('text/plain'))
})

// A click on a link asks the app to edit it. In a check list, a click to the left of the item's
// own box, where offsetX is negative, sets or removes its tick; a click on the text only places
// the caret.
editor.addEventListener('click', ({ target, offsetX }) => {
  if (!(target instanceof HTMLElement)) return
  const link = target.closest<HTMLElement>('[data-url]')
  if (link) {
    editedLink = link
    post(Messages.openRichTextLink, { url: link.dataset.url, text: link.dataset.label })
  } else if (target.matches('[data-check] li') && offsetX < 0) target.toggleAttribute('data-on')
})

setTheme(new URLSearchParams(location.search).get('theme') ?? 'light dark')
// Enter then starts a "p", the block that formatBlock looks for, rather than a "div".
run('defaultParagraphSeparator', 'p')
// Colors and sizes have to arrive as inline styles, since readMarks doesn't look at attributes of
// font elements.
run('styleWithCSS', 'true')
showContent()
// Attributes are watched too, because alignment and ticks change nothing else.
changes.observe(editor, { subtree: true, childList: true, characterData: true, attributes: true })
post(Messages.getRichTextCtx)
