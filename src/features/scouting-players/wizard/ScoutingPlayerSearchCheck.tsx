import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSearch } from '#/club/search/SearchContext'
import { translatePlayer } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { usePlayerWizard } from './ScoutingPlayerWizardContext'

const SEARCH_ID = 'player-check'
const searchableEntityTypes = [FullTextUnifiedDataType.Player]

/** Tells whether the player who is being entered may be known already. */
export const ScoutingPlayerSearchCheck = () => {
  const { textColor } = useTheme()
  const name = usePlayerWizard((wizard) => translatePlayer(wizard.editablePlayerInfos))
  const { hasFailed, onSearchScouting } = useSearch((search) => ({
    hasFailed: Boolean(search.errorMap.onSearchScouting),
    onSearchScouting: search.onSearchScouting,
  }))
  const [isLoading, setIsLoading] = useState(false)
  /** The last check: of another name it tells nothing. */
  const [check, setCheck] = useState<{ name: string; found: number } | null>(null)
  const isChecked = check?.name === name

  const run = async () => {
    setIsLoading(true)
    const answer = await onSearchScouting(SEARCH_ID, name, searchableEntityTypes)
    setCheck({ name, found: answer?.results.length ?? 0 })
    setIsLoading(false)
  }
  const openSearch = () =>
    Navigation.onNavigate('ScoutingGlobalSearch', { defaultSearchTxt: name, searchableEntityTypes })

  const describe = () => {
    if (isLoading) return { text: translate('search_in_progress'), color: textColor }
    if (hasFailed && check) return { icon: 'sync', text: translate('e_search_check'), color: kvColor.red.main }
    if (!isChecked) {
      return { icon: 'account-search-outline', text: translateScouting('player.can_search_check'), color: textColor }
    }
    if (check.found === 0) {
      const text = translateScouting('player.search_check_player_not_found')
      return { icon: 'check', text, color: kvColor.green.main }
    }
    const text = translateScouting('player.search_check_player_found', { count: check.found })
    return { icon: 'alert-outline', text, color: kvColor.orange.main }
  }
  const { icon, text, color } = describe()
  const hasFound = isChecked && check.found > 0 && !hasFailed
  const isDone = isChecked && check.found === 0 && !hasFailed
  return (
    <Touchable disabled={isLoading || isDone} onPress={hasFound ? openSearch : run} style={styles.row}>
      {icon ? <Icon name={icon} size="xs" color={color} /> : <Spinner size="small" />}
      <Typography sub color={color} style={styles.text}>
        {text}
      </Typography>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, gap: THEME_SPACING_2, minHeight: 44 },
  text: { flexShrink: 1 },
})
