/*
 * Draws the players in nested sections: the teams, the statuses within each team, and a grid of
 * cards for each status. The search and the team filter are applied first, by
 * teamSectionToDisplay, and splitPlayersBySection then turns each team's groups into titled lists.
 * The sport id and onReview pass through the levels unchanged until they reach the cards.
 */
import { StyleSheet, View } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import type { GameV2 } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Grid } from '#/ui/components/Grid'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import {
  type EvaluationFilters,
  type StatusSection,
  splitPlayersBySection,
  type TeamSection,
  teamSectionToDisplay,
} from './evaluationSections'
import { PlayerEvaluationCard } from './PlayerEvaluationCard'

type Props = {
  game: GameV2 | null
  searchValue: string
  filters: EvaluationFilters
  /** Absent where the user may only read. */
  onReview?: (userId: string) => void
}

/**
 * A team's title is drawn only when two teams are listed; the own team alone needs no heading to
 * tell it apart.
 */
export const GameEvaluationView = ({ game, searchValue, filters, onReview }: Props) => {
  const sections = teamSectionToDisplay(game?.teams, game?.owningTeam?.teamId, searchValue, filters)
  // A team without a match still has a section, so this case means that no team is left at all,
  // for example because there is no game.
  if (sections.length === 0) return <EmptyComponent style={styles.empty} />
  return (
    <ScrollView hideKeyboardOnScroll contentContainerStyle={styles.content}>
      {sections.map((section) => (
        <View key={section.id} style={styles.section}>
          {sections.length > 1 && <TeamTitle {...section} />}
          <EvaluationSection sportId={game?.sportId} groups={section.data} onReview={onReview} />
        </View>
      ))}
    </ScrollView>
  )
}

/**
 * Receives a whole section by spreading, but reads just its team and title.
 */
const TeamTitle = ({ team, title }: TeamSection) => (
  <Card style={styles.row}>
    <GameTeamLogo team={team} imageProps={{ fallbackIcon: 'image-outline' }} />
    <Typography isTruncated flex={1} role="heading">
      {title}
    </Typography>
  </Card>
)

type SectionProps = Pick<Props, 'onReview'> & { sportId?: string | null; groups: TeamSection['data'] }

/**
 * The groups are split off here, so that the remaining props can be spread on to the cards as they
 * are.
 */
const EvaluationSection = ({ groups, ...cardProps }: SectionProps) => {
  const sections = splitPlayersBySection(groups)
  // Reached when a team has no players or none that match the search. With both teams listed, a
  // search that finds somebody in one of them leaves the other with its title and a count of 0.
  if (sections.length === 0) return <EmptyComponent title={translate('x_players', { count: 0 })} />
  return sections.map(({ id, title, data }) => (
    <View key={id} style={styles.section}>
      <View style={styles.row}>
        <Typography bold flex={1} role="heading">
          {title}
        </Typography>
        <Typography>{translate('x_players', { count: data.length })}</Typography>
      </View>
      <EvaluationCards players={data} {...cardProps} />
    </View>
  ))
}

type CardsProps = Omit<SectionProps, 'groups'> & { players: StatusSection['data'] }

/**
 * The user id serves as key, so a user may appear only once within a status group.
 */
const EvaluationCards = ({ players, ...cardProps }: CardsProps) => (
  <Grid container spacing={VIEW_SPACING}>
    {players.map((player) => (
      <Grid item key={player.participant.userInfo.id} md={12} lg={6}>
        <PlayerEvaluationCard player={player} {...cardProps} />
      </Grid>
    ))}
  </Grid>
)

const styles = StyleSheet.create({
  empty: { margin: VIEW_SPACING },
  content: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  section: { gap: VIEW_SPACING },
  row: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING },
})
