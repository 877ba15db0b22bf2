/*
 * Shows a button that swaps home and away through the store's `onSwapTeams`, and renders nothing
 * while both sides are empty.
 */
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { useGameWizard } from './GameWizardContext'

export const GameSwapTeamButtons = () => {
  const { hasTeam, onSwapTeams } = useGameWizard(({ homeTeam, awayTeam, onSwapTeams }) => ({
    hasTeam: Boolean(homeTeam || awayTeam),
    onSwapTeams,
  }))
  if (!hasTeam) return null
  return (
    <Button variant="ghost" borderRadius="full" isSmall startIconName="swap-horizontal" onPress={() => onSwapTeams()}>
      {translate('game.swap_teams')}
    </Button>
  )
}
