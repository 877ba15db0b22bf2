/*
 * Loads a questionnaire into a local store, shows it for answering and leaves once it is done.
 * Route params and session data go into the store, whose state and bound actions are spread into
 * the view. Everything around the view follows that state: the loading and error displays, the
 * question asked before leaving, the header, and the leaving itself when isDone turns true.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePlayers } from '#/club/players/PlayersContext'
import { useAskBeforeLeaving } from '#/forms/useAskBeforeLeaving'
import type { PersonNames } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import type { RouteParams } from '#/navigation/routes'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Skeleton } from '#/ui/components/Skeleton'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { computeQuestionnaireHeaderLabel } from '../computeQuestionnaireHeaderLabel'
import { QuestionnaireHeaderInfo } from '../QuestionnaireHeaderInfo'
import { questionnaireAnsweringConfig } from './answeringStore'
import { QuestionnaireAnsweringView } from './QuestionnaireAnsweringView'

type Props = RouteParams['QuestionnaireAnswering'] & {
  /** The answers are saved, now or by somebody else before. */
  onAnswered: () => void
  /**
   * Called when isDone turns true, not when the person goes back without sending.
   */
  onLeave: () => void
  setHeaderOptions: (options: NativeStackNavigationOptions) => void
}

/**
 * One object for all renders; a literal in the component would be a new one each time the players
 * are absent.
 */
const noPlayers = {}

/** Holds the answers until they are sent, all at once. */
export const QuestionnaireAnswering = ({ onAnswered, onLeave, setHeaderOptions, ...params }: Props) => {
  const { eventInfo, phase, entity, userId, playerId, teamId } = params
  const { dao, locale, accountSubscriptionId, lastActiveSeasonId, connectedUserId, connectedPlayerId } = useSdk()
  const usersMap = usePlayers((players) => players?.usersMap) ?? noPlayers
  // The params are spread first, so the values listed after them win. The event's own subscription
  // goes before that of the session, which serves only if the event has none.
  const { state, actions, loadingMap, errorMap } = useLocalStore(questionnaireAnsweringConfig, {
    ...params,
    dao,
    locale,
    accountSubscriptionId: eventInfo.accountSubscriptionId || accountSubscriptionId,
    lastActiveSeasonId,
    connectedUserId,
    connectedPlayerId,
    usersMap,
    onAnswered,
  })
  const { questionnaire, isDone, isEdited } = state
  const isSending = Boolean(loadingMap.onSendPlayerAnswers)
  // isDone switches off both conditions, as the screen then leaves by itself and must not be held
  // up by edits that are already saved.
  useAskBeforeLeaving(isEdited && !isDone, isSending && !isDone)

  // The parent passes a new onLeave on each render. As an effect event it is always the latest
  // one, yet no dependency, so a later render with isDone still true doesn't leave a second time.
  const leave = useEffectEvent(onLeave)
  useEffect(() => {
    if (isDone) leave()
  }, [isDone])

  const lastName = usersMap[userId ?? '']?.lastName
  // Reads the current values whenever it runs; the effect below decides when that is.
  const showHeader = useEffectEvent(() => {
    const label = computeQuestionnaireHeaderLabel(eventInfo, state.label)
    // Without a player or user id there is nobody to picture, and the right side of the header
    // stays empty.
    const person = playerId || userId ? { playerId, userId, teamId, name: lastName } : null
    setHeaderOptions({
      title: label ?? undefined,
      headerTitle: () => (
        <QuestionnaireHeaderInfo phase={phase} eventInfo={eventInfo} entity={entity as PersonNames} label={label} />
      ),
      headerRight: () => (
        <NavigationHeaderWrapper numberMaxOfButtons={1}>
          {person && <UserAvatar {...person} avatarProps={{ style: styles.avatar }} />}
        </NavigationHeaderWrapper>
      ),
    })
  })
  // Waits for the questionnaire, so the header is not set while it is still loading. The last name
  // is a dependency because the players may arrive later than the questionnaire.
  useEffect(() => {
    if (questionnaire) showHeader()
  }, [questionnaire, eventInfo, lastName, playerId, entity])

  return (
    <ViewWrapper
      isLoading={loadingMap.onInit}
      renderLoading={
        <View style={styles.placeholders}>
          <Skeleton flex={1} />
          <Skeleton height={30} />
        </View>
      }
      showError={Boolean(errorMap.onInit)}
      errorProps={{ message: translate('questionnaire.e_init'), onReload: actions.onInit }}
      isEmpty={state.visibleQuestionIds.length === 0}
      isViewDisabled={isSending}
      disabledPadding
    >
      <QuestionnaireAnsweringView {...state} {...actions} eventInfo={eventInfo} isSending={isSending} />
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  placeholders: { flex: 1, gap: VIEW_SPACING, padding: CARD_PADDING },
  avatar: { marginRight: VIEW_SPACING },
})
