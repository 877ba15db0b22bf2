/*
 * Derives colour, icon and text of a chip from the same mime type, so the three agree. A missing
 * type is passed on to the helpers as it is.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { getDocumentIconName } from '#/club/documents/documentHelpers'
import { Chip } from '#/ui/components/Chip'
import { getIconColor, getIconLabel } from './documentTypes'

type Props = { mimeType: string | null | undefined; style?: StyleProp<ViewStyle> }

/** Tells the kind of a document. */
export const DocumentTypeChip = ({ mimeType, style }: Props) => (
  <Chip color={getIconColor(mimeType)} startIconName={getDocumentIconName(mimeType)} style={style}>
    {getIconLabel(mimeType)}
  </Chip>
)
