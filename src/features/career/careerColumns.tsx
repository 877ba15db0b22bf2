import { translate, translateScouting } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import type { ColoredIcon } from '#/ui/components/Button'
import { GameIcon } from '#/ui/components/GameIcon'
import type { CareerStatistics } from './careerMaps'

export const CAREER_COLUMN_WIDTH = 44

type Column = {
  id: string
  icon: string | ColoredIcon
  name: () => string
  read: (stats: CareerStatistics) => string
}

/** The figures that stand beside each row of a career. */
export const getCareerColumns = (sportId: SportId | null): Column[] => [
  {
    id: 'played',
    icon: <GameIcon sportId={sportId} />,
    name: () => translateScouting('player.gamesPlayed'),
    read: ({ gamesPlayed }) => String(gamesPlayed),
  },
  {
    id: 'started',
    icon: 'account-check-outline',
    name: () => translateScouting('player.gamesStarted'),
    read: ({ gamesStarted }) => String(gamesStarted),
  },
  {
    id: 'full',
    icon: 'alarm-check',
    name: () => translateScouting('player.appearance.full_game'),
    read: ({ gamesFull }) => String(gamesFull),
  },
  {
    id: 'minutes',
    icon: 'timer-outline',
    name: () => translate('game.play_time'),
    read: ({ minutesPlayed }) => translate('x_minutes_numerical', { count: minutesPlayed }),
  },
]
