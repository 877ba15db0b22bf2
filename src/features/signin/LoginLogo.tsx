/*
 * Picks the logo above the sign-in form from the product and its variant. Variants count for the
 * Pro product alone; any other product, or a variant without a logo of its own, falls through to
 * the default pair of icons.
 */
import { StyleSheet, View } from 'react-native'
import { Products, ProductVariant } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { KorvelAColorIcon } from '#/ui/logos/KorvelAColorIcon'
import { KorvelAIcon } from '#/ui/logos/KorvelAIcon'
import { KorvelProIcon } from '#/ui/logos/KorvelProIcon'
import { TallyxProHubIcon } from '#/ui/logos/TallyxProHubIcon'
import { useTheme } from '#/ui/theme/useTheme'

type Props = { product: string | null; productVariant: string | null }

export const LoginLogo = ({ product, productVariant }: Props) => {
  const { readable } = useTheme()
  // With product null and variant Dev, for example, this gives null and the default logo is drawn.
  const variant = product === Products.Pro ? productVariant : null
  if (variant === ProductVariant.TallyxProHub) {
    return (
      <View style={styles.box}>
        <TallyxProHubIcon width={250} height={100} />
      </View>
    )
  }
  // The development build takes the theme's primary colour and a caption, which tells it apart
  // from a release at a glance.
  if (variant === ProductVariant.Dev) {
    return (
      <View style={styles.development}>
        <View style={styles.row}>
          <KorvelAIcon size={40} color={readable.primary} />
          <KorvelProIcon width={175} height={50} color={readable.primary} />
        </View>
        <Typography sub>{'<Development build />'}</Typography>
      </View>
    )
  }
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <KorvelAColorIcon size={50} color="#ff0000" />
        <KorvelProIcon width={200} height={70} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { minHeight: 125, alignItems: 'center', justifyContent: 'center' },
  development: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
