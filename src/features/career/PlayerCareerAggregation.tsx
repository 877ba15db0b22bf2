/*
 * Shows the top level of a career tree as a card, with a line of column icons above the rows. The
 * tree is computed from the maps and the chosen grouping, and each of its nodes goes to a
 * PlayerCareerAggregationRow that draws what lies below it. On a full screen the card sits in a
 * scroll view that can be pulled to refresh, while a widget gets the bare card.
 */
import { StyleSheet, View } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import { notifyInfo } from '#/navigation/toasts'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { useSdk } from '#/session/SdkContext'
import { AnyIcon } from '#/ui/components/AnyIcon'
import { Card } from '#/ui/components/Card'
import { Divider } from '#/ui/components/Divider'
import { LoadingCard } from '#/ui/components/LoadingCard'
import { ScrollView } from '#/ui/components/ScrollView'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1, FULLY_CENTER } from '#/ui/theme/layout'
import { CARD_PADDING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getCareerColumns } from './careerColumns'
import type { CareerMaps } from './careerMaps'
import { CareerContext, getPlayerCareerAggregation } from './careerTree'
import { PlayerCareerAggregationRow } from './PlayerCareerAggregationRow'
import { useDeferredCompute } from './useDeferredCompute'

type Props = {
  /**
   * Null as long as there are no maps to show; the loading card stands in for them.
   */
  maps: CareerMaps | null
  careerContext: CareerContext
  isWidget: boolean
  /**
   * Limits the rows of the first level, not what is nested in them.
   */
  maxItems?: number
  onRefresh: () => Promise<unknown>
  onPressGames: (gameIds: string[]) => void
}

/**
 * Takes a plain string, so an unknown grouping ends in an empty heading and not in an error.
 */
const getTitle = (careerContext: string) => {
  switch (careerContext) {
    case CareerContext.Season:
      return translate('seasons')
    case CareerContext.Team:
      return translate('ft_search.types.club')
    case CareerContext.Competition:
      return translate('ft_search.types.competition')
    default:
      return ''
  }
}

export const PlayerCareerAggregation = ({
  maps,
  careerContext,
  isWidget,
  maxItems,
  onRefresh,
  onPressGames,
}: Props) => {
  const { data: tree, loading } = useDeferredCompute(getPlayerCareerAggregation, maps, careerContext)
  const [refreshing, refresh] = useRefreshControl(onRefresh)
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (loading || !maps) return <LoadingCard disabledBackground={isWidget} />
  // Without maxItems the slice keeps the whole list. With 5 nodes and a maxItems of 3 the first 3
  // remain, and isLast is judged on those, so the third row has no divider under it.
  const nodes = tree?.slice(0, maxItems) ?? []
  const card = (
    <Card disabledPadding disabledBackground={isWidget}>
      <CareerHeadings title={getTitle(careerContext)} />
      <Divider />
      {nodes.length === 0 && (
        <Typography textAlign="center" style={styles.empty}>
          {translateScouting('player.no_career_found')}
        </Typography>
      )}
      {nodes.map((node, index) => (
        <PlayerCareerAggregationRow
          key={node.id}
          node={node}
          maps={maps}
          isWidget={isWidget}
          isLast={index === nodes.length - 1}
          onPressGames={onPressGames}
        />
      ))}
    </Card>
  )
  if (isWidget) return card
  return (
    <ScrollView refreshing={refreshing} onRefresh={refresh} style={FLEX1}>
      {card}
    </ScrollView>
  )
}

/**
 * Takes its columns from getCareerColumns, as the rows do, so each icon stands above its figures.
 * The icons carry no text, so a press tells the column's name in a toast.
 */
const CareerHeadings = ({ title }: { title: string }) => {
  const { sportId } = useSdk()
  const { textColor } = useTheme()
  return (
    <View style={[CENTER_ROW, styles.headings]}>
      <Typography bold flex={1}>
        {title}
      </Typography>
      {getCareerColumns(sportId).map(({ id, icon, name, width }) => (
        <Touchable
          key={id}
          role="button"
          aria-label={name()}
          onPress={() => notifyInfo(name())}
          style={[FULLY_CENTER, styles.column, { width }]}
        >
          <AnyIcon icon={icon} size={18} color={textColor} />
        </Touchable>
      ))}
    </View>
  )
}

/**
 * The right padding of the headings must match that of the rows, or icons and figures no longer
 * line up.
 */
const styles = StyleSheet.create({
  headings: { paddingHorizontal: CARD_PADDING },
  column: { height: 44 },
  empty: { padding: CARD_PADDING },
})
