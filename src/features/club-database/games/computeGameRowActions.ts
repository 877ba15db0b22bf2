/*
 * Builds the menu of a game's row, with entries to see, edit and delete it. Editability is worked
 * out once from the game's context and teams, and both edit and delete depend on it. Entries that
 * don't apply are marked hidden, not left out, so the section has the same shape for each game.
 */
import type { GameRowActionSet } from '#/club/games/gameRowActions'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { type PressScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { translate } from '#/i18n/toolkit'
import { GameContext } from '#/model/enums'

export type CanEditGame = (context: GameContext | undefined, sportId: string | null, teamIds: string[]) => boolean

export const computeGameRowActions = (
  { genericEvent: { id, title }, context, owningTeamId, home, away, creator }: GameSearchItem,
  connectedUserId: string | null,
  canEdit: CanEditGame,
  onNavigateToEntity: PressScoutingEntity,
  onNavigateToGameCrud: (gameId: string, context?: GameContext) => void,
  /** None while the last deletion is under way. */
  onConfirmDeleteGame?: ((groupingId: string, context?: GameContext) => void) | null,
): GameRowActionSet['sections'] => {
  // Missing ids drop out, since flatMap flattens an empty array to nothing: owner 'a', no away
  // team and home 'b' give ['a', 'b']. An owner that also plays stays in twice.
  const teamIds = [owningTeamId, away?.teamId, home?.teamId].flatMap((teamId) => teamId ?? [])
  // An official game is refused before canEdit is asked; an undefined context still goes to
  // canEdit.
  const isEditable = context !== GameContext.Official && canEdit(context, null, teamIds)
  return [
    {
      title: translate('actions'),
      actions: [
        {
          label: translate('see_detail'),
          startIconName: 'eye-outline',
          onPress: () => onNavigateToEntity(ScoutingEntityType.Game, { id, context, label: title ?? undefined }),
        },
        {
          label: translate('edit'),
          startIconName: 'pencil-outline',
          hide: !isEditable,
          onPress: () => onNavigateToGameCrud(id, context),
        },
        {
          label: translate('delete'),
          startIconName: 'delete-outline',
          hide: !isEditable || !creator || creator.id !== connectedUserId,
          disabled: !onConfirmDeleteGame,
          // The optional call matches the disabled flag: with no handler, a press does nothing.
          onPress: () => onConfirmDeleteGame?.(id, context),
        },
      ],
    },
  ]
}
