/*
 * Checks with tables of cases which type and context a report's subject has, and what the report
 * is called by default. Each row gives the main entity, the other linked ones and the expected
 * outcome.
 */
import { expect, test } from 'vitest'
import type { SnapshotLinkedEntity } from '#/club/performance/linkedEntities'
import { DashboardSnapshotEntityType as Types } from '#/model/enums'
import { computeDefaultReportName, getEntityPerfContext, getMainEntityType } from './snapshotSubject'

/**
 * The label defaults to the type, which suits the cases where the name doesn't matter.
 */
const link = (type: SnapshotLinkedEntity['type'], label: string | null = type): SnapshotLinkedEntity => ({
  id: '1',
  type,
  label,
})

// A scouting game among the others changes the outcome for a scouting event but not for a
// training.
test.each([
  [link(Types.OpponentAnalysis), [], 'opponent_analysis', 'game'],
  [link(Types.ScoutingEvent), [], 'scouting_event', 'scouting_player'],
  [link(Types.ScoutingEvent), [link(Types.ScoutingGameV2)], 'scouting_game_v2', 'scouting'],
  [link(Types.Training), [link(Types.ScoutingGameV2)], 'training', 'training'],
  [link(Types.Team), [], 'team', null],
  [null, [], null, null],
])('whose dashboards fit: %o among %o', (main, others, type, context) => {
  expect(getMainEntityType(main, others)).toBe(type)
  expect(getEntityPerfContext(main, others)).toBe(context)
})

const game = link(Types.GameV2, 'A - B')
const [ana, leo] = [link(Types.Player, 'Ana'), link(Types.ScoutingPlayer, 'Leo')]
// One linked player is named and two are not; a team never adds its name.
test.each([
  [game, [ana, link(Types.Team)], 'A - B - Ana'],
  [game, [ana, leo], 'A - B'],
  [{ ...game, label: '' }, [], '1 May'],
  [null, [ana], 'Template'],
])('the name of a report about %o and %o', (main, others, name) => {
  expect(computeDefaultReportName(main, others, 'Template', '1 May')).toBe(name)
})
