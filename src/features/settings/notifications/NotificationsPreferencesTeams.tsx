/*
 * Shows a slide where a category can be turned off as a whole or for single teams. Both the open
 * state and the preference belong to the caller, so a switch moves only when the changed
 * preference comes back through the props.
 */
import { StyleSheet, View } from 'react-native'
import type { CategoryPreference, NotificationCategory } from '#/api/services/account'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { SwitchRow } from './SwitchRow'

/**
 * teamId is the value looked up in excludedTeamIds and the key of the row, so it must be unique in
 * the list.
 */
export type UserTeam = { teamId: string; fullName: string }

type Props = {
  isOpen: boolean
  onClose: () => void
  category: NotificationCategory
  /**
   * Null or missing means nothing was turned off: the category and all its teams show as on.
   */
  preference?: CategoryPreference | null
  teams: UserTeam[]
  onToggle: () => void
  onToggleTeam: (teamId: string) => void
}

export const NotificationsPreferencesTeams = ({ category, preference, teams, ...props }: Props) => {
  // Locks the team switches but doesn't change what they show. With t2 excluded, t1 still reads on
  // and t2 off while the category is off, so the choice per team remains visible.
  const isDisabled = Boolean(preference?.disabled)
  return (
    <Slide
      isOpen={props.isOpen}
      onClose={props.onClose}
      title={translate('notifications.teams_preferences')}
      viewStyle={styles.body}
    >
      <Typography sub textAlign="center">
        {translate('notifications.teams_description')}
      </Typography>
      <View style={styles.row}>
        <SwitchRow
          title={category.label}
          description={category.description}
          isOn={!isDisabled}
          onToggle={props.onToggle}
        />
      </View>
      <Card reverseBackground hideElevation disabledPadding>
        <View style={styles.teams}>
          {teams.map(({ teamId, fullName }) => (
            <SwitchRow
              key={teamId}
              title={fullName}
              isOn={!preference?.excludedTeamIds?.includes(teamId)}
              disabled={isDisabled}
              onToggle={() => props.onToggleTeam(teamId)}
            />
          ))}
        </View>
      </Card>
    </Slide>
  )
}

/**
 * The body fills narrow screens and is centred at 800 on wider ones.
 */
const styles = StyleSheet.create({
  body: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 8, paddingBottom: 8 },
  row: { paddingHorizontal: 12 },
  teams: { paddingVertical: 4, paddingHorizontal: 12 },
})
