/*
 * Supplies the medical data of the demo: lists to choose from, a tree of injury codes, and the
 * consultations and allergies of a few players. The records are written as short rows that name a
 * player by last name and count days from today; two maps at the end of each table turn them into
 * full records with ids, user ids and dates. All this happens once, when the module loads, so the
 * dates don't move on in a process that runs for days. The helpers must stay above the rows, which
 * call them while they are being built.
 */
import type { Allergy } from '#/api/services/medical'
import { ConsultationReasons, type Injury, InjuryTypes } from '#/club/medical/medicalRecords'
import {
  AllergySeverity,
  AllergyType,
  InjuryEventTarget,
  InjuryLaterality,
  InjuryPosition,
  MedicalProviders,
} from '#/model/enums'
import { people, seasonId } from './club'
import { players } from './players'

/**
 * Keeps the order in which the keys are written, which is why "other" stands last in each list.
 * That holds for words; keys that look like whole numbers would come first.
 */
const toEntries = (labels: Record<string, string>) => Object.entries(labels).map(([id, label]) => ({ id, label }))

/**
 * The keys are the values of diagnosticId in the consultations, such as "sprain". Renaming a key
 * here means renaming it there.
 */
export const diagnostics = toEntries({
  strain: 'Muscle strain',
  tear: 'Muscle tear',
  sprain: 'Sprain',
  tendinopathy: 'Tendinopathy',
  fracture: 'Fracture',
  contusion: 'Contusion',
  concussion: 'Concussion',
  other: 'Other',
})

/**
 * These ids are what localisationId refers to. They are separate from the regions of osiics, even
 * where both use the same word.
 */
export const localizations = toEntries({
  head: 'Head',
  shoulder: 'Shoulder',
  back: 'Lower back',
  hip: 'Hip and groin',
  thigh: 'Thigh',
  knee: 'Knee',
  calf: 'Calf',
  ankle: 'Ankle',
  foot: 'Foot',
  other: 'Other',
})

/**
 * The consultations refer to these keys through injuryCauseId.
 */
export const injuryCauses = toEntries({
  sprint: 'Sprint',
  tackle: 'Tackle',
  landing: 'Landing after a jump',
  change: 'Change of direction',
  shot: 'Shot or long pass',
  overload: 'Overload',
  other: 'Other',
})

type Code = { orchardOsiicsId: string; label: string }

/** A small part of OSIICS: region, its types, their diagnoses. */
export const osiics: { id: string; label: string; types: { id: string; label: string; codes: Code[] }[] }[] = [
  {
    id: 'head',
    label: 'Head',
    types: [
      {
        id: 'concussion',
        label: 'Brain injury',
        codes: [{ orchardOsiicsId: 'HNCX', label: 'Concussion' }],
      },
      {
        id: 'bruise',
        label: 'Bruise or haematoma',
        codes: [
          { orchardOsiicsId: 'HHOX', label: 'Bruised eye' },
          { orchardOsiicsId: 'HHNX', label: 'Bruised nose' },
        ],
      },
    ],
  },
  {
    id: 'chest',
    label: 'Chest',
    types: [
      { id: 'bruise', label: 'Bruise or haematoma', codes: [{ orchardOsiicsId: 'CHRX', label: 'Bruised ribs' }] },
      { id: 'fracture', label: 'Fracture', codes: [{ orchardOsiicsId: 'CFRX', label: 'Broken rib' }] },
    ],
  },
  {
    id: 'thigh',
    label: 'Thigh',
    types: [
      {
        id: 'muscle',
        label: 'Muscle injury',
        codes: [
          { orchardOsiicsId: 'TMHB', label: 'Biceps femoris strain' },
          { orchardOsiicsId: 'TMHS', label: 'Semimembranosus or semitendinosus strain' },
          { orchardOsiicsId: 'TMQR', label: 'Rectus femoris strain' },
        ],
      },
      { id: 'bruise', label: 'Bruise or haematoma', codes: [{ orchardOsiicsId: 'THQX', label: 'Quadriceps bruise' }] },
    ],
  },
  {
    id: 'knee',
    label: 'Knee',
    types: [
      {
        id: 'ligament',
        label: 'Ligament injury',
        codes: [
          { orchardOsiicsId: 'KLAX', label: 'Rupture of the anterior cruciate ligament' },
          { orchardOsiicsId: 'KLMX', label: 'Sprain of the medial collateral ligament' },
        ],
      },
      { id: 'cartilage', label: 'Cartilage injury', codes: [{ orchardOsiicsId: 'KCMX', label: 'Meniscus tear' }] },
    ],
  },
  {
    id: 'ankle',
    label: 'Ankle',
    types: [
      {
        id: 'ligament',
        label: 'Ligament injury',
        codes: [
          { orchardOsiicsId: 'ALLX', label: 'Sprain of the lateral ligaments' },
          { orchardOsiicsId: 'ALMX', label: 'Sprain of the deltoid ligament' },
        ],
      },
    ],
  },
]

/** The region and type that a code belongs to. */
export const findOsiicsCode = (code: string | null | undefined) => {
  // The rest pattern leaves types out of the region, and codes out of the type below, so the
  // result carries an id and a label instead of whole branches of the tree.
  for (const { types, ...orchardRegion } of osiics) {
    // Ids of types repeat between regions: "bruise" exists for head, chest and thigh. A type
    // therefore means something only together with its region, and both are returned.
    for (const { codes, ...orchardType } of types) {
      const orchardOsiics = codes.find(({ orchardOsiicsId }) => orchardOsiicsId === code)
      // TMHB, for example, gives the region thigh, the type muscle and the label "Biceps femoris
      // strain".
      if (orchardOsiics) return { orchardRegion, orchardType, orchardOsiics }
    }
  }
  // Infections have no place in the body.
  return code === 'MPIC' ? { orchardOsiics: { orchardOsiicsId: code, label: 'COVID-19' } } : {}
}

const DAY_IN_MS = 24 * 60 * 60 * 1000
/**
 * Cuts the time off and puts midnight UTC in its place. The day is the one in UTC, which near
 * midnight can differ from the local one.
 */
const dayFromNow = (days: number) =>
  `${new Date(Date.now() + days * DAY_IN_MS).toISOString().slice(0, 10)}T00:00:00.000Z`

/**
 * Takes the first player with that last name, and gives an empty string if there is none, so a
 * misspelt name in a row raises no error.
 */
const findUserId = (lastName: string) => players.find((player) => player.lastName === lastName)?.userId ?? ''
/**
 * May be undefined, hence the "doctor &&" wherever a record names him.
 */
const doctor = people.find(({ principal }) => principal === 'doctor@demo.club')

export type Consultation = Injury & { userId: string }

/** Days from now until it began, and until its ends. */
type Days = [start: number, estimatedEnd?: number, realEnd?: number]

/** Whom the outside medical-records provider knows, too. */
export const playersOfProvider = [findUserId('Diallo'), findUserId('Boateng')]

/**
 * Injury gets another name here because the imported type is already called that.
 */
const { Illness, Injury: InjuryReason, Physio, Osteopathy, Podiatry } = ConsultationReasons

/**
 * The days decide whether a case is open. [-8, 20] began 8 days ago, should end in 20 and has no
 * real end yet. [-64, -60, -61] was over a day sooner than estimated, [-33, -5, -3] two days
 * later. A single number leaves both ends open. An injury can be described by a code from osiics,
 * as the first row does, or by localisationId and diagnosticId, as Boateng's does.
 */
const rows: [lastName: string, reason: ConsultationReasons, days: Days, details: Partial<Injury>][] = [
  [
    'Diallo',
    InjuryReason,
    [-8, 20],
    {
      injuryTypeId: InjuryTypes.Muscle,
      injuryCauseId: 'sprint',
      ...findOsiicsCode('TMHB'),
      laterality: InjuryLaterality.Left,
      position: InjuryPosition.Posterior,
      surface: '1',
      eventTarget: InjuryEventTarget.Game,
      game: { id: 'league-game', label: 'League game of the first team' },
      medicalComment: 'Grade 2 on the scan, 4 cm. Next scan two weeks after the injury.',
      comment: 'Felt a sharp pain in a sprint after 63 minutes. No running before the next scan.',
      providerSync: {
        provider: MedicalProviders.Askamon,
        timestamp: new Date(Date.now() - 7 * DAY_IN_MS).toISOString(),
        success: true,
        syncer: doctor && { firstName: doctor.firstName, lastName: doctor.lastName },
      },
    },
  ],
  ['Diallo', Physio, [-6], { comment: 'Drainage and light stretching. Walks without pain.' }],
  ['Diallo', Physio, [-3], { comment: 'Bike for 20 minutes, isometric work of the hamstrings.' }],
  ['Diallo', Osteopathy, [-1], { comment: 'Pelvis mobilised.' }],
  [
    'Diallo',
    Illness,
    [-64, -60, -61],
    { comment: 'Gastroenteritis.', medicalComment: 'Rehydration, no medication needed.' },
  ],
  [
    'Boateng',
    InjuryReason,
    [-33, -5, -3],
    {
      injuryTypeId: InjuryTypes.Ligament,
      injuryCauseId: 'tackle',
      localisationId: 'ankle',
      diagnosticId: 'sprain',
      laterality: InjuryLaterality.Right,
      position: InjuryPosition.Anterior,
      surface: '1',
      relapse: true,
      eventTarget: InjuryEventTarget.Training,
      training: { id: 'tactical-training', label: 'Tactical training' },
      medicalComment: 'Second sprain of this ankle within a year. Discuss a brace.',
      comment: 'Back with the team: no contact, 45 minutes at most in the first week.',
    },
  ],
  ['Boateng', Physio, [-26], { comment: 'Swelling gone. Proprioception on the soft mat.' }],
  ['Boateng', Physio, [-12], { comment: 'Running in a straight line without pain.' }],
  ['Boateng', Podiatry, [-10], { comment: 'New insoles ordered.' }],
  ['Petrović', Illness, [-2, 3], { comment: 'Flu with fever. Stays at home.' }],
]

/**
 * Ids follow the order of the rows: Boateng's injury is the sixth and becomes consultation-6, so a
 * row added above it shifts the number. The ends are compared with undefined because 0 is a valid
 * value and means today. The details come last and win over the fields before them.
 */
export const consultations = rows.map(
  ([lastName, consultationReasonId, [start, estimatedEnd, realEnd], details], index): Consultation => ({
    id: `consultation-${index + 1}`,
    userId: findUserId(lastName),
    consultationReasonId,
    startDate: dayFromNow(start),
    estimatedEndDate: estimatedEnd === undefined ? null : dayFromNow(estimatedEnd),
    realEndDate: realEnd === undefined ? null : dayFromNow(realEnd),
    ...details,
  }),
)

export type StoredAllergy = Allergy & { userId: string; seasonId: string }

/**
 * A row states just what differs from the defaults that the map below sets.
 */
const allergyRows: [lastName: string, name: string, type: AllergyType, details: Partial<Allergy>][] = [
  [
    'Diallo',
    'Peanuts',
    AllergyType.Food,
    {
      severity: AllergySeverity.Severe,
      hasPAI: true,
      symptoms: 'Swollen lips and throat, short of breath within minutes.',
      medicalComment: 'Adrenaline pen in the medical bag and in his own.',
      additionalComment: 'Tell every hotel and caterer before a journey.',
    },
  ],
  [
    'Diallo',
    'Adhesive tape',
    AllergyType.Skin,
    { severity: AllergySeverity.Light, symptoms: 'Red, itching skin under the tape. Use the hypoallergenic one.' },
  ],
  [
    'Boateng',
    'Grass pollen',
    AllergyType.Respiratory,
    {
      severity: AllergySeverity.Moderate,
      symptoms: 'Sneezing and watering eyes from May to July.',
      medicalComment: 'Antihistamine from the permitted list.',
    },
  ],
  [
    'Boateng',
    'Penicillin',
    AllergyType.Other,
    { severity: AllergySeverity.Moderate, isActive: false, symptoms: 'Rash as a child; the last test was negative.' },
  ],
]

/**
 * The details are spread last so that they can replace the defaults: peanuts set hasPAI to true,
 * penicillin sets isActive to false. The dates come from the position: penicillin has index 3, so
 * it was detected 900 + 300 = 1200 days ago and entered 80 - 3 = 77 days ago.
 */
export const allergies = allergyRows.map(
  ([lastName, name, type, details], index): StoredAllergy => ({
    id: `allergy-${index + 1}`,
    userId: findUserId(lastName),
    seasonId,
    name,
    type,
    isActive: true,
    hasPAI: false,
    detectedAt: dayFromNow(-900 - 100 * index),
    createdAt: dayFromNow(-80 + index),
    createdBy: doctor && { id: doctor.id, firstName: doctor.firstName, lastName: doctor.lastName },
    ...details,
  }),
)
