/*
 * Builds the column descriptions of a ranking table: one wide column with rank, logo and team
 * name, then the columns of figures, which share one factory. The columns close over the own
 * team's id and the highlight colours, so they have to be computed anew when either changes.
 * Titles are translated during the call, and the cells draw from the row they are given. A figure
 * that can't be shown becomes a dash.
 */
import { StyleSheet } from 'react-native'
import { isValidNumber } from '#/api/helpers/conversions'
import { translateScouting } from '#/i18n/toolkit'
import { Image } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import type { TableColumn } from '#/ui/components/tableLayout'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { RankingRow } from './rankings'

export type PressTeam = (teamId: string, name: string) => void
type Highlight = { background: string; text: string }
type Figure = RankingRow['points']

/**
 * For figures that can't be below zero: 0 gives "0", while -1 gives a dash. A figure may arrive as
 * text, hence Number() for the comparison; the text itself is shown as it came.
 */
const showCount = (value: Figure) => (isValidNumber(value) && Number(value) >= 0 ? String(value) : '-')
/**
 * Keeps the sign, which the goal difference needs: -4 stays "-4", where showCount would turn it
 * into a dash.
 */
const showNumber = (value: Figure) => (isValidNumber(value) ? String(value) : '-')

export const computeColDescription = (
  highlight: Highlight,
  ownTeamId?: string | null,
  onPressTeam?: PressTeam,
): TableColumn<RankingRow>[] => {
  // The Boolean() check comes first so that a missing or empty own id matches no row.
  const isOwn = ({ id }: RankingRow) => Boolean(ownTeamId) && id === ownTeamId
  const getColor = (row: RankingRow) => (isOwn(row) ? highlight.text : undefined)
  // Gives false for the other teams, which React Native accepts as no style. Each column carries
  // this same function, so the background doesn't depend on the column.
  const rowStyleFunc = (row: RankingRow) => isOwn(row) && { backgroundColor: highlight.background }

  // The getter returns finished text, so the choice between showCount and showNumber is made where
  // a column is listed. The width is a constant declared further down; that works because it is
  // read when the function runs, after the module has loaded.
  const createFigure = (headerTitle: string, getFigure: (row: RankingRow) => string): TableColumn<RankingRow> => ({
    headerTitle,
    width: figureWidth,
    rowStyleFunc,
    cell: (row) => (
      <Typography bold={isOwn(row)} color={getColor(row)} textAlign="center" numberOfLines={2}>
        {getFigure(row)}
      </Typography>
    ),
  })

  return [
    {
      header: (
        <Typography bold textAlign="center">
          {translateScouting('team.title')}
        </Typography>
      ),
      width: teamWidth,
      rowStyleFunc,
      // The own team's cell can't be pressed, nor can any cell without a handler. The press hands
      // over id and name together.
      cell: (row) => (
        <Touchable
          disabled={!onPressTeam || isOwn(row)}
          onPress={() => onPressTeam?.(row.id, row.name)}
          style={[CENTER_ROW, styles.team]}
        >
          <Typography bold color={getColor(row)} style={styles.rank}>
            {row.rank}.
          </Typography>
          <Image
            source={{ uri: row.logoUrl }}
            style={styles.logo}
            contentFit="contain"
            fallbackIcon="image-outline"
            iconSize={logoSize}
          />
          <Typography bold color={getColor(row)} numberOfLines={2} style={styles.name}>
            {row.name}
          </Typography>
        </Touchable>
      ),
    },
    createFigure(translateScouting('ranking.points_short'), ({ points }) => showCount(points)),
    createFigure(translateScouting('ranking.gamesPlayed_short'), ({ matchesPlayed }) => showCount(matchesPlayed)),
    createFigure(translateScouting('ranking.wins_short'), ({ matchesWon }) => showNumber(matchesWon)),
    createFigure(translateScouting('ranking.draws_short'), ({ matchesDrawn }) => showNumber(matchesDrawn)),
    createFigure(translateScouting('ranking.losses_short'), ({ matchesLost }) => showNumber(matchesLost)),
    createFigure('+/-', ({ goalDifference }) => showNumber(goalDifference)),
    createFigure(translateScouting('ranking.goalsFor_short'), ({ goalsFor }) => showCount(goalsFor)),
    createFigure(translateScouting('ranking.goalsAgainst_short'), ({ goalsAgainst }) => showCount(goalsAgainst)),
  ]
}

const teamWidth = 150
const figureWidth = 100
/**
 * Shared by the logo's box and its fallback icon, so a missing logo leaves the row's layout
 * unchanged.
 */
const logoSize = 20

/**
 * The rank's minimum width lines up the names as long as the rank fits into it; the name takes
 * what is left of the column.
 */
const styles = StyleSheet.create({
  team: { gap: THEME_SPACING, marginHorizontal: THEME_SPACING },
  rank: { minWidth: 20 },
  logo: { width: logoSize, height: logoSize },
  name: { flex: 1 },
})
