/*
 * Shows an icon and a text given by the parent in place of a list without entries. The usual title
 * is hidden, so the text has to explain the situation by itself.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { PICTURE_ICON_SIZE } from './mediaCenterSizes'

/** Says why there is nothing to choose from. */
export const EmptyList = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => {
  const { color } = useGalleryColor()
  return (
    <EmptyComponent hideTitle style={style}>
      <Icon name="file-find-outline" size={PICTURE_ICON_SIZE} color={color} />
      <Typography textAlign="center">{text}</Typography>
    </EmptyComponent>
  )
}
