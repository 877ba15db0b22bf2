/*
 * Picks the logo for the product and variant of the session, for both the loading and the failure
 * view.
 */
import { StyleSheet, View } from 'react-native'
import { Products, ProductVariant } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { KorvelAColorIcon } from '#/ui/logos/KorvelAColorIcon'
import { KorvelAIcon } from '#/ui/logos/KorvelAIcon'
import { KorvelProIcon } from '#/ui/logos/KorvelProIcon'
import { TallyxProHubIcon } from '#/ui/logos/TallyxProHubIcon'
import { useTheme } from '#/ui/theme/useTheme'

type Props = { product: string | null; variant: string | null }

export const SplashscreenIcon = ({ product, variant }: Props) => {
  const { readable } = useTheme()
  // A variant counts only together with the Pro product; under another product it is ignored.
  if (product === Products.Pro && variant === ProductVariant.TallyxProHub) {
    return <TallyxProHubIcon width={200} height={70} />
  }
  // The label below is a string in braces, since JSX would take its angle brackets for an element.
  // The logos are tinted with the theme's readable colour to suit the background.
  if (product === Products.Pro && variant === ProductVariant.Dev) {
    return (
      <View style={styles.development}>
        <View style={styles.row}>
          <KorvelAIcon size={40} color={readable.primary} />
          <KorvelProIcon width={175} height={50} color={readable.primary} />
        </View>
        <Typography sub textAlign="center">
          {'<Development build />'}
        </Typography>
      </View>
    )
  }
  // Also the answer while product and variant are still null, as at launch.
  return (
    <View style={styles.row}>
      <KorvelAColorIcon size={40} color="#ff0000" />
      <KorvelProIcon width={175} height={70} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  development: { padding: 24 },
})
