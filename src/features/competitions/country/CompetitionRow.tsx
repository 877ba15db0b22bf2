/*
 * Draws one pressable row of a country's list, with a logo tile, the name and, if asked, the kind
 * beneath. Teams and competitions differ in their fallback icon and in the handler a press calls.
 * The gallery colours apply only when there is no logo to show.
 */
import { StyleSheet, View } from 'react-native'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { Icon } from '#/ui/components/Icon'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { CountryEntityType } from '../entityTypes'
import { type CountryEntity, getEntityLabel } from './countryEntities'

/**
 * Both handlers take the entity's id and its name, so a row can call either in the same way.
 */
export type CountryPresses = {
  onPressCompetition: (competitionId: string, label: string) => void
  onPressTeam: (teamId: string, label: string) => void
}
type Props = CountryPresses & { entity: CountryEntity; showsKind: boolean }

/** A competition or a national team of a country. */
export const CompetitionRow = ({ entity, showsKind, onPressCompetition, onPressTeam }: Props) => {
  const { id, name, logoUrl, type } = entity
  // The two colours go together: the background fills the tile of an entity without a logo, and
  // the other colours the icon on it. With a logo address the tile stays plain, even if the image
  // fails to load.
  const { backgroundColor, color } = useGalleryColor()
  // Each type other than Team is treated as a competition, for the icon as well as for the press.
  const isTeam = type === CountryEntityType.Team
  const onPress = isTeam ? onPressTeam : onPressCompetition
  return (
    <Touchable role="button" onPress={() => onPress(id, name)} style={[CENTER_ROW, styles.row]}>
      <View style={[styles.tile, !logoUrl && { backgroundColor }]}>
        <Image
          source={{ uri: logoUrl }}
          style={styles.logo}
          contentFit="contain"
          fallbackImage={isTeam ? <Icon name="image" size={18} color={color} /> : <CompetitionIcon color={color} />}
        />
      </View>
      <View style={styles.texts}>
        <Typography bold>{name}</Typography>
        {showsKind && <Typography sub>{getEntityLabel(type)}</Typography>}
      </View>
    </Touchable>
  )
}

/**
 * A logo of 25 centred in a tile of 32 leaves 3.5 on each side.
 */
const [tileSize, logoSize] = [32, 25]

const styles = StyleSheet.create({
  row: { gap: VIEW_SPACING, minHeight: 51, paddingVertical: THEME_SPACING },
  tile: { width: tileSize, height: tileSize, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  logo: { width: logoSize, height: logoSize, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
})
