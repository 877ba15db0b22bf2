/*
 * Lists the observed players of the open event, either as dense rows or as small cards. The
 * players come from the event store, are sorted for display on each render, and go to a virtual
 * list. The choice between the two looks lives in component state and is written to the user
 * preferences, so it outlasts the screen. Both looks open a player through the same function.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { UserInfo } from '#/club/people/personRecords'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { ScoutingPlayerCard } from '#/club/scouting-players/card/ScoutingPlayerCard'
import {
  ScoutingUserLightWithStatus,
  USER_STATUS_SPACING,
} from '#/club/scouting-players/card/ScoutingUserLightWithStatus'
import { ScoutingPlayerListRepresentation } from '#/club/scouting-players/ScoutingPlayerListRepresentation'
import { translatePlayer } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { Navigation } from '#/navigation/Navigation'
import { userPreferences } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VirtualList } from '#/ui/components/VirtualList'
import { FLEX1, SB_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useScoutingEvent } from './ScoutingEventContext'

/**
 * Key of the stored choice; a different text here would make users fall back to the card view.
 */
const DENSE_PREFERENCE = 'mobile.app.scouting.event.players.display_dense'

/**
 * Both row components call this with positional arguments, so the order of user id, label and
 * route name matters.
 */
const openPlayer = (userId: string, label: string, initialRouteName?: string) =>
  Navigation.onNavigate('ScoutingPlayer', { userId, label, initialRouteName })

/**
 * Stands in while there is no event or no list, so that the count, the sorting and the empty check
 * below need no null case.
 */
const noPlayers: UserInfo[] = []

/** The players whom the scout shall watch. */
export const ScoutingEventPlayersRoot = () => {
  const { locale } = useSdk()
  const players = useScoutingEvent((store) => store.scoutEvent?.observedPlayers) ?? noPlayers
  // The initialiser is a function, so the preference is read once on mount and not on each render.
  // With nothing stored, the cards are shown.
  const [isDense, setIsDense] = useState(() => userPreferences.get<boolean>(DENSE_PREFERENCE) ?? false)
  // State redraws the list now, and the preference is for the next mount; dropping either one
  // loses half of the effect.
  const changeDense = (value: boolean) => {
    setIsDense(value)
    userPreferences.set(DENSE_PREFERENCE, value)
  }
  // Sorting works in place, so it is done on a copy; the array belongs to the store. The store has
  // ordered it by last name, whereas here the displayed name in the user's locale counts.
  const sorted = [...players].sort(compareBy((player) => translatePlayer(player), locale))
  // The look is not part of the data, so extraData tells the list that its rows have to be drawn
  // again when isDense changes.
  return (
    <ViewWrapper
      disabledPadding
      isEmpty={players.length === 0}
      emptyProps={{ title: translateScouting('assignation.empty_players_list') }}
    >
      <View style={[SB_ROW, styles.header]}>
        <Typography bold numberOfLines={1} style={FLEX1}>
          {translateScouting('count_selected_players', { count: players.length })}
        </Typography>
        <ScoutingPlayerListRepresentation isDisplayDense={isDense} onChangeDisplayDense={changeDense} />
      </View>
      <VirtualList
        data={sorted}
        extraData={isDense}
        keyExtractor={({ id }) => id}
        contentContainerStyle={styles.list}
        renderItem={({ item }) =>
          isDense ? (
            <ScoutingUserLightWithStatus
              paperBackground
              user={item}
              style={USER_STATUS_SPACING}
              onPressUser={openPlayer}
            />
          ) : (
            <ScoutingPlayerCard
              player={{ korvelUserId: item.id, firstName: item.firstName, lastName: item.lastName }}
              displayOptions={{ isSmall: true }}
              onPressPlayer={openPlayer}
              onPressFixtureAction={onNavigateToScoutingFixtureAction}
            />
          )
        }
      />
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: VIEW_SPACING },
  list: { padding: VIEW_SPACING },
})
