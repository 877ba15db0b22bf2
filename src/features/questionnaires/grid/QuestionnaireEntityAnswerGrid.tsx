/*
 * Joins two local stores into the screen where somebody is picked to fill in a questionnaire. The
 * grid store holds the questionnaire, the people and the display options; the game store receives
 * those people and reports changes back through the grid's actions, so there is one list to keep
 * up to date. Their combined state decides between placeholder, error, empty state and content.
 * The navigation header is set from an effect, once the questionnaire is there.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent } from 'react'
import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { useParseContext } from '#/session/ParseContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { computeQuestionnaireHeaderLabel } from '../computeQuestionnaireHeaderLabel'
import { QuestionnaireHeaderInfo } from '../QuestionnaireHeaderInfo'
import { useGetAutomaticSnapshotFromQuestionnaireEventInfo } from '../reportFlow/useGetAutomaticSnapshot'
import { GridPlaceholder } from './GridPlaceholder'
import { checkIfFeatureIsEnabled, qgadcConfig } from './gridGameStore'
import { computeVisibleDisplayOptions } from './gridOptions'
import { hasGridFailed, type OnPressEntity, qpagActions } from './gridStore'
import { QuestionnaireEntityAnswerGridView } from './QuestionnaireEntityAnswerGridView'
import { QuestionnaireEntityAnwerGridOpts } from './QuestionnaireEntityAnwerGridOpts'
import { QuestionnaireEntityGridSelect } from './QuestionnaireEntityGridSelect'

type Props = RouteParams['QuestionnairePlayerAnswersGrid'] & {
  onPressEntity: OnPressEntity
  setHeaderOptions: (options: NativeStackNavigationOptions) => void
}

/**
 * The header setter is taken out first, so it isn't spread into the grid store with the route's
 * parameters.
 */
export const QuestionnaireEntityAnswerGrid = ({ setHeaderOptions, ...props }: Props) => {
  const { eventInfo, phase, teamId } = props
  const { dao, locale, accountSubscriptionId, featureAccess } = useSdk()
  const { featureUpdater } = useParseContext()
  const { reloadQuestionnaire, onSetReloadQuestionnaireState, onSetReloadGame, onSetScoutingEventViewState } =
    useNavigatorContext()
  const automaticSnapshot = useGetAutomaticSnapshotFromQuestionnaireEventInfo(
    eventInfo,
    props.questionnaireId,
    reloadQuestionnaire,
  )
  const onLazyGetUsersAdditionnalData = useUserDataManager((data) => data.onLazyGetUsersAdditionnalData)
  const onLazyGetUsersStatuses = useScoutingUserData((data) => data.onLazyGetUsersStatuses)
  // The store, the options button and its sheet all get this same value, so they agree on which
  // options this event and these features offer.
  const visibleDisplayOptions = computeVisibleDisplayOptions(eventInfo, featureAccess)
  // The route's parameters are spread first, so the keys after them win when names coincide. The
  // event's own subscription comes before that of the session, which serves events that carry
  // none.
  const grid = useLocalStore(qpagActions, {
    ...props,
    rawQuestionnaire: props.rawQuestionnaire as QuestionaireAnswersModel | null | undefined,
    dao,
    locale,
    accountSubscriptionId: eventInfo.accountSubscriptionId || accountSubscriptionId,
    visibleDisplayOptions,
    onSetReloadQuestionnaireState,
    onSetReloadGame,
    onSetScoutingEventViewState,
    onLazyGetUsersAdditionnalData,
    onLazyGetUsersStatuses,
  })
  const { questionnaire, entities, displayOptions } = grid.state
  // Has to follow the grid store, since it takes that store's people and two of its actions. What
  // is added through the game therefore lands in the grid's list.
  const game = useLocalStore(qgadcConfig, {
    dao,
    accountSubscriptionId,
    eventInfo,
    entities,
    onAddEntity: grid.actions.onAddEntity,
    onUpdateEntities: grid.actions.onUpdateEntities,
  })
  // An assignation or a game is enough, but the feature has to be enabled too. When this is false,
  // the selector gets no teams, the action to remove somebody has no handler, and the pitch
  // doesn't offer to add players.
  const allowEntitiesUpdate =
    Boolean(game.state.assignation || game.state.game) && checkIfFeatureIsEnabled(featureUpdater)

  const hasFatalError = hasGridFailed(grid)
  // As an effect event it reads the latest phase, options and actions when it is called, without
  // these having to be dependencies of the effect below.
  const showHeader = useEffectEvent(() => {
    // No label is passed as second argument, so the order here is the event's label, its
    // translated type, then the general word.
    const label = computeQuestionnaireHeaderLabel(eventInfo)
    setHeaderOptions({
      title: label ?? undefined,
      headerTitle: () => <QuestionnaireHeaderInfo phase={phase} eventInfo={eventInfo} label={label} />,
      headerRight: () => (
        <NavigationHeaderWrapper numberMaxOfButtons={1}>
          <QuestionnaireEntityAnwerGridOpts
            hasFatalError={hasFatalError}
            visibleDisplayOptions={visibleDisplayOptions}
            displayOptions={displayOptions}
            onChangeDisplayOpts={grid.actions.onChangeDisplayOpts}
          />
        </NavigationHeaderWrapper>
      ),
    })
  })
  // The header's elements keep the values they were created with, so whatever the options button
  // displays must be listed here: without displayOptions its dot and switches would go stale after
  // a change.
  useEffect(() => {
    if (questionnaire) showHeader()
  }, [questionnaire, eventInfo, hasFatalError, displayOptions])

  // One element for two places: the empty state, where it lets the first people be added, and the
  // full view, above the cards.
  const select = (
    <QuestionnaireEntityGridSelect
      eventInfo={eventInfo}
      entities={entities}
      teams={allowEntitiesUpdate ? game.state.game?.teams : null}
      lineupViewType={game.state.lineupViewType}
      displayOptions={displayOptions}
      onAddEntities={game.actions.onAddEntities}
    />
  )
  // Of the game store's work, these two steps replace the grid with the placeholder; its other
  // actions leave the cards on screen.
  const isLoading = Boolean(grid.loading || game.loadingMap.onInit || game.loadingMap.onUpdateScoutingObservedPlayers)
  // A refresh runs both stores side by side and waits for both, even when one fails, whereas the
  // reload offered after an error starts the grid store alone. The title about missing players is
  // given only for an empty list, not for a questionnaire that is absent while people are there.
  return (
    <ViewWrapper
      hasScrollView
      onRefresh={() => Promise.allSettled([grid.actions.onRefresh(), game.actions.onInit()])}
      isLoading={isLoading}
      renderLoading={<GridPlaceholder />}
      showError={hasFatalError}
      errorProps={{ message: translate('questionnaire.e_init'), onReload: grid.actions.onInit }}
      isEmpty={!questionnaire || entities.length === 0}
      renderEmpty={
        <EmptyComponent title={entities.length === 0 ? translate('questionnaire.no_players') : undefined}>
          {select}
        </EmptyComponent>
      }
    >
      <QuestionnaireEntityAnswerGridView
        {...grid.state}
        {...grid.actions}
        eventInfo={eventInfo}
        phase={phase}
        teamId={teamId}
        accountSubscriptionId={eventInfo.accountSubscriptionId || accountSubscriptionId}
        allowEntitiesUpdate={allowEntitiesUpdate}
        gameStore={game}
        automaticSnapshot={automaticSnapshot}
        select={select}
        onPressEntity={props.onPressEntity}
      />
    </ViewWrapper>
  )
}
