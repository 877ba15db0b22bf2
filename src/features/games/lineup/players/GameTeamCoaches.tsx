/*
 * Shows the staff of both teams in a card, home in the first column and away in the second.
 */
import { StyleSheet } from 'react-native'
import type { GameTeamSheet, GameTeams } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Grid } from '#/ui/components/Grid'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GameUserPortrait } from './GameUserPortrait'

/**
 * A missing team sheet or staff list gives an empty array, so callers need not check for either.
 */
const renderStaff = (side?: GameTeamSheet) =>
  (side?.staffs?.staffs ?? []).map(({ participant: { userInfo } }) => (
    <GameUserPortrait key={userInfo.id} user={userInfo} />
  ))

export const GameTeamCoaches = ({ gameTeams }: { gameTeams: GameTeams }) => {
  const { home, away } = gameTeams
  // A missing list and an empty one both count as no staff. The card goes only if both teams have
  // none; with staff on one side, the other column stays empty and keeps its place.
  if (!home?.staffs?.staffs.length && !away?.staffs?.staffs.length) return null
  return (
    <Card style={styles.card}>
      <Typography bold textAlign="center" role="heading">
        {translate('coaches')}
      </Typography>
      <Grid container spacing={VIEW_SPACING}>
        <Grid item sm={6} style={styles.column}>
          {renderStaff(home)}
        </Grid>
        <Grid item sm={6} style={styles.column}>
          {renderStaff(away)}
        </Grid>
      </Grid>
    </Card>
  )
}

const styles = StyleSheet.create({ card: { gap: VIEW_SPACING }, column: { gap: VIEW_SPACING } })
