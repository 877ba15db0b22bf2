/*
 * Shows the competition of one team from the shared scouting store, or the means to load it. The
 * outer component picks the loading flag, error and data of its teamId, and the view turns them
 * into a placeholder, a button or the competition. It does not fetch on mounting: a request from
 * here starts only when one of the two buttons is pressed.
 */
import { StyleSheet, View } from 'react-native'
import { type ScoutingTeamData, useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { Image } from '#/ui/components/Image'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/** In which competition a found team plays. */
export const ScoutingSearchTeamMetadata = ({ teamId }: { teamId: string }) => {
  // Two maps can say that a team is loading, and either is enough for the placeholder. Everything
  // is looked up by teamId, so a failure for one team leaves the other rows as they are.
  const { onGetEntityAdditionalData, ...team } = useScoutingUserData((store) => ({
    isLoading: Boolean(store.entityLoadingMap[teamId] || store.loadingParallelMap.onGetEntityAdditionalData[teamId]),
    hasError: Boolean(store.errorParallelMap.onGetEntityAdditionalData[teamId]),
    teamData: store.entityAdditionalDataMap.teamData[teamId],
    onGetEntityAdditionalData: store.onGetEntityAdditionalData,
  }))
  return (
    <ScoutingSearchTeamMetadataView {...team} onGetTeamCompetition={() => onGetEntityAdditionalData(teamId, 'team')} />
  )
}

type ViewProps = {
  isLoading: boolean
  hasError: boolean
  teamData?: ScoutingTeamData
  onGetTeamCompetition: () => void
}

const ScoutingSearchTeamMetadataView = ({ isLoading, hasError, teamData, onGetTeamCompetition }: ViewProps) => {
  const { textColor } = useTheme()
  // The order of these checks matters. Loading comes first, so a retry shows the placeholder even
  // if the earlier error is still set.
  if (isLoading) return <Skeleton width={100} height={12} />
  if (hasError) {
    return (
      <Button
        variant="ghost"
        typographyProps={{ fontSize: 'xs' }}
        iconSize={12}
        color={kvColor.red.main}
        startIconName="sync-alert"
        onPress={onGetTeamCompetition}
      >
        {translate('ft_search.e_loading_competition')}
      </Button>
    )
  }
  // Neither loading, failed nor loaded: the competition has not been fetched, so the button offers
  // to do it.
  if (!teamData) {
    return (
      <Button
        variant="ghost"
        typographyProps={{ fontSize: 'xs' }}
        iconSize={12}
        startIconName="sync"
        onPress={onGetTeamCompetition}
      >
        {translateScouting('entities.competition')}
      </Button>
    )
  }
  // Here the data has arrived. A team without a competition shows nothing, where the button would
  // only invite the user to load the same answer again.
  const { competition } = teamData
  if (!competition) return null
  return (
    <View style={[CENTER_ROW, styles.competition]}>
      {competition.logoUrl ? (
        <Image source={{ uri: competition.logoUrl }} style={styles.logo} contentFit="contain" />
      ) : (
        <CompetitionIcon size={12} color={textColor} />
      )}
      <Typography fontSize="xs" numberOfLines={2} style={styles.name}>
        {competition.name}
      </Typography>
    </View>
  )
}

/**
 * A remote image has no size of its own in React Native, so the logo needs a fixed one. The name
 * may shrink, so a long one wraps onto its second line and does not run out of the row.
 */
const styles = StyleSheet.create({
  competition: { gap: THEME_SPACING },
  logo: { width: 20, height: 20 },
  name: { flexShrink: 1 },
})
