/*
 * Shows the product's logo above a spinner, with the app's version beneath, while the session is
 * being prepared.
 */
import { StyleSheet, View } from 'react-native'
import { CenterView } from '#/navigation/views/CenterView'
import { AppIdentity } from '#/platform/appIdentity'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { SplashscreenIcon } from './SplashscreenIcon'

type Props = { product: string | null; variant: string | null }

export const SplashscreenLoading = ({ product, variant }: Props) => (
  <View style={styles.screen}>
    <CenterView style={styles.center}>
      <SplashscreenIcon product={product} variant={variant} />
      <Spinner />
    </CenterView>
    <Typography sub textAlign="center">
      {AppIdentity.getVersion()}
    </Typography>
  </View>
)

/**
 * The view takes the full size of its parent, and the padding keeps the version, last in the
 * column, off the lower edge.
 */
const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%', paddingBottom: 12 },
  center: { gap: 12 },
})
