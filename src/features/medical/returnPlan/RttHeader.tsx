/*
 * Moves the shown day back, forward or to today. The date belongs to the caller: each button works
 * out a new day and passes it on, and all three are disabled while a load is running.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'

type Props = { currentDate: Dayjs; isLoading: boolean; onCurrentDateChange: (day: Dayjs) => void }

/** Chooses the shown day, up to the first one outside the season. */
export const RttHeader = ({ currentDate, isLoading, onCurrentDateChange }: Props) => {
  // Without a season the arrows have no limits.
  const { season } = useSdk()
  // The limits test the shown day and not the one a press would lead to. If the season starts on
  // the 10th, the 10th still leads back to the 9th, and only there is the arrow disabled; the end
  // works likewise. The button for today checks no season, so it can land outside, where the arrow
  // leading further away is disabled.
  return (
    <HeaderNavigationCard disabledPadding style={styles.row}>
      <View style={styles.side} />
      <IconButton
        variant="ghost"
        iconName="chevron-left"
        accessibilityLabel={translate('previous')}
        disabled={isLoading || Boolean(season && currentDate.isBefore(season.startDate, 'day'))}
        onPress={() => onCurrentDateChange(currentDate.subtract(1, 'day'))}
      />
      <Typography bold aria-live="polite">
        {currentDate.format('L')}
      </Typography>
      <IconButton
        variant="ghost"
        iconName="chevron-right"
        accessibilityLabel={translate('next')}
        disabled={isLoading || Boolean(season && currentDate.isAfter(season.endDate, 'day'))}
        onPress={() => onCurrentDateChange(currentDate.add(1, 'day'))}
      />
      <View style={styles.side}>
        <IconButton
          variant="ghost"
          iconName="calendar-today"
          accessibilityLabel={translate('today')}
          disabled={isLoading}
          onPress={() => onCurrentDateChange(dayjs())}
        />
      </View>
    </HeaderNavigationCard>
  )
}

/**
 * Both sides grow equally, the left one being empty, which keeps the date and its arrows in the
 * middle despite the button on the right.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  side: { flex: 1, alignItems: 'flex-end' },
})
