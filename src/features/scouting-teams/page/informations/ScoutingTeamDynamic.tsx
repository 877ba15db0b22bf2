/*
 * Draws one coloured box per game, with a letter for the side the team played on. For each game
 * findSide works out the side from the team id, and that side feeds both the letter and
 * computeTeamScoreColor, so the two agree. Pressing a box hands the game to the store's
 * onPressFixtureAction.
 */
import { StyleSheet, View } from 'react-native'
import { computeTeamScoreColor } from '#/club/games/computeTeamScoreColor'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { translateScouting } from '#/i18n/toolkit'
import { GameSide } from '#/model/enums'
import { CARD_BORDER_RADIUS, Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useScoutingTeam } from '../ScoutingTeamContext'

/**
 * Null means that the team is on neither side, which includes a game whose home and away are both
 * missing.
 */
const findSide = ({ home, away }: GameSearchItem, teamId: string): GameSide | null => {
  if (home?.teamId === teamId) return GameSide.Home
  return away?.teamId === teamId ? GameSide.Away : null
}

/**
 * Takes the first letter of the translated side, so the letter follows the language: "Home" would
 * give "H". A null side gives "?".
 */
const getSideShortLabel = (side: GameSide | null) => (side ? translateScouting(side).charAt(0) : '?')

/** The last results at a glance: where the team played, in the colour of the result. */
export const ScoutingTeamDynamic = ({ games, teamId }: { games: GameSearchItem[]; teamId: string }) => {
  const onPressFixtureAction = useScoutingTeam((store) => store.onPressFixtureAction)
  return (
    <Card style={styles.card}>
      <Heading>{translateScouting('team.team_dynamic')}</Heading>
      <View style={styles.boxes}>
        {games.map((game) => {
          const { eventId, genericEvent, score, context, contexts } = game
          const side = findSide(game, teamId)
          // Turns a null title into undefined, which leaves the aria-label unset.
          const label = genericEvent.title ?? undefined
          return (
            <Touchable
              key={eventId}
              aria-label={label}
              onPress={() =>
                onPressFixtureAction(ScoutingFixtureAction.Game, {
                  fixtureId: genericEvent.id,
                  label,
                  context,
                  contexts,
                })
              }
              style={[styles.box, { backgroundColor: computeTeamScoreColor(score?.home, score?.away, side) }]}
            >
              <Typography bold color="#ffffff">
                {getSideShortLabel(side)}
              </Typography>
            </Touchable>
          )
        })}
      </View>
    </Card>
  )
}

/**
 * The boxes share the row evenly but stay between 40 and 100 wide. Once they no longer fit at 40
 * plus the gaps, they wrap onto another row.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: THEME_SPACING },
  box: { ...FULLY_CENTER, flex: 1, height: 40, minWidth: 40, maxWidth: 100, borderRadius: CARD_BORDER_RADIUS },
})
