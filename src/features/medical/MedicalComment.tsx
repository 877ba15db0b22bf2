/*
 * Shows one comment in either of two forms: a compact one for use inside a card, or a full block
 * with a heading and a card of its own. Both share the icon and title.
 */
import { StyleSheet, View } from 'react-native'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'

type Props = {
  iconName: 'text' | 'text-account'
  title: string
  text: string | null | undefined
  /** In a card among others, a few lines of it. */
  isSummary?: boolean
}

/** What staff have written. Blanks count as nothing. */
export const MedicalComment = ({ iconName, title, text, isSummary }: Props) => {
  // Null, undefined, an empty text and one of spaces only all end here, so callers need not check
  // first. The test alone trims; the text is drawn as written.
  if (!text?.trim()) return null
  if (isSummary) {
    return (
      <View>
        <View style={[CENTER_ROW, styles.title]}>
          <Icon name={iconName} />
          <Typography bold>{title}</Typography>
        </View>
        <Typography fontSize="xs" numberOfLines={3}>
          {text}
        </Typography>
      </View>
    )
  }
  // Outside a summary the text is not cut to a number of lines.
  return (
    <View style={styles.block}>
      <View style={[CENTER_ROW, styles.title]}>
        <Icon name={iconName} size="md" />
        <Heading>{title}</Heading>
      </View>
      <Card>
        <Typography>{text}</Typography>
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: THEME_SPACING },
  title: { gap: THEME_SPACING },
})
