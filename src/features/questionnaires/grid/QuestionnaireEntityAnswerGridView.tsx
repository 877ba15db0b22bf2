/*
 * Lays out the loaded grid, from the search field down to the cards, with two action sheets.
 * People pass through the search, are turned into grid entities and are then cut by the display
 * filters; the pitch and the cards both draw that one result. A press on somebody without an
 * answer goes to the parent, and on somebody with one it opens the sheet to edit or delete. Which
 * sheet is open and for whom is kept in the grid store, so this component only calls its actions.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Respondent } from '#/api/helpers/questionnaireAnswers'
import type { GamePlayer } from '#/club/games/gameRecords'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { onNavigateToScoutingEntity } from '#/club/scouting/onNavigateToScoutingEntity'
import { useQuestGridScoutingActions } from '#/club/scouting/useQuestGridScoutingActions'
import { useSearch } from '#/forms/useSearch'
import { translate } from '#/i18n/toolkit'
import { QuestionnaireContext, type QuestionnairePhase } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'
import { alert } from '#/platform/alert'
import { useSdk } from '#/session/SdkContext'
import type { BoundActions } from '#/store/protocol'
import type { LocalStore } from '#/store/useLocalStore'
import { Card } from '#/ui/components/Card'
import { SearchInput } from '#/ui/components/SearchInput'
import { SlideActions } from '#/ui/components/SlideActions'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { computeHiddenAnswersMap } from '../computeHiddenAnswersMap'
import { PerfbiAutomaticSnapshotButton } from '../reportFlow/PerfbiAutomaticSnapshotButton'
import type { AutomaticSnapshot } from '../reportFlow/useGetAutomaticSnapshot'
import { computeQuestionnaireEntities, filterVisibleEntities } from './gridEntities'
import type { GridGameActions, GridGameState } from './gridGameStore'
import type { GridActions, GridState, OnPressEntity } from './gridStore'
import { QuestionnaireEntityAnswerMosaic } from './QuestionnaireEntityAnswerMosaic'
import { QuestionnaireEntityAnswerPitch } from './QuestionnaireEntityAnswerPitch'
import { TeamsSelector } from './TeamsSelector'

/**
 * The grid store arrives spread into single props and the game store as one object. Both have an
 * action named onInit, so spreading both would let one overwrite the other.
 */
type Props = GridState &
  BoundActions<GridActions> & {
    eventInfo: EventInfo
    phase: QuestionnairePhase
    teamId?: string | null
    accountSubscriptionId: string | null
    /** People can be added to the form and taken from it. */
    allowEntitiesUpdate: boolean
    gameStore: LocalStore<GridGameState, GridGameActions>
    automaticSnapshot: AutomaticSnapshot | null
    /** Adds people. */
    select: ReactNode
    onPressEntity: OnPressEntity
  }

/**
 * The last name stands on both sides so that either order occurs in the text: "Doe Jane Doe"
 * contains both "Doe Jane" and "Jane Doe". Undefined names become empty strings.
 */
const getSearchText = ({ lastname = '', firstname = '' }: Respondent) => `${lastname} ${firstname} ${lastname}`

export const QuestionnaireEntityAnswerGridView = (props: Props) => {
  const { questionnaire, displayOptions, selectedEntity, eventInfo, phase, gameStore, allowEntitiesUpdate } = props
  const { lockerModeEnabled } = useSdk()
  const additionalData = useUserDataManager((data) => data.userAdditionalDataMap)
  const [found, , setSearchText] = useSearch(props.entities, getSearchText)
  const { game, lineupViewType } = gameStore.state
  // Both phases are computed and only the current one is kept, so an answer hidden in the other
  // phase has no effect here.
  const hidden = computeHiddenAnswersMap(props.rawQuestionnaireAnswers, props.rawQuestionnaireParticipation)[phase]
  // Used for the list and for the selected person alike, so the sheets work with the same derived
  // fields as the cards.
  const compute = (people: Respondent[]) =>
    computeQuestionnaireEntities(people, props.entitiesWithParticipation, hidden, additionalData, game?.teams)
  // Filtering has to come after the computation, because the filters need derived facts such as
  // whether somebody has answered or on which side they play. While the search has no result to
  // give, the list is empty.
  const visible = filterVisibleEntities(compute(found ?? []), displayOptions, game?.teams, lineupViewType)

  // The last argument tells the parent whether existing answers are being edited; it is false here
  // and true in the edit action of the sheet below.
  const press = (person: Respondent, hasAnswer: boolean) =>
    hasAnswer ? props.onShowSlide(person) : props.onPressEntity(person, questionnaire, false)
  // Computed from the stored selection and not looked up in the visible list, so a person whom
  // search or filters have since left out keeps their options. With no selection this is
  // undefined.
  const [selected] = selectedEntity ? compute([selectedEntity]) : []
  // The same action opens the sheet when given a person and closes it when called without one.
  const closeScoutingOptions = () => {
    props.onShowHideScoutingOptsSlide()
  }
  // The handler for removal is passed only when the form's people may change. The length of the
  // result also decides, further down, whether the cards show their options button.
  const scoutingOptions = useQuestGridScoutingActions(
    eventInfo,
    selected,
    onNavigateToScoutingEntity,
    closeScoutingOptions,
    allowEntitiesUpdate ? (userId) => gameStore.actions.onRemoveEntity(userId) : undefined,
  )
  // Nothing is deleted before the confirm button is pressed; cancel has no handler, and dismissing
  // the alert does nothing either.
  const askToDelete = () =>
    alert(
      translate('warning'),
      translate('questionnaire.confirm_delete_phase_answers'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('confirm'), style: 'destructive', onPress: () => props.onDeleteQuestionnaireAnswers() },
      ],
      { cancelable: true },
    )
  // Called by the pitch for a player of the lineup who isn't in the form yet. The store's action
  // takes several people, hence the list of one.
  const askToAdd = ({ participant }: GamePlayer) =>
    alert(translate('questionnaire.add_player'), translate('questionnaire.add_player_to_fill_form'), [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('confirm'), onPress: () => gameStore.actions.onAddEntities([participant.userInfo]) },
    ])
  // Affects the heading alone: a scout picks the player to evaluate, while elsewhere people pick
  // themselves.
  const isScouting = questionnaire?.context === QuestionnaireContext.Scouting
  // The notice that somebody has already answered needs at least one truthy value in the hidden
  // map, and is left out on a locked phone. Both sheets stay rendered and are switched by isOpen,
  // so their contents must cope with nobody being selected.
  return (
    <View style={styles.view}>
      <Card hideElevation style={styles.search}>
        <SearchInput disabledDecounce onSearchChange={setSearchText} />
        {props.automaticSnapshot && <PerfbiAutomaticSnapshotButton automaticSnapshot={props.automaticSnapshot} />}
      </Card>
      <Typography fontSize="xs" textAlign="center" role="heading">
        {translate(`questionnaire.${isScouting ? 'select_player_to_evaluate' : 'who_are_you'}`)}
      </Typography>
      {Object.values(hidden).some(Boolean) && !lockerModeEnabled && (
        <Typography sub textAlign="center">
          {translate('questionnaire.someone_already_answer')}
        </Typography>
      )}
      {game?.teams && (
        <TeamsSelector teams={game.teams} viewType={lineupViewType} onChange={gameStore.actions.onSetLineupViewType} />
      )}
      {displayOptions.showPitch && (
        <QuestionnaireEntityAnswerPitch
          {...gameStore}
          people={props.entities}
          entities={visible}
          allowEntitiesUpdate={allowEntitiesUpdate}
          onPress={press}
          onLongPress={props.onShowHideScoutingOptsSlide}
          onAddPlayer={askToAdd}
        />
      )}
      {props.select}
      <QuestionnaireEntityAnswerMosaic
        entities={visible}
        teams={game?.teams}
        teamId={props.teamId}
        accountSubscriptionId={props.accountSubscriptionId}
        displayOptions={displayOptions}
        isLocked={lockerModeEnabled}
        onPress={press}
        onShowScoutingOptions={scoutingOptions.length > 0 ? props.onShowHideScoutingOptsSlide : undefined}
      />
      <SlideActions
        isOpen={props.showAnswerOptSlide}
        onClose={() => props.onShowSlide()}
        options={[
          {
            id: 'edit',
            text: translate('questionnaire.edit_phase_answers'),
            iconName: 'pencil',
            // The check is needed because this action is built even while the sheet is closed and
            // nobody is selected.
            action: () => selectedEntity && props.onPressEntity(selectedEntity, questionnaire, true),
          },
          {
            id: 'delete',
            text: translate('questionnaire.delete_phase_answers'),
            iconName: 'delete',
            color: kvColor.red.main,
            action: askToDelete,
          },
        ]}
      />
      <SlideActions isOpen={props.showScoutingOptsSlide} onClose={closeScoutingOptions} options={scoutingOptions} />
    </View>
  )
}

const styles = StyleSheet.create({ view: { gap: VIEW_SPACING }, search: { gap: VIEW_SPACING } })
