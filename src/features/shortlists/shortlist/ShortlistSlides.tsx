/*
 * Holds the two action slides of a shortlist, one for a category and one for a player in it. Flags
 * in the store's state open them, and the selected category and player supply the ids for their
 * actions; without a selection a slide gets no options. Searching is left to the caller, viewing
 * navigates to the player, and removing runs the store's action after a confirmation.
 */
import { translate, translateScouting } from '#/i18n/toolkit'
import type { BoundActions } from '#/store/useLocalStore'
import { askToDelete } from '#/ui/components/askToDelete'
import { SlideActions } from '#/ui/components/SlideActions'
import { openPlayer } from './openPlayer'
import type { ShortlistActions, ShortlistState } from './shortlistStore'

type Props = ShortlistState &
  BoundActions<ShortlistActions> & {
    /** A player is on the way to the service. */
    isAdding: boolean
    onSearchPlayer: (categoryId: string) => void
  }

const confirmRemoval = (onConfirm: () => void) =>
  askToDelete({
    title: translate('warning'),
    message: translateScouting('shortlist.delete_player_confirmation'),
    onDelete: onConfirm,
  })

/** What an editor can do about a category and about a player in it. */
export const ShortlistSlides = ({ selectedCategory: category, selectedPlayer: entry, ...props }: Props) => (
  <>
    <SlideActions
      isOpen={props.showCategoryOptsSlide}
      onClose={props.onHideCategoryOptsSlide}
      title={category?.title}
      options={
        category && [
          {
            id: 'add-player',
            iconName: 'plus',
            text: translateScouting('shortlist.add_player'),
            action: () => props.onSearchPlayer(category.id),
          },
        ]
      }
    />
    <SlideActions
      isOpen={props.showPlayerOptsSlide}
      onClose={props.onHidePlayerOptsSlide}
      options={
        category &&
        entry && [
          {
            id: 'view-player',
            iconName: 'eye',
            text: translateScouting('shortlist.see_player'),
            action: () => openPlayer(entry),
          },
          {
            id: 'delete-player',
            iconName: 'delete-outline',
            text: translateScouting('shortlist.delete_player'),
            // Without the service's own id he would stay there.
            loading: props.isAdding,
            // Both ids are held by this closure from the render that showed the option. The
            // confirmation can thus still name the right entry after the slide has closed and the
            // store has cleared its selection.
            action: () => confirmRemoval(() => props.onRemovePlayerFromCategory(category.id, entry.id)),
          },
        ]
      }
    />
  </>
)
