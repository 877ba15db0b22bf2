/*
 * Draws the band at the top of a player's page: avatar, name and, where known, the group of his
 * position. Colours follow the theme, while the text stays white because the band is dark or in
 * the primary colour either way. The sport decides both the position group and the badge of a
 * federation.
 */
import { StyleSheet, View } from 'react-native'
import { translatePlayer, translateSportPositionGroup } from '#/i18n/labels'
import type { SportId } from '#/model/enums'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { Gradient } from '#/ui/components/Gradient'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { lighten } from '#/ui/theme/colors'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { Player } from '../playerRecords'
import { isPlayerFederal } from './isPlayerFederal'
import { getPositionGroupId } from './playerFacts'

type Props = { player: Player; sport: SportId | null }

const black = '#000000'

/** Who it is, on a dark band. */
export const PlayerHeader = ({ player, sport }: Props) => {
  // In dark mode both ends of the gradient are black, which gives a flat band.
  const { isDark, primary, primaryDark } = useTheme()
  const { playerId, lastName } = player
  // May be missing, in which case the line below the name is left out.
  const positionGroupId = getPositionGroupId(player, sport)
  // The gradient comes first and fills the band absolutely, so the avatar and the text lie over
  // it.
  return (
    <View style={[CENTER_ROW, styles.band]}>
      <Gradient colors={isDark ? [black, black] : [primaryDark, primary]} style={StyleSheet.absoluteFill} />
      <UserAvatar
        playerId={playerId}
        name={lastName}
        avatarSize={300}
        allowGalleryClick
        borderWidth={2}
        borderColor={lighten(isDark ? black : primary, 0.3)}
        badgeIconName={isPlayerFederal(sport, player) ? 'check-decagram' : undefined}
        badgeSize={20}
        avatarProps={{ size: 'lg' }}
      />
      <View style={FLEX1}>
        <Typography bold fontSize="lg" color="#ffffff" numberOfLines={2}>
          {translatePlayer(player)}
        </Typography>
        {positionGroupId ? (
          <Typography color="#ffffff">{translateSportPositionGroup(sport, positionGroupId)}</Typography>
        ) : null}
      </View>
    </View>
  )
}

/**
 * Hiding the overflow clips the gradient to the rounded bottom corners.
 */
const styles = StyleSheet.create({
  band: {
    minHeight: 100,
    paddingVertical: THEME_SPACING,
    overflow: 'hidden',
    gap: THEME_SPACING_4,
    paddingHorizontal: THEME_SPACING_4,
    borderBottomLeftRadius: CARD_BORDER_RADIUS,
    borderBottomRightRadius: CARD_BORDER_RADIUS,
  },
})
