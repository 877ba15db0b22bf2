/*
 * Draws a decoded rich text document as native views. Blocks walks a list of nodes, Block chooses
 * the element by node type, and whatever runs within a line goes to RichTextRun. Lists call Blocks
 * again for their items, passing down whether they are check lists, while the default colour
 * travels through every level.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import type { RichTextElement, RichTextNode } from './codec'
import { RichTextRun } from './RichTextRun'
import { RitchTxtSvg } from './RitchTxtSvg'
import { getTextSize, type RichTextModel } from './richTextModel'

type Props = {
  value?: RichTextModel | null
  /** The theme's text colour when absent. */
  defaultColor?: string
}

/** Draws a stored text. No native screen edits one. */
export const RichText = ({ value, defaultColor }: Props) =>
  value ? (
    <View>
      <Blocks nodes={value} defaultColor={defaultColor} />
    </View>
  ) : null

type BlocksProps = { nodes: RichTextNode[]; defaultColor?: string; isCheckList?: boolean }

/**
 * A null node is skipped, but the others keep their position as key, so a gap doesn't shift them.
 */
const Blocks = ({ nodes, ...props }: BlocksProps) =>
  [...nodes.entries()].map(([position, node]) => node && <Block key={position} node={node} {...props} />)

type BlockProps = Omit<BlocksProps, 'nodes'> & { node: NonNullable<RichTextNode> }

const Block = ({ node, defaultColor, isCheckList }: BlockProps) => {
  // The run consists of Text elements, so each caller places it inside a Typography.
  const run = (children: RichTextNode[]) => <RichTextRun nodes={children} defaultColor={defaultColor} />
  switch (node.type) {
    // The list itself draws no frame; it only tells its items which mark to show. An item outside
    // any list has no flag and gets the bullet.
    case 'ul':
    case 'ol':
    case 'cl':
      return <Blocks nodes={node.children} defaultColor={defaultColor} isCheckList={node.type === 'cl'} />
    // The children are drawn as one run of text beside the mark, so blocks nested in an item lose
    // their own layout.
    case 'li':
      return (
        <View style={[styles.item, isCheckList && styles.checkItem]}>
          {isCheckList ? (
            <Icon name={node.checked ? 'checkbox-outline' : 'square-outline'} color={defaultColor} />
          ) : (
            <Typography color={defaultColor}>{'• '}</Typography>
          )}
          <Typography color={defaultColor} textAlign={node.align} flex={1}>
            {run(node.children)}
          </Typography>
        </View>
      )
    case 'h1':
    case 'h2':
      return (
        <Typography bold color={defaultColor} fontSize={node.type === 'h1' ? 'xl' : 'md'} role="heading">
          {run(node.children)}
        </Typography>
      )
    // The drawing comes from the node's svg field; its children only supply the style.
    case 'svg':
      return <Sticker node={node} defaultColor={defaultColor} />
    case 'p':
      return (
        <Typography color={defaultColor} textAlign={node.align}>
          {run(node.children)}
        </Typography>
      )
    // Text, tags and links that stand at block level land here and are wrapped, because a run
    // can't stand directly in a View.
    default:
      return <Typography color={defaultColor}>{run([node])}</Typography>
  }
}

/** Its look is that of the text in it. */
const Sticker = ({ node, defaultColor }: { node: RichTextElement; defaultColor?: string }) => {
  // Only a leaf, which has no type, carries colours and size. If the first child is missing, null
  // or an element, the sticker falls back to the defaults.
  const [first] = node.children
  // A chosen colour wins, then one that contrasts with the background, then the default. With a
  // background of #fff and no colour, the sticker gets the contrast to #fff and not the default.
  const { color, backgroundColor, size } = first && !first.type ? first : {}
  return (
    <View style={[styles.sticker, { backgroundColor }]}>
      <RitchTxtSvg
        svgId={node.svg}
        color={color || (backgroundColor ? getContrastColor(backgroundColor) : defaultColor)}
        size={getTextSize(size)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row' },
  checkItem: { alignItems: 'center', gap: 4 },
  sticker: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
})
