/*
 * Defines the figures beside each career row once, for the headings and the rows alike. The
 * headings use icon and name, the rows use read, and both use width, so a change here keeps them
 * in line.
 */
import { translate, translateScouting } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import type { ColoredIcon } from '#/ui/components/Button'
import { GameIcon } from '#/ui/components/GameIcon'
import type { CareerStatistics } from './careerMaps'

/** Narrow, so that the name of a season fits beside them on a small phone. */
const countWidth = 32
/**
 * Wider than a count because the minutes are formatted by a translation and not shown as a bare
 * number.
 */
const minutesWidth = 44

type Column = {
  id: string
  icon: string | ColoredIcon
  /**
   * A function, so the text is looked up when it is needed and not when the column is built.
   */
  name: () => string
  width: number
  /**
   * Expects summed statistics, in which a missing figure is already 0.
   */
  read: (stats: CareerStatistics) => string
}

/** The figures that stand beside each row of a career. */
export const getCareerColumns = (sportId: SportId | null): Column[] => [
  {
    id: 'played',
    icon: <GameIcon sportId={sportId} />,
    name: () => translateScouting('player.gamesPlayed'),
    width: countWidth,
    read: ({ gamesPlayed }) => String(gamesPlayed),
  },
  {
    id: 'started',
    icon: 'account-check-outline',
    name: () => translateScouting('player.gamesStarted'),
    width: countWidth,
    read: ({ gamesStarted }) => String(gamesStarted),
  },
  {
    id: 'full',
    icon: 'alarm-check',
    name: () => translateScouting('player.appearance.full_game'),
    width: countWidth,
    read: ({ gamesFull }) => String(gamesFull),
  },
  {
    id: 'minutes',
    icon: 'timer-outline',
    name: () => translate('game.play_time'),
    width: minutesWidth,
    read: ({ minutesPlayed }) => translate('x_minutes_numerical', { count: minutesPlayed }),
  },
]
