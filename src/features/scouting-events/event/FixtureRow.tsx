/*
 * Turns an official fixture into what the general game row takes. Teams and scores are split and
 * converted, the competition is renamed field by field, and the handlers are wrapped so that they
 * pass the fixture or its id. The remaining props go to the game row unchanged. The menu appears
 * only with a handler for fixture actions.
 */
import { isValidNumber } from '#/api/helpers/conversions'
import { FixtureItemAction } from '#/club/games/FixtureItemAction'
import { GameRow, type GameRowProps } from '#/club/games/GameRow'
import { type PressFixtureAction, ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import type { EventVideoType } from '#/model/enums'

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
  /**
   * Neither this nor the video type becomes part of the game given to the row; they reach the
   * menu, which gets the whole fixture.
   */
  seasonId?: string | null
  videoType?: EventVideoType | null
  homeTeam?: FixtureTeam | null
  awayTeam?: FixtureTeam | null
}
export type FixtureCompetition = { id: string; name?: string | null; logoUrl?: string | null }

/**
 * The props that this component fills itself are taken out of those of the game row. The card
 * press is declared anew because here it hands over the fixture.
 */
type Props = Omit<GameRowProps, 'game' | 'competition' | 'actions' | 'menu' | 'onPressScore' | 'onPressCard'> & {
  fixture?: Fixture | null
  competition?: FixtureCompetition | null
  onPressCard?: (fixture: Fixture) => void
  onPressFixtureAction?: PressFixtureAction
  /** Without that of the game, the score can't be pressed either. */
  hiddenActions?: ScoutingFixtureAction[]
}

/** Scores may come as texts, which are empty before the game. */
const readScore = (score: FixtureTeam['score']) => (isValidNumber(score) ? Number(score) : null)

/**
 * The game row takes identity and scores as separate fields, so each team is split in two. A
 * missing team still gives both objects, with an undefined id, name and logo.
 */
const readTeam = (team: FixtureTeam | null | undefined) => ({
  team: { teamId: team?.id, name: team?.name, logoUrl: team?.logoUrl },
  score: { score: readScore(team?.score), penaltyScore: readScore(team?.penaltyScore) },
})

/** When an official game is played, in which competition, and how it ended. */
export const FixtureRow = ({ fixture, competition, ...props }: Props) => {
  if (!fixture) return null
  // These are taken out so that they don't reach the game row with the other props, which are
  // spread onto it as they are.
  const { onPressCard, onPressFixtureAction, hiddenActions = [], ...row } = props
  const { id, label, date, homeTeam, awayTeam } = fixture
  // Hiding this action takes the press from the score, while hiding another one changes just the
  // menu, which gets the whole list.
  const { Game } = ScoutingFixtureAction
  const [home, away] = [readTeam(homeTeam), readTeam(awayTeam)]
  return (
    <GameRow
      {...row}
      game={{ id, label, date, home: home.team, away: away.team, homeScore: home.score, awayScore: away.score }}
      competition={
        competition && {
          id: competition.id,
          name: competition.name,
          logo: competition.logoUrl,
          isCompetitionType: false,
        }
      }
      onPressCard={onPressCard && (() => onPressCard(fixture))}
      onPressScore={
        onPressFixtureAction && !hiddenActions.includes(Game)
          ? () => onPressFixtureAction(Game, { fixtureId: id, label: label ?? '' })
          : undefined
      }
      menu={
        onPressFixtureAction && (
          <FixtureItemAction
            fixture={fixture}
            onPressFixtureAction={onPressFixtureAction}
            hiddenActions={hiddenActions}
          />
        )
      }
    />
  )
}
