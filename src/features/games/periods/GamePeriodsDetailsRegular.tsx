/*
 * Draws the regular periods in the order given, numbering them by their place in `entries`, so
 * leaving one out shifts the later titles.
 */
import type { GameSide } from '#/model/enums'
import { GamePeriodRegular } from './GamePeriodRegular'
import type { PeriodEntry } from './periodData'
import type { PeriodsEditor } from './periodsEditor'

type Props = { editor: PeriodsEditor; entries: PeriodEntry[]; useSideColor: GameSide | null }

export const GamePeriodsDetailsRegular = ({ entries, ...props }: Props) =>
  entries.map((entry, index) => <GamePeriodRegular key={entry.id} {...props} entry={entry} index={index} />)
