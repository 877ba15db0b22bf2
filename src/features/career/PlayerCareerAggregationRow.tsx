/*
 * Draws one node of a career tree and, through itself, the nodes below it. The name on the left
 * opens or closes the children, or hands on the games of a node that has none, while the figures
 * on the right open a slide with more detail. Each row keeps its own state for both. In a widget
 * the tree isn't unfolded: a row names its first child and counts the others.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSdk } from '#/session/SdkContext'
import { Chip } from '#/ui/components/Chip'
import { Collapse } from '#/ui/components/Collapse'
import { Divider } from '#/ui/components/Divider'
import { Icon } from '#/ui/components/Icon'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getCareerColumns } from './careerColumns'
import type { CareerMaps } from './careerMaps'
import type { CareerNode } from './careerTree'
import { getAggregationDisplay } from './getAggregationDisplay'
import { PlayerCareerAggregationRowSlide } from './PlayerCareerAggregationRowSlide'

type Props = {
  /**
   * The id must be unique among its siblings, as it serves as the key of the row.
   */
  node: CareerNode
  maps: CareerMaps
  /** 0 for the first level. */
  depth?: number
  isWidget: boolean
  /**
   * The last row among its siblings leaves out the divider below it.
   */
  isLast: boolean
  onPressGames: (gameIds: string[]) => void
}

/** Large text shrinks so far before it is cut. */
const smallestScale = 0.6

/** One line of a career, and what it consists of below it. */
export const PlayerCareerAggregationRow = ({ node, maps, depth = 0, isWidget, isLast, onPressGames }: Props) => {
  const { sportId } = useSdk()
  const { background } = useTheme()
  // A leaf has no children list, so the empty default lets the length checks below work for it
  // too.
  const { children = [], gameIds, stats } = node
  const isTop = depth === 0
  // In a widget this is false even for a node with children, so nested rows aren't rendered there
  // at all.
  const canOpen = children.length > 0 && !isWidget
  // Only the starting value depends on the depth: the first level begins open and deeper ones
  // closed, so a career first shows two levels. Later renders keep what the user chose.
  const [isOpen, setIsOpen] = useState(isTop)
  // Belongs to the figures, which can be pressed in a widget as well, unlike the name.
  const [isSlideOpen, openSlide, closeSlide] = useShowHideModal()
  // A node with children just folds, so games are opened from the leaves. With season, team and
  // competition nested, pressing a competition passes the ids of that competition within that team
  // and season. In a widget the name is disabled and this never runs.
  const press = () => (canOpen ? setIsOpen(!isOpen) : onPressGames(gameIds))
  return (
    <>
      <View
        style={[
          CENTER_ROW,
          styles.row,
          { paddingLeft: CARD_PADDING + depth * THEME_SPACING_4 },
          isTop && !isWidget && { backgroundColor: background.paperHighlight },
        ]}
      >
        <Touchable
          role={isWidget ? undefined : 'button'}
          aria-expanded={canOpen ? isOpen : undefined}
          disabled={isWidget}
          onPress={press}
          style={[CENTER_ROW, FLEX1, styles.name]}
        >
          {canOpen && <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size="md" />}
          <View style={FLEX1}>
            <NodeName node={node} maps={maps} isBold={isTop} />
            {isWidget && children.length > 0 && <FirstChild nodes={children} maps={maps} />}
          </View>
        </Touchable>
        <Touchable role="button" onPress={openSlide} style={[CENTER_ROW, styles.figures]}>
          {getCareerColumns(sportId).map(({ id, width, read }) => (
            <Typography
              key={id}
              bold={isTop}
              textAlign="center"
              width={width}
              numberOfLines={1}
              adjustsFontSizeToFit={smallestScale}
            >
              {read(stats)}
            </Typography>
          ))}
        </Touchable>
      </View>
      {canOpen && (
        <Collapse isCollapsed={!isOpen}>
          {children.map((child, index) => (
            <PlayerCareerAggregationRow
              key={child.id}
              node={child}
              maps={maps}
              depth={depth + 1}
              isWidget={isWidget}
              isLast={index === children.length - 1}
              onPressGames={onPressGames}
            />
          ))}
        </Collapse>
      )}
      {!isLast && <Divider />}
      <PlayerCareerAggregationRowSlide
        title={getAggregationDisplay(node, maps).label}
        stats={stats}
        isOpen={isSlideOpen}
        onClose={closeSlide}
      />
    </>
  )
}

/**
 * A size below 18 also switches the label to the subdued text style.
 */
type NameProps = { node: CareerNode; maps: CareerMaps; isBold?: boolean; size?: number }

/**
 * The picture depends on the icon: a node without one shows its label alone, even if it has a logo
 * URL. With one, the logo is drawn and the icon is its fallback.
 */
const NodeName = ({ node, maps, isBold, size = 18 }: NameProps) => {
  const { label, logoUrl, icon } = getAggregationDisplay(node, maps)
  return (
    <View style={[CENTER_ROW, styles.name]}>
      {icon && (
        <Image source={{ uri: logoUrl }} fallbackIcon={icon} iconSize={size} style={{ width: size, height: size }} />
      )}
      <Typography
        bold={isBold}
        sub={size < 18}
        numberOfLines={1}
        adjustsFontSizeToFit={smallestScale}
        style={styles.label}
      >
        {label}
      </Typography>
    </View>
  )
}

/**
 * Needs at least one node, which the caller checks, because the first is read without a test. For
 * three children it shows the name of the first and a chip with +2; for a single child there is no
 * chip.
 */
const FirstChild = ({ nodes: [first, ...others], maps }: { nodes: CareerNode[]; maps: CareerMaps }) => (
  <View style={[CENTER_ROW, styles.name]}>
    <NodeName node={first} maps={maps} size={12} />
    {others.length > 0 && <Chip size="xs">{` +${others.length}`}</Chip>}
  </View>
)

/**
 * The label may shrink, so a long name gives way within its row and doesn't push the figures
 * aside.
 */
const styles = StyleSheet.create({
  row: { paddingRight: CARD_PADDING },
  name: { gap: THEME_SPACING, minHeight: 44 },
  label: { flexShrink: 1 },
  figures: { minHeight: 44 },
})
