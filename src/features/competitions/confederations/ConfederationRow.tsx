/*
 * Draws one pressable row for a confederation, with its logo in a grey tile and its name beside
 * it. A press hands the id and the name to the caller, which decides where to go.
 */
import { StyleSheet, View } from 'react-native'
import { ConfederationsLogo } from '#/club/competitions/ConfederationsLogo'
import type { ScoutingConfederation } from '#/club/scouting/ScoutingContext'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { withAlpha } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'

/**
 * The label is the confederation's name, so the next screen can have a title before it loads
 * anything.
 */
export type PressConfederation = (confederationId: string, label: string) => void
type Props = { confederation: ScoutingConfederation; onPressConfederation: PressConfederation }

export const ConfederationRow = ({ confederation, onPressConfederation }: Props) => (
  <Touchable
    role="button"
    onPress={() => onPressConfederation(confederation.id, confederation.name)}
    style={[CENTER_ROW, styles.row]}
  >
    <View style={styles.tile}>
      <ConfederationsLogo confederation={confederation} size={logoSize} />
    </View>
    <Typography bold fontSize="md" style={styles.name}>
      {confederation.name}
    </Typography>
  </Touchable>
)

/**
 * Read only when a row renders, by which time the module has loaded, so it may stand below the
 * component. Keep it under tileSize, or the logo outgrows its tile.
 */
const logoSize = 45
const tileSize = 50

const styles = StyleSheet.create({
  row: { gap: VIEW_SPACING },
  tile: {
    width: tileSize,
    height: tileSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: withAlpha(kvColor.grey.main, 0.3),
  },
  name: { flex: 1 },
})
