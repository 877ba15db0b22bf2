/*
 * Shows a document as a narrow card with its preview on top and its title and type below. The
 * whole card is one button, and the parent decides what the press opens.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { DocumentTypeChip } from './DocumentTypeChip'
import { MediaCenterDocument } from './MediaCenterDocument'
import { CATEGORY_WIDTH } from './mediaCenterSizes'

type Props = { document: MediaDocument; style?: StyleProp<ViewStyle>; onPressSeeDetails: () => void }

/** A document in a horizontal list. */
export const DocumentListCard = ({ document, style, onPressSeeDetails }: Props) => (
  <Card disabledPadding onPress={onPressSeeDetails} style={[styles.card, style]}>
    <MediaCenterDocument document={document} width={CATEGORY_WIDTH} />
    <View style={styles.texts}>
      <Typography bold isTruncated>
        {document.title}
      </Typography>
      <DocumentTypeChip mimeType={document.fileMimeType} style={styles.chip} />
    </View>
  </Card>
)

/**
 * Only the width is fixed, to that of the preview; the height follows the content. The chip's
 * alignSelf keeps it from being stretched over the full width of the column.
 */
const styles = StyleSheet.create({
  card: { width: CATEGORY_WIDTH },
  texts: { gap: THEME_SPACING, padding: THEME_SPACING_2 },
  chip: { alignSelf: 'flex-start' },
})
