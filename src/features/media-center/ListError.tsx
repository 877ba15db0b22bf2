import { StyleSheet } from 'react-native'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { VIEW_SPACING } from '#/ui/theme/spacing'

type Props = { message: string; onReload?: () => void }

/** In place of a part of the home screen. */
export const ListError = (props: Props) => <ErrorComponent {...props} style={styles.card} />

const styles = StyleSheet.create({ card: { margin: VIEW_SPACING } })
