import { StyleSheet } from 'react-native'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { Card } from './Card'
import { Spinner } from './Spinner'

/** Keeps the place of what is still loaded or computed. */
export const LoadingCard = ({ disabledBackground }: { disabledBackground?: boolean }) => (
  <Card disabledBackground={disabledBackground} style={styles.card}>
    <Spinner />
  </Card>
)

const styles = StyleSheet.create({ card: { ...FULLY_CENTER, minHeight: 100 } })
