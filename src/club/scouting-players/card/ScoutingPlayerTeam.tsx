/*
 * Shows a player's team with its logo. A team in the record is used as it is; failing that, the
 * shared store is consulted, and a button lets the user load the data on demand, or try again
 * after a failure. Nothing is requested merely by showing the component.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Image } from '#/ui/components/Image'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useScoutingUserData } from '../ScoutingUserDataManagerContext'

type Team = { name?: string | null; logoUrl?: string | null }
type Props = {
  userId: string
  team?: Team | null
  /** The record tells the team, or that there is none. */
  shouldHaveTeam: boolean
}

/** The team of a player, looked up where the record doesn't tell it. */
export const ScoutingPlayerTeam = ({ userId, team, shouldHaveTeam }: Props) => {
  // Loading counts from either source: a request for a whole list, or the one for this player
  // alone. The failure is that of the single request only.
  const { data, isLoading, hasFailed, onGetEntityAdditionalData } = useScoutingUserData((store) => ({
    data: store.entityAdditionalDataMap.userData[userId],
    isLoading: Boolean(store.entityLoadingMap[userId] || store.loadingParallelMap.onGetEntityAdditionalData[userId]),
    hasFailed: Boolean(store.errorParallelMap.onGetEntityAdditionalData[userId]),
    onGetEntityAdditionalData: store.onGetEntityAdditionalData,
  }))
  const fetchTeam = () => onGetEntityAdditionalData(userId, 'player')
  // The order of these checks matters. The record comes first, and shouldHaveTeam with no team
  // means that there is none, so no button is offered. Loading comes before failure, so a retry
  // shows the skeleton even if the earlier error is still set.
  if (team) return <TeamLine team={team} />
  if (shouldHaveTeam) return null
  if (isLoading) return <Skeleton height={12} width={100} />
  // A failure shows the red retry button even when older data is in the store; without a failure,
  // the plain button means that nothing has been loaded yet.
  if (hasFailed || !data) {
    return (
      <Button
        variant="ghost"
        isSmall
        color={hasFailed ? kvColor.red.main : undefined}
        startIconName={hasFailed ? 'sync-alert' : 'sync'}
        style={styles.start}
        buttonStyle={styles.flush}
        onPress={fetchTeam}
      >
        {translate(hasFailed ? 'ft_search.e_loading_team' : 'team')}
      </Button>
    )
  }
  // The data has been loaded by now, so a missing team means that none is known, and the line is
  // left out.
  return data.currentTeam ? <TeamLine team={data.currentTeam} /> : null
}

/**
 * Shared by both sources, so a team from the record and one from the store look the same.
 */
const TeamLine = ({ team: { name, logoUrl } }: { team: Team }) => (
  <View style={styles.row}>
    <Image
      source={{ uri: logoUrl }}
      style={styles.logo}
      contentFit="contain"
      fallbackIcon="image-outline"
      iconSize={logoSize}
    />
    <Typography numberOfLines={2} style={styles.name}>
      {name}
    </Typography>
  </View>
)

/**
 * Has to stay above the styles, which read it while the module loads.
 */
const logoSize = 20

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, gap: THEME_SPACING },
  logo: { width: logoSize, height: logoSize },
  name: { flexShrink: 1 },
  start: { alignSelf: 'flex-start' },
  flush: { paddingHorizontal: 0 },
})
