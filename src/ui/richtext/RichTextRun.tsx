/*
 * Draws the parts of a line as nested Text elements: leaves with their own style, tags, links, and
 * any other element as the run of its children. RichTextRun and RunNode call each other, so
 * elements within elements end up flat in the same line.
 */
import { Text, type TextStyle } from 'react-native'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { getContrastColor } from '#/ui/theme/colors'
import type { RichTextLeaf, RichTextNode } from './codec'
import { getTextSize } from './richTextModel'

type Props = { nodes: readonly RichTextNode[]; defaultColor?: string }

/**
 * Both decorations share one style property, so two separate styles would overwrite each other;
 * the combined value is the only way to show both.
 */
const getDecoration = ({ underline, strikethrough }: RichTextLeaf): TextStyle['textDecorationLine'] => {
  if (underline && strikethrough) return 'underline line-through'
  if (underline) return 'underline'
  return strikethrough ? 'line-through' : undefined
}

const getStyle = (leaf: RichTextLeaf, defaultColor?: string): TextStyle => {
  const { color, backgroundColor, bold, italic } = leaf
  // What isn't set is that of the text around it.
  const style: TextStyle = {
    color: color || (backgroundColor ? getContrastColor(backgroundColor) : defaultColor),
    backgroundColor,
    fontWeight: bold ? '700' : undefined,
    fontStyle: italic ? 'italic' : undefined,
    fontSize: getTextSize(leaf.size),
    textDecorationLine: getDecoration(leaf),
  }
  // An undefined entry is removed altogether: a plain leaf without a default colour ends up with
  // no colour key.
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined))
}

/** Text, links and tags in a row, to be drawn within a text. */
export const RichTextRun = ({ nodes, defaultColor }: Props) =>
  [...nodes.entries()].map(([position, node]) => <RunNode key={position} node={node} defaultColor={defaultColor} />)

/**
 * The order of the checks matters: null first, then leaves, which have no type, and only then the
 * fields that elements have.
 */
const RunNode = ({ node, defaultColor }: { node: RichTextNode; defaultColor?: string }) => {
  if (!node) return null
  const color = defaultColor ? { color: defaultColor } : null
  if (!node.type) return <Text style={getStyle(node, defaultColor)}>{node.text}</Text>
  const { type, url, label, children } = node
  // A tag shows its label and ignores its children; the label "cup" is drawn as #cup.
  if (type === 'tag') return <Text style={[color, { fontWeight: '700' }]}>{`#${label}`}</Text>
  if (type !== 'a') return <RichTextRun nodes={children} defaultColor={defaultColor} />
  // Without an address there is nothing to open, so the link is left out together with its label.
  if (!url) return null
  return (
    <Text
      role="link"
      onPress={() => onPressExternalLink(url, true)}
      style={[color, { textDecorationLine: 'underline' }]}
    >
      {label || url}
    </Text>
  )
}
