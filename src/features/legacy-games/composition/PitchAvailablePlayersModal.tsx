/*
 * Lets the user search and filter players and pick one for the given spot. The club's players come
 * from the players store and the draft composition from the parent; together with the filters and
 * the search text they give the list of candidates, computed anew on each render. Filters are
 * remembered in the user's preferences, while the search text lasts only as long as the modal. The
 * choice or the removal goes to the parent, which alone changes the composition and takes the
 * modal away.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePlayers } from '#/club/players/PlayersContext'
import { translatePlayer, translatePlayerCompositionStatus, translateSportPosition } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerCompositionStatus } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { FullScreenModal } from '#/ui/components/FullScreenModal'
import { GroupedList } from '#/ui/components/GroupedList'
import { Heading } from '#/ui/components/Heading'
import { IconButton } from '#/ui/components/IconButton'
import { SafeArea } from '#/ui/components/SafeArea'
import { SearchInput } from '#/ui/components/SearchInput'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_3, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { LegacyPlayerRow } from '../LegacyPlayerRow'
import type { LegacyLineupPlayer, LegacyLineupPlayersMap } from '../legacyComposition'
import { type PitchSpotData, transformPlayerIntoLineupPlayer } from './lineupRules'
import { PitchAvailablePlayersFilters } from './PitchAvailablePlayersFilters'
import {
  type Candidate,
  type CandidateSection,
  type CompositionFilters,
  computeDefaultFilters,
  computeFilteredPlayers,
  retrievePitchPositionsSections,
} from './pitchAvailablePlayers'

type Props = {
  /**
   * Its pitchPlayer is set when the spot is already taken, and that player then appears above the
   * list with a remove button.
   */
  spot: PitchSpotData
  /** The composition as it is being edited. */
  lineupPlayers: LegacyLineupPlayer[]
  captainId: string | null
  gameTeamId: string
  gamePlayerTeamIds: string[]
  onCloseModal: () => void
  onChoosePlayer: (player: LegacyLineupPlayer) => void
  onRemoveCurrentPlayer: (player: LegacyLineupPlayer) => void
}

/**
 * The key names no game or team, so filters saved in one game are read again in the next. They
 * pass through computeDefaultFilters with the new game's teams first.
 */
const filtersPreference = 'mobile.app.game.composition_filters'
const { Starter } = PlayerCompositionStatus

/**
 * Null for a player outside the composition. A starter with a position gets that position's name;
 * a starter without one falls back to the name of his status, like everyone else.
 */
const describePlace = (player: LegacyLineupPlayer | undefined, sportId: string | null) => {
  if (!player) return null
  return player.status === Starter && player.positionId
    ? translateSportPosition(sportId, player.positionId, player.positionGroupId)
    : translatePlayerCompositionStatus(player.status)
}

/** Chooses a player for a spot on the pitch or beside it. */
export const PitchAvailablePlayersModal = (props: Props) => {
  const { spot, lineupPlayers, captainId, gameTeamId, gamePlayerTeamIds, onCloseModal } = props
  const { sportId } = useSdk()
  const { players, playersMap, isLoading, onLazyGetPlayers } = usePlayers(({ loadingMap, ...store }) => ({
    players: store.players,
    playersMap: store.playersMap,
    isLoading: Boolean(loadingMap.onLazyGetPlayers),
    onLazyGetPlayers: store.onLazyGetPlayers,
  }))
  // Kept here and not in the preferences, so it is gone when the modal unmounts.
  const [searchValue, setSearchValue] = useState('')
  // The function form reads the preference once, when the modal mounts. Teams that change while it
  // is open don't reset what the user has set.
  const [filters, setFilters] = useState(() =>
    computeDefaultFilters(userPreferences.get<CompositionFilters>(filtersPreference), gamePlayerTeamIds),
  )
  const [showFilters, onShowFilters, onHideFilters] = useShowHideModal()
  // Asks for the players when the modal opens. A failure is swallowed here, and the list then
  // works with whatever players the store holds.
  useEffect(() => {
    onLazyGetPlayers().catch(noOp)
  }, [onLazyGetPlayers])

  // The state changes first, so the list answers at once. If storing the preference fails, the
  // filters still hold until the modal closes.
  const changeFilters = (changed: CompositionFilters) => {
    setFilters(changed)
    userPreferences.set(filtersPreference, changed).catch(noOp)
  }
  // The draft by player id. The filtering, the sections, the rows and choose all look players up
  // here, so they agree on who is already in the composition.
  const lineupPlayersMap: LegacyLineupPlayersMap = Object.fromEntries(
    lineupPlayers.map((player) => [player.playerId, player]),
  )
  const found = computeFilteredPlayers({
    lineupPlayers,
    lineupPlayersMap,
    players,
    playersMap,
    filters,
    searchValue,
    selectedPitchData: spot,
  })
  // A candidate isn't a lineup player yet, so he has to be turned into one before he goes to the
  // parent.
  const choose = (candidate: Candidate) => {
    const known = playersMap[candidate.playerId]
    // The draft's entry comes first, because it carries the status and position the player has
    // now. For example, a substitute picked for a place on the pitch is passed on as that
    // substitute, not as a fresh player. Someone outside the draft is built from the club's
    // record, and an id found in neither place does nothing.
    const player = lineupPlayersMap[candidate.playerId] ?? (known && transformPlayerIntoLineupPlayer(known))
    if (player) props.onChoosePlayer(player)
  }
  // isOpen is constant, as the parent opens and closes the modal by mounting it. The count beside
  // the filters is that of the players found, so it follows the filters and the search.
  return (
    <FullScreenModal isOpen isCardHeader avoidAndroidStatusBar onClose={onCloseModal}>
      <SafeArea isFullScreen safeAreaTop>
        <View style={styles.screen}>
          <View style={SB_ROW}>
            <Button
              displayDot
              variant="ghost"
              endIconName="filter-variant"
              disabled={isLoading}
              onPress={() => onShowFilters()}
            >
              {translate('filters')}
            </Button>
            <Typography>{translate('x_players', { count: found.length })}</Typography>
          </View>
          <SearchInput
            placeholder={translate('search_player')}
            textContentType="name"
            loadingSearch={isLoading}
            searchValue={searchValue}
            onSearchChange={setSearchValue}
          />
          {spot.pitchPlayer && (
            <CurrentPlayer
              player={spot.pitchPlayer}
              isCaptain={spot.pitchPlayer.playerId === captainId}
              sportId={sportId}
              onRemove={props.onRemoveCurrentPlayer}
            />
          )}
          <Heading>{translate('available_players', { count: lineupPlayers.length })}</Heading>
          <Card disabledPadding style={styles.card}>
            <CandidateList
              sections={retrievePitchPositionsSections(found, lineupPlayersMap, sportId, spot)}
              lineupPlayersMap={lineupPlayersMap}
              captainId={captainId}
              sportId={sportId}
              onChoose={choose}
            />
          </Card>
          <Button borderRadius="full" variant="outlined" onPress={onCloseModal}>
            {translate('cancel')}
          </Button>
          <PitchAvailablePlayersFilters
            isOpen={showFilters}
            filters={filters}
            gamePlayerTeamIds={gamePlayerTeamIds}
            gameTeamId={gameTeamId}
            onChange={changeFilters}
            onClose={onHideFilters}
          />
        </View>
      </SafeArea>
    </FullScreenModal>
  )
}

type CurrentPlayerProps = {
  player: LegacyLineupPlayer
  isCaptain: boolean
  sportId: string | null
  onRemove: (player: LegacyLineupPlayer) => void
}

/**
 * Shows who holds the spot now. His position is given only if he is a starter; for a spot beside
 * the pitch the info stays empty. Removing passes the player on at once, without a question.
 */
const CurrentPlayer = ({ player, isCaptain, sportId, onRemove }: CurrentPlayerProps) => {
  const name = translatePlayer(player.userInfo)
  const remove = () => onRemove(player)
  return (
    <View>
      <Heading>{translate('game.player_at_this_spot')}</Heading>
      <View style={CENTER_ROW}>
        <LegacyPlayerRow
          playerId={player.playerId}
          teamId={player.teamId}
          lastName={player.userInfo.lastName}
          name={name}
          isCaptain={isCaptain}
          info={player.status === Starter ? describePlace(player, sportId) : null}
        />
        <IconButton
          isSmall
          variant="ghost"
          iconName="delete-outline"
          accessibilityLabel={`${translate('remove')}, ${name}`}
          onPress={remove}
        />
      </View>
    </View>
  )
}

type CandidateListProps = {
  sections: CandidateSection[]
  lineupPlayersMap: LegacyLineupPlayersMap
  captainId: string | null
  sportId: string | null
  onChoose: (candidate: Candidate) => void
}

/**
 * Draws the candidates in the sections it is given and does no sorting or filtering of its own.
 * The section titles stick while scrolling, so they need the paper background: without it the rows
 * would show through the text.
 */
const CandidateList = ({ sections, lineupPlayersMap, captainId, sportId, onChoose }: CandidateListProps) => {
  const { readable, background } = useTheme()
  return (
    <GroupedList<Candidate, CandidateSection>
      stickySectionHeadersEnabled
      sections={sections}
      keyExtractor={({ playerId }) => playerId}
      renderSectionHeader={({ section }) => (
        <Typography
          bold
          color={readable.primary}
          role="heading"
          style={[styles.title, { backgroundColor: background.paper }]}
        >
          {section.title}
        </Typography>
      )}
      renderItem={({ item }) => {
        // Undefined for a player who isn't in the draft; his row then has no info and the usual
        // name colour. The primary colour marks starters who already have a position, the same
        // case in which describePlace names that position.
        const entry = lineupPlayersMap[item.playerId]
        return (
          <LegacyPlayerRow
            playerId={item.playerId}
            lastName={item.lastName}
            name={translatePlayer(item)}
            nameColor={entry?.status === Starter && entry.positionId ? readable.primary : undefined}
            isCaptain={item.playerId === captainId}
            info={describePlace(entry, sportId)}
            onPress={() => onChoose(item)}
          />
        )
      }}
      ListEmptyComponent={<EmptyComponent title={translate('x_players', { count: 0 })} titleProps={{ bold: false }} />}
      ListFooterComponent={<View style={styles.end} />}
    />
  )
}

/**
 * The card takes the height left over by the search, the current player and the cancel button, and
 * the list scrolls inside it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, gap: VIEW_SPACING, padding: VIEW_SPACING },
  card: { flex: 1, overflow: 'hidden' },
  title: { paddingVertical: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_3 },
  end: { height: 8 },
})
