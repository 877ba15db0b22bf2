/*
 * Builds the list of slide actions that a scout gets for one player. The event decides first: if
 * it is neither a scouting game nor a scouting event, the list is empty. Otherwise feature access,
 * the player's answer and the given callbacks mark options as hidden, and these are dropped at the
 * end. A press reports to its callback and then calls `onClose`.
 */
import { isEventScoutingEvent, isEventScoutingGame } from '#/club/questionnaires/isEventScoutingGame'
import { translatePlayer } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { AddNoteIcon } from '#/ui/components/AddNoteIcon'
import type { SlideActionOption } from '#/ui/components/SlideActions'
import { type PressScoutingEntity, ScoutingEntityType } from './onNavigateToScoutingEntity'

export type QuestGridEntity = {
  userId: string
  firstname?: string | null
  lastname?: string | null
  hasAnswer: boolean
}

/** What a scout can do about a player of an event; nothing where nobody is scouted. */
export const useQuestGridScoutingActions = (
  event: Parameters<typeof isEventScoutingGame>[0],
  entity: QuestGridEntity | null | undefined,
  onPressEntity?: PressScoutingEntity,
  onClose?: () => void,
  onRemove?: (userId: string) => void,
): SlideActionOption[] => {
  const { featureAccess } = useSdk()
  const isScoutingGame = isEventScoutingGame(event)
  if (!isScoutingGame && !isEventScoutingEvent(event)) return []
  const { shortlist, notes } = featureAccess.scouting
  // The options are built even while no player is given, so the id falls back to stay a string.
  const id = entity?.userId ?? ''
  // Returns a handler instead of running one, as it is called while the list is being built.
  const open = (type: ScoutingEntityType) => () => {
    onPressEntity?.(type, { id, label: translatePlayer(entity) })
    onClose?.()
  }
  // The order here is the order shown. A scouting event that is no game, with notes allowed but no
  // shortlist, gives notes and view.
  const actions: SlideActionOption[] = [
    {
      id: 'remove_from_form',
      text: translate('questionnaire.remove_player_from_form'),
      iconName: 'eye-off',
      hidden: !isScoutingGame || entity?.hasAnswer || !onRemove,
      action: () => {
        onRemove?.(id)
        onClose?.()
      },
    },
    {
      id: 'shortlist',
      text: translateScouting('shortlist.title'),
      iconName: 'playlist-plus',
      hidden: !shortlist,
      action: open(ScoutingEntityType.AddToShortlist),
    },
    {
      id: 'notes',
      text: translate('note.label'),
      icon: <AddNoteIcon />,
      hidden: !notes,
      action: open(ScoutingEntityType.CreateNote),
    },
    {
      id: 'view',
      text: translateScouting('shortlist.see_player'),
      iconName: 'account',
      action: open(ScoutingEntityType.Player),
    },
  ]
  // An option without `hidden`, such as view, stays.
  return actions.filter(({ hidden }) => !hidden)
}
