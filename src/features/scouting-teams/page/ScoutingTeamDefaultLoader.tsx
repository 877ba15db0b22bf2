/*
 * Decides what the team page shows: a spinner while the club loads, an error with a retry when
 * that failed, else the tabs and the slide with the options. It also sets the screen's header from
 * the shown team and the user's rights. The open tab and the state of the slide live here, above
 * the part that is swapped out on a reload, so they survive it.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { useSdk } from '#/session/SdkContext'
import { IconButton } from '#/ui/components/IconButton'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingClubOptions } from './ScoutingClubOptions'
import { useScoutingTeam } from './ScoutingTeamContext'
import { ScoutingTeamRootTabs } from './ScoutingTeamRootTabs'

/** Shows the tabs once the club is there. */
export const ScoutingTeamDefaultLoader = ({ initialRouteName }: { initialRouteName?: string }) => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { scouting, game } = useSdk().featureAccess
  const [showOptions, setShowOptions] = useState(false)
  // A reload builds the tabs anew; whoever has just added a player should be back among the players.
  const [openTab, setOpenTab] = useState(initialRouteName)
  // Only the state of onGetClub counts here. The loading of players, rankings or games leaves the
  // tabs in place.
  const { club, team, isLoading, hasFailed, onGetClub, onGoBack } = useScoutingTeam((store) => ({
    club: store.rawClub,
    team: store.clubTeamsMap[store.clubTeamId],
    isLoading: Boolean(store.loadingMap.onGetClub),
    hasFailed: Boolean(store.errorMap.onGetClub),
    onGetClub: store.onGetClub,
    onGoBack: store.onGoBack,
  }))
  // Either right is enough to edit.
  const canEdit = scouting.actions.create_club_team || game.actions.create_performance
  useEffect(() => {
    // Leaves the header as it is until the club is there, so a reload doesn't blank the title.
    if (!club || isLoading || hasFailed) return
    Navigation.onSetOptions(navigation, {
      title: team?.name,
      // The pencil needs a team of the account's own, as official ones can't be edited here; the
      // cog needs at least one season. A club without seasons therefore shows no cog, even if it
      // has several teams.
      headerRight: () => (
        <NavigationHeaderWrapper numberMaxOfButtons={2}>
          {team && !team.isOfficial && canEdit && (
            <IconButton
              variant="ghost"
              iconName="pencil-outline"
              accessibilityLabel={translate('edit')}
              onPress={() =>
                Navigation.onNavigate('ScoutingTeamWizard', {
                  teamId: team.id,
                  clubId: club.id,
                  disabledCreateClub: true,
                })
              }
            />
          )}
          {club.seasons.length > 0 && (
            <IconButton
              variant="ghost"
              iconName="cog-outline"
              accessibilityLabel={translate('options')}
              onPress={() => setShowOptions(true)}
            />
          )}
        </NavigationHeaderWrapper>
      ),
    })
  }, [navigation, club, team, isLoading, hasFailed, canEdit])

  // Loading is looked at first, so a retry shows the spinner even if the earlier error is still
  // set.
  if (isLoading || hasFailed) {
    return (
      <CenterView style={styles.center}>
        {isLoading ? (
          <Spinner />
        ) : (
          <ErrorComponent message={translateScouting('e_get_data')} onReload={() => onGetClub()} onExit={onGoBack} />
        )}
      </CenterView>
    )
  }
  // The slide stays mounted while closed and is steered by isOpen alone.
  return (
    <>
      <ScoutingTeamRootTabs initialRouteName={openTab} onOpenTab={setOpenTab} />
      <ScoutingClubOptions isOpen={showOptions} onClose={() => setShowOptions(false)} />
    </>
  )
}

const styles = StyleSheet.create({ center: { padding: VIEW_SPACING } })
