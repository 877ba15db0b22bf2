import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Typography } from '#/ui/components/Typography'

/** The club, and the season that the home shows. */
export const DashboardHeaderTitle = ({ dashboardSeasonId }: { dashboardSeasonId: string | null }) => {
  const { club, seasons } = useSdk()
  const season = seasons.find(({ id }) => id === dashboardSeasonId)
  return (
    <View style={styles.column}>
      <Typography bold fontSize="lg" isTruncated role="heading">
        {club?.fullName ?? translate('dashboard.title')}
      </Typography>
      {season && (
        <Typography sub isTruncated>
          {season.name}
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ column: { alignItems: 'center' } })
