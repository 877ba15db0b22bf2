import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { GameAnalysisIcon } from '#/club/events/GameAnalysisIcon'
import { GameSideIcon } from '#/club/events/GameSideIcon'
import { GameV2Icon } from '#/club/events/GameV2Icon'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { translateGameContext } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { GameContext, GameSide } from '#/model/enums'
import type { ProfileTeam } from '#/session/profile/processProfile'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'

type Props = { game: GameSearchItem; hasMultiGameContext: boolean; allTeamsMap: Record<string, ProfileTeam> }

type Label = { icon: ReactElement<{ color?: string; size?: number }>; text: string }

const getLabel = ({ game, hasMultiGameContext, allTeamsMap }: Props): Label | null => {
  const { context, owningTeamId, away } = game
  switch (context) {
    case GameContext.Official:
      return { icon: <Icon name="check-decagram" />, text: translateGameContext(context) }
    case GameContext.Performance: {
      const side = owningTeamId && owningTeamId === away?.teamId ? GameSide.Away : GameSide.Home
      return { icon: <GameSideIcon side={side} />, text: translate(`game.${side}`) }
    }
    case GameContext.Analysis: {
      const team = allTeamsMap[owningTeamId ?? '']?.fullName
      return team ? { icon: <GameAnalysisIcon />, text: translate('game.anaysis_for_team', { team }) } : null
    }
    case GameContext.Scouting:
      return hasMultiGameContext
        ? { icon: <GameV2Icon context={context} />, text: translateGameContext(context) }
        : null
    default:
      return null
  }
}

/** Tells why the account has the game. */
export const CardFooter = (props: Props) => {
  const label = getLabel(props)
  return (
    label && (
      <Chip size="xs" startIcon={label.icon} iconSize={12} style={styles.chip}>
        {label.text}
      </Chip>
    )
  )
}

const styles = StyleSheet.create({ chip: { alignSelf: 'flex-end' } })
