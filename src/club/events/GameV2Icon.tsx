/*
 * Chooses a game's icon by its context: a chart for analysis, a badge for official games, the side
 * for performance and the sport's icon otherwise.
 */
import { GameContext, type GameSide } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import type { SportIconProps } from '#/ui/components/SvgIcon'
import { GameAnalysisIcon } from './GameAnalysisIcon'
import { GameSideIcon } from './GameSideIcon'

type Props = SportIconProps & {
  context?: GameContext | null
  /** All contexts of the game; the icon is that of the only one. */
  contexts?: GameContext[] | null
  side?: GameSide | null
}

export const GameV2Icon = ({ context, contexts, side, ...icon }: Props) => {
  // With `[Official]` the badge shows; with `[Official, Performance]` the value is null and the
  // default applies. A given `context` goes before the list.
  switch (context ?? (contexts?.length === 1 ? contexts[0] : null)) {
    case GameContext.Analysis:
      return <GameAnalysisIcon size={icon.size} color={icon.color} />
    case GameContext.Official:
      return <Icon name="check-decagram-outline" size={icon.size} color={icon.color} />
    case GameContext.Performance:
      return <GameSideIcon {...icon} side={side} />
    default:
      // `side` is left out on purpose of the props passed on, so the sport's icon shows even for a
      // home or away game.
      return <GameSideIcon {...icon} />
  }
}
