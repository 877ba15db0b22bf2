/*
 * Puts the minutes in brackets behind a name, with 0 shown as (0'), and draws nothing for a
 * missing, negative or NaN value.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'

/** The minutes behind a player's name. */
export const PlaytimeView = ({ playtime }: { playtime: number | null | undefined }) =>
  typeof playtime === 'number' && playtime >= 0 ? (
    <Typography sub style={styles.minutes}>{` (${translate('x_minutes_numerical', { count: playtime })})`}</Typography>
  ) : null

/**
 * Keeps the minutes in normal weight when the name around them is bold.
 */
const styles = StyleSheet.create({ minutes: { fontWeight: 'normal' } })
