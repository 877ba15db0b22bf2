import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { GameRowItem } from '#/club/games/GameRowItem'
import { translateScouting } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'

type FixtureTeam = {
  id?: string | null
  name?: string | null
  logoUrl?: string | null
  score?: number | string | null
  penaltyScore?: number | string | null
}

/** An official game as the scouting service knows it. */
export type Fixture = {
  id: string
  label?: string | null
  date?: string | null
  seasonId?: string | null
  homeTeam?: FixtureTeam | null
  awayTeam?: FixtureTeam | null
}
export type FixtureCompetition = { id: string; name?: string | null; logoUrl?: string | null }

export type FixtureRowProps = {
  fixture?: Fixture | null
  competition?: FixtureCompetition | null
  /** Lies on a card already. */
  disabledCard?: boolean
  /** The surface behind the score. */
  backgroundColor?: string | null
  ownTeamId?: string | null
  onPressTeam?: (teamId: string, name?: string | null) => void
  onPressCompetition?: (competitionId: string, name?: string | null) => void
}

/** Scores may come as texts. */
const readScore = (score: FixtureTeam['score']) => (score === null || score === undefined ? null : Number(score))

const readTeam = (team: FixtureTeam | null | undefined) => ({
  team: { teamId: team?.id, name: team?.name, logoUrl: team?.logoUrl },
  score: { score: readScore(team?.score), penaltyScore: readScore(team?.penaltyScore) },
})

/** When an official game is played, in which competition, and how it ended. */
export const FixtureRow = ({ fixture, competition, disabledCard, onPressCompetition, ...props }: FixtureRowProps) => {
  if (!fixture) return null
  const date = dayjs(fixture.date)
  const [home, away] = [readTeam(fixture.homeTeam), readTeam(fixture.awayTeam)]
  const Frame = disabledCard ? View : Card
  return (
    <Frame style={styles.frame}>
      <View style={[CENTER_ROW, styles.line]}>
        <Typography numberOfLines={2} style={FLEX1}>
          {fixture.date && translateScouting('format_date_time', { date: date.format('L'), time: date.format('LT') })}
        </Typography>
        {competition && (
          <Touchable
            disabled={!onPressCompetition}
            onPress={() => onPressCompetition?.(competition.id, competition.name)}
            style={[CENTER_ROW, styles.line]}
          >
            {competition.logoUrl ? (
              <Image source={{ uri: competition.logoUrl }} style={styles.logo} contentFit="contain" />
            ) : (
              <CompetitionIcon size={16} />
            )}
            <Typography numberOfLines={2}>{competition.name}</Typography>
          </Touchable>
        )}
      </View>
      <GameRowItem
        {...props}
        game={{
          id: fixture.id,
          label: fixture.label,
          date: fixture.date,
          home: home.team,
          away: away.team,
          homeScore: home.score,
          awayScore: away.score,
        }}
      />
    </Frame>
  )
}

const logoSize = 20

const styles = StyleSheet.create({
  frame: { gap: THEME_SPACING, marginVertical: THEME_SPACING },
  line: { gap: THEME_SPACING },
  logo: { width: logoSize, height: logoSize },
})
