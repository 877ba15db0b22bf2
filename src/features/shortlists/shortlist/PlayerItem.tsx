/*
 * Shows a shortlist entry in one of two forms, chosen by isDisplayDense: a compact row or the full
 * scouting card. Both mark the entry's colour at the left edge, and both report a press through
 * onPress. The card has shortcuts too, which open the player directly at a tab.
 */
import { StyleSheet, View } from 'react-native'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { ScoutingPlayerCard } from '#/club/scouting-players/card/ScoutingPlayerCard'
import { ScoutingPlayerStatus } from '#/club/scouting-players/status/ScoutingPlayerStatus'
import type { ShortlistEntry } from '#/club/shortlists/shortlistRecords'
import { translatePlayer } from '#/i18n/labels'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { openPlayer } from './openPlayer'
import type { ScoutingShortlistDisplay } from './shortlistStore'

type Props = { entry: ShortlistEntry; displayOptions: ScoutingShortlistDisplay; onPress: () => void }

/** One player of a category: a line, or his card. */
export const PlayerItem = ({ entry, displayOptions, onPress }: Props) => {
  const { player, color } = entry
  const { isDisplayDense, useNickname, highlightRow } = displayOptions
  // The card returns early and does not use highlightRow; the setting has an effect in the compact
  // row alone. Its press handler gets a tab from a shortcut and none elsewhere, and that decides
  // between openPlayer and onPress.
  if (!isDisplayDense) {
    return (
      <View style={styles.card}>
        <ScoutingPlayerCard
          disabledMargin
          player={player}
          displayOptions={{ useNickname, showLeftBar: true }}
          leftBackgroundColor={color}
          onPressPlayer={(_userId, _label, tab) => (tab ? openPlayer(entry, tab) : onPress())}
          onPressFixtureAction={onNavigateToScoutingFixtureAction}
        />
      </View>
    )
  }
  const name = translatePlayer(player, useNickname)
  // With highlightRow and a colour the whole row is filled; with one of them missing this is
  // undefined, and the text colour is then left to Typography as well.
  const backgroundColor = highlightRow && color ? color : undefined
  return (
    <Card disabledPadding backgroundColor={backgroundColor} role="button" onPress={onPress} style={styles.row}>
      <View style={[styles.bar, color ? { backgroundColor: color } : null]} />
      <UserAvatar
        disabledCache
        userId={player.korvelUserId}
        avatarUrl={player.pictureUrl}
        name={name}
        avatarProps={{ size: 'sm' }}
      />
      <Typography color={backgroundColor && getContrastColor(backgroundColor)} style={FLEX1}>
        {name}
      </Typography>
      <ScoutingPlayerStatus userId={player.korvelUserId} isSmall />
    </Card>
  )
}

/**
 * The bar keeps its width of 6 without a colour too, so the avatars stay in line.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: VIEW_SPACING, marginTop: VIEW_SPACING },
  row: {
    ...CENTER_ROW,
    gap: THEME_SPACING_2,
    minHeight: 48,
    paddingRight: VIEW_SPACING,
    marginHorizontal: VIEW_SPACING,
    marginTop: THEME_SPACING,
  },
  bar: { width: 6, alignSelf: 'stretch' },
})
