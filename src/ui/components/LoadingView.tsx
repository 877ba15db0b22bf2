import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { IconButton } from './IconButton'
import { SafeArea } from './SafeArea'
import { Spinner } from './Spinner'

type Props = {
  /** For what covers the screen's own way back. */
  onLeave?: () => void
}

/** Stands in place of content that still loads. */
export const LoadingView = ({ onLeave }: Props) => {
  const spinner = (
    <CenterView>
      <Spinner />
    </CenterView>
  )
  if (!onLeave) return spinner
  return (
    <SafeArea safeAreaTop>
      <IconButton
        iconName="close"
        variant="ghost"
        accessibilityLabel={translate('close')}
        onPress={() => onLeave()}
        style={styles.cross}
      />
      {spinner}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  // Where the cross of a wizard stands.
  cross: { alignSelf: 'flex-start', marginLeft: 10 },
})
