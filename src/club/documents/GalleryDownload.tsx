import { StyleSheet, View } from 'react-native'
import { ExternalLinkButton } from '#/ui/components/ExternalLinkButton'
import type { GalleryVisual } from '#/ui/components/GalleryContext'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'

type Props = { visual: GalleryVisual; color: string; iconName?: string }

/** In place of a file that the app doesn't show itself. */
export const GalleryDownload = ({ visual: { url, label }, color, iconName = 'file' }: Props) => (
  <View style={styles.column}>
    <Icon name={iconName} size={50} color={color} />
    {label ? (
      <Typography fontSize="2xs" isTruncated marginTop={4} color={color}>
        {label}
      </Typography>
    ) : null}
    <ExternalLinkButton
      url={url}
      variant="outlined"
      borderRadius="full"
      isSmall
      color={color}
      endIconName="open-in-new"
      style={styles.button}
    />
  </View>
)

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 8 },
  button: { marginTop: 4 },
})
