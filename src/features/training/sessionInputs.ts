import dayjs from 'dayjs'
import { convertStringToNumber } from '#/api/helpers/conversions'
import { getBookedOffset } from '#/club/events/eventDates'
import { EMPTY_QUESTIONNAIRE } from '#/club/questionnaires/gameQuestionnaires'
import type {
  BookingInput,
  TrainingInformations,
  TrainingSession,
  TrainingTemplate,
} from '#/club/training/trainingRecords'

// What the forms of trainings and player sessions have in common.

/** In minutes. */
export const TRAINING_MIN_DURATION = 15
export const TRAINING_MAX_DURATION = 300

export const keepMinimalDuration = (duration: number | null | undefined) =>
  Math.max(duration ?? 0, TRAINING_MIN_DURATION)

export const findFirstAllowedTeam = ({ teamIds }: TrainingTemplate, allowedTeamIds: string[]) =>
  teamIds?.find((teamId) => allowedTeamIds.includes(teamId))

export const convertCommonFields = ({ date, duration, questionnaireId }: TrainingInformations) => ({
  date: date.toISOString(),
  duration: readNumber(duration) ?? TRAINING_MIN_DURATION,
  questionnaireId: questionnaireId === EMPTY_QUESTIONNAIRE ? null : questionnaireId,
})

/** Nothing for what can't be read as a number. */
export const readNumber = (value: number | string | null | undefined): number | undefined => {
  const number = convertStringToNumber(value, Number.NaN)
  return Number.isNaN(number) ? undefined : number
}

/** How long before and after the stored session its places are held. The places then move with the session. */
export const computeRawBookingToInput = ({ date, duration, booking }: TrainingSession): BookingInput | null => {
  if (!booking) return null
  const end = dayjs(date).add(duration ?? 0, 'minute')
  return {
    locationIds: booking.locationIds,
    offsetBeforeInMin: getBookedOffset(date, booking.startDate),
    offsetAfterInMin: getBookedOffset(end, booking.endDate),
  }
}
