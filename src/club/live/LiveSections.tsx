/*
 * Lays out a list of games on one card, with a coloured heading for each competition and its games
 * below. The grouping and the headings come from `groupLiveByCompetitionId`, which needs the
 * countries held by the scouting context. The rows are drawn by `CompetitionFixture`, and an
 * optional footer closes the card.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING, THEME_SPACING_2, THEME_SPACING_3 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { CompetitionFixture, type LiveLinks } from './CompetitionFixture'
import { groupLiveByCompetitionId, type Live } from './lives'

/**
 * `isLive` holds for the whole list, so running and upcoming games need separate instances.
 */
type Props = LiveLinks & { lives: Live[]; isLive?: boolean; footer?: ReactNode }

/** Games of today on a card, under their competitions. */
export const LiveSections = ({ lives, footer, ...row }: Props) => {
  // Taken from the theme once and used behind both the headings and the times; the text colours on
  // it are computed from it, so they stay readable when the theme changes.
  const { background } = useTheme()
  const countriesMap = useScouting((scouting) => scouting.countriesMap)
  const backgroundColor = background.default
  // `row` carries the two press callbacks and `isLive` to the rows unchanged. A game without a
  // fixture id falls back to its position in the section as its key.
  return (
    <Card style={styles.card}>
      {Object.entries(groupLiveByCompetitionId(lives, countriesMap)).map(
        ([competitionId, { competitionName, liveList }]) => (
          <View key={competitionId} style={styles.section}>
            <View style={[styles.competition, { backgroundColor }]}>
              <Typography color={getContrastColor(backgroundColor)}>{competitionName}</Typography>
            </View>
            {liveList.map((live, index) => (
              <CompetitionFixture
                key={live.tournamentFixtureId ?? index}
                {...row}
                live={live}
                backgroundColor={backgroundColor}
              />
            ))}
          </View>
        ),
      )}
      {footer}
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_3 },
  section: { gap: THEME_SPACING_2 },
  competition: { padding: THEME_SPACING, borderRadius: 5 },
})
