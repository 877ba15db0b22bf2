/*
 * Shows how far the analysis of an official game has come and opens it once it is done. The outer
 * component settles access and the official id, so the inner one mounts, and sends its request,
 * only when both are there. The inner one keeps a small local store: an effect starts the request,
 * the answer is reduced to one status, and the card's body is chosen from loading, error and
 * status in that order.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import type { APIClient } from '#/api/APIClient'
import { getGameAnalyticsStatus } from '#/api/services/games'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { type StoreConfig, useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Status = 'done' | 'processing' | null
type Transactions = Awaited<ReturnType<typeof getGameAnalyticsStatus>>

/**
 * The order of the transactions doesn't matter, as finished is looked for first: CREATED with
 * ANALYTICS_DONE gives 'done', CREATED alone 'processing', and an empty list or other types null.
 */
const findAnalyticsStatus = (transactions: Transactions): Status => {
  const has = (wanted: string) => transactions.some(({ transactionType }) => transactionType === wanted)
  if (has('ANALYTICS_DONE')) return 'done'
  return has('CREATED') ? 'processing' : null
}

const actionsGameAnalyticsCard: StoreConfig<
  { status: Status },
  { dao: APIClient; gameId: string },
  { onGetAnalyticsStatus: () => Transactions }
> = {
  // Null also stands for no analysis found. The request is therefore marked as loading from the
  // start, or the first render would say there is none before anything was asked.
  getInitialState: () => ({ status: null }),
  initialActionsMarkedLoading: ['onGetAnalyticsStatus'],
  actions: {
    onGetAnalyticsStatus: {
      isErrorManaged: true,
      getPromise: ({ p }) => getGameAnalyticsStatus(p.dao, p.gameId),
      effects: ({ res }) => ({ status: findAnalyticsStatus(res) }),
    },
  },
}

type Props = {
  teamId: string
  /** The status is asked with this id, the page opened with the official one. */
  gameId: string
  /**
   * Null when the game has no official counterpart, and then no card is shown.
   */
  officialGameId: string | null
  onNavigateToAnalytics: (officialGameId: string) => void
}

/** Leads to the analysis of an official game. */
export const GameAnalyticsCard = ({ teamId, officialGameId, ...props }: Props) => {
  const permissions = useSdk().allTeamsPermissionsMap[teamId]
  // Either permission is enough. A team missing from the map has neither.
  const haveAccess = Boolean(permissions?.analytics || permissions?.player_analytics)
  return haveAccess && officialGameId ? <AnalyticsCard officialGameId={officialGameId} {...props} /> : null
}

/**
 * `officialGameId` is narrowed to a string here, so the button can pass it on without another
 * check.
 */
const AnalyticsCard = ({
  gameId,
  officialGameId,
  onNavigateToAnalytics,
}: Omit<Props, 'teamId' | 'officialGameId'> & { officialGameId: string }) => {
  const { dao } = useSdk()
  const { state, actions, loading, errorMap } = useLocalStore(actionsGameAnalyticsCard, { dao, gameId })
  const { onGetAnalyticsStatus } = actions
  // Asks again when the card is given another game, since a status belongs to one game id.
  useEffect(() => {
    onGetAnalyticsStatus()
  }, [gameId, onGetAnalyticsStatus])

  const renderBody = () => {
    if (loading) return <Skeleton height={skeletonHeight} />
    if (errorMap.onGetAnalyticsStatus) return <ErrorComponent onReload={() => onGetAnalyticsStatus()} />
    // Loading and failure are dealt with above, so null at this point is the answer to a finished
    // request.
    if (!state.status) {
      return (
        <Typography sub textAlign="center">
          {translate('game_analytics.no_analytic')}
        </Typography>
      )
    }
    // While processing, the button stays visible but disabled, and its label says that the
    // analysis isn't ready.
    const isDone = state.status === 'done'
    return (
      <Button isSmall borderRadius="full" disabled={!isDone} onPress={() => onNavigateToAnalytics(officialGameId)}>
        {translate(isDone ? 'game_analytics.open_analytics' : 'game_analytics.not_analysed')}
      </Button>
    )
  }
  return (
    <Card style={styles.card}>
      <View style={[CENTER_ROW, styles.title]}>
        <Icon name="finance" />
        <Heading>{translate('game_analytics.title')}</Heading>
      </View>
      {renderBody()}
    </Card>
  )
}

/**
 * Declared below its use, which works because it is read only on render, after the module has run.
 */
const skeletonHeight = 30

const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  title: { gap: THEME_SPACING_2 },
})
