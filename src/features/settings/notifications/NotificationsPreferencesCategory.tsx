/*
 * Shows one notification category either as a plain switch or, when it is set per team, as a row
 * with the number of notifying teams that opens a slide with the details. Preferences record what
 * was turned off, so a category without one is on. A disabled module makes the category look off
 * and locks it, but leaves its own preference alone.
 */
import { StyleSheet, View } from 'react-native'
import type { CategoryPreference, NotificationCategory } from '#/api/services/account'
import { Chip } from '#/ui/components/Chip'
import { Touchable } from '#/ui/components/Touchable'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { NotificationsPreferencesTeams, type UserTeam } from './NotificationsPreferencesTeams'
import { RowTexts } from './RowTexts'
import { SwitchRow } from './SwitchRow'

type Props = {
  category: NotificationCategory
  preference?: CategoryPreference | null
  isModuleDisabled: boolean
  teams: UserTeam[]
  onToggle: () => void
  onToggleTeam: (teamId: string) => void
}

export const NotificationsPreferencesCategory = (props: Props) => {
  const { category, preference, isModuleDisabled, teams, onToggle, onToggleTeam } = props
  // Has to stay above the early return, as React needs the same hooks in the same order on each
  // render.
  const [isOpen, open, close] = useShowHideModal()
  const { label, description } = category
  const isOn = !preference?.disabled

  // Without teams the slide would have nothing to list, so a team-based category falls back to the
  // switch.
  if (!category.isTeamBased || teams.length === 0) {
    return (
      <SwitchRow
        title={label}
        description={description}
        isOn={isOn && !isModuleDisabled}
        disabled={isModuleDisabled}
        onToggle={onToggle}
      />
    )
  }
  // Counts from the user's own teams, so an excluded id that isn't among them changes nothing:
  // teams a, b and c with b and x excluded give 2.
  const notifyingTeams = teams.filter(({ teamId }) => !preference?.excludedTeamIds?.includes(teamId))
  // A category or module that is off shows 0, whatever teams are excluded.
  const count = isOn && !isModuleDisabled ? notifyingTeams.length : 0
  return (
    <>
      <Touchable
        role={isModuleDisabled ? undefined : 'button'}
        disabled={isModuleDisabled}
        onPress={open}
        style={styles.row}
      >
        <View style={styles.texts}>
          <RowTexts title={label} description={description} disabled={isModuleDisabled} />
        </View>
        <View style={styles.chip}>
          <Chip endIconName={count > 0 ? 'bell' : 'bell-off'}>{String(count)}</Chip>
        </View>
      </Touchable>
      <NotificationsPreferencesTeams
        isOpen={isOpen}
        onClose={close}
        category={category}
        preference={preference}
        teams={teams}
        onToggle={onToggle}
        onToggleTeam={onToggleTeam}
      />
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  texts: { flex: 1 },
  // The row takes the presses.
  chip: { pointerEvents: 'none' },
})
