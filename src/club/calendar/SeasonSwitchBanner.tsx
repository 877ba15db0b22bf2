/*
 * Shows a banner while the user looks at a season other than the last active one. Depending on
 * `isNew` it is either a coloured announcement that switches directly or a slim reminder that asks
 * for confirmation first. Both share the same close and switch handlers. Closing hides the banner
 * in local state, and closing the announcement also calls `dismiss` of the hook.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { useTheme } from '#/ui/theme/useTheme'
import { useUserCalendar } from './UserCalendarContext'
import { useShowSeasonSwitchBanner } from './useShowSeasonSwitchBanner'

/** Leads from an old season to the newest one. */
export const SeasonSwitchBanner = () => {
  const { seasonId, lastActiveSeasonId, seasons } = useSdk()
  const { onSeasonChange } = useUserCalendar(({ onSeasonChange }) => ({ onSeasonChange }))
  const [isNew, check, dismiss] = useShowSeasonSwitchBanner()
  const [isClosed, setIsClosed] = useState(false)

  // Once: whoever puts the banner away has decided for this season.
  useEffect(() => {
    check()
  }, [])

  const season = seasons.find(({ id }) => id === lastActiveSeasonId)
  // Nothing is shown either when the last active season isn't among the known ones, so `season` is
  // certain to exist below. The return has to stay after the hooks, which React needs in the same
  // order on each render.
  if (isClosed || !season || seasonId === season.id) return null
  const close = () => setIsClosed(true)
  // Closes first, so the banner is gone without waiting for `seasonId` to change.
  const switchSeason = () => {
    close()
    onSeasonChange(season.id)
  }
  // The reminder gets the plain `close`: it hides the banner for as long as this component stays
  // mounted and leaves the hook alone.
  if (!isNew) return <Reminder onClose={close} onConfirm={switchSeason} />
  return (
    <Announcement
      seasonName={season.name}
      onClose={() => {
        close()
        dismiss()
      }}
      onSwitch={switchSeason}
    />
  )
}

const Reminder = ({ onClose, onConfirm }: { onClose: () => void; onConfirm: () => void }) => {
  const { background } = useTheme()
  // The whole text is a touch target, so a tap only opens a question. Cancelling has no handler
  // and leaves the reminder in place; confirming closes it and switches. The close button stands
  // beside the touch target, not in it, so pressing it doesn't ask.
  const ask = () =>
    alert(
      translate('season_switch_title'),
      translate('season_switch_confirmation'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('confirm'), onPress: onConfirm },
      ],
      { cancelable: true },
    )
  return (
    <View style={[styles.reminder, { backgroundColor: background.paper }]}>
      <Touchable onPress={ask} style={styles.link}>
        <Typography fontSize="xs" style={styles.shrink}>
          {translate('no_current_season')}
        </Typography>
        <Icon name="swap-vertical" />
      </Touchable>
      <IconButton iconName="close" variant="ghost" size="sm" onPress={onClose} />
    </View>
  )
}

type AnnouncementProps = { seasonName: string; onClose: () => void; onSwitch: () => void }

const Announcement = ({ seasonName, onClose, onSwitch }: AnnouncementProps) => {
  const { isDark, background } = useTheme()
  const backgroundColor = isDark ? background.paper : kvColor.blue.main
  // Text and both buttons take their colour from the background actually used, so they stay
  // readable in the dark theme and on the blue of the light one.
  const color = getContrastColor(backgroundColor)
  return (
    <View style={[styles.announcement, { backgroundColor }]}>
      <Typography color={color}>{translate('new_season_available')}</Typography>
      <View style={styles.buttons}>
        <Button isSmall variant="outlined" color={color} onPress={onClose}>
          {translate('close')}
        </Button>
        <Button isSmall color={color} onPress={onSwitch} style={styles.season}>
          {translate('season_name', { name: seasonName })}
        </Button>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  reminder: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 4 },
  link: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 32 },
  shrink: { flexShrink: 1 },
  announcement: { gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  season: { flexShrink: 1, maxWidth: 400 },
})
