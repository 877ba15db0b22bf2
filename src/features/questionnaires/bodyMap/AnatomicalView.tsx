/*
 * Places the switch between figure and list above whichever of the two is chosen. It keeps no
 * state: a press goes out through onToggleDisplay, and the display changes when isBody comes back
 * changed.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Switch } from '#/ui/components/Switch'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { AnatomicalBodyMap } from './AnatomicalBodyMap'
import { AnatomicalList } from './AnatomicalList'
import type { AnatomicalProps } from './anatomicalProps'

type Props = AnatomicalProps & { isBody: boolean; onToggleDisplay: () => void }

/**
 * Only one display is mounted at a time, so going to the list and back starts the figure again
 * with muscles seen from the front.
 */
export const AnatomicalView = ({ isBody, onToggleDisplay, ...props }: Props) => (
  <View style={styles.view}>
    <View style={[CENTER_ROW, styles.choice]}>
      <Icon name="view-list" />
      <Switch
        value={isBody}
        onPress={onToggleDisplay}
        secondaryLabel={translate('questionnaire.representation.list')}
        label={translate('questionnaire.representation.body')}
      />
      <Icon name="human-handsdown" />
    </View>
    {isBody ? <AnatomicalBodyMap {...props} /> : <AnatomicalList {...props} />}
  </View>
)

const styles = StyleSheet.create({
  view: { gap: THEME_SPACING_2 },
  choice: { justifyContent: 'center' },
})
