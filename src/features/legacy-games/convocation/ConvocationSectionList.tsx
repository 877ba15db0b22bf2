/*
 * Shows a game's players under headings by status, either as a scrolling list or as a grid of
 * cards. Both views get their sections from the same function, so titles, counts and order agree,
 * and the caller draws each player through renderItem. Only the list can be refreshed and has
 * something to show when there are no players; the grid then renders nothing. Cards take the full
 * width on small screens and half of it on large ones.
 */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { translatePlayerCompositionStatus } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerCompositionStatus } from '#/model/enums'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Grid } from '#/ui/components/Grid'
import { GroupedList } from '#/ui/components/GroupedList'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2, THEME_SPACING_3 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { LegacyLineupPlayer, PlayersRepartitions } from '../legacyComposition'

/**
 * Its keys name the lists in the table below, so TypeScript reports a row whose list doesn't
 * exist.
 */
type Lists = Omit<PlayersRepartitions, 'pitchPlayers'>
type Section = { id: string; title: string; data: LegacyLineupPlayer[] }

/**
 * The order of the rows is the order on the screen. The status only chooses the heading; who
 * belongs to a section was decided when the lists were made.
 */
const sections: [id: string, list: keyof Lists, status: PlayerCompositionStatus][] = [
  ['convene_players', 'convenePlayers', PlayerCompositionStatus.Convened],
  ['starter_players', 'starterPlayers', PlayerCompositionStatus.Starter],
  ['sub_players', 'subPlayers', PlayerCompositionStatus.Substitute],
  ['other_players', 'otherPlayers', PlayerCompositionStatus.OffGameSheet],
]

/**
 * Empty lists are dropped, so no heading stands alone. With 3 called up, 0 starters and 2
 * substitutes, two sections remain, and their headings are translated with the counts 3 and 2.
 */
const getSections = (lists: Lists): Section[] =>
  sections
    .map(([id, list, status]) => ({
      id,
      title: translatePlayerCompositionStatus(status, lists[list].length),
      data: lists[list],
    }))
    .filter(({ data }) => data.length > 0)

type Props = {
  players: Lists
  renderItem: (player: LegacyLineupPlayer) => ReactElement
  isRefreshing?: boolean
  onRefreshing?: () => void
  /**
   * Replaces the default text for no players; used by the list alone.
   */
  renderEmptyComponent?: ReactElement
}

/** The players of a game by what they are in it. */
export const ConvocationSectionList = ({ players, renderItem, renderEmptyComponent, ...list }: Props) => {
  // Headings stick to the top while rows scroll beneath them, so they need a background of their
  // own.
  const { background } = useTheme()
  return (
    <GroupedList<LegacyLineupPlayer, Section>
      stickySectionHeadersEnabled
      sections={getSections(players)}
      keyExtractor={({ playerId }) => playerId}
      renderSectionHeader={({ section }) => (
        <Typography bold fontSize="md" role="heading" style={[styles.title, { backgroundColor: background.paper }]}>
          {section.title}
        </Typography>
      )}
      renderItem={({ item }) => renderItem(item)}
      ItemSeparatorComponent={Gap}
      ListEmptyComponent={renderEmptyComponent ?? <EmptyComponent title={translate('x_players', { count: 0 })} />}
      ListFooterComponent={<View style={styles.end} />}
      refreshing={list.isRefreshing}
      onRefresh={list.onRefreshing}
    />
  )
}

/**
 * Stands outside the list component so that it is the same component on each render; one created
 * inline would make React mount the separators anew.
 */
const Gap = () => <View style={styles.gap} />

/** The same as cards. */
export const ConvocationSectionGrid = ({ players, renderItem }: Pick<Props, 'players' | 'renderItem'>) =>
  getSections(players).map(({ id, title, data }) => (
    <View key={id} style={styles.cards}>
      <Typography bold fontSize="md" role="heading">
        {title}
      </Typography>
      <Grid container spacing={THEME_SPACING_2}>
        {data.map((player) => (
          <Grid key={player.playerId} item xs={12} lg={6}>
            {renderItem(player)}
          </Grid>
        ))}
      </Grid>
    </View>
  ))

const styles = StyleSheet.create({
  title: { paddingVertical: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_3 },
  gap: { height: THEME_SPACING },
  // Room for the round button.
  end: { height: 70 },
  cards: { gap: THEME_SPACING_2, marginBottom: THEME_SPACING_3 },
})
