import type { AccountCompetition } from '#/api/services/clubDatabase'
import { translateCompetitionFormat, translateCompetitionType, translateParticipantType } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { ParticipantType } from '#/model/enums'

/** Others than men's competitions carry the first letter of who takes part. */
export const getCompetitionTitle = ({ name, participantType }: AccountCompetition) => {
  const isMarked = participantType && participantType !== ParticipantType.Men
  return isMarked ? `${name ?? ''} (${translateParticipantType(participantType).charAt(0)})` : name
}

/** Its format, its type, and whether it is a friendly one. */
export const getCompetitionDetails = ({ competitionFormat, competitionType, isFriendly }: AccountCompetition) =>
  [
    translateCompetitionFormat(competitionFormat),
    translateCompetitionType(competitionType),
    isFriendly ? translate('friendly') : '',
  ].filter(Boolean)
