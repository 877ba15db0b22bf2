/*
 * Lays out the lineup editor as one card: the team names on top, then a section for each of four
 * statuses. Players of both teams are grouped by status once here, and each section receives just
 * its own group. What the sections need for presses and selection passes through untouched.
 */
import { StyleSheet } from 'react-native'
import type { GameTeamInfo } from '#/club/games/gameRecords'
import { PlayerCompositionStatus } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Grid } from '#/ui/components/Grid'
import { THEME_SPACING_4, VIEW_SPACING } from '#/ui/theme/spacing'
import { GameLineupEditorListSection, type GameLineupEditorListSectionProps } from './GameLineupEditorListSection'
import { groupPlayersByStatus } from './groupPlayers'
import { PlayerListTeams } from './PlayerListHeader'

/**
 * The status is left out because the list sets it for each section itself.
 */
export type GameLineupEditorListProps = Omit<GameLineupEditorListSectionProps, 'status'> & {
  homeTeam?: GameTeamInfo | null
  awayTeam?: GameTeamInfo | null
  homeLineupName?: string | null
  awayLineupName?: string | null
  /** Before the convened ones. */
  showStarterFirst?: boolean
  onPressHomeTeam?: () => void
  onPressAwayTeam?: () => void
}

const { Starter, Convened, Substitute, OffGameSheet } = PlayerCompositionStatus

/** The players of both teams by status, to edit. */
export const GameLineupEditorList = ({
  homePlayers,
  awayPlayers,
  homeTeam,
  awayTeam,
  homeLineupName,
  awayLineupName,
  showStarterFirst,
  onPressHomeTeam,
  onPressAwayTeam,
  ...sectionProps
}: GameLineupEditorListProps) => {
  // Read from the rest object rather than taken out of it, so that it still reaches the sections
  // with the other props.
  const { viewType } = sectionProps
  const homeGroups = groupPlayersByStatus(homePlayers)
  const awayGroups = groupPlayersByStatus(awayPlayers)
  // Only these two trade places. Substitutes and those off the game sheet follow in either case.
  const firstStatuses = showStarterFirst ? [Starter, Convened] : [Convened, Starter]
  // With one side shown a section needs less width, so on large screens the sections other than
  // starters share a row: two at 6 of 12 columns, three at 4. With both sides each section keeps
  // the full width.
  const showsOneSide = viewType === 'home' || viewType === 'away'
  return (
    <Card style={styles.card}>
      <PlayerListTeams
        {...{ viewType, homeTeam, awayTeam, homeLineupName, awayLineupName }}
        onPressHome={onPressHomeTeam}
        onPressAway={onPressAwayTeam}
      />
      <Grid container spacing={THEME_SPACING_4}>
        {[...firstStatuses, Substitute, OffGameSheet].map((status) => (
          <Grid key={status} item xs={12} {...(showsOneSide && status !== Starter && { lg: 6, xl: 4 })}>
            <GameLineupEditorListSection
              {...sectionProps}
              status={status}
              homePlayers={homeGroups[status]}
              awayPlayers={awayGroups[status]}
            />
          </Grid>
        ))}
      </Grid>
    </Card>
  )
}

export default GameLineupEditorList

const styles = StyleSheet.create({ card: { gap: VIEW_SPACING } })
