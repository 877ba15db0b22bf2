/*
 * Turns a game, its context and the user's permissions into the buttons of the header. getActions
 * builds the visible actions, and their number decides the layout: nothing for none, a button of
 * its own for one, and otherwise a main button beside a menu. Editing may first ask what to edit,
 * in a second sheet filled by getEditChoices. Each press ends in onPressAction, so the caller does
 * the actual work.
 */
import { GameV2Icon } from '#/club/events/GameV2Icon'
import type { GamePermissions, GameV2 } from '#/club/games/gameRecords'
import type { ScoutingState } from '#/club/scouting/ScoutingContext'
import { translateGameContext } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { type CalendarEventTypes, GameContext } from '#/model/enums'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { IconButton } from '#/ui/components/IconButton'
import { type SlideActionOption, SlideActions } from '#/ui/components/SlideActions'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { getEditChoices } from './editChoices'

const deleteColor = '#ff0000'

export const GameHeaderButtonAction = {
  Edit: 'edit',
  Delete: 'delete',
  SwitchToOfficial: 'switchToOfficial',
  SwitchToScouting: 'switchToScouting',
  SwitchToPerformance: 'switchToPerformance',
  SwitchToAnalysis: 'switchToAnalysis',
  Resynch: 'resynch',
  StartReport: 'startReport',
  AddAssignation: 'addAssignation',
} as const
/**
 * Shares its name with the object above, so one import serves as both the type and the values. A
 * new entry in the object widens the type by itself.
 */
export type GameHeaderButtonAction = (typeof GameHeaderButtonAction)[keyof typeof GameHeaderButtonAction]

const Action = GameHeaderButtonAction

export type GameHeaderButtonsProps = {
  game: GameV2
  gamePermissions: GamePermissions
  /** Nothing can be pressed. */
  disabled?: boolean
  /**
   * Affects the synchronisation alone, whereas disabled blocks the whole header.
   */
  isResynchDisabled?: boolean
  isLoadingResynch?: boolean
  connectedUserId?: string | null
  calendarUserPermissions?: ScoutingState['calendarUserPermissions']
  /** The event is the scout's assignment to edit; without it, the game is meant. */
  onPressAction: (action: GameHeaderButtonAction, eventId?: string, eventType?: CalendarEventTypes) => void
}

/**
 * What a sheet shows, plus a handler that is always set, so that a lone action can be put straight
 * on a button.
 */
type HeaderAction = SlideActionOption & { id: GameHeaderButtonAction; action: () => void }

/** What can be done with a game. Only the visible ones are given. */
const getActions = (props: GameHeaderButtonsProps, onEdit: () => void): HeaderAction[] => {
  const { game, gamePermissions, isResynchDisabled, isLoadingResynch, onPressAction } = props
  const { context, sportId, info, children = [] } = game
  // A game without a list of contexts offers no switch, and deleting it is labelled plainly.
  const contexts = info.contexts ?? []
  const isOfficial = context === GameContext.Official
  // Reports and assignments are offered for official and scouted games only.
  const isForScouts = isOfficial || context === GameContext.Scouting

  // The order of the spread matters. An option may replace the default handler, as Edit does to
  // ask for a choice first, but it can't replace the id.
  const describe = (id: GameHeaderButtonAction, option: Omit<SlideActionOption, 'id'>): HeaderAction => ({
    action: () => onPressAction(id),
    ...option,
    id,
  })
  // Hidden for the context already open and for those the game has no copy in. A performance game
  // with ['performance', 'analysis'] offers only the switch to analysis.
  const describeSwitch = (id: GameHeaderButtonAction, target: GameContext) =>
    describe(id, {
      icon: <GameV2Icon context={target} sportId={sportId} />,
      text: translate(`game.actions.switch_to_${target}`),
      hidden: context === target || !contexts.includes(target),
    })
  // The order here is the order in the sheet. An official game can be neither edited nor deleted,
  // whatever the permissions say. A scouted game with assignments keeps its delete entry, but
  // disabled. Hidden entries have to be removed at the end, because the component counts what is
  // left to choose its layout.
  return [
    describe(Action.Edit, {
      iconName: 'pencil-outline',
      text: translate('edit'),
      hidden: !gamePermissions.edit || isOfficial,
      action: onEdit,
    }),
    describe(Action.Resynch, {
      iconName: 'sync',
      text: translate('game.actions.resynch'),
      hidden: !isOfficial,
      disabled: isResynchDisabled,
      loading: isLoadingResynch,
    }),
    describe(Action.StartReport, {
      iconName: 'file-document-edit-outline',
      text: translateScouting('start_report'),
      hidden: !isForScouts,
    }),
    describe(Action.AddAssignation, {
      iconName: 'clipboard-account',
      text: translateScouting('add_scout_assignation'),
      hidden: !isForScouts,
    }),
    describeSwitch(Action.SwitchToOfficial, GameContext.Official),
    describeSwitch(Action.SwitchToScouting, GameContext.Scouting),
    describeSwitch(Action.SwitchToPerformance, GameContext.Performance),
    describeSwitch(Action.SwitchToAnalysis, GameContext.Analysis),
    describe(Action.Delete, {
      iconName: 'delete-outline',
      color: deleteColor,
      text:
        contexts.length > 1
          ? translate('game.actions.delete_context', { context: translateGameContext(context) })
          : translate('delete'),
      hidden: !gamePermissions.delete || isOfficial,
      disabled: context === GameContext.Scouting && children.length > 0,
    }),
  ].filter(({ hidden }) => !hidden)
}

/** The buttons at the right of a game's header. */
export const GameHeaderButtons = (props: GameHeaderButtonsProps) => {
  const { game, gamePermissions, disabled, isResynchDisabled, isLoadingResynch, onPressAction } = props
  const [isSheetOpen, openSheet, closeSheet] = useShowHideModal()
  const [isChoiceOpen, openChoice, closeChoice] = useShowHideModal()

  // A picked choice is reported as an edit with its event, which lets the caller tell an
  // assignment from the game.
  const editChoices = getEditChoices(game, { ...props, canEdit: gamePermissions.edit }, (eventId, eventType) =>
    onPressAction(Action.Edit, eventId, eventType),
  )
  // Counts visible choices only. With two or more the sheet opens, and with one or none the press
  // goes straight to editing the game.
  const hasChoice = editChoices.filter(({ hidden }) => !hidden).length > 1
  const edit = () => (hasChoice ? openChoice() : onPressAction(Action.Edit))
  const actions = getActions(props, edit)

  const [onlyAction] = actions
  // Has to stay below the hooks above, which must run in every render.
  if (!onlyAction) return null
  // An official game doesn't get here, since synchronising, reporting and assigning are always
  // visible for it. That is why this button needs no loading state.
  if (actions.length === 1) {
    return (
      <NavigationHeaderWrapper numberMaxOfButtons={2}>
        <IconButton
          variant="ghost"
          iconName={onlyAction.iconName}
          color={onlyAction.color}
          disabled={disabled || onlyAction.disabled}
          onPress={onlyAction.action}
          accessibilityLabel={onlyAction.text ?? undefined}
        >
          {onlyAction.icon}
        </IconButton>
        {/* The only action may be to edit. */}
        <SlideActions isOpen={isChoiceOpen} onClose={closeChoice} options={editChoices} />
      </NavigationHeaderWrapper>
    )
  }
  // The main button repeats an entry of the sheet within direct reach: synchronising for an
  // official game, editing for others if permitted. Both sheets are siblings, so the choice can
  // open after the press came from the menu or from the pencil.
  return (
    <NavigationHeaderWrapper numberMaxOfButtons={2}>
      {game.context === GameContext.Official ? (
        <IconButton
          variant="ghost"
          iconName="sync"
          disabled={disabled || isResynchDisabled}
          loading={isLoadingResynch}
          onPress={() => onPressAction(Action.Resynch)}
          accessibilityLabel={translate('game.actions.resynch')}
        />
      ) : (
        gamePermissions.edit && (
          <IconButton
            variant="ghost"
            iconName="pencil"
            disabled={disabled}
            onPress={edit}
            accessibilityLabel={translate('edit')}
          />
        )
      )}
      <IconButton
        variant="ghost"
        iconName="dots-vertical"
        disabled={disabled}
        onPress={openSheet}
        accessibilityLabel={translate('actions')}
      />
      <SlideActions isOpen={isSheetOpen} onClose={closeSheet} options={actions} />
      <SlideActions isOpen={isChoiceOpen} onClose={closeChoice} options={editChoices} />
    </NavigationHeaderWrapper>
  )
}
