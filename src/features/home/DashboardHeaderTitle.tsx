/*
 * Draws the two centred lines of the home's header from the session data.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { HeaderTexts } from '#/navigation/views/HeaderTexts'
import { useSdk } from '#/session/SdkContext'

/** The club, and the season that the home shows. */
export const DashboardHeaderTitle = ({ dashboardSeasonId }: { dashboardSeasonId: string | null }) => {
  const { club, seasons } = useSdk()
  // Without a match, as with a null id, season is undefined and the title goes without a subtitle.
  // Without a club name the translated title stands in.
  const season = seasons.find(({ id }) => id === dashboardSeasonId)
  return (
    <View style={styles.column}>
      <HeaderTexts title={club?.fullName ?? translate('dashboard.title')} subtitle={season?.name} />
    </View>
  )
}

const styles = StyleSheet.create({ column: { alignItems: 'center' } })
