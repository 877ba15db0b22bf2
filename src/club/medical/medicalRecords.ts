import type { UserNames } from '#/i18n/labels'
import type { InjuryEventTarget, InjuryLaterality, InjuryPosition, MedicalProviders } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/** Why a player was seen. */
export const ConsultationReasons = {
  Illness: 'illness',
  Injury: 'injury',
  OtherTeam: 'other_team_group',
  Pedicure: 'pedicure',
  Podiatry: 'podiatry',
  VaccinationCovid: 'vaccination_covid',
  Covid: 'covid',
  Physio: 'physio',
  Osteopathy: 'osteopathy',
  Other: 'other',
} as const
export type ConsultationReasons = (typeof ConsultationReasons)[keyof typeof ConsultationReasons]

export const InjuryTypes = {
  Ligament: 'ligament',
  Tendon: 'tendon',
  Bone: 'bone',
  Other: 'other',
  Muscle: 'muscle',
  Spine: 'spine',
  Concussion: 'concussion',
  Contusion: 'contusion',
  Joint: 'joint',
} as const
export type InjuryTypes = (typeof InjuryTypes)[keyof typeof InjuryTypes]

type Labelled = { id: string; label?: Maybe<string> }

/** The last exchange of a consultation with the outside medical-records provider. */
export type ProviderSync = {
  provider?: Maybe<MedicalProviders>
  timestamp?: Maybe<string>
  success?: boolean
  syncer?: Maybe<UserNames>
  /** Why it failed. */
  message?: Maybe<string>
}

/** A consultation of any reason, as the back end answers it. Its dates are calendar days: see `readMedicalDay`. */
export type Injury = {
  id: string
  userId?: string
  /** One of `ConsultationReasons`, or one that came later. */
  consultationReasonId?: Maybe<string>
  startDate?: Maybe<string>
  estimatedEndDate?: Maybe<string>
  realEndDate?: Maybe<string>
  injuryTypeId?: Maybe<string>
  injuryCauseId?: Maybe<string>
  // Where and what, in the app's own lists
  localisationId?: Maybe<string>
  diagnosticId?: Maybe<string>
  // or in OSIICS
  orchardRegion?: Maybe<Labelled>
  orchardType?: Maybe<Labelled>
  orchardOsiics?: Maybe<{ orchardOsiicsId: string; label?: Maybe<string> }>
  laterality?: Maybe<InjuryLaterality>
  position?: Maybe<InjuryPosition>
  surface?: Maybe<string>
  relapse?: Maybe<boolean>
  injuryGravity?: Maybe<number | string>
  eventTarget?: Maybe<InjuryEventTarget>
  training?: Maybe<Labelled>
  game?: Maybe<Labelled>
  comment?: Maybe<string>
  /** For those with the medical right over the player. */
  medicalComment?: Maybe<string>
  /** How many documents there are of each kind. */
  medicalFiles?: Maybe<Record<string, number | undefined>>
  providerSync?: Maybe<ProviderSync>
}
