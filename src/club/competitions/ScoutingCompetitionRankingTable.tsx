import { Table } from '#/ui/components/Table'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { computeColDescription, type PressTeam } from './rankingColumns'
import type { RankingRow } from './rankings'

type Props = {
  ranking: RankingRow[] | null | undefined
  /** Stands out, and can't be pressed. */
  ownTeamId?: string | null
  onPressTeam?: PressTeam
}

const cellWidth = 100

/** One group of a competition: the teams stay in place while the figures scroll sideways. */
export const ScoutingCompetitionRankingTable = ({ ranking, ownTeamId, onPressTeam }: Props) => {
  const { secondary } = useTheme()
  const highlight = { background: secondary, text: getContrastColor(secondary) }
  const columns = computeColDescription(highlight, ownTeamId, onPressTeam)
  return <Table data={ranking} columns={columns} defaultCellWidth={cellWidth} />
}
