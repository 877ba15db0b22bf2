/*
 * Holds the demo club's exercise library as short plans and expands them into full exercise
 * records when the module loads. Five lists of plans, one of them a compact text table, run
 * through describePlan, which fills in defaults, builds ids from titles and derives dates and
 * counters from a plan's position. demoExercises is the joined result. Parameters are stored in it
 * only by id; describeParameter looks up the definition and its name in the wanted language.
 * groupTaxonomies sorts a plan's tags into their groups.
 */
import type { DynamicParameter } from '#/api/services/exercises'
import type { ExerciseOutput } from '#/club/exercises/exerciseRecords'
import { ExerciseDynamicParameterType, ExerciseSource, ExerciseVisibility, SportId, Units } from '#/model/enums'
import { firstTeamId, youthTeamId } from './club'
import { getTaxonomyGroup } from './taxonomies'

/** The club's own have no author's club. */
export type ClubExercise = ExerciseOutput & { createdAt: string }

const { Integer, Weight, Distance, Duration } = ExerciseDynamicParameterType

/**
 * An id is par- followed by the key a plan uses under parameters, so series in a plan points to
 * par-series. A key without a definition here would still be written into the exercise, but
 * describeParameter would find nothing for it.
 */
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

/**
 * Gives the definition with a name in one language and without the french field. Any locale that
 * starts with a small fr counts as French, so par-series is Séries for fr-CH and Sets for en-GB or
 * when no locale is passed. An unknown id gives undefined.
 */
export const describeParameter = (id: string, locale = ''): DynamicParameter | undefined => {
  const found = parameterDefinitions.find((definition) => definition.id === id)
  if (!found) return undefined
  // Takes french out by copying the rest, so callers get an object of their own and the shared
  // list stays as it is.
  const { french, ...definition } = found
  return { ...definition, name: locale.startsWith('fr') ? french : definition.name }
}

/**
 * Collects taxonomy ids under the group each belongs to, with the ids of a group in the order in
 * which they came. An empty list gives an empty object, not groups with nothing in them.
 */
export const groupTaxonomies = (ids: string[]) => {
  const groups: ExerciseOutput['taxonomies'] = {}
  // The Set drops repeated ids and keeps the place of the first one, so a tag written twice in a
  // plan appears once.
  for (const taxonomyId of new Set(ids)) {
    // An id that getTaxonomyGroup has no group for is kept under others instead of being lost.
    const groupId = getTaxonomyGroup(taxonomyId) ?? 'others'
    groups[groupId] = [...(groups[groupId] ?? []), { taxonomyId }]
  }
  return groups
}

/**
 * describePlan takes userId out and passes on whatever is left as authorInfos, so a field added
 * here shows up in every exercise that has an author.
 */
type Author = { userId: string; name: string; clubName: string }
/**
 * The author of each club plan that names nobody, and of the private ones. The id is the same one
 * that signs the handouts in documents.ts, so both have to change together.
 */
const ana: Author = { userId: 'u-100', name: 'Ana Lopez', clubName: 'Harbour Town FC' }
/**
 * Has to be defined above clubPlans, which refers to it while the module loads. The scout's note
 * in documents.ts bears the same id.
 */
const katarzyna: Author = { userId: 'u-500', name: 'Katarzyna Nowak', clubName: 'Harbour Town FC' }
/**
 * The two authors from other clubs write only the community plans.
 */
const marc: Author = { userId: 'u-910', name: 'Marc Duval', clubName: 'Riverside United' }
const sofia: Author = { userId: 'u-911', name: 'Sofia Lindqvist', clubName: 'Northern Academy' }

/**
 * The short form in which exercises are written down. describePlan supplies what is left out, so
 * an optional field needs no entry unless it differs from the default there.
 */
type Plan = {
  /**
   * Turned into seconds in the exercise: 12 becomes a duration of 720.
   */
  minutes: number
  /**
   * Ends up in two places, as playerCount and as the default of the par-players parameter, which
   * keeps the two equal unless parameters sets players itself.
   */
  players: number
  /** Taxonomy ids. */
  tags: string
  objective: string
  description: string
  /**
   * A name known to drawExercise, such as rondo or circuit. It becomes the address of the
   * exercise's first picture; without it the exercise has only the pictures in files, or none.
   */
  diagram?: string
  dimensions?: string
  material?: string
  advice?: string
  variable?: string
  /** Default values by the ends of the parameters' ids. */
  parameters?: Record<string, number>
  /**
   * Left out, it becomes null in the exercise and not an empty list.
   */
  teamIds?: string[]
  /** After the diagram: addresses by their titles. */
  files?: Record<string, string>
  /**
   * None of the plans in the lists sets this or the visibility. demoExercises adds them for a
   * whole list at once, and describePlan falls back to Premium and Club.
   */
  source?: ExerciseSource
  visibility?: ExerciseVisibility
}

/**
 * In milliseconds, to match Date.now().
 */
const day = 24 * 60 * 60 * 1000
/**
 * The titles are the keys, so they must differ, and their order matters: the position feeds the
 * date and the counters, and a plan put in the middle shifts those of all that follow. The twelve
 * plans take the positions 1 to 12 and the short plans go on at 13, so a plan added here would
 * share its date and counters with the first short one unless that start moves too.
 */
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
    files: {
      'The square in motion.mp4': '/media-center/passing-square.mp4',
      'Between the cones.svg': '/media-center/warm-up.svg',
      'Stretching afterwards.pdf': '/storage/files/recovery',
    },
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
    files: { 'Stretching at home.pdf': '/storage/files/recovery' },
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

/**
 * The type demands an author here, as there is no fallback for this list: a plan without one
 * should not compile instead of quietly going to somebody of the club.
 */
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

/** Title | minutes | players | tags | diagram | objective | description */
const shortPlans = `
Rondo 4 v 1|8|5|possession warm-up light|rondo|Find the free player with one touch.|Four outside, one in the middle. After ten passes the middle changes.
Rondo 6 v 3|14|9|possession pressing max|rondo|Split the lines under pressure.|A pass between two defenders counts double.
Rondo with a switch|15|12|possession transition supported|rondo|Change the side after winning the ball.|Two grids side by side. Whoever wins the ball plays it into the other grid and follows.
Possession with three teams|18|15|possession small-sided-game supported|game|Keep the ball with a majority.|Ten against five. The team that loses the ball defends.
Wall passes in pairs|10|16|warm-up possession light xrf_u13|square|Give and go at the right moment.|Pairs cross the field with wall passes and change roles at the end line.
Passing in a Y|15|10|build-up warm-up supported|square|Receive on the half turn.|From the foot of the Y to the middle, out to either side and back by dribbling.
Long diagonal balls|15|8|build-up supported xrf_u17|square|Switch the play in one pass.|Two groups forty metres apart. One touch to control, one to play.
Goal kicks played short|20|14|build-up set-piece supported|game|Leave the own box in control.|The centre-backs split, the six offers himself. Six opponents press from the edge of the box.
Full-back joins the attack|20|12|build-up finishing supported|finishing|Overlap at the right time.|The winger holds the ball until the full-back has passed him, then plays it into his run.
Through balls behind the line|18|10|finishing build-up max|finishing|Time the run against the offside line.|Two forwards against a line of three. The pass may only come from the marked zone.
Finishing from the second row|15|9|finishing supported|finishing|Shoot low from the edge of the box.|Lay-off from the forward, shot with the first touch. Rebounds count.
Headers after crosses|15|10|finishing light xrf_u17|finishing|Attack the ball at its highest point.|Serves from both sides, ten for each player, a pause after five.
Penalties under pressure|10|12|finishing set-piece min|finishing|Keep to the routine.|After a sprint of thirty metres each player takes one. Who misses fetches the balls.
Free kicks from the side|15|14|set-piece defending light|finishing|Defend the zone in front of the goalkeeper.|The line drops with the kick. Ten balls from the left, ten from the right.
Throw-ins in the last third|10|10|set-piece possession light|game|Keep the ball after the throw.|Three variants in turn, first without opponents.
Press after a back pass|18|14|pressing max|game|Move up together on a signal.|A pass to the goalkeeper is the signal. Five seconds to win the ball.
Pressing trap on the wing|20|16|pressing defending max|game|Lead the opponent outside and close him in.|The centre stays closed. A ball won in the outer lane and played forward counts as a goal.
Counter in ten seconds|16|12|transition finishing max|game|Play forward at once.|Four attack three after the coach plays in the ball. The clock runs down aloud.
Back in shape after a loss|16|14|transition defending max|game|Sprint back behind the ball.|The attack ends, a new ball goes to the opponent. Everybody has to be in his own half before the pass.
2 v 2 with support|14|8|one-on-one transition max|finishing|Choose between pass and dribble.|Two supporters outside play with one touch. Rounds of ninety seconds.
Defending outnumbered|15|9|defending supported|finishing|Win time until help arrives.|Three attack two. The third defender starts four seconds later.
Zone defence without a ball|12|11|defending light|game|Shift together at the coach's call.|The coach points at a zone, the block shifts and stops. Correct the distances each time.
Game 4 v 4 with four goals|16|8|small-sided-game transition max xrf_u13|game|Look up before the first touch.|Each team attacks two small goals. Four rounds of three minutes.
Game 5 v 5 plus two|20|12|small-sided-game possession supported|game|Use the free players.|Two neutral players join whoever has the ball.
Game 11 v 11, lines of three|30|22|small-sided-game build-up supported|game|Play through each line.|A goal counts double when the ball went through all three zones.
Goalkeeper: crosses|15|4|goalkeeper supported|finishing|Decide early and call.|Crosses from both sides with two players who disturb.
Goalkeeper: playing out|12|4|goalkeeper build-up light|square|Both feet, flat and firm.|Passes to three small goals in the order that the coach calls.
Sprints with a change of direction|12|20|fitness max|circuit|Brake low, push off hard.|Ten metres out, turn at the cone, ten metres to the side. Full recovery.
Tempo runs|20|20|fitness supported|circuit|Hold an even pace.|Diagonals at three quarters of full speed, walk the short side.
Hops and landings|10|16|fitness lower-body one-leg supported|circuit|Land quietly with a stable knee.|Forward, sideways and turned by ninety degrees. Hold each landing for two seconds.
Cool-down run and stretching|12|20|fitness light lower-body|circuit|Bring the pulse down.|Two easy laps, then calves, thighs and hips for thirty seconds each side.
`

/**
 * Turns each line of the table into a plan under its title. The trim matters, because the text
 * begins and ends with a line break, and each would otherwise become a plan with an empty title.
 * Of two lines with the same title only the later one survives.
 */
const readShortPlans = (): Record<string, Plan> =>
  Object.fromEntries(
    shortPlans
      .trim()
      .split('\n')
      .map((line) => {
        // Fields are told apart by position alone, so none may contain the separator, and anything
        // after the seventh is ignored. Rondo 4 v 1 yields 8 minutes, 5 players and the diagram
        // rondo. The empty defaults satisfy the types for a line that is too short; a missing
        // number would turn into NaN.
        const [title = '', minutes, players, tags = '', diagram, objective = '', description = ''] = line.split('|')
        return [title, { minutes: Number(minutes), players: Number(players), tags, diagram, objective, description }]
      }),
  )

/** Written down by Ana and shown to nobody else. */
const privatePlans: Record<string, Plan> = {
  'Idea: rondo on a slope': {
    minutes: 10,
    players: 7,
    tags: 'possession',
    objective: 'Try out whether the ball gets quicker.',
    description: 'Behind the stand, only when it is dry.',
    diagram: 'rondo',
  },
  'Idea: silent game': {
    minutes: 15,
    players: 14,
    tags: 'small-sided-game',
    objective: 'Look instead of calling.',
    description: 'Who talks gives the ball away.',
  },
}

/** A federation stands behind them. */
const federalPlans: Record<string, Plan> = {
  'Dribble to the line': {
    minutes: 12,
    players: 10,
    tags: 'one-on-one xrf_u11',
    objective: 'Dare to dribble.',
    description: 'Two teams, each scores by stopping the ball on the other end line.',
    diagram: 'circuit',
  },
  'Three zones': {
    minutes: 20,
    players: 14,
    tags: 'build-up possession xrf_u15',
    objective: 'Take the ball from zone to zone.',
    description: 'In each zone one attacker more than defenders. Nobody leaves his zone without the ball.',
    diagram: 'game',
    dimensions: '50 x 30 m',
  },
  'Shots on two goals': {
    minutes: 15,
    players: 12,
    tags: 'finishing xrf_u13',
    objective: 'Shoot whenever there is a gap.',
    description: 'Four against four between two goals twenty metres apart, four players outside return the balls.',
    diagram: 'finishing',
  },
}

/**
 * Looked up by what follows the last dot of a file name, in small letters. A file with another
 * ending gets no mimeType, so a new kind of file needs an entry here.
 */
const mimeTypes: Record<string, string> = { mp4: 'video/mp4', pdf: 'application/pdf', svg: 'image/svg+xml' }

/** Without an author's details, nobody is named beside the exercise. */
const describePlan = (title: string, plan: Plan, author: Author | undefined, index: number): ClubExercise => {
  // With no author both parts come out empty. The exercise then has an undefined userId and null
  // for authorInfos, not an empty object.
  const { userId, ...authorInfos } = author ?? {}
  // The drawn diagram goes first, because the order of these entries becomes the order of the
  // visuals, counted from 1. Passing square thus has its diagram as 1, followed by the film, the
  // picture and the PDF as 2 to 4. An entry in files with the very name of the diagram would
  // replace its address and keep its place.
  const files = { ...(plan.diagram && { [`${title}.svg`]: `/exercise-diagrams/${plan.diagram}.svg` }), ...plan.files }
  // Small letters, with each run of other characters than ASCII letters, digits and underscores
  // turned into one hyphen: Goalkeeper: low saves becomes ex-goalkeeper-low-saves. Titles must
  // therefore differ by more than punctuation, across all the lists, and renaming an exercise
  // changes its id and those of its visuals.
  const id = `ex-${title.toLowerCase().replace(/\W+/g, '-')}`
  // The players come first and get order 0, then the plan's own parameters in the order written.
  // Mobility circuit has players 20 as 0 and series 2 as 1. Unlike the visuals, these count from
  // 0.
  const parameters = { players: plan.players, ...plan.parameters }
  // The date and the counters come from the index alone, so the counters are the same at every
  // start. Index 1 is 14 days old with 7 likes, 5 favourites and 13 uses; index 4 is 47 days old
  // with 5, 9 and 11, since 28, 20 and 52 pass the limits of 23, 11 and 41 and wrap round.
  return {
    id,
    userId,
    authorInfos: author ? authorInfos : null,
    createdAt: new Date(Date.now() - (3 + 11 * index) * day).toISOString(),
    nbLike: (index * 7) % 23,
    nbFavorite: (index * 5) % 11,
    nbUsage: (index * 13) % 41,
    base: {
      title,
      duration: plan.minutes * 60,
      exercise: '',
      visibility: plan.visibility ?? ExerciseVisibility.Club,
      source: plan.source ?? ExerciseSource.Premium,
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
    visuals: Object.entries(files).map(([originalFilename, imageUrl], position) => ({
      visualId: `${id}-${position + 1}`,
      order: position + 1,
      imageUrl,
      mimeType: mimeTypes[originalFilename.split('.').pop() ?? ''],
      originalFilename,
    })),
    parameters: Object.entries(parameters).map(([name, defaultValue], order) => ({
      parameter: { id: `par-${name}` },
      order,
      defaultValue,
    })),
  }
}

/**
 * Lists that use neither of these keep the Club visibility that describePlan falls back to.
 */
const { Publ, Priv } = ExerciseVisibility

/**
 * Built once at load, so everything it draws on has to be defined above it, and the ages are
 * reckoned from that moment. The exercises stand list by list, not by date. Each list has its own
 * first index, and those of the private, community and federal lists overlap with the club's, so
 * an index does not identify an exercise. The short plans go in turn to ana, to katarzyna and to
 * nobody. Visibility and source are set on copies, after the spread, so they win over the plan's
 * own.
 */
export const demoExercises: ClubExercise[] = [
  ...Object.entries(clubPlans).map(([title, plan], index) => describePlan(title, plan, plan.author ?? ana, index + 1)),
  ...Object.entries(readShortPlans()).map(([title, plan], index) =>
    describePlan(title, plan, [ana, katarzyna, undefined][index % 3], index + 13),
  ),
  ...Object.entries(privatePlans).map(([title, plan], index) =>
    describePlan(title, { ...plan, visibility: Priv }, ana, index + 1),
  ),
  ...Object.entries(communityPlans).map(([title, plan], index) =>
    describePlan(title, { ...plan, visibility: Publ, source: ExerciseSource.User }, plan.author, index + 2),
  ),
  ...Object.entries(federalPlans).map(([title, plan], index) =>
    describePlan(title, { ...plan, visibility: Publ, source: ExerciseSource.XRF }, undefined, index + 3),
  ),
]
