import type { DynamicParameter } from '#/api/services/exercises'
import type { ExerciseOutput } from '#/club/exercises/exerciseRecords'
import { ExerciseDynamicParameterType, ExerciseSource, ExerciseVisibility, SportId, Units } from '#/model/enums'
import { firstTeamId, youthTeamId } from './club'
import { getTaxonomyGroup } from './taxonomies'

/** The club's own have no author's club. */
export type ClubExercise = ExerciseOutput & { createdAt: string }

const { Integer, Weight, Distance, Duration } = ExerciseDynamicParameterType

export const parameterDefinitions: (DynamicParameter & { french: string })[] = [
  { id: 'par-players', name: 'Players', french: 'Joueurs', type: Integer, min: 1, max: 30, step: 1 },
  { id: 'par-repetitions', name: 'Repetitions', french: 'Répétitions', type: Integer, min: 1, max: 100, step: 1 },
  { id: 'par-series', name: 'Sets', french: 'Séries', type: Integer, min: 1, max: 20, step: 1 },
  {
    id: 'par-work',
    name: 'Working time',
    french: 'Temps de travail',
    type: Duration,
    defaultDisplayUnit: Units.Second,
  },
  {
    id: 'par-load',
    name: 'Load',
    french: 'Charge',
    type: Weight,
    defaultDisplayUnit: Units.Kilogram,
    min: 0,
    max: 300,
    step: 0.5,
  },
  {
    id: 'par-distance',
    name: 'Distance',
    french: 'Distance',
    type: Distance,
    defaultDisplayUnit: Units.Meter,
    min: 0,
    max: 10_000,
    step: 1,
  },
]

export const describeParameter = (id: string, locale = ''): DynamicParameter | undefined => {
  const found = parameterDefinitions.find((definition) => definition.id === id)
  if (!found) return undefined
  const { french, ...definition } = found
  return { ...definition, name: locale.startsWith('fr') ? french : definition.name }
}

export const groupTaxonomies = (ids: string[]) => {
  const groups: ExerciseOutput['taxonomies'] = {}
  for (const taxonomyId of new Set(ids)) {
    const groupId = getTaxonomyGroup(taxonomyId) ?? 'others'
    groups[groupId] = [...(groups[groupId] ?? []), { taxonomyId }]
  }
  return groups
}

type Author = { userId: string; name: string; clubName: string }
const ana: Author = { userId: 'u-100', name: 'Ana Lopez', clubName: 'Harbour Town FC' }
const katarzyna: Author = { userId: 'u-500', name: 'Katarzyna Nowak', clubName: 'Harbour Town FC' }
const marc: Author = { userId: 'u-910', name: 'Marc Duval', clubName: 'Riverside United' }
const sofia: Author = { userId: 'u-911', name: 'Sofia Lindqvist', clubName: 'Northern Academy' }

type Plan = {
  minutes: number
  players: number
  /** Taxonomy ids. */
  tags: string
  objective: string
  description: string
  diagram?: string
  dimensions?: string
  material?: string
  advice?: string
  variable?: string
  /** Default values by the ends of the parameters' ids. */
  parameters?: Record<string, number>
  teamIds?: string[]
}

const day = 24 * 60 * 60 * 1000
const clubPlans: Record<string, Plan & { author?: Author }> = {
  'Rondo 5 v 2': {
    minutes: 12,
    players: 7,
    tags: 'possession warm-up supported',
    objective: 'Keep the ball under pressure with one or two touches.',
    description:
      'Five players keep the ball from two in the middle. Whoever loses it changes places with the one who won it.',
    diagram: 'rondo',
    dimensions: '8 x 8 m',
    material: '4 cones, 3 balls, 2 bibs',
    advice: 'Open the body before the ball comes. Play to the far foot.',
    variable: 'Ten passes in a row count as a goal.',
  },
  'Build-up against a press': {
    minutes: 25,
    players: 16,
    tags: 'build-up pressing supported xrf_u17',
    objective: 'Find the free player behind the first line of the press.',
    description:
      'The goalkeeper starts. Eight players build up from the back against six who press high, and score by dribbling over the halfway line.',
    diagram: 'game',
    dimensions: 'Half a pitch',
    material: 'Cones, bibs, 10 balls',
    advice: 'The full-backs give width first, then the midfielders come short.',
    teamIds: [firstTeamId],
  },
  'Game 8 v 8': {
    minutes: 25,
    players: 16,
    tags: 'small-sided-game transition max',
    objective: 'Use what was trained in a free game.',
    description:
      'Eight against eight with goalkeepers, four times five minutes. A goal within ten seconds of winning the ball counts twice.',
    diagram: 'game',
    dimensions: '60 x 45 m',
    material: '2 goals, bibs',
  },
  'Passing square': {
    minutes: 15,
    players: 8,
    tags: 'possession warm-up light xrf_u13 xrf_u15',
    objective: 'Pass and move with both feet.',
    description:
      'Four stations, two players each. Pass to the next station and follow the ball. Change direction after two minutes.',
    diagram: 'square',
    dimensions: '12 x 12 m',
    material: '4 cones, 2 balls',
    advice: 'Firm passes, first touch into the direction of play.',
    variable: 'Two balls at once.',
  },
  'Crossing and finishing': {
    minutes: 30,
    players: 12,
    tags: 'finishing supported',
    objective: 'Time the runs to the near and the far post.',
    description:
      'The winger combines with the midfielder, goes to the byline and crosses. Two forwards attack the posts, one stays at the edge of the box.',
    diagram: 'finishing',
    dimensions: 'A third of the pitch',
    material: '1 goal, 12 balls, 4 cones',
    advice: 'Start the run late and fast.',
    teamIds: [firstTeamId],
  },
  'Mobility circuit': {
    minutes: 20,
    players: 20,
    tags: 'fitness light lower-body',
    objective: 'Loosen hips and ankles the day after a game.',
    description:
      'Six stations of two minutes: hip circles, lunges with a twist, hurdle steps, ankle rocks, leg swings and deep squats.',
    diagram: 'circuit',
    material: '6 mats, 4 hurdles',
    parameters: { series: 2 },
    author: katarzyna,
  },
  'Core circuit': {
    minutes: 15,
    players: 1,
    tags: 'fitness core abdominals supported',
    objective: 'Hold the trunk stable.',
    description: 'Plank, side plank left and right, dead bug, bird dog. Forty seconds each, twenty seconds of rest.',
    parameters: { series: 3, work: 40 },
    material: '1 mat',
    author: katarzyna,
  },
  'Squats and lunges': {
    minutes: 25,
    players: 1,
    tags: 'fitness lower-body quadriceps both-legs supported',
    objective: 'Build strength in the legs.',
    description: 'Back squats, then walking lunges with dumbbells. Two minutes of rest between the sets.',
    parameters: { series: 4, repetitions: 8, load: 60_000 },
    material: 'Barbell, dumbbells',
    author: katarzyna,
  },
  'Nordic hamstring curl': {
    minutes: 10,
    players: 2,
    tags: 'fitness lower-body hamstrings posterior-chain max',
    objective: 'Prevent hamstring injuries.',
    description: 'One player holds the ankles, the other lets himself down slowly and pushes back up with the hands.',
    parameters: { series: 3, repetitions: 6 },
    author: katarzyna,
  },
  '1 v 1 to two small goals': {
    minutes: 15,
    players: 8,
    tags: 'one-on-one defending max xrf_u13',
    objective: 'Delay, show outside and win the ball.',
    description: 'The defender passes and closes down. The attacker may score in either of two small goals.',
    diagram: 'finishing',
    dimensions: '15 x 10 m',
    material: '4 small goals, 8 balls',
    advice: 'Short steps, side on, eyes on the ball.',
    teamIds: [youthTeamId],
  },
  'Corner at the near post': {
    minutes: 15,
    players: 14,
    tags: 'set-piece finishing light',
    objective: 'Rehearse two variants of the attacking corner.',
    description:
      'Near-post flick for the runner at the far post. The second variant is played short when two defenders stay at the post.',
    diagram: 'finishing',
    material: '10 balls',
    teamIds: [firstTeamId],
  },
  'Shuttle runs': {
    minutes: 12,
    players: 20,
    tags: 'fitness max',
    objective: 'Repeat sprints with short recoveries.',
    description: 'Out and back over twenty metres, fifteen seconds of work and fifteen of rest.',
    diagram: 'circuit',
    parameters: { series: 2, repetitions: 10, distance: 40 },
    material: 'Cones',
  },
}

const communityPlans: Record<string, Plan & { author: Author }> = {
  'Four-goal game': {
    author: marc,
    minutes: 20,
    players: 12,
    tags: 'possession small-sided-game supported xrf_u15',
    objective: 'See the free side and switch the play.',
    description: 'Six against six, each team defends two small goals and attacks the other two.',
    diagram: 'game',
    dimensions: '40 x 30 m',
  },
  'Third-man runs': {
    author: sofia,
    minutes: 18,
    players: 9,
    tags: 'build-up possession supported xrf_u17',
    objective: 'Reach the player who faces forward.',
    description: 'Pass into the forward, lay-off, through ball to the runner. Both sides in turn.',
    diagram: 'square',
  },
  'Goalkeeper: low saves': {
    author: marc,
    minutes: 15,
    players: 3,
    tags: 'goalkeeper supported',
    objective: 'Get down quickly and hold the ball.',
    description:
      'Series of five low shots from twelve metres, alternating sides. The next shot comes once the keeper stands.',
    diagram: 'finishing',
    parameters: { series: 4, repetitions: 5 },
  },
  'Counter-press for five seconds': {
    author: sofia,
    minutes: 16,
    players: 12,
    tags: 'pressing transition max xrf_u17',
    objective: 'Win the ball back at once.',
    description:
      'Possession in one half. After losing the ball the team has five seconds to win it back before the opponent may leave the zone.',
    diagram: 'rondo',
    dimensions: '30 x 20 m',
  },
  'Dribbling slalom': {
    author: marc,
    minutes: 10,
    players: 10,
    tags: 'warm-up light xrf_u11',
    objective: 'Keep the ball close at speed.',
    description: 'Through the cones with the inside and the outside of the foot, then a pass to the next player.',
    diagram: 'circuit',
  },
  'Line of four: shift and cover': {
    author: sofia,
    minutes: 20,
    players: 10,
    tags: 'defending light xrf_u15 xrf_u17',
    objective: 'Move as one line.',
    description:
      'Four defenders shift with the ball while six players pass around them. On a signal the forwards attack.',
    diagram: 'game',
  },
  'Shooting after a turn': {
    author: marc,
    minutes: 15,
    players: 8,
    tags: 'finishing supported xrf_u13 xrf_u15',
    objective: 'Turn and shoot in two touches.',
    description: 'The forward receives with the back to goal, turns away from the cone and shoots.',
    diagram: 'finishing',
  },
  'Agility ladder': {
    author: sofia,
    minutes: 8,
    players: 12,
    tags: 'fitness warm-up supported lower-body',
    objective: 'Quick feet before the main part.',
    description: 'Two contacts in each field, then sideways, then on one leg. Sprint over ten metres at the end.',
    diagram: 'circuit',
    parameters: { series: 2, distance: 10 },
  },
}

const describePlan = (title: string, plan: Plan, author: Author, isOfClub: boolean, index: number): ClubExercise => {
  const { userId, ...authorInfos } = author
  const id = `ex-${title.toLowerCase().replace(/\W+/g, '-')}`
  const parameters = { players: plan.players, ...plan.parameters }
  return {
    id,
    userId,
    authorInfos,
    createdAt: new Date(Date.now() - (3 + 11 * index) * day).toISOString(),
    nbLike: (index * 7) % 23,
    nbFavorite: (index * 5) % 11,
    nbUsage: (index * 13) % 41,
    base: {
      title,
      duration: plan.minutes * 60,
      exercise: '',
      visibility: isOfClub ? ExerciseVisibility.Club : ExerciseVisibility.Publ,
      source: isOfClub ? ExerciseSource.Premium : ExerciseSource.User,
      locale: 'en-GB',
      sportId: SportId.Football,
      deleted: false,
      teamIds: plan.teamIds ?? null,
    },
    exerciseOption: {
      objective: plan.objective,
      exerciseDescription: plan.description,
      playerCount: plan.players,
      dimensions: plan.dimensions,
      material: plan.material,
      advice: plan.advice,
      variable: plan.variable,
    },
    taxonomies: groupTaxonomies(plan.tags.split(' ')),
    visuals: plan.diagram
      ? [
          {
            visualId: `${id}-1`,
            order: 1,
            imageUrl: `/exercise-diagrams/${plan.diagram}.svg`,
            mimeType: 'image/svg+xml',
            originalFilename: `${title}.svg`,
          },
        ]
      : [],
    parameters: Object.entries(parameters).map(([name, defaultValue], order) => ({
      parameter: { id: `par-${name}` },
      order,
      defaultValue,
    })),
  }
}

export const demoExercises: ClubExercise[] = [
  ...Object.entries(clubPlans).map(([title, plan], index) =>
    describePlan(title, plan, plan.author ?? ana, true, index + 1),
  ),
  ...Object.entries(communityPlans).map(([title, plan], index) =>
    describePlan(title, plan, plan.author, false, index + 2),
  ),
]
