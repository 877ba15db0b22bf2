/*
 * Holds the position layouts of four sports as text drawings and turns them into cells. `readGrid`
 * parses each drawing once, when the module loads; a lookup by sport then gives the list of cells,
 * or an index of it by line and column. Callers share these lists and cells, so they must not
 * change them in place.
 */
import { SportId } from '#/model/enums'

/** Line 0 stands at the halfway line, the last one at the own goal; columns run across the pitch. */
export type PitchCell = { line: number; column: number; positionId: string }
export type PositionLineColMap = Record<number, Record<number, PitchCell | undefined> | undefined>

/** Position ids as a team stands that attacks down the page. */
const readGrid = (drawing: string): PitchCell[] => {
  const rows = drawing.trim().split('\n')
  return rows.flatMap((row, index) =>
    row
      .trim()
      .split(/\s+/)
      .flatMap((positionId, column) =>
        positionId === '-' ? [] : [{ line: rows.length - 1 - index, column, positionId }],
      ),
  )
}

export const PITCH_FOOTBALL_POSITIONS = readGrid(`
   -   -   1   -   -
   6   5   4   3   2
  11  10   9   8   7
  16  15  14  13  12
  21  20  19  18  17
  26  25  24  23  22
`)

export const PITCH_RUGBY_POSITIONS = readGrid(`
   -   -  55   -   -
   -  53   -  52   -
  54   -   -   -  51
   -  50   -  49   -
  47   -  48   -  46
   -  45   -  44   -
  43   -  42   -  41
`)

export const PITCH_BASKETBALL_POSITIONS = readGrid(`
   - 203   -   - 202
 200   -   - 201   -
   -   - 204   -   -
   -   -   -   -   -
`)

export const PITCH_HANDBALL_POSITIONS = readGrid(`
 177   - 194   - 176
 192 189 188 190 191
 174 186 185 187 172
   -   - 173   -   -
   -   - 193   -   -
`)

const grids: Record<string, PitchCell[] | undefined> = {
  [SportId.Football]: PITCH_FOOTBALL_POSITIONS,
  [SportId.Rugby]: PITCH_RUGBY_POSITIONS,
  [SportId.Basketball]: PITCH_BASKETBALL_POSITIONS,
  [SportId.Handball]: PITCH_HANDBALL_POSITIONS,
}

export const getScoutingSportPositions = (sportId?: string | null): PitchCell[] => grids[sportId ?? ''] ?? []

export const convertAllPosToPositionLineColMap = (sportId?: string | null): PositionLineColMap => {
  const map: Record<number, Record<number, PitchCell>> = {}
  for (const cell of getScoutingSportPositions(sportId)) {
    map[cell.line] ??= {}
    map[cell.line][cell.column] = cell
  }
  return map
}
