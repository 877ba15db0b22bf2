/*
 * Turns a game's appearance into the colours, icon and text of its badge. The text is the minute
 * of the substitution where the game's figures allow it, and otherwise the name of the appearance.
 */
import { translateScoutingAppearance } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { PlayerCareerAppearance } from '#/model/enums'
import { kvColor } from '#/ui/theme/kvColor'
import type { CareerGame } from '../careerRecords'

type Look = { background: string; color: string; iconName?: string }

/**
 * The Record type makes the compiler demand a look for each appearance that the enum gains.
 */
const looks: Record<PlayerCareerAppearance, Look> = {
  full_game: { background: kvColor.green.light, color: kvColor.green.main },
  unused_substitute: {
    background: kvColor.orange.light,
    color: kvColor.orange.main,
    iconName: 'circle-off-outline',
  },
  substitute_off: { background: kvColor.red.light, color: kvColor.red.main, iconName: 'arrow-left-bottom-bold' },
  substitute_on: { background: kvColor.green.light, color: kvColor.green.main, iconName: 'arrow-right-top-bold' },
}

/**
 * Caps the length of a game when the minute of coming on is counted back from its end.
 */
const lastMinute = 90

/** The minute in which the player came or went, where it can be told. */
const getMinuteOfChange = ({ appearance, started, minutesPlayed, minutesTotal }: CareerGame) => {
  // In this function 0 means that the minute cannot be told.
  if (!minutesPlayed) return 0
  // Minutes played equal the minute of leaving just for a player who started.
  if (appearance === PlayerCareerAppearance.SubstituteOff) return started ? minutesPlayed : 0
  if (appearance === PlayerCareerAppearance.SubstituteOn) {
    // 20 minutes of a game of 95 give 90 - 20 = 70. An unknown length counts as 0, and the lower
    // bound then turns the negative result into 0.
    return Math.max(0, Math.min(minutesTotal ?? 0, lastMinute) - minutesPlayed)
  }
  return 0
}

/** How the player took part in a game; null when nobody knows. */
export const describeAppearance = (game: CareerGame) => {
  const look = game.appearance && looks[game.appearance]
  if (!look) return null
  const minute = getMinuteOfChange(game)
  const text = minute
    ? translateScouting('x_minutes_short', { count: minute })
    : translateScoutingAppearance(game.appearance)
  return { ...look, text }
}
