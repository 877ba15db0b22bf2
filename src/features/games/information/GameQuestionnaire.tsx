/*
 * Connects a game to the general questionnaire card. It turns the game into the event info the
 * card expects, translates the reader's roles into the card's flags, and adapts the card's
 * navigation callbacks to those made by createQuestionnaireNavigation.
 */
import type { GameV2 } from '#/club/games/gameRecords'
import { EventQuestionnaire } from '#/club/questionnaires/card/EventQuestionnaire'
import { useSdk } from '#/session/SdkContext'
import { useGameV2 } from '../GameV2Context'
import { getGameLightQuestionnaireEventInfo } from '../screen/getGameLightQuestionnaireEventInfo'
import { createQuestionnaireNavigation } from './createQuestionnaireNavigation'
import type { getGameRoles } from './gameRoles'

type Props = {
  game: GameV2
  /**
   * Only two of the roles are needed, so callers can pass a smaller object than getGameRoles
   * returns.
   */
  roles: Pick<ReturnType<typeof getGameRoles>, 'isQuestionnaireAdmin' | 'canAnswer'>
  /**
   * Switches off the card and its padding together, for use inside another card.
   */
  disabledCard?: boolean
}

/** What players or scouts are asked about the game. */
export const GameQuestionnaire = ({ game, roles, disabledCard }: Props) => {
  const { lockerModeEnabled } = useSdk()
  const accountSubscriptionId = useGameV2((store) => store.accountSubscriptionId)
  // Built from the same game and subscription id as the event info, so the card and the screens it
  // opens refer to the same questionnaire.
  const navigation = createQuestionnaireNavigation(game, accountSubscriptionId)
  // The navigation functions take one argument more than the card supplies, and null fills that
  // place. Its position differs: third for the answers, second for the grid and for answering.
  // canAnswer is inverted because the card asks whether answering is disabled.
  return (
    <EventQuestionnaire
      eventInfo={getGameLightQuestionnaireEventInfo(game, null, accountSubscriptionId).eventInfo}
      questionnaireId={game.questionnaireId}
      questionnaireLabel={game.questionnaireLabel}
      isAdmin={roles.isQuestionnaireAdmin}
      disabledAnswering={!roles.canAnswer}
      lockerModeEnabled={lockerModeEnabled}
      disabledCard={disabledCard}
      disabledCardPadding={disabledCard}
      onNavigateToQuestionnaireAnswers={(phase, questionnaire, isAdmin, disabledAnswering) =>
        navigation.onNavigateToQuestionnaireAnswers(phase, questionnaire, null, isAdmin, disabledAnswering)
      }
      onNavigateToQuestionnairePlayerAnswersGrid={(phase, questionnaire) =>
        navigation.onNavigateToQuestionnairePlayerAnswersGrid(phase, null, questionnaire)
      }
      onNavigateToQuestionnaireAnswering={(phase) => navigation.onNavigateToQuestionnaireAnswering(phase, null)}
    />
  )
}
