/*
 * Gives typed access to medical records within an account: allergies, consultations, prescriptions
 * and medications, the return-to-training plan and the links with medical providers. Each function
 * hands its arguments by name to one operation and returns its promise, apart from
 * onGetMedicalDataMap, which joins three reference reads. The input types describe what is sent,
 * and the record types built on them add what comes back, such as the id. Body-region codes are
 * found step by step: a region leads to its types, and a region with a type leads to the codes a
 * consultation can store.
 */
import type { APIClient } from '#/api/APIClient'
import type { Id } from '#/api/operation'
import {
  checkMedicalProviderConnectionStatus,
  createAllergy,
  createMedication,
  createTreatment,
  createUserInjuryWithAccount,
  deleteAllergy,
  deleteTreatment,
  deleteUserInjuryWithAccount,
  forceSyncInjury,
  getAllergy,
  getHealthDiagnosticsV2,
  getInjuryCauses,
  getInjuryLocalizationsV2,
  getMappedUsers,
  getMedication,
  getOrchardOSIICS,
  getOrchardRegions,
  getOrchardRegionTypes,
  getPlayerRehabPlan,
  getRehabPlanCategories,
  getTreatment,
  getUserInjuriesWithAccount,
  getUserInjuryWithAccount,
  listMedications,
  listTreatments,
  listUserAllergies,
  updateAllergy,
  updateMedication,
  updatePlayerRehabPlanValue,
  updateTreatment,
  updateUserInjuryWithAccount,
} from '#/api/operations'
import type {
  AllergySeverity,
  AllergyType,
  InjuryLaterality,
  InjuryPosition,
  MedicalProviders,
  MedicationCategory,
  MedicationVisibility,
  SportId,
} from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/**
 * Serves creation and update alike, so no field is required, not even `name`. The compiler will
 * not notice one left out of a new allergy.
 */
export type AllergyInput = {
  name?: string
  type?: AllergyType | null
  severity?: AllergySeverity | null
  detectedAt?: string | null
  isActive?: boolean
  hasPAI?: boolean
  symptoms?: string | null
  medicalComment?: string | null
  additionalComment?: string | null
}
export type Allergy = AllergyInput & {
  id: string
  createdAt?: string | null
  createdBy?: { id: string; firstName?: string | null; lastName?: string | null } | null
  /** How many documents there are of each kind. */
  files?: Record<string, number | undefined> | null
}

/**
 * Used for creation and update. `userId` may stand in here although the functions also take the
 * user as an argument; the two are not compared, so the caller has to keep them equal.
 */
export type ConsultationInput = {
  userId?: string
  consultationReasonId?: string | null
  comment?: string | null
  medicalComment?: string | null
  startDate?: string | null
  estimatedEndDate?: string | null
  realEndDate?: string | null
  injuryTypeId?: string | null
  injuryCauseId?: string | null
  /** The injury's code in the body-region reference, or else its localisation and diagnostic. */
  orchardOsiicsId?: string | null
  /**
   * Goes with `diagnosticId` when there is no `orchardOsiicsId`. The type allows both ways at
   * once, or neither, so the caller has to keep to one.
   */
  localisationId?: string | null
  diagnosticId?: string | null
  trainingId?: string | null
  gameId?: string | null
  relapse?: boolean | null
  laterality?: InjuryLaterality | null
  position?: InjuryPosition | null
  surface?: unknown
}
export type Consultation = ConsultationInput & { id: string }

export type MedicalEntry = { id: string; label?: string | null; name?: string | null }
export type Diagnostics = { diagnostics: MedicalEntry[] }
export type Localizations = { localizations: MedicalEntry[] }
/**
 * The causes arrive under `types`, unlike the two shapes above, whose key matches their name.
 */
export type InjuryCauses = { types: MedicalEntry[] }
export type OrchardEntry = { id: string; label: string }
/**
 * The code has no `id` as an OrchardEntry does. Its key is the one ConsultationInput uses, so a
 * chosen code can be copied over under the same name.
 */
export type OsiicsCode = { orchardOsiicsId: string; label: string }

export type PrescriptionInput = {
  prescriptionDate?: string
  /** The player's user id. */
  prescribedTo?: string
  visibleToPlayer?: boolean
  visibility?: MedicationVisibility[]
  /**
   * An item that is sent names its medication by id, while a Prescription that is read carries the
   * medication itself. Before a read prescription is sent back as an update, each item's
   * `medication.id` has to become `medicationId`.
   */
  items?: { treatment?: unknown; medicationId?: string }[]
  medicalComment?: string | null
  additionalComment?: string | null
}
export type Medication = {
  id: string
  name: string
  reference?: string | null
  category?: MedicationCategory | null
  visibility?: MedicationVisibility[]
  image?: string | null
}
/**
 * `items` is taken out before it is defined anew, because intersecting the two versions would
 * combine both item shapes instead of replacing one with the other.
 */
export type Prescription = Omit<PrescriptionInput, 'items'> & {
  id: string
  items?: { treatment?: unknown; medication?: Medication | null }[]
}
/**
 * Every field is optional, so this serves creation and edits. `image` is redefined because a
 * Medication holds it as a plain string. To keep a picture at 'a.png', send { attachmentUrl:
 * 'a.png' } and not the string itself. The type also allows leaving `image` out, which is distinct
 * from null.
 */
export type MedicationInput = Partial<Omit<Medication, 'id' | 'image'>> & {
  /** A new picture in base64, the address of the one that stays, or null for none. */
  image?: { attachment: { content: string; mimeType: string; filename: string } } | { attachmentUrl: string } | null
}

/** Content is encoded rich text. */
export type RttCell = { content: string | null; backgroundColor: string | null }
/** Cells by day ("YYYY-MM-DD"), then by category id. */
export type RttPlanning = Record<string, Record<string, RttCell | undefined> | undefined>
export type RttCategory = { id: string; label?: string; order?: number; activeInAccount?: boolean }

export const onGetUserAllergyList = (dao: APIClient, accountSubscriptionId: Id, seasonId: Id, userId: Id) =>
  listUserAllergies<{ allergies?: Allergy[] | null }>(dao, { accountSubscriptionId, seasonId, userId })

export const onGetUserAllergy = (dao: APIClient, accountSubscriptionId: Id, seasonId: Id, userId: Id, allergyId: Id) =>
  getAllergy<Allergy>(dao, { accountSubscriptionId, seasonId, userId, allergyId })

export const onCreateUserAllergy = (
  dao: APIClient,
  accountSubscriptionId: Id,
  seasonId: Id,
  userId: Id,
  payload: AllergyInput,
) => createAllergy<Allergy>(dao, { accountSubscriptionId, seasonId, userId, payload })

/**
 * No type is given for the answer, unlike on creation, so a caller that wants the saved record as
 * an Allergy reads it with onGetUserAllergy.
 */
export const onUpdateUserAllergy = (
  dao: APIClient,
  accountSubscriptionId: Id,
  seasonId: Id,
  userId: Id,
  allergyId: Id,
  payload: AllergyInput,
) => updateAllergy(dao, { accountSubscriptionId, seasonId, userId, allergyId, payload })

export const onDeleteUserAllergy = (
  dao: APIClient,
  accountSubscriptionId: Id,
  seasonId: Id,
  userId: Id,
  allergyId: Id,
) => deleteAllergy(dao, { accountSubscriptionId, seasonId, userId, allergyId })

/** The consultations of all seasons. */
export const onGetUserInjuries = <Injury = Consultation>(dao: APIClient, accountSubscriptionId: Id, userId: Id) =>
  getUserInjuriesWithAccount<Injury[]>(dao, { accountSubscriptionId, userId })

/**
 * The type parameter only tells the compiler what to expect. Nothing compares the answer with it
 * at run time, so a caller that names its own type vouches for it.
 */
export const onGetUserInjury = <Injury = Consultation>(
  dao: APIClient,
  accountSubscriptionId: Id,
  userId: Id,
  injuryId: Id,
) => getUserInjuryWithAccount<Injury>(dao, { accountSubscriptionId, userId, injuryId })

export const onCreateUserConsultation = <Injury = Consultation>(
  dao: APIClient,
  accountSubscriptionId: Id,
  userId: Id,
  payload: ConsultationInput,
) => createUserInjuryWithAccount<Injury>(dao, { accountSubscriptionId, userId, payload })

export const onUpdateUserConsultation = <Injury = Consultation>(
  dao: APIClient,
  accountSubscriptionId: Id,
  userId: Id,
  injuryId: Id,
  payload: ConsultationInput,
) => updateUserInjuryWithAccount<Injury>(dao, { accountSubscriptionId, userId, injuryId, payload })

export const onDeleteUserInjury = (dao: APIClient, accountSubscriptionId: Id, userId: Id, injuryId: Id) =>
  deleteUserInjuryWithAccount(dao, { accountSubscriptionId, userId, injuryId })

export const onGetDiagnostics = (dao: APIClient, locale: Id) => getHealthDiagnosticsV2<Diagnostics>(dao, { locale })

export const onGetLocalizations = (dao: APIClient, locale: Id) =>
  getInjuryLocalizationsV2<Localizations>(dao, { locale })

export const onGetMedicalActionOccurence = (dao: APIClient, sportId: Maybe<SportId>, locale: Id) =>
  getInjuryCauses<InjuryCauses>(dao, { sportId, locale })

/**
 * Starts the three reference reads together and resolves to a fixed tuple: diagnostics,
 * localisations, causes. Callers depend on that order, so a further read belongs at the end. If
 * one read fails the whole promise is rejected, even when the other two succeed. Only the causes
 * depend on the sport.
 */
export const onGetMedicalDataMap = (dao: APIClient, sportId: Maybe<SportId>, locale: Id) =>
  Promise.all([
    onGetDiagnostics(dao, locale),
    onGetLocalizations(dao, locale),
    onGetMedicalActionOccurence(dao, sportId, locale),
  ])

export const getMedicalOrchardRegion = (dao: APIClient, locale: Id) =>
  getOrchardRegions<{ regions?: OrchardEntry[] | null }>(dao, { locale })

export const getMedicalOrchardTypes = (dao: APIClient, orchardRegionId: Id, locale: Id) =>
  getOrchardRegionTypes<{ types?: OrchardEntry[] | null }>(dao, { orchardRegionId, locale })

/**
 * The last of the three steps, which needs a region and one of the types listed for it. Choosing
 * another region makes an earlier type and code stale, so both have to be picked again.
 */
export const getMedicalDiagnosisOSIICS = (dao: APIClient, orchardRegionId: Id, orchardTypeId: Id, locale: Id) =>
  getOrchardOSIICS<{ osiics?: OsiicsCode[] | null }>(dao, { orchardRegionId, orchardTypeId, locale })

// The back end calls a prescription a treatment.

export const onGetUserPrescriptions = <Record = Prescription>(
  dao: APIClient,
  accountSubscriptionId: Id,
  prescibedTo: Id,
) => listTreatments<{ treatments?: Record[] | null }>(dao, { accountSubscriptionId, prescibedTo })

/**
 * Inside this function `Record` is the type parameter and hides TypeScript's built-in type of that
 * name. Rename the parameter before using the built-in one here.
 */
export const onGetPrescription = <Record = Prescription>(dao: APIClient, accountSubscriptionId: Id, treatmentId: Id) =>
  getTreatment<Record>(dao, { accountSubscriptionId, treatmentId })

/**
 * The player is not an argument but stands in the payload as `prescribedTo`, while
 * onGetUserPrescriptions takes the player on its own under the key `prescibedTo`. The two
 * spellings are not interchangeable.
 */
export const onCreatePrescription = (dao: APIClient, accountSubscriptionId: Id, payload: PrescriptionInput) =>
  createTreatment(dao, { accountSubscriptionId, payload })

export const onUpdatePrescription = (
  dao: APIClient,
  accountSubscriptionId: Id,
  treatmentId: Id,
  payload: PrescriptionInput,
) => updateTreatment(dao, { accountSubscriptionId, treatmentId, payload })

export const onDeletePrescription = (dao: APIClient, accountSubscriptionId: Id, treatmentId: Id) =>
  deleteTreatment(dao, { accountSubscriptionId, treatmentId })

/**
 * The name and the page travel together in a payload. With a limit of 20, offset 0 asks for the
 * first page and offset 20 for the next, so the offset grows by the limit and not by 1.
 */
export const onGetMedications = (
  dao: APIClient,
  accountSubscriptionId: Id,
  pagination: { offset: number; limit: number },
  name?: Id,
) =>
  listMedications<{ medications?: Medication[] | null }>(dao, { accountSubscriptionId, payload: { name, pagination } })

export const onGetMedication = (dao: APIClient, accountSubscriptionId: Id, medicationId: Id) =>
  getMedication<Medication>(dao, { accountSubscriptionId, medicationId })

export const onCreateMedication = (dao: APIClient, accountSubscriptionId: Id, payload: MedicationInput) =>
  createMedication<Medication>(dao, { accountSubscriptionId, payload })

export const onEditMedication = (
  dao: APIClient,
  accountSubscriptionId: Id,
  medicationId: Id,
  payload: MedicationInput,
) => updateMedication(dao, { accountSubscriptionId, medicationId, payload })

// The return-to-training plan.

export const onGetRTTCategories = <Category = RttCategory>(dao: APIClient, accountSubscriptionId: Id, locale: Id) =>
  getRehabPlanCategories<{ categories?: Category[] | null }>(dao, { accountSubscriptionId, locale })

/** Both days are included. */
export const onGetRTTPlanning = (dao: APIClient, accountSubscriptionId: Id, userId: Id, startDate: Id, endDate: Id) =>
  getPlayerRehabPlan<{ rttPlanning: RttPlanning }>(dao, { accountSubscriptionId, userId, startDate, endDate })

/**
 * Writes one cell, found by day and category, the same two keys by which RttPlanning nests its
 * cells. RttCell requires both fields, so a change of colour alone still has to send the present
 * content along.
 */
export const onUpdatePlayerRttValue = (
  dao: APIClient,
  accountSubscriptionId: Id,
  userId: Id,
  date: Id,
  categoryId: Id,
  payload: RttCell,
) => updatePlayerRehabPlanValue(dao, { accountSubscriptionId, userId, date, categoryId, payload })

/** Any answer means connected, not found means disconnected. */
export const onCheckMedicalProviderStatus = (
  dao: APIClient,
  accountSubscriptionId: Id,
  medicalProviderName: MedicalProviders,
) => checkMedicalProviderConnectionStatus(dao, { accountSubscriptionId, medicalProviderName })

export const onGetMedicalProviderMappedUsers = (
  dao: APIClient,
  accountSubscriptionId: Id,
  medicalProviderName: MedicalProviders,
) => getMappedUsers<{ mappedUsers?: string[] | null }>(dao, { accountSubscriptionId, medicalProviderName })

/**
 * The operation takes the consultation's id under the key `p1`. Arguments are matched by name, so
 * this key cannot be renamed here alone.
 */
export const onResyncProviderConsultation = (dao: APIClient, accountSubscriptionId: Id, injuryId: Id) =>
  forceSyncInjury(dao, { accountSubscriptionId, p1: injuryId })
