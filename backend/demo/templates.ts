/*
 * Turns the staff's recurring session plans into training templates. Each plan is keyed by its
 * theme and names its exercises by title; select looks these up in demoExercises when the module
 * loads and copies over their id, duration and default parameter values.
 */
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { firstTeamId, footballAccount, youthTeamId } from './club'
import { demoExercises } from './exercises'

/** How the staff prepare the sessions that come back every week. */
type Plan = {
  /**
   * This and the other fields that the final map does not take out by name reach the template
   * unchanged, so a field added to Plan shows up there too.
   */
  type: string
  /** The session's minutes, breaks included. */
  minutes: number
  teamIds: string[]
  authorId: string
  rpePost: number
  instructions?: string
  comment?: string
  /**
   * Titles, which must match those of demoExercises to the letter. Their order becomes the order
   * within the session.
   */
  exercises: string[]
  questionnaireId?: string
  /**
   * Left out, it becomes false in the template.
   */
  isPlayerSession?: boolean
}

const both = [firstTeamId, youthTeamId]

const plans: Record<string, Plan> = {
  'Build-up and pressing': {
    type: 'tactical',
    minutes: 90,
    teamIds: [firstTeamId],
    authorId: 'u-100',
    rpePost: 6,
    instructions: 'Moulded boots. We start with the ball at once, so be warm when we begin.',
    comment: 'Stop the game when the lines are more than fifteen metres apart.',
    exercises: ['Rondo 5 v 2', 'Build-up against a press', 'Game 8 v 8'],
    questionnaireId: 'q-effort',
  },
  'Crosses and set pieces': {
    type: 'technical',
    minutes: 75,
    teamIds: [firstTeamId],
    authorId: 'u-100',
    rpePost: 4,
    instructions: 'Look at the two corner variants in the documents before you come.',
    exercises: ['Passing square', 'Crossing and finishing', 'Corner at the near post'],
    questionnaireId: 'q-effort',
  },
  'Day after the game': {
    type: 'recovery',
    minutes: 50,
    teamIds: both,
    authorId: 'u-500',
    rpePost: 2,
    instructions: 'Who played more than an hour goes to the pool afterwards.',
    exercises: ['Mobility circuit'],
  },
  'Duels and transitions': {
    type: 'technical',
    minutes: 80,
    teamIds: [youthTeamId],
    authorId: 'u-500',
    rpePost: 7,
    instructions: 'Shin pads, please.',
    exercises: ['Passing square', '1 v 1 to two small goals', 'Game 8 v 8'],
  },
  'Strong legs at home': {
    type: 'individual',
    minutes: 45,
    teamIds: both,
    authorId: 'u-500',
    rpePost: 6,
    instructions: 'Warm up on the bike for ten minutes. Add weight only once all repetitions are clean.',
    exercises: ['Core circuit', 'Squats and lunges'],
    isPlayerSession: true,
  },
}

/**
 * Called through flatMap, which passes the index as the order. A title without a match gives an
 * empty array and so vanishes without an error, but the others keep their index: if the second of
 * three is unknown, the orders are 0 and 2.
 */
const select = (title: string, order: number): SelectedExercise[] => {
  const exercise = demoExercises.find(({ base }) => base.title === title)
  if (!exercise) return []
  const { id, base, parameters } = exercise
  return [
    {
      id,
      order,
      duration: base.duration,
      parameters: parameters?.map(({ parameter, defaultValue }) => ({
        parameter: { id: parameter.id },
        value: defaultValue,
      })),
    },
  ]
}

/**
 * The id comes from the position in plans, so "Build-up and pressing" is "tp-1". A plan inserted
 * before others shifts their ids, which matters wherever a template is referred to by id.
 */
export const templates = Object.entries(plans).map(([theme, plan], index) => {
  // Takes out what is renamed, given a default or looked up. If these stayed in details, the
  // spread at the end would overwrite the looked-up exercises with bare titles.
  const { minutes, instructions, exercises, isPlayerSession = false, ...details } = plan
  return {
    id: `tp-${index + 1}`,
    accountSubscriptionId: footballAccount,
    isActive: true,
    isPlayerSession,
    theme,
    duration: minutes,
    playerInstructions: instructions ?? null,
    tags: [],
    exercises: exercises.flatMap(select),
    ...details,
  }
})
