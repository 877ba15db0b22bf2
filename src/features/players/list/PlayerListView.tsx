/*
 * Lays out the player screen from the state and flags it is given. A failed list replaces header,
 * rows and add button with an error that can be reloaded; otherwise the header stays on top, with
 * either a placeholder or the grouped list below it. Failed form types only add a small error
 * above the rows. The filter panel stands beside both branches and reports its result to
 * onFiltersChange. Pulling the list and reloading after a failure run the same onRefresh action.
 */
import { StyleSheet, View } from 'react-native'
import { PlayerStatusBadge } from '#/club/players/PlayerStatusBadge'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translate } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { ProfileClub } from '#/session/profile/processProfile'
import type { LocalStore } from '#/store/useLocalStore'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { GroupedList } from '#/ui/components/GroupedList'
import { Skeleton } from '#/ui/components/Skeleton'
import { SpeedDial, type SpeedDialOption, type SpeedDialProps } from '#/ui/components/SpeedDial'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { PlayerListFilters } from './PlayerListFilters'
import { PlayerListHeader } from './PlayerListHeader'
import { PlayerListItem } from './PlayerListItem'
import type { PlayerListActions, PlayerListDerivedState, PlayerListState } from './playerListStore'
import { type PlayerSection, PlayerSort } from './playerSections'

/**
 * PlayersAndHeader takes the same props, which lets the view pass them on unchanged.
 */
type Props = Pick<
  LocalStore<PlayerListState, PlayerListActions, PlayerListDerivedState>,
  'state' | 'actions' | 'loadingMap'
> & {
  sportId: SportId | null
  seasonName?: string
  clubMap: Record<string, ProfileClub | undefined>
  hasMultiClub: boolean
  loadingList: boolean
  haveErrorList: boolean
  loadingFormTypes: boolean
  haveErrorFormTypes: boolean
  onLazyGetFormTypes: () => void
  onPressPlayer: (playerId: string, label: string) => void
  addActions: SpeedDialOption[]
  speedDialPosition?: SpeedDialProps['positionModal']
}

/**
 * Passed on as initialNumToRender, so it concerns the first rendering and not the length of the
 * list.
 */
const firstRows = 15

export const PlayerListView = (props: Props) => {
  const { state, actions, clubMap, hasMultiClub, haveErrorList } = props
  // PlayerListFilters keeps its place in the tree in both branches, so switching to the error and
  // back doesn't unmount it.
  return (
    <View style={FLEX1}>
      {haveErrorList ? (
        <ErrorComponent style={styles.error} onReload={() => actions.onRefresh()} />
      ) : (
        <PlayersAndHeader {...props} />
      )}
      <PlayerListFilters
        isOpen={state.filtersOpen}
        onClose={() => actions.onCloseFilters()}
        filters={state.filters}
        onDone={actions.onFiltersChange}
        options={state.options}
        clubMap={clubMap}
        hasMultiClub={hasMultiClub}
      />
    </View>
  )
}

const PlayersAndHeader = (props: Props) => {
  const { state, actions, loadingMap, sportId, hasMultiClub, loadingList, loadingFormTypes, onPressPlayer } = props
  const { sort, list } = state
  // Only the card with the rows gives way to the placeholder while loading; header and add button
  // stay. The list's refresh indicator follows loadingMap.onRefresh, not loadingList. The index in
  // the key tells apart rows that have the same playerId at different positions.
  return (
    <>
      <PlayerListHeader state={state} actions={actions} seasonName={props.seasonName} loading={loadingList} />
      {props.haveErrorFormTypes && (
        <ErrorComponent
          isSmall
          message={translate('form_type.error')}
          onReload={() => props.onLazyGetFormTypes()}
          style={styles.error}
        />
      )}
      {loadingList ? (
        <Skeleton flex={1} style={styles.skeleton} />
      ) : (
        <Card disabledPadding style={styles.card}>
          <GroupedList<TeamSeasonPlayer, PlayerSection>
            sections={list.sections}
            stickySectionHeadersEnabled
            initialNumToRender={firstRows}
            keyExtractor={({ playerId }, index) => `${playerId}-${index}`}
            onRefresh={() => actions.onRefresh()}
            refreshing={Boolean(loadingMap.onRefresh)}
            keyboardShouldPersistTaps="handled"
            hideKeyboardOnScroll
            renderSectionHeader={({ section }) => (
              <SectionHeader section={section} sort={sort} loadingFormTypes={loadingFormTypes} />
            )}
            renderItem={({ item }) => (
              <PlayerListItem
                player={item}
                sort={sort}
                sportId={sportId}
                hasMultiClub={hasMultiClub}
                onPress={onPressPlayer}
              />
            )}
            ListEmptyComponent={<EmptyComponent title={translate('no_players_found')} />}
            ListFooterComponent={<View style={styles.end} />}
          />
        </Card>
      )}
      <SpeedDial iconName="account-plus" options={props.addActions} positionModal={props.speedDialPosition} />
    </>
  )
}

type HeaderProps = { section: PlayerSection; sort: PlayerSort; loadingFormTypes: boolean }

/**
 * Only when sorting by form type is the section id used as a status for the badge and the number
 * of players added: the title "Injured" with three players reads "Injured (3)". In that sort the
 * heading also waits behind a placeholder while form types load; the other sorts show their title
 * at once.
 */
const SectionHeader = ({ section: { id, title, data }, sort, loadingFormTypes }: HeaderProps) => {
  const { background } = useTheme()
  const isByForm = sort === PlayerSort.FormType
  // Headings stick while rows scroll beneath them, so they need a background of their own or the
  // rows would show through.
  return (
    <View style={[CENTER_ROW, styles.heading, { backgroundColor: background.paper }]}>
      {isByForm && loadingFormTypes ? (
        <Skeleton width={100} height={20} />
      ) : (
        <>
          {isByForm && <PlayerStatusBadge status={id} />}
          <Typography bold color="primary" role="heading">
            {isByForm ? `${title} (${data.length})` : title}
          </Typography>
        </>
      )}
    </View>
  )
}

/**
 * The card fills the remaining height without a bottom margin, which goes with its square lower
 * corners.
 */
const styles = StyleSheet.create({
  error: { margin: VIEW_SPACING },
  skeleton: { margin: VIEW_SPACING },
  card: {
    flex: 1,
    marginTop: VIEW_SPACING,
    marginHorizontal: VIEW_SPACING,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  heading: { gap: THEME_SPACING_2, minHeight: 36, paddingHorizontal: CARD_PADDING },
  // The floating button covers no player.
  end: { height: 80 },
})
