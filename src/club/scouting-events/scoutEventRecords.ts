/*
 * Describes a scouting assignment as the other modules of this folder read it: the generic event
 * inside, the scouts and observed players around it, and the statuses of the work and the journey.
 * Nearly everything may be absent or null, so readers need fallbacks.
 */
import type { UserInfo } from '#/club/people/personRecords'
import type { EventAddress } from '#/club/places/placeRecords'
import type {
  PlayersAssignmentMode,
  ScoutingEventLevel,
  ScoutingReportType,
  TaskStatus,
  ValidationStatus,
} from '#/model/enums'
import type { ScoutingEventType } from '#/model/scoutingEnums'

/**
 * Each key may be missing as well as null. The three statuses are what the calendar reads from
 * here.
 */
export type TravelInformations = Partial<
  Record<
    | 'ticketStatus'
    | 'accommodationStatus'
    | 'travelStatus'
    | 'ticketInformations'
    | 'accommodationInformations'
    | 'travelInformations'
    | 'parking',
    string | null
  >
>

/** Sends a scout to watch players, mostly at a game, which is then the parent. */
export type ScoutEvent = {
  /**
   * The id here identifies the assignment when one of its statuses is changed.
   */
  event: {
    id: string
    title?: string | null
    startDate?: string | null
    endDate?: string | null
    /**
     * Null or absent when the assignment stands alone; the type is needed too before the parent
     * can be passed on to other screens.
     */
    parent?: { id: string; type?: string | null } | null
  }
  scoutingEventType?: ScoutingEventType
  evaluationType?: string | null
  reportType?: ScoutingReportType | null
  level?: ScoutingEventLevel | null
  /**
   * This and the validation status live on the assignment itself, unlike the ticket, accommodation
   * and travel statuses, so a change has to write them to a different place.
   */
  taskStatus?: TaskStatus | null
  validationStatus?: ValidationStatus | null
  playersAssignmentMode?: PlayersAssignmentMode | null
  /** The first one is the owner. */
  scouts: UserInfo[]
  observedPlayers: UserInfo[]
  questionnaire?: { id?: string; label?: string | null } | null
  eventLocation?: EventAddress | null
  travelInformations?: TravelInformations | null
  /** The official games behind it. */
  links?: { source: string; officialEventId?: string | null }[] | null
}
