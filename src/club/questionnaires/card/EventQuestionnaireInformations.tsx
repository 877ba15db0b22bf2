/*
 * Draws the questionnaire card of an event and decides what the viewer may read or answer. The
 * outer component settles the loading, error and missing-questionnaire cases in that order, then
 * derives isOwn and isReadOnly and hands them to Phases. Phases compares the present minute with
 * the event date through two shared time rules and renders one block of buttons for each phase
 * that has questions. Requests are left to the owner, which passes the data in and gets the chosen
 * phase back through callbacks.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { hasQuestionsForPhase, type QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { shouldAnswerQuestionnairePhase } from '../shouldAnswerQuestionnairePhase'
import { shouldSeeQuestionnaireAnswers } from '../shouldSeeQuestionnaireAnswers'
import { EventQuestionnaireAnswersButton } from './EventQuestionnaireAnswersButton'

export type EventQuestionnaireInformationsProps = {
  eventType: CalendarEventTypes
  date?: string | null
  /** Reads and gives answers for others. */
  isAdmin: boolean
  questionnaire: QuestionaireAnswersModel | null
  /** Whether somebody, for a player oneself, has answered each phase. */
  connectedEntityParticipation: Record<QuestionnairePhase, boolean> | null
  isLoading?: boolean
  haveError?: boolean
  onReloadError?: () => void
  /** Shown while the questionnaire itself isn't known. */
  fallbackQuestionnaireLabel?: string | null
  lockerModeEnabled?: boolean
  disabledAnswering?: boolean
  disabledCard?: boolean
  disabledCardPadding?: boolean
  renderExtraFooter?: (questionnaire: QuestionaireAnswersModel) => ReactNode
  onClickSeeAnswers: (phase: QuestionnairePhase) => void
  onClickAnswer: (phase: QuestionnairePhase) => void
}

const placeholderHeight = 50

/** The questionnaire of an event, as a card on the event's page. */
export const EventQuestionnaireInformations = (props: EventQuestionnaireInformationsProps) => {
  const { isAdmin, eventType, questionnaire, isLoading, haveError, fallbackQuestionnaireLabel } = props
  const { label } = (questionnaire?.questionnaire ?? {}) as { label?: string }
  const isPlayerSession = eventType === CalendarEventTypes.PlayerSession
  const renderCard = (title: string | null | undefined, content?: ReactNode) => (
    <Card disabledBackground={props.disabledCard} disabledPadding={props.disabledCardPadding} style={styles.card}>
      <Heading>{translate('questionnaire.label')}</Heading>
      {title ? <Typography>{title}</Typography> : null}
      {content}
    </Card>
  )
  // Loading is tested before the error, so a reload after a failure shows the placeholders instead
  // of the old error message.
  if (isLoading) {
    return renderCard(
      null,
      <>
        <Skeleton height={placeholderHeight} />
        <Skeleton height={placeholderHeight} />
      </>,
    )
  }
  if (haveError) {
    return <ErrorComponent message={translate('questionnaire.e_questionnaire')} onReload={props.onReloadError} />
  }
  // The fallback label gives a card with a title alone; without one, nothing is rendered.
  if (!questionnaire) return fallbackQuestionnaireLabel ? renderCard(fallbackQuestionnaireLabel) : null

  const hasUsers = Boolean(questionnaire.users?.length)
  // Needs at least one user: a player for whom the questionnaire lists nobody gets the card with
  // its label but no phases.
  const isOwn = !isAdmin && hasUsers
  // Cannot be true together with isOwn, since one needs isAdmin and the other its opposite.
  const isReadOnly = isAdmin && isPlayerSession
  // Players answering for themselves don't see the questionnaire's label, except in a player
  // session. Phases is rendered for staff even without users when the card is read-only.
  return renderCard(
    isOwn && !isPlayerSession ? null : label,
    (hasUsers || isReadOnly) && (
      <Phases {...props} questionnaire={questionnaire} isOwn={isOwn} isReadOnly={isReadOnly} />
    ),
  )
}

export const QuestionnaireNotYetAvailable = () => <Typography>{translate('questionnaire.cant_access_yet')}</Typography>

type PhasesProps = EventQuestionnaireInformationsProps & {
  questionnaire: QuestionaireAnswersModel
  /** A player's own answers. */
  isOwn: boolean
  /** The player answers, the staff read. */
  isReadOnly: boolean
}

/**
 * Rendered only with users or in read-only mode, so a false isOwn here means that the viewer is an
 * admin.
 */
const Phases = ({ questionnaire, eventType, date, isOwn, isReadOnly, ...props }: PhasesProps) => {
  // Taking the time from a hook lets an open card pass from closed to answerable without new
  // props.
  const now = usePresentMinute()
  // The enum's own order is also the order of the blocks on the card.
  const phases = Object.values(QuestionnairePhase).filter((phase) => hasQuestionsForPhase(questionnaire, phase))
  const [hasPre, hasPost] = [phases.includes('PRE'), phases.includes('POST')]
  // Without a date no time rule can be applied, so the card stays closed even for types that are
  // otherwise open at once, such as scouting events.
  if (!date || !shouldSeeQuestionnaireAnswers(now, date, hasPre, hasPost, eventType)) {
    return isReadOnly ? (
      <Typography>{translate('questionnaire.cant_see_answers_yet')}</Typography>
    ) : (
      <QuestionnaireNotYetAvailable />
    )
  }
  // The rates may be missing altogether; a missing one counts as 0 below, which reads as not
  // answered.
  const { pre, post } = (questionnaire.responseRate ?? {}) as { pre?: number; post?: number }
  return (
    <>
      {phases.map((phase) => {
        const rate = (phase === QuestionnairePhase.Pre ? pre : post) ?? 0
        // For a player the participation decides, and while it is null the phase counts as
        // unanswered. For staff a rate above 0 is enough: with pre 40 and post 0, PRE offers its
        // answers and POST does not.
        const hasAnswered = isOwn ? Boolean(props.connectedEntityParticipation?.[phase]) : rate > 0
        // Seeing the card and answering a phase are separate rules. For a training at 10:00 with
        // both phases, the card opens from the start of that day and PRE can be answered then, but
        // POST only from 10:01.
        const isOpen = shouldAnswerQuestionnairePhase(now, date, phase, eventType)
        // A player can't answer a phase twice, while an admin who isn't read-only keeps the answer
        // button after the first answers, since others may still be missing.
        return (
          <EventQuestionnaireAnswersButton
            key={phase}
            phase={phase}
            responseRate={isOwn || isReadOnly ? null : rate}
            eventDate={date}
            canAnswerQuestionnaire={isOpen && !isReadOnly && !(isOwn && hasAnswered)}
            disabledAnswering={props.disabledAnswering}
            displayAnswers={hasAnswered}
            displayNoAnswers={isReadOnly && !hasAnswered}
            lockerModeEnabled={!isOwn && props.lockerModeEnabled}
            isScoutingWording={!isOwn && eventType === CalendarEventTypes.ScoutingEvent}
            onPressAnswer={() => props.onClickAnswer(phase)}
            onPressSee={() => props.onClickSeeAnswers(phase)}
          />
        )
      })}
      {!isOwn && !isReadOnly && props.renderExtraFooter?.(questionnaire)}
    </>
  )
}

const styles = StyleSheet.create({ card: { gap: VIEW_SPACING } })
