/*
 * Draws the dots button of a game's row and, once it is pressed, a sheet with the row's actions.
 * The button flattens the sections of the action set to decide whether it appears at all and
 * whether it can be pressed. The sheet walks the same sections to build its options and hands the
 * row's game to the action chosen.
 */
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { SlideActions } from '#/ui/components/SlideActions'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { useTheme } from '#/ui/theme/useTheme'
import { type GameRowActionSet, isHidden } from './gameRowActions'
import type { GameRowRecord } from './gameSearchRecords'

type Props = { game: GameRowRecord; actions: GameRowActionSet }

const touchMargin = { left: 40, right: 40 }

/** The menu of a game's row. */
export const GameActions = ({ game, actions }: Props) => {
  const [isOpen, open, close] = useShowHideModal()
  const entries = actions.sections.flatMap((section) => section.actions)
  // `every` is true for an empty list, so a set without actions draws nothing either. The return
  // has to stay below the hook, which must run on each render.
  if (entries.every(isHidden)) return null
  return (
    <>
      <IconButton
        isSmall
        variant="ghost"
        iconName="dots-vertical"
        accessibilityLabel={translate('actions')}
        buttonProps={{ hitSlop: touchMargin }}
        disabled={entries.every(({ disabled }) => disabled)}
        onPress={open}
      />
      {isOpen && <GameActionsSheet game={game} actions={actions} onClose={close} />}
    </>
  )
}

const GameActionsSheet = ({ game, actions, onClose }: Props & { onClose: () => void }) => {
  const { readable } = useTheme()
  // The section's index is part of the ids, so one label in two sections gives two ids, such as
  // `0-Edit` and `1-Edit`. Within a section the labels must differ. The inner `actions` shadows
  // the prop.
  const options = actions.sections.flatMap(({ title, actions }, section) => [
    { id: `${section}`, type: 'title' as const, text: title, color: readable.primary, hidden: !title },
    ...actions.map((action) => ({
      id: `${section}-${action.label}`,
      text: action.label,
      iconName: action.startIconName,
      icon: action.startIcon,
      hidden: isHidden(action),
      disabled: action.disabled,
      action: () => action.onPress(game),
    })),
  ])
  return (
    <SlideActions
      isOpen
      onClose={onClose}
      options={options}
      renderHeader={actions.ActionHeader}
      renderFooter={actions.ActionFooter}
    />
  )
}
