/*
 * Lists the players chosen for the event, and offers two ways to add more: the players of the
 * linked game and a search on another screen. The chosen ids come from the wizard, the personal
 * data from the user data store and the countries from the scouting store; they are joined anew at
 * each drawing and then split into sections. A removal goes back to the wizard, whose new
 * selection redraws the list.
 */
import { StyleSheet, View } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useReportEdited } from '#/forms/useReportEdited'
import { translate } from '#/i18n/toolkit'
import { PlayersAssignmentMode } from '#/model/enums'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { GroupedList } from '#/ui/components/GroupedList'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { FLEX_CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { shouldDisplaySyncFlagHelpers } from './assignationOptions'
import { ObsPlayerRow } from './ObsPlayerRow'
import { computePlayersSection, computeScoutingEventObsPlayers, type ObsPlayersSection } from './observedPlayers'
import { useScoutEventWizard } from './ScoutEventWizardContext'
import { ScoutEventWizardGamePlayers } from './ScoutEventWizardGamePlayers'

/** Whom the scout shall watch. */
export const ScoutEventPlayersPanel = ({ onNavigateSearchPlayer }: { onNavigateSearchPlayer: () => void }) => {
  // Only says whether the dialog is shown. What is ticked in it is kept by the dialog itself.
  const [isOpen, open, close] = useShowHideModal()
  const wizard = useScoutEventWizard((store) => ({
    rawGame: store.rawGame,
    gamePlayersMap: store.gamePlayersMap,
    selectedPlayersMap: store.selectedPlayersMap,
    isLinkedToGame: store.isLinkedToGame,
    mode: store.informations.playersAssignmentMode,
    isEdited: store.isEdited,
    onRemovePlayer: store.onRemovePlayer,
  }))
  useReportEdited(wizard.isEdited)
  // Takes the map of all users, as the list needs many of them. The flag covers any load in that
  // store, and a row weighs it against its own player's data.
  const { additionalData, isLoading } = useUserDataManager(({ userAdditionalDataMap, loadingMap }) => ({
    additionalData: userAdditionalDataMap,
    isLoading: Boolean(loadingMap.onLazyGetUsersAdditionnalData || loadingMap.onGetUsersAdditionnalData),
  }))
  const countriesMap = useScouting((scouting) => scouting.countriesMap)
  const { rawGame, gamePlayersMap, mode } = wizard
  // `selectedPlayersMap` is keyed by player id, so nobody can appear twice. Without a game the
  // teams are `undefined` and the game's map adds nothing.
  const players = computeScoutingEventObsPlayers(
    Object.values(wizard.selectedPlayersMap),
    additionalData,
    gamePlayersMap,
    rawGame?.teams,
  )
  const sections = computePlayersSection(players, rawGame?.teams)
  const now = usePresentMinute()
  // Matters only for the text of an empty list. In custom mode, or when the helper denies it for
  // this game and minute, the text says that 0 players are selected; otherwise it names the chosen
  // mode and points to the custom one.
  const comesWithLineup = mode !== PlayersAssignmentMode.Custom && shouldDisplaySyncFlagHelpers(rawGame, now)

  // The button and the dialog hang on the same condition, so the button can't open a dialog that
  // isn't there. The dialog stays mounted while closed, which is what lets its ticks outlast a
  // cancel; mounting it only when open would lose them. Section headers appear from two sections
  // on, since a single one needs no telling apart.
  return (
    <View style={FLEX1}>
      <View style={styles.buttons}>
        {Object.keys(gamePlayersMap).length > 0 && (
          <Button borderRadius="full" variant="outlined" startIconName="account-multiple-check" onPress={open}>
            {translate('game.game_players')}
          </Button>
        )}
        <Button borderRadius="full" variant="outlined" startIconName="magnify" onPress={onNavigateSearchPlayer}>
          {translate('search')}
        </Button>
      </View>
      <GroupedList
        sections={sections}
        keyExtractor={({ id }) => id}
        stickySectionHeadersEnabled
        contentContainerStyle={styles.list}
        renderSectionHeader={({ section }) => (sections.length > 1 ? <SectionHeader section={section} /> : null)}
        renderItem={({ item }) => (
          <ObsPlayerRow
            player={item}
            isLoadingAddData={isLoading}
            countriesMap={countriesMap}
            isLinkedToAGame={wizard.isLinkedToGame}
            onRemovePlayer={wizard.onRemovePlayer}
          />
        )}
        ListEmptyComponent={
          <Card hideElevation>
            <Typography textAlign="center">
              {comesWithLineup
                ? translate('game.assignments.empty_with_sync', {
                    option: translate(`game.assignments.${mode}`),
                    custom: translate('game.assignments.custom'),
                  })
                : translate('x_players_selected', { count: 0 })}
            </Typography>
          </Card>
        }
      />
      {Object.keys(gamePlayersMap).length > 0 && <ScoutEventWizardGamePlayers isOpen={isOpen} onClose={close} />}
    </View>
  )
}

/**
 * The number counts the chosen players of this section, not the whole team: three chosen under the
 * title 'Home' give 'Home (3)'. A section without a team gets no logo.
 */
const SectionHeader = ({ section: { title, team, data } }: { section: ObsPlayersSection }) => (
  <Card hideElevation style={styles.header}>
    {team && <GameTeamLogo team={team} />}
    <Typography bold numberOfLines={1}>{`${title} (${data.length})`}</Typography>
  </Card>
)

/**
 * In `header`, the fields after the spread win over those of `FLEX_CENTER_ROW`, so they have to
 * stay behind it.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: VIEW_SPACING, padding: VIEW_SPACING },
  list: { paddingHorizontal: VIEW_SPACING },
  header: { ...FLEX_CENTER_ROW, justifyContent: 'center', gap: THEME_SPACING, borderRadius: 0 },
})
