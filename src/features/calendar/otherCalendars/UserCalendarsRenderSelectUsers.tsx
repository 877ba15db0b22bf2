/*
 * Shows the chosen people in a bar and opens their selection when pressed. The bar itself is
 * constant, while its content is one of four: a skeleton, an error with a retry, a button for an
 * empty choice, or the strip of avatars.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { useTheme } from '#/ui/theme/useTheme'
import { type CalendarUserMap, UserAvatarStrip } from './UserAvatarStrip'

export type SelectedUsersProps = {
  userIds: string[]
  usersMap: CalendarUserMap
  loading?: boolean
  haveError?: boolean
  onRetryError: () => void
}

/** Whose calendars are shown. */
export const UserCalendarsRenderSelectUsers = (props: SelectedUsersProps & { onPress: () => void }) => {
  const { background } = useTheme()
  return (
    <View style={[styles.box, { borderTopColor: background.default }]}>
      <Content {...props} />
    </View>
  )
}

/**
 * The order of the checks counts. Loading comes before the error, so a retry shows the skeleton
 * instead of the old message, and the error comes before the empty list, so a failure is not
 * mistaken for nobody being chosen.
 */
const Content = (props: SelectedUsersProps & { onPress: () => void }) => {
  const { userIds, usersMap, onPress } = props
  // As high as an avatar in the strip, which keeps the bar from jumping when the people arrive.
  if (props.loading) return <Skeleton width="100%" height={30} />
  if (props.haveError) {
    return <ErrorComponent isSmall message={translate('calendar.error_getting_users')} onReload={props.onRetryError} />
  }
  // With nobody chosen there are no avatars to press, so a labelled button takes their place.
  if (userIds.length === 0) {
    return (
      <Button isSmall borderRadius="full" startIconName="account-details" onPress={onPress} style={styles.centered}>
        {translate('calendar.select_users')}
      </Button>
    )
  }
  // The row needs a spoken name because it shows only an icon, avatars and perhaps a number.
  return (
    <Touchable onPress={onPress} aria-label={translate('calendar.select_users')} style={styles.row}>
      <IconButton isDecoration iconName="account-details" size="sm" onPress={onPress} />
      <UserAvatarStrip userIds={userIds} usersMap={usersMap} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  box: { borderTopWidth: 1, paddingHorizontal: 8, paddingVertical: 4 },
  centered: { alignSelf: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
