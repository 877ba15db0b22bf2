/*
 * Shows a document as a wide card, with its preview in one half and its title, known facts and
 * type in the other. The whole card is one button, and the parent decides what the press opens.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { DocumentInfos } from './DocumentInfos'
import { DocumentTypeChip } from './DocumentTypeChip'
import { MediaCenterDocument } from './MediaCenterDocument'
import { DOC_HEIGHT, DOC_WIDTH } from './mediaCenterSizes'

type Props = { document: MediaDocument; style?: StyleProp<ViewStyle>; onPressSeeDetails: () => void }

/** A document in a vertical list. */
export const DocumentSeeAllListCard = ({ document, style, onPressSeeDetails }: Props) => (
  <Card disabledPadding onPress={onPressSeeDetails} style={[styles.card, style]}>
    <MediaCenterDocument document={document} width={DOC_WIDTH} height={DOC_HEIGHT} style={styles.half} />
    <View style={[styles.half, styles.texts]}>
      <Typography bold textAlign="center" numberOfLines={3}>
        {document.title}
      </Typography>
      <DocumentInfos document={document} />
      <DocumentTypeChip mimeType={document.fileMimeType} />
    </View>
  </Card>
)

/**
 * A minimum and not a fixed height, so the card can grow when a title of three lines and wrapped
 * facts need more room than the preview. The two halves share the row's width evenly.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', minHeight: DOC_HEIGHT },
  half: { width: '50%' },
  texts: { ...FULLY_CENTER, gap: THEME_SPACING_2, padding: THEME_SPACING_2 },
})
