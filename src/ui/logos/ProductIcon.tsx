/*
 * Picks the icon for a product and its variant, and hands colour, width and height on to it
 * unchanged.
 */
import { View } from 'react-native'
import { Products, ProductVariant } from '#/model/enums'
import { Typography } from '#/ui/components/Typography'
import { KorvelProIcon } from './KorvelProIcon'
import { TallyxProHubIcon } from './TallyxProHubIcon'

type Props = { product: string | null; productVariant?: string | null; color?: string; width?: number; height?: number }

/** The logo of the running edition; editions of other products have none. */
export const ProductIcon = ({ product, productVariant, ...drawing }: Props) => {
  // A null product ends here too.
  if (product !== Products.Pro) return null
  if (productVariant === ProductVariant.TallyxProHub) return <TallyxProHubIcon {...drawing} />
  // An absent, null or unknown variant gets the plain icon; only Dev goes on to the caption below.
  if (productVariant !== ProductVariant.Dev) return <KorvelProIcon {...drawing} />
  return (
    <View>
      <KorvelProIcon {...drawing} />
      <Typography sub textAlign="center">
        {'<Development build />'}
      </Typography>
    </View>
  )
}
