/*
 * Renders a tappable line that shows how a search for existing entities stands. The facts about
 * the search are reduced to a single state, and that state picks the icon, the label, the color
 * and what a tap does. The search itself belongs to the caller, who runs it in `onPress` and
 * passes the outcome back as props.
 */
import { StyleSheet } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type CheckState = 'error' | 'loading' | 'can-check' | 'entity-exist' | 'not-found'

type Check = {
  /** It has run. */
  isDirty: boolean
  isLoading: boolean
  hasError: boolean
  /** It was about another name. */
  shouldRetry: boolean
  nbOfEntitiesFound: number
}

type Props = Check & {
  playerName: string
  onPress: () => void
  onNavigateToSearch: (params: RouteParams['ScoutingGlobalSearch']) => void
  /**
   * Replaces the label of single states. A state left out keeps its default label, and icon and
   * color are not affected.
   */
  overrideLabelsTranslations?: Partial<Record<CheckState, string>>
}

/**
 * The order of the tests matters: an error outranks loading, and both outrank a result. With
 * `isDirty` true and 3 entities found, `shouldRetry` true still gives 'can-check', because the 3
 * belong to another name; with `shouldRetry` false the answer is 'entity-exist'.
 */
export const computeBtnType = (check: Check): CheckState => {
  if (check.hasError) return 'error'
  if (check.isLoading) return 'loading'
  if (!check.isDirty || check.shouldRetry) return 'can-check'
  return check.nbOfEntitiesFound > 0 ? 'entity-exist' : 'not-found'
}

export const computeBtnData = (
  state: CheckState,
  defaultColor: string,
  count: number,
): { icon?: string; label: string; color: string } => {
  // There is no default branch: under strict null checks, a new state without a case fails to
  // compile, since the return type has no undefined.
  switch (state) {
    case 'error':
      return { icon: 'sync', label: translate('e_search_check'), color: kvColor.red.main }
    case 'loading':
      // The missing icon is a signal: the component draws a spinner in its place.
      return { label: translate('search_in_progress'), color: defaultColor }
    case 'can-check':
      return { icon: 'account-search-outline', label: translateScouting('can_search_check'), color: defaultColor }
    case 'entity-exist':
      return {
        icon: 'alert-outline',
        label: translateScouting('search_check_entity_found', { count }),
        color: kvColor.orange.main,
      }
    case 'not-found':
      return { icon: 'check', label: translateScouting('search_check_entity_not_found'), color: kvColor.green.main }
  }
}

/** Tells whether what is being entered may be known already, and leads to what was found. */
export const ScoutingEntitySearchCheck = ({ playerName, onPress, onNavigateToSearch, ...props }: Props) => {
  const { textColor } = useTheme()
  const state = computeBtnType(props)
  const { icon, label, color } = computeBtnData(state, textColor, props.nbOfEntitiesFound)
  const openSearch = () =>
    onNavigateToSearch({ defaultSearchTxt: playerName, searchableEntityTypes: [FullTextUnifiedDataType.Player] })
  // A tap runs the search from 'can-check' and repeats it from 'error', while 'entity-exist' opens
  // the search screen with the name filled in. Loading is disabled so that a second search cannot
  // start from here, and 'not-found' stays disabled until the check is out of date again.
  return (
    <Touchable
      disabled={state === 'loading' || state === 'not-found'}
      onPress={state === 'entity-exist' ? openSearch : onPress}
      style={styles.row}
    >
      {icon ? <Icon name={icon} size="xs" color={color} /> : <Spinner size="small" />}
      <Typography sub color={color} style={styles.text}>
        {props.overrideLabelsTranslations?.[state] ?? label}
      </Typography>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, gap: THEME_SPACING_2, minHeight: 44 },
  text: { flexShrink: 1 },
})
