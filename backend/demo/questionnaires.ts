/*
 * Defines the questionnaires of the demo club: wellness, effort, games, scouting and staff
 * reports. Questions are written as short entries, some of them shared between forms, and
 * createForm expands them into full records with ids, order, translations and defaults. Names and
 * contexts come from the descriptions in the account, matched by id. The ids built here tie
 * follow-up questions to the answers that trigger them, and inventAnswers relies on both the ids
 * and the order of the questions.
 */
import type { AnswerOption, Question, Questionnaire } from '#/club/questionnaires/questionnaireRecords'
import { BodyType, joints, muscles } from '#/features/questionnaires/bodyMap/bodyParts'
import { HAS_DOMS_POST, HAS_DOMS_PRE } from '#/features/questionnaires/bodyMap/domsQuestions'
import {
  QuestionCategory,
  QuestionnaireContext,
  type QuestionnairePhase,
  QuestionnaireType,
  QuestionType,
  QuestionVisualization,
} from '#/model/enums'
import { questionnaires as descriptions } from './account'
import { listRecordTranslations, listTranslations } from './translations'

/**
 * An answer as written in the entries: text becomes its shortText, while id, sequence and
 * translations are added by createForm.
 */
type Option = Partial<AnswerOption> & { text: string }
/**
 * Whatever differs from the defaults in createForm. Options stand in for the answers, which can't
 * be given directly.
 */
type Details = Partial<Omit<Question, 'answers'>> & { options?: Option[] }
/**
 * The key becomes part of the question's id, without the phase. It has to be unique in the whole
 * form, even between PRE and POST.
 */
type Entry = [key: string, shortText: string, longText: string, details: Details]

/**
 * From best to worst; levels hands them out by position. Three texts get the first three colours
 * and no alert, as alerts start with the fourth.
 */
const good = '#22c55e'
const fair = '#a3d139'
const middling = '#facc15'
const poor = '#f97316'
const bad = '#dc2626'

/** Five levels, from the best to the worst. Whoever is at the worst two is told to the staff. */
const levels = (...texts: string[]): Option[] =>
  texts.map((text, index) => ({
    text,
    numericalValue: index + 1,
    color: [good, fair, middling, poor, bad][index],
    alert: index > 2,
  }))

/** Questions with these answers are compared with what a player answers usually. */
const measuredTypes: string[] = [QuestionType.Scale, QuestionType.BorgCr10]

/** The ids tell where an option belongs: "q-wellness.sleep.2". */
const createForm = (id: string, type: QuestionnaireType, phases: Partial<Record<QuestionnairePhase, Entry[]>>) => {
  // If no description has this id, the label is undefined and the context falls back to Other.
  const { name, context } = descriptions.find((description) => description.id === id) ?? {}
  // The phases follow each other as written, and the sequence starts again at 1 in each: in
  // "q-game", both "ready" and "effort" are number 1.
  const questions = Object.entries(phases).flatMap(([phase, entries]) =>
    entries.map(([key, shortText, longText, details], index): Question => {
      // These three are taken out of the details because they need a default or a conversion. Left
      // in rest, a short parentAnswerId such as "sore.1" would overwrite the full one below.
      const { options = [], parentAnswerId, type: questionType = QuestionType.Scale, ...rest } = details
      const questionId = `${id}.${key}`
      // The order of the properties matters. Defaults come before rest, so an entry can make a
      // question optional or set its own indicator. In "q-wellness", the parent "sore.1" becomes
      // "q-wellness.sore.1", the id of the first answer to "sore". A scale such as "sleep" gets
      // the indicator "usual-q-wellness.sleep", while a slider or a list gets null.
      return {
        id: questionId,
        type: questionType,
        phase: phase as QuestionnairePhase,
        sequence: index + 1,
        mandatory: true,
        shortText,
        longText,
        translations: listRecordTranslations({ shortText, longText }),
        parentAnswerId: parentAnswerId ? `${id}.${parentAnswerId}` : null,
        defaultAnswerId: null,
        indicatorCategoryId: measuredTypes.includes(questionType) ? `usual-${questionId}` : null,
        ...rest,
        answers: options.map(({ text, ...option }, place) => ({
          id: `${questionId}.${place + 1}`,
          sequence: place + 1,
          shortText: text,
          translations: listRecordTranslations({ shortText: text }),
          ...option,
        })),
      }
    }),
  )
  return { id, label: name, type, context: context ?? QuestionnaireContext.Other, questions } satisfies Questionnaire
}

/**
 * "Yes" has to stay first. The follow-ups refer to it as "sore.1" and "pain.1", and pickOption
 * expects it at index 0.
 */
const yesAndNo: Option[] = [
  { text: 'Yes', color: poor, alert: true },
  { text: 'No', color: good },
]
/**
 * The category separates muscles from joints, so that pickOption can leave out the joints when the
 * question is about soreness. The ids of the answers follow from the place in this list, muscles
 * first.
 */
const bodyParts: Option[] = [
  ...muscles.map(({ name, value }) => ({ text: name, numericalValue: value, category: BodyType.Muscle })),
  ...joints.map(({ name, value }) => ({ text: name, numericalValue: value, category: BodyType.Joint })),
]
/**
 * To be spread into an entry together with a parentAnswerId. Without one, the question would be
 * asked of everybody.
 */
const where: Details = {
  type: QuestionType.Anatomical,
  category: QuestionCategory.Pain,
  options: bodyParts,
}
/**
 * The text goes under a fixed key, so a form can hold one such question. The suggestions are kept
 * in the configuration and not among the options; inventAnswers draws its texts from there.
 */
const comment = (...suggestions: string[]): Entry => [
  'comment',
  'Comment',
  'Anything the staff should know?',
  {
    type: QuestionType.Comment,
    category: QuestionCategory.Other,
    mandatory: false,
    options: [{ text: 'Comment' }],
    additionalConfiguration: {
      suggestions: suggestions.map((defaultText) => ({
        defaultText,
        translations: listTranslations(defaultText),
      })),
    },
  },
]
/**
 * The values go up in twos, and only the maximum alerts the staff. "q-effort" and "q-game" share
 * this entry; createForm prefixes the id and thus gives each its own indicator,
 * "usual-q-effort.effort" and "usual-q-game.effort".
 */
const effort: Entry = [
  'effort',
  'Effort',
  'How hard was it?',
  {
    type: QuestionType.BorgCr10,
    category: QuestionCategory.Intensity_1,
    options: [
      { text: '2 - Easy', numericalValue: 2, color: good },
      { text: '4 - Moderate', numericalValue: 4, color: fair },
      { text: '6 - Hard', numericalValue: 6, color: middling },
      { text: '8 - Very hard', numericalValue: 8, color: poor },
      { text: '10 - Maximal', numericalValue: 10, color: bad, alert: true },
    ],
  },
]
/** What the staff say of a player. */
const work: Entry = [
  'work',
  'Work',
  'How did the player work?',
  { type: QuestionType.List, category: QuestionCategory.Performance, options: levels('Excellent', 'Well', 'Average') },
]

/** What a scout judges of a player. */
const judge = (key: string, shortText: string, longText: string, category: QuestionCategory): Entry => [
  key,
  shortText,
  longText,
  {
    category,
    indicatorCategoryId: null,
    options: levels('Outstanding', 'Strong', 'Solid', 'Limited', 'Weak').map((option) => ({ ...option, alert: false })),
  },
]
/**
 * Used in both scouting forms, where the ids become "q-scout-stadium.technique" and
 * "q-scout-video.technique". judge turns off the alerts that levels sets for "Limited" and "Weak",
 * and its null indicator replaces the one a scale would get by default.
 */
const technique = judge(
  'technique',
  'Technique',
  'Technique: first touch, passing, finishing',
  QuestionCategory.Performance,
)
const decisions = judge(
  'decisions',
  'Decisions',
  'Decisions: positioning, choices on the ball',
  QuestionCategory.AnalysisVar,
)
const athlete = judge('athlete', 'Physique', 'Physique: speed, strength, stamina', QuestionCategory.Fitness)
/**
 * The options are a choice and not a measure: they have colours but no numerical values, and none
 * raises an alert.
 */
const advice: Entry = [
  'advice',
  'Advice',
  'What should we do next?',
  {
    type: QuestionType.List,
    category: QuestionCategory.Other_2,
    options: [
      { text: 'Sign now', color: good },
      { text: 'Watch again', color: fair },
      { text: 'Keep an eye on', color: middling },
      { text: 'Drop', color: bad },
    ],
  },
]
/**
 * Takes over everything from comment except the long text. The key stays "comment", so a form
 * can't have both.
 */
const remark = (longText: string, ...suggestions: string[]): Entry => {
  const [key, shortText, , details] = comment(...suggestions)
  return [key, shortText, longText, details]
}

/**
 * Built last, since the entries above are read while the list is made. The ids have to match those
 * of the descriptions in the account. Within a phase, a question with a parentAnswerId stands
 * after its parent, as inventAnswers checks the answers given so far. The weight in "q-game" is
 * optional and accepts 40 to 130, which covers the invented values.
 */
export const forms: Questionnaire[] = [
  createForm('q-wellness', QuestionnaireType.SinglePage, {
    PRE: [
      [
        'sleep',
        'Sleep',
        'How did you sleep?',
        {
          category: QuestionCategory.Sleep,
          options: levels('Very well', 'Well', 'So-so', 'Badly', 'Hardly'),
        },
      ],
      [
        'fatigue',
        'Fatigue',
        'How tired are you?',
        {
          category: QuestionCategory.Fatigue,
          options: levels('Fresh', 'Rested', 'A little tired', 'Tired', 'Exhausted'),
        },
      ],
      [
        'mood',
        'Mood',
        'How is your mood?',
        {
          category: QuestionCategory.Mood,
          options: levels('Great', 'Good', 'Neutral', 'Low', 'Very low'),
        },
      ],
      [
        'sore',
        'Soreness',
        'Are your muscles sore?',
        {
          type: QuestionType.Boolean,
          category: QuestionCategory.Pain,
          indicatorCategoryId: HAS_DOMS_PRE,
          options: yesAndNo,
        },
      ],
      ['where', 'Where', 'Where?', { ...where, parentAnswerId: 'sore.1' }],
      comment('I slept in another bed', 'I feel a cold'),
    ],
  }),
  createForm('q-effort', QuestionnaireType.OneByOne, {
    POST: [
      effort,
      [
        'pleasure',
        'Pleasure',
        'Did you enjoy it?',
        {
          category: QuestionCategory.Pleasure,
          options: levels('Very much', 'Yes', 'So-so', 'Not really', 'Not at all'),
        },
      ],
      [
        'pain',
        'Pain',
        'Does anything hurt?',
        { type: QuestionType.Boolean, category: QuestionCategory.Pain, options: yesAndNo },
      ],
      ['where', 'Where', 'Where?', { ...where, parentAnswerId: 'pain.1' }],
      comment('Good session', 'Too long for me'),
    ],
  }),
  createForm('q-game', QuestionnaireType.OneByOne, {
    PRE: [
      [
        'ready',
        'Readiness',
        'How ready are you to play?',
        {
          category: QuestionCategory.Condition,
          options: levels('Completely', 'Well', 'Fairly', 'Hardly', 'Not at all'),
        },
      ],
      [
        'weight',
        'Weight',
        'What do you weigh (kg)?',
        {
          type: QuestionType.Numerical,
          category: QuestionCategory.Poids,
          mandatory: false,
          numericalOptions: { min: 40, max: 130, step: 0.1 },
        },
      ],
    ],
    POST: [
      effort,
      [
        'performance',
        'Performance',
        'How did you play?',
        { category: QuestionCategory.Performance, options: levels('Excellent', 'Well', 'Average', 'Poorly', 'Badly') },
      ],
      [
        'sore',
        'Soreness',
        'Are your muscles sore?',
        {
          type: QuestionType.Boolean,
          category: QuestionCategory.Pain,
          indicatorCategoryId: HAS_DOMS_POST,
          options: yesAndNo,
        },
      ],
      ['places', 'Where', 'Where?', { ...where, parentAnswerId: 'sore.1' }],
    ],
  }),
  createForm('q-game-youth', QuestionnaireType.SinglePage, {
    POST: [
      [
        'pleasure',
        'Fun',
        'How much fun was it?',
        {
          type: QuestionType.Slider,
          category: QuestionCategory.Pleasure,
          options: levels('A lot', 'Quite some', 'Some', 'Little', 'None'),
        },
      ],
      [
        'proud',
        'Proud of',
        'What are you proud of?',
        {
          type: QuestionType.Multiple,
          category: QuestionCategory.Performance,
          options: [{ text: 'My passes' }, { text: 'My duels' }, { text: 'My runs' }, { text: 'How I helped others' }],
        },
      ],
      [
        'minutes',
        'Played',
        'How long did you play?',
        {
          type: QuestionType.List,
          visualization: QuestionVisualization.DropDown,
          category: QuestionCategory.Other,
          options: [{ text: 'All of it' }, { text: 'One half' }, { text: 'A few minutes' }, { text: 'Not at all' }],
        },
      ],
    ],
  }),
  createForm('q-game-staff', QuestionnaireType.SinglePage, { POST: [work, comment('Good reaction after half-time')] }),
  createForm('q-scout-stadium', QuestionnaireType.SinglePage, {
    POST: [
      technique,
      decisions,
      athlete,
      judge('character', 'Character', 'Character: talk, reaction to setbacks', QuestionCategory.Confiance),
      advice,
      remark('What did you see that no video shows?', 'Leads the warm-up', 'Talks a lot', 'Quiet after mistakes'),
    ],
  }),
  createForm('q-scout-video', QuestionnaireType.SinglePage, {
    POST: [technique, decisions, athlete, advice, remark('Which scenes tell most?', 'Both goals', 'Second half only')],
  }),
  createForm('q-staff', QuestionnaireType.SinglePage, { POST: [work, comment('Needs more finishing')] }),
]
