/*
 * Shows the head of a game's page: a centred line with date, time and competition, and below it
 * the row with both teams and the result. The full game record is first reduced to the smaller
 * record that the row component draws. Presses on the competition and on a team both leave through
 * one callback, told apart by the entity type. The flag before the competition's name comes from
 * countries that the scouting context loads on demand, so it can appear later than the name.
 */
import dayjs from 'dayjs'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { type PressScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translateScouting } from '#/i18n/toolkit'
import { GameContext, GamePeriodType } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { Card } from '#/ui/components/Card'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getTouchMargin } from '#/ui/components/touchArea'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { GameRowItem } from './GameRowItem'
import { findFullPeriod } from './gameDurations'
import type { GameV2 } from './gameRecords'
import type { GameRowRecord } from './gameSearchRecords'
import { convertCompetitionOutputToCompetition } from './gameSelections'

export type GameHeaderProps = {
  game: GameV2
  /** Neither the competition nor a team can be opened. */
  readOnly?: boolean
  /** The account's own teams, which have no scouting page. */
  allTeamsMap?: Readonly<Record<string, unknown>> | null
  /**
   * Receives the competition as well as the teams. It is not called for teams found in
   * `allTeamsMap`.
   */
  onPresScoutingsEntity: PressScoutingEntity
  onPressScore?: () => void
  backgroundColor?: string | null
}

/**
 * The row wants flat sides and scores, whereas the game keeps them under teams and periods.
 * Whatever is absent stays undefined, so a game without periods still gives a row, one without a
 * result.
 */
const buildRow = ({ event, context, teams, info }: GameV2): GameRowRecord => {
  const score = findFullPeriod(info.periods)?.score
  // A shootout may be a period of its own or a child of one, so each period is followed by its
  // children in one list and the first match counts. Deeper nesting is not searched.
  const shootout = (info.periods ?? [])
    .flatMap((period) => [period, ...(period.children ?? [])])
    .find(({ type }) => type === GamePeriodType.PenaltyShootout)?.score
  return {
    id: event.id,
    label: event.title,
    context,
    date: event.startDate,
    home: teams.home?.team,
    away: teams.away?.team,
    homeScore: { score: score?.home, penaltyScore: shootout?.home },
    awayScore: { score: score?.away, penaltyScore: shootout?.away },
  }
}

/** When a game is, in which competition, who plays and how it ended. */
export const GameHeader = ({ game, readOnly, allTeamsMap, onPresScoutingsEntity, ...props }: GameHeaderProps) => {
  const { background } = useTheme()
  const start = dayjs(game.event.startDate)
  const backgroundColor = props.backgroundColor ?? background.paper
  // An analysis game blocks the teams only. Its competition can still be opened unless `readOnly`
  // is set.
  const canOpenTeams = game.context !== GameContext.Analysis && !readOnly
  const openTeam = (id: string, name?: string | null) => {
    // Without a map no team counts as the account's own, so each press is passed on.
    if (!allTeamsMap?.[id]) onPresScoutingsEntity(ScoutingEntityType.Team, { id, label: name ?? undefined })
  }
  return (
    <Card backgroundColor={backgroundColor} style={styles.card}>
      <View style={styles.line}>
        <Typography textAlign="center">
          {translateScouting('format_date_time', { date: start.format('L'), time: start.format('LT') })}
        </Typography>
        <Competition
          game={game}
          onPress={
            readOnly ? undefined : (id, label) => onPresScoutingsEntity(ScoutingEntityType.Competition, { id, label })
          }
        />
      </View>
      <GameRowItem
        game={buildRow(game)}
        ownTeamId={game.owningTeam?.teamId}
        backgroundColor={backgroundColor}
        onPressTeam={canOpenTeams ? openTeam : undefined}
        onPressScore={props.onPressScore}
      />
    </Card>
  )
}

type CompetitionProps = { game: GameV2; onPress?: (id: string, name?: string) => void }

/**
 * Renders the separator together with the name, so a game without a competition leaves no stray
 * slash after the time.
 */
const Competition = ({ game, onPress }: CompetitionProps) => {
  const { countriesMap, onLazyGetCountries } = useScouting((scouting) => ({
    countriesMap: scouting.countriesMap,
    onLazyGetCountries: scouting.onLazyGetCountries,
  }))
  const competition = convertCompetitionOutputToCompetition(game)
  const hasCountry = Boolean(competition?.countryId)
  // The effect stands above the early return because hooks must run in the same order on each
  // render. Countries are requested only if the competition has one. A failed request ends in
  // `noOp` instead of an unhandled rejection, and the name is then shown without a flag.
  useEffect(() => {
    if (hasCountry) onLazyGetCountries().catch(noOp)
  }, [hasCountry, onLazyGetCountries])
  if (!competition) return null
  const { id, name, countryId, isCompetitionType } = competition
  // Undefined until the countries have arrived. `filter(Boolean)` then drops it, so the text is
  // the bare name without a leading space.
  const flag = countriesMap[countryId ?? '']?.emoji
  return (
    <>
      <Typography>/</Typography>
      <Touchable
        disabled={!onPress || isCompetitionType}
        onPress={() => onPress?.(id, name ?? undefined)}
        hitSlop={getTouchMargin(lineHeight)}
      >
        <Typography>{[flag, name].filter(Boolean).join(' ')}</Typography>
      </Touchable>
    </>
  )
}

/**
 * Read only while rendering, when the module has been evaluated, so it may stand below its use.
 */
const lineHeight = 21

const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: THEME_SPACING },
})
