import { StyleSheet, View } from 'react-native'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { Icon } from '#/ui/components/Icon'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { withAlpha } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { ConfederationEntityType } from '../entityTypes'
import type { ConfederationEntity } from './confederationEntities'

/**
 * Passed down unchanged from the screen root through the lists to each row.
 */
export type ConfederationPresses = {
  onPressCompetition: (competitionId: string, label: string) => void
  onPressCountry: (countryId: string, label: string) => void
}
type Props = ConfederationPresses & { entity: ConfederationEntity }

/**
 * Picks the picture in a fixed order: emoji, then logo, then icon. A country with both an emoji
 * and a logo shows the emoji.
 */
const Picture = ({ entity: { emoji, logoUrl, type } }: Pick<Props, 'entity'>) => {
  const { textColor } = useTheme()
  // Serves twice: directly when there is no logo address, and as the image's own fallback when
  // there is one.
  const fallback =
    type === ConfederationEntityType.Competition ? <CompetitionIcon color={textColor} /> : <Icon name="image" />
  if (emoji) return <Typography>{emoji}</Typography>
  if (!logoUrl) return fallback
  return <Image source={{ uri: logoUrl }} style={styles.logo} contentFit="contain" fallbackImage={fallback} />
}

/** A competition or a country of a confederation. */
export const CompetitionRow = ({ entity, onPressCompetition, onPressCountry }: Props) => {
  const { id, name, type } = entity
  // For a country the id is its code, so onPressCountry receives that code as countryId.
  const onPress = type === ConfederationEntityType.Competition ? onPressCompetition : onPressCountry
  return (
    <Touchable role="button" onPress={() => onPress(id, name)} style={[CENTER_ROW, styles.row]}>
      <View style={styles.tile}>
        <Picture entity={entity} />
      </View>
      <Typography bold style={styles.name}>
        {name}
      </Typography>
    </Touchable>
  )
}

/**
 * Has to stand above the styles, which read it as the module loads. A logo of 20 centred in a tile
 * of 40 leaves 10 free on each side.
 */
const tileSize = 40

const styles = StyleSheet.create({
  row: { gap: VIEW_SPACING, paddingVertical: THEME_SPACING },
  tile: {
    width: tileSize,
    height: tileSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: withAlpha(kvColor.grey.main, 0.3),
  },
  logo: { width: 20, height: 20 },
  name: { flex: 1 },
})
