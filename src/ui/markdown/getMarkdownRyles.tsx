/*
 * Maps each kind of markdown token to the native element that shows it. The rules and drawNodes
 * call each other: a rule hands its child tokens back to drawNodes, which looks up the rule for
 * each, and so the whole tree is walked. Presses on links go to the handler that the caller passes
 * in.
 */
import type { MarkedToken, Token } from 'marked'
import { Fragment, type ReactNode } from 'react'
import { Text, View } from 'react-native'
import { isWebAddress } from '#/model/isWebAddress'
import { Image } from '#/ui/components/Image'
import type { MarkdownStyle } from './getMarkdownStyle'

type NodeType = MarkedToken['type']

/** How each kind of node is drawn. */
type MarkdownRules = { [Type in NodeType]?: (token: Extract<MarkedToken, { type: Type }>) => ReactNode }

const isLinkAddress = (address: string) => isWebAddress(address) || /^mailto:/i.test(address)
/**
 * The short form covers both youtube and youtu.be. Without the g flag, test keeps no position
 * between calls, so one shared expression is enough.
 */
const videoHost = /youtu|vimeo/

/**
 * Calls the rules at once, not when React renders, so an error in a rule reaches whoever called
 * this.
 */
export const drawNodes = (rules: MarkdownRules, nodes: Token[]) =>
  nodes.map((node, index) => {
    // A token type without a rule, such as the blank space between blocks, draws nothing. The
    // index will do as key because the list is redrawn as a whole.
    const draw = rules[node.type as NodeType] as ((node: Token) => ReactNode) | undefined
    return <Fragment key={index}>{draw?.(node)}</Fragment>
  })

export const getMarkdownRyles = (styles: MarkdownStyle, onPressUrl: (url: string) => void): MarkdownRules => {
  // The helpers use rules before it is assigned. That works because they run only when a rule is
  // called, after the object is complete.
  const drawInline = (tokens: Token[]) => drawNodes(rules, tokens)
  const drawText = (tokens: Token[]) => <Text style={styles.text}>{drawInline(tokens)}</Text>
  const drawBlocks = (tokens: Token[]) => <View style={styles.blocks}>{drawInline(tokens)}</View>

  const rules: MarkdownRules = {
    paragraph: ({ tokens }) => drawText(tokens),
    // The text of a list's item is a block that holds further nodes.
    text: ({ tokens, text }) => (tokens ? drawText(tokens) : text),
    // The parser gives depths 1 to 6, and each needs a style of that number. The cast hides the
    // names from the compiler, so a missing heading4 would go unnoticed.
    heading: ({ depth, tokens }) => (
      <Text role="heading" aria-level={depth} style={[styles.heading, styles[`heading${depth}` as 'heading1']]}>
        {drawInline(tokens)}
      </Text>
    ),
    strong: ({ tokens }) => <Text style={styles.strong}>{drawInline(tokens)}</Text>,
    em: ({ tokens }) => <Text style={styles.em}>{drawInline(tokens)}</Text>,
    del: ({ tokens }) => <Text style={styles.del}>{drawInline(tokens)}</Text>,
    codespan: ({ text }) => <Text style={styles.inlineCode}>{text}</Text>,
    // The text goes in as it is, so marks within a code block aren't read as markdown.
    code: ({ text }) => <Text style={styles.codeBlock}>{text}</Text>,
    escape: ({ text }) => text,
    br: () => '\n',
    // Markup is shown as it was written.
    html: ({ block, text }) => (block ? <Text style={styles.text}>{text.trim()}</Text> : text),
    // With any other address only the words of the link are drawn, without role or handler:
    // [app](tel:112) leaves "app".
    link: ({ href, tokens }) =>
      isLinkAddress(href) ? (
        <Text role="link" style={styles.link} onPress={() => onPressUrl(href)}>
          {drawInline(tokens)}
        </Text>
      ) : (
        drawInline(tokens)
      ),
    // An address that isn't a web address is never loaded; the alternative text stands in its
    // place. Otherwise that text becomes the accessibility label.
    image: ({ href, text }) =>
      isWebAddress(href) ? (
        <Image
          source={{ uri: href }}
          contentFit="contain"
          accessibilityLabel={text}
          style={videoHost.test(href) ? styles.video : styles.image}
        />
      ) : (
        text
      ),
    hr: () => <View style={styles.hr} />,
    blockquote: ({ tokens }) => (
      <View style={styles.blockQuoteSection}>
        <View style={styles.blockQuoteSectionBar} />
        {drawBlocks(tokens)}
      </View>
    ),
    // The number is the item's position plus one, so a list that starts at 3 in the source is
    // drawn from 1. Items go through drawBlocks since they may hold further lists.
    list: ({ ordered, items }) => (
      <View>
        {items.map(({ tokens }, index) => (
          <View key={index} style={styles.listItem}>
            <Text style={ordered ? styles.listItemNumber : styles.listItemBullet}>
              {ordered ? `${index + 1} . ` : '• '}
            </Text>
            {drawBlocks(tokens)}
          </View>
        ))}
      </View>
    ),
    // Cells line up only because header and rows give each cell the same share of the width. The
    // last row gets an extra style, so that its line doesn't double the frame of the table.
    table: ({ header, rows }) => (
      <View style={styles.table}>
        <View style={styles.tableHeader}>
          {header.map(({ tokens }, column) => (
            <Text key={column} style={styles.tableHeaderCell}>
              {drawInline(tokens)}
            </Text>
          ))}
        </View>
        {rows.map((cells, row) => (
          <View key={row} style={[styles.tableRow, row === rows.length - 1 && styles.tableRowLast]}>
            {cells.map(({ tokens }, column) => (
              <Text key={column} style={styles.tableRowCell}>
                {drawInline(tokens)}
              </Text>
            ))}
          </View>
        ))}
      </View>
    ),
  }
  return rules
}
