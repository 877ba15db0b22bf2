import { useState } from 'react'
import { useSearch } from '#/club/search/SearchContext'
import { translatePlayer } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { ScoutingEntitySearchCheck } from './ScoutingEntitySearchCheck'
import { usePlayerWizard } from './ScoutingPlayerWizardContext'

const SEARCH_ID = 'player-check'

/** Looks for players of the name that is being entered. */
export const ScoutingPlayerSearchCheck = () => {
  const name = usePlayerWizard((wizard) => translatePlayer(wizard.editablePlayerInfos))
  const onSearchScouting = useSearch((search) => search.onSearchScouting)
  const [isLoading, setIsLoading] = useState(false)
  /** A search that has failed has found no number. */
  const [check, setCheck] = useState<{ name: string; found?: number } | null>(null)
  const count = check?.found ?? 0

  const run = async () => {
    setIsLoading(true)
    const answer = await onSearchScouting(SEARCH_ID, name, [FullTextUnifiedDataType.Player])
    setCheck({ name, found: answer?.results.length })
    setIsLoading(false)
  }
  return (
    <ScoutingEntitySearchCheck
      isDirty={Boolean(check)}
      isLoading={isLoading}
      hasError={!isLoading && check !== null && check.found === undefined}
      shouldRetry={check?.name !== name}
      nbOfEntitiesFound={count}
      playerName={name}
      onPress={run}
      // Whoever came here from the search would only go back to it, and lose what he has entered.
      onNavigateToSearch={(params) => Navigation.onReplaceSameScreenOrPush('ScoutingGlobalSearch', params)}
      overrideLabelsTranslations={{
        'can-check': translateScouting('player.can_search_check'),
        'not-found': translateScouting('player.search_check_player_not_found'),
        'entity-exist': translateScouting('player.search_check_player_found', { count }),
      }}
    />
  )
}
