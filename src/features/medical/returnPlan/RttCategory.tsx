/*
 * Draws one category of the shown day: its name with a button for editing, and below it the
 * planned text on the cell's own background. While the planning loads, a skeleton takes the place
 * of the card.
 */
import { StyleSheet, View } from 'react-native'
import type { RttCell } from '#/api/services/medical'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { RichText } from '#/ui/richtext/RichText'
import { onParseRichTextModel } from '#/ui/richtext/richTextModel'
import { getContrastColor } from '#/ui/theme/colors'
import { SB_ROW } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * Without a cell, or with one that has no content, the card is drawn empty.
 */
type Props = { name: string; cell?: RttCell; isLoading: boolean; onEdit: () => void }

/** What is planned in one category for the shown day. */
export const RttCategory = ({ name, cell, isLoading, onEdit }: Props) => {
  const { background } = useTheme()
  // An empty string falls back to the theme's paper colour too, which ?? would not do. The text
  // colour is derived from the result, so it suits a chosen background as well as the fallback.
  const color = cell?.backgroundColor || background.paper
  // The label of the pencil includes the category's name, since several of these buttons share a
  // screen and would otherwise sound alike to a screen reader.
  return (
    <View>
      <View style={SB_ROW}>
        <Typography bold isTruncated flex={1}>
          {name}
        </Typography>
        <IconButton
          variant="ghost"
          isSmall
          iconName="pencil"
          accessibilityLabel={`${translate('edit')}: ${name}`}
          onPress={onEdit}
        />
      </View>
      {isLoading ? (
        <Skeleton height={leastHeight} />
      ) : (
        <Card backgroundColor={color} style={styles.cell}>
          {cell?.content ? (
            <RichText value={onParseRichTextModel(cell.content)} defaultColor={getContrastColor(color)} />
          ) : null}
        </Card>
      )}
    </View>
  )
}

/**
 * Shared by the skeleton and the card, so that an empty or short cell keeps its height when
 * loading ends. For the card it is a minimum, and longer text makes it grow.
 */
const leastHeight = 48

const styles = StyleSheet.create({ cell: { minHeight: leastHeight } })
