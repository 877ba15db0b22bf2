/*
 * Sorts the people it is given into home, away and the rest, and draws a section of cards for each
 * group that has somebody. Headings appear only where there are groups to tell apart. Props other
 * than the people and the teams go to the cards unchanged.
 */
import { StyleSheet, View } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import type { GameTeams } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Grid } from '#/ui/components/Grid'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { GridEntity } from './gridEntities'
import { type GridItemProps, QuestionnaireEntityAnswerGridItem } from './QuestionnaireEntityAnswerGridItem'

type Props = Omit<GridItemProps, 'entity'> & { entities: GridEntity[]; teams?: GameTeams | null }

/** A card for each person, by team where there are two. */
export const QuestionnaireEntityAnswerMosaic = ({ entities, teams, ...itemProps }: Props) => {
  // The people arrive here already filtered, so the text speaks of filters, unlike the screen's
  // own empty state for a form without people.
  if (entities.length === 0) return <EmptyComponent title={translate('questionnaire.no_players_filters')} />
  // Called without a side, it compares with undefined and so finds those whose game data has no
  // side, as well as those with no game data at all.
  const findOfSide = (side?: 'home' | 'away') => entities.filter(({ gameData }) => gameData?.side === side)
  const [home, away, others] = [findOfSide('home'), findOfSide('away'), findOfSide()]
  // A lone team needs no name above it. With 11 home, 0 away and 3 others, the 11 have no heading
  // and the 3 stand under the one for players.
  const hasBoth = home.length > 0 && away.length > 0
  // Gives false instead of an element when there is just one team, which React renders as nothing.
  // A team without a name gets the translated word for its side.
  const renderTeam = (side: 'home' | 'away') =>
    hasBoth && (
      <View style={[CENTER_ROW, styles.team]}>
        <GameTeamLogo team={teams?.[side]?.team} size={30} />
        <Typography bold fontSize="lg" role="heading">
          {teams?.[side]?.team?.name || translate(`game.${side}_team`)}
        </Typography>
      </View>
    )
  // The order here is the order on screen. The last group has a heading only when at least one
  // team stands above it, so a form without game data is a plain grid.
  const sections = [
    { key: 'home', people: home, title: renderTeam('home') },
    { key: 'away', people: away, title: renderTeam('away') },
    {
      key: 'others',
      people: others,
      title: home.length + away.length > 0 && (
        <Typography bold textAlign="center" role="heading">
          {translate('players')}
        </Typography>
      ),
    },
  ]
  // Empty groups are dropped before drawing; otherwise the heading for players could stand above
  // no cards and the gap would be doubled.
  return (
    <View style={styles.sections}>
      {sections
        .filter(({ people }) => people.length > 0)
        .map(({ key, people, title }) => (
          <View key={key} style={styles.section}>
            {title}
            <Grid container spacing={VIEW_SPACING}>
              {people.map((entity) => (
                <Grid key={entity.userId} item xs={12} sm={6} md={6} lg={3} xl={2}>
                  <QuestionnaireEntityAnswerGridItem {...itemProps} entity={entity} />
                </Grid>
              ))}
            </Grid>
          </View>
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  sections: { gap: VIEW_SPACING, paddingHorizontal: VIEW_SPACING },
  section: { gap: VIEW_SPACING },
  team: { gap: VIEW_SPACING },
})
