/*
 * Puts the panel into a wizard of one step and ties the wizard's buttons to the store. Done starts
 * the store's save and is enabled once a row has a last name; while the save runs, the whole view
 * takes no touches. If there is no team, or the team is one of the session's own, an alert appears
 * whose only button leaves the screen.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Wizard } from '#/forms/Wizard'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { IconButton } from '#/ui/components/IconButton'
import { Image } from '#/ui/components/Image'
import { Typography } from '#/ui/components/Typography'
import { FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useCreatePlayers } from './CreateScoutingPlayersContext'
import { CreateScoutingPlayersPanel } from './CreateScoutingPlayersPanel'
import { canAddNewPlayersPlaceholder, isSaveEnabled } from './createPlayersStore'

export const CreateScoutingPlayersWizard = () => {
  const { allTeamsMap } = useSdk()
  // The onDone action waits for the seasons, the creation and the squad request, so its loading
  // flag alone covers the whole save.
  const { isSaving, fromTeam, playersToCreate, onAddPlayer, onDone, onLeave } = useCreatePlayers((store) => ({
    isSaving: Boolean(store.loadingMap.onDone),
    fromTeam: store.fromTeam,
    playersToCreate: store.playersToCreate,
    onAddPlayer: store.onAddPlayer,
    onDone: store.onDone,
    onLeave: store.onLeave,
  }))
  const teamId = fromTeam?.teamId
  // A missing team is denied as well, because the created players would have no squad to join.
  const isDenied = !teamId || Boolean(allTeamsMap[teamId])
  // Runs after the render and again only when one of its dependencies changes, so typing in the
  // form doesn't bring the alert up a second time.
  useEffect(() => {
    if (!isDenied) return
    alert(translate('create_players.create_impossible'), translate('create_players.create_players_in_team_denied'), [
      { text: translate('leave'), onPress: onLeave },
    ])
  }, [isDenied, onLeave])

  return (
    <View style={[FLEX1, isSaving && styles.untouchable]}>
      <Wizard
        isLoading={isSaving}
        // A toast tells of a failure.
        onDone={() => onDone().catch(noOp)}
        onLeave={onLeave}
        panels={[
          {
            id: 'crud',
            title: translate('create_players.create'),
            renderTitle: fromTeam?.label
              ? () => <TeamTitle label={fromTeam.label} logo={fromTeam.logoUrl} />
              : undefined,
            // The limit is checked against the rows as they are before the press, and all rows
            // count, blank and created ones included.
            renderAction: () => (
              <IconButton
                variant="ghost"
                iconName="account-plus"
                accessibilityLabel={translate('create_players.add_player')}
                disabled={!canAddNewPlayersPlaceholder(playersToCreate)}
                onPress={() => onAddPlayer()}
              />
            ),
            disabledDone: !isSaveEnabled(playersToCreate),
            children: <CreateScoutingPlayersPanel />,
          },
        ]}
      />
    </View>
  )
}

/**
 * Used only when the team has a label; otherwise renderTitle is undefined and the plain title
 * remains.
 */
const TeamTitle = ({ label, logo }: { label?: string | null; logo?: string | null }) => (
  <View style={styles.title}>
    {logo && <Image source={{ uri: logo }} style={styles.logo} contentFit="contain" fallbackIcon="image-outline" />}
    <Typography bold numberOfLines={1}>
      {label}
    </Typography>
  </View>
)

const styles = StyleSheet.create({
  logo: { width: 25, height: 25 },
  untouchable: { pointerEvents: 'none' },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: THEME_SPACING, flexShrink: 1 },
})
