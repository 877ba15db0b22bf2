/*
 * Replaces one status of one scout's assignment inside a game and hands back new objects, leaving
 * the given ones untouched.
 */
import type { AssignmentStatusKey, GameAssignment, GameV2 } from '#/club/games/gameRecords'

/**
 * Two keys sit on the assignment itself, the others in its travel details: 'ticketStatus' ends up
 * in travelInformations beside what was there. Spreading null or undefined adds nothing, so an
 * assignment without travel details gets a fresh object.
 */
export const changeStatus = (
  assignment: GameAssignment,
  key: AssignmentStatusKey,
  value: string | null,
): GameAssignment =>
  key === 'taskStatus' || key === 'validationStatus'
    ? { ...assignment, [key]: value }
    : { ...assignment, travelInformations: { ...assignment.travelInformations, [key]: value } }

/**
 * Assignments of other events keep their identity. A game without children stays so, and an
 * unknown event id changes no assignment, though the game is still a new object.
 */
export const changeAssignmentStatus = (
  game: GameV2,
  eventId: string,
  key: AssignmentStatusKey,
  value: string | null,
): GameV2 => ({
  ...game,
  children: game.children?.map((assignment) =>
    assignment.event.id === eventId ? changeStatus(assignment, key, value) : assignment,
  ),
})
