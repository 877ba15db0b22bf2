/*
 * Lays out the information page of a player as a scrolling grid of cards. Details, status and
 * general information are there for everyone; career, match history and shortcuts need the
 * scouting feature, and the calendar needs a team as well. Scout actions from the details and the
 * calendar pass through addPlayer, which ties assignments and player reports to this player before
 * navigation. Links to other tabs share one callback that checks whether the tab is available.
 */
import { StyleSheet, View } from 'react-native'
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import {
  onNavigateToScoutingFixtureAction,
  type PressFixtureAction,
  ScoutingFixtureAction,
} from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { ScoutingPlayerStatus } from '#/club/scouting-players/status/ScoutingPlayerStatus'
import { PlayerGamesHistory } from '#/features/career/history/PlayerGamesHistory'
import { useGamesHistoryNavigation } from '#/features/career/history/useGamesHistoryNavigation'
import { PlayerCareer } from '#/features/career/PlayerCareer'
import { translatePlayer } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Grid } from '#/ui/components/Grid'
import { ScrollView } from '#/ui/components/ScrollView'
import { ShortcutButtons } from '#/ui/components/Shortcuts'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { PlayerCardWrapper } from './PlayerCardWrapper'
import { ScoutingPlayerCalendarPreview } from './ScoutingPlayerCalendarPreview'
import { ScoutingPlayerDetails } from './ScoutingPlayerDetails'
import { ScoutingPlayerGlobalInformation } from './ScoutingPlayerGlobalInformation'
import { SeeMoreActionLine } from './SeeMoreActionLine'
import { useNavigateToPlayerTab } from './useNavigateToPlayerTab'
import { useScoutingPlayerShortcuts } from './useScoutingPlayerShortcuts'

/** An assignment is for this player, whatever it was asked from. */
const addPlayer = (player: ScoutingPlayerRecord): PressFixtureAction => {
  // Taken once from the record and kept by the returned handler, which therefore belongs to this
  // one player.
  const { korvelUserId: id, firstName, lastName } = player
  // The two actions that need a player. The others, such as opening a game or adding to the
  // shortlist, keep the data they came with.
  const aboutPlayer: ScoutingFixtureAction[] = [ScoutingFixtureAction.AssignScout, ScoutingFixtureAction.PlayerReport]
  return (action, data) => {
    // Passed on untouched, so a user already in the data, as the details card sends it for the
    // shortlist, is kept.
    if (!aboutPlayer.includes(action)) return onNavigateToScoutingFixtureAction(action, data)
    // The game's label counts only with a fixtureId. Player "P" and game "A - B" give "P - A - B";
    // from the details card, where fixtureId is null, just "P" remains. An empty game label is
    // filtered out, so no dash is left hanging.
    const label = [translatePlayer(player), data.fixtureId && data.label].filter(Boolean).join(' - ')
    // label and user come after the spread so that they replace those of the caller, while the
    // fixture and its contexts stay. UpcomingGameRow sends no user of its own, so for a game this
    // is where the player gets in.
    onNavigateToScoutingFixtureAction(action, { ...data, label, user: { id, firstName, lastName } })
  }
}

/** The first tab of a scouted player. */
export const ScoutingPlayerView = ({ player }: { player: ScoutingPlayerRecord }) => {
  // One flag for four blocks of the grid. Hooks below run whatever its value, as they must not
  // depend on a condition.
  const hasScouting = useSdk().featureAccess.feature.scouting
  const { onNavigateToGame } = useGamesHistoryNavigation()
  // Shared by the details, the links under the extracts and the shortcuts. The career block uses
  // it twice: its games lead to History, its closing line to Career.
  const onNavigateToTab = useNavigateToPlayerTab()
  const shortcuts = useScoutingPlayerShortcuts(player, onNavigateToTab)
  const { korvelUserId: userId, team } = player
  // The details and the calendar get the same wrapped handler. Giving one of them the plain
  // navigation would lose the player on an assignment made from a game.
  const onPressFixtureAction = addPlayer(player)
  // The extracts are cut by maxItems, five for the career and three for the games. The title key
  // last_3_games names that three, so both have to change together.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Grid container spacing={VIEW_SPACING}>
        <Grid item xs={12}>
          <ScoutingPlayerDetails
            player={player}
            onPressFixtureAction={onPressFixtureAction}
            onNavigateToTab={onNavigateToTab}
          />
        </Grid>
        <Grid item xs={12}>
          <View style={styles.status}>
            <ScoutingPlayerStatus userId={userId} />
          </View>
        </Grid>
        <Grid item xs={12} lg={6}>
          <ScoutingPlayerGlobalInformation player={player} />
        </Grid>
        {hasScouting && (
          <Grid item xs={12} lg={6}>
            <PlayerCardWrapper title={translateScouting('player.career')} cardProps={{ disabledPadding: true }}>
              <PlayerCareer
                isWidget
                maxItems={5}
                userId={userId}
                onNavigateToGames={() => onNavigateToTab('History')}
              />
              <SeeMoreActionLine
                title={translateScouting('player.view_all_career')}
                onPress={() => onNavigateToTab('Career')}
              />
            </PlayerCardWrapper>
          </Grid>
        )}
        {hasScouting && team && (
          <Grid item xs={12}>
            <ScoutingPlayerCalendarPreview team={team} onPressFixtureAction={onPressFixtureAction} />
          </Grid>
        )}
        {hasScouting && (
          <Grid item xs={12}>
            <PlayerCardWrapper
              title={translateScouting('last_3_games')}
              cardProps={{ disabledBackground: true, disabledPadding: true }}
            >
              <PlayerGamesHistory isWidget maxItems={3} userId={userId} onNavigateToGame={onNavigateToGame} />
              <SeeMoreActionLine
                title={translateScouting('player.view_match_history')}
                onPress={() => onNavigateToTab('History')}
              />
            </PlayerCardWrapper>
          </Grid>
        )}
        {hasScouting && (
          <Grid item xs={12}>
            <View style={styles.shortcuts}>
              <ShortcutButtons items={shortcuts} />
            </View>
          </Grid>
        )}
      </Grid>
    </ScrollView>
  )
}

/**
 * The bottom padding is four times the usual spacing, which lets the last block scroll well clear
 * of the lower edge.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 4 * VIEW_SPACING },
  status: { paddingHorizontal: VIEW_SPACING },
  shortcuts: { padding: VIEW_SPACING },
})
