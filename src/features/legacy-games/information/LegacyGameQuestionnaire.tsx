/*
 * Links a game to the shared questionnaire card. It describes the game as a calendar event and
 * hands that description to the card and to each of the three screens the card can open, so that
 * all of them refer to the same event.
 */
import { extractGameTitle } from '#/api/helpers/games'
import { EventQuestionnaire } from '#/club/questionnaires/card/EventQuestionnaire'
import { CalendarEventTypes } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import type { LegacyGame } from '../legacyGameRecords'

type Props = { game: LegacyGame; teamId: string; isCoach: boolean }

/** What players and staff are asked about the game. */
export const LegacyGameQuestionnaire = ({ game, teamId, isCoach }: Props) => {
  // Called before the early return below, since hooks may not be skipped between renders.
  const { lockerModeEnabled } = useSdk()
  const questionnaireId = game.questionnaire?.questionnaireId
  // A game without a questionnaire shows no card at all.
  if (!questionnaireId) return null
  const eventId = game.id
  // The game's id serves both as the event id and as the id of the questionnaire's event.
  const eventInfo = {
    eventId,
    questionnaireEventId: game.id,
    accountSubscriptionId: null,
    label: extractGameTitle(game, true),
    date: game.date,
    type: CalendarEventTypes.Game,
  }
  return (
    <EventQuestionnaire
      eventInfo={eventInfo}
      teamId={teamId}
      questionnaireId={questionnaireId}
      isAdmin={isCoach}
      disabledAnswering={false}
      lockerModeEnabled={lockerModeEnabled}
      onNavigateToQuestionnaireAnswers={(phase, rawQuestionnaire, isAdmin) =>
        Navigation.onNavigate('QuestionnaireAnswers', { phase, teamId, isAdmin, eventId, eventInfo, rawQuestionnaire })
      }
      onNavigateToQuestionnairePlayerAnswersGrid={(phase, rawQuestionnaire) =>
        Navigation.onNavigate('QuestionnairePlayerAnswersGrid', {
          phase,
          teamId,
          eventId,
          eventInfo,
          questionnaireId,
          rawQuestionnaire,
        })
      }
      onNavigateToQuestionnaireAnswering={(phase) =>
        Navigation.onNavigate('QuestionnaireAnswering', { phase, eventId, eventInfo, questionnaireId, teamId })
      }
    />
  )
}
