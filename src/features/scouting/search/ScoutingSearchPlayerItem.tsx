/*
 * Draws one search result for a player as a card with avatar, name, position, age and flag.
 * Details that the entity lacks are left out, and the dense display drops the second line and the
 * flag. The flag comes from the countries of the scouting store, not from the entity.
 */
import { StyleSheet, View } from 'react-native'
import { getBirthDateLabel } from '#/features/games/personLabels'
import { translatePlayer, translatePositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useScouting } from '../ScoutingContext'
import type { SearchEntity } from '../SearchContext'

type Props = {
  entity: SearchEntity
  isDisplayDense: boolean
  isDisplayNickname: boolean
  onPress: () => void
  onLongPress: () => void
}

export const ScoutingSearchPlayerItem = ({ entity, isDisplayDense, isDisplayNickname, ...presses }: Props) => {
  const { id, label, playerData } = entity
  // playerData may be missing; each of these is then undefined and the card falls back on the
  // label.
  const { birthDate, positionGroupId, shirtNumber, nationalityCountryCode } = playerData ?? {}
  // The map starts empty, so no flag is drawn until the countries are there; the rest of the card
  // doesn't wait for them.
  const country = useScouting(({ countriesMap }) => countriesMap[nationalityCountryCode ?? ''])
  const name = playerData ? translatePlayer(playerData, isDisplayNickname) : label
  // Missing parts are filtered out before joining, so a player with an age alone gets no dangling
  // dash.
  const details = [
    positionGroupId && translatePositionGroup(positionGroupId),
    birthDate && translate('x_years', { count: Number(getBirthDateLabel(birthDate)) }),
  ]
  return (
    <Card disabledPadding role="button" {...presses} style={[styles.row, isDisplayDense && styles.dense]}>
      <UserAvatar
        userId={id}
        name={name}
        shirtNumber={shirtNumber}
        avatarProps={{ size: isDisplayDense ? 'xs' : 'sm' }}
      />
      <View style={styles.texts}>
        <Typography numberOfLines={2}>{name}</Typography>
        {!isDisplayDense && <Typography sub>{details.filter(Boolean).join(' - ')}</Typography>}
      </View>
      {!isDisplayDense && country?.emoji ? <Typography>{country.emoji}</Typography> : null}
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2, padding: THEME_SPACING_2 },
  dense: { paddingVertical: 4 },
  texts: { flex: 1 },
})
