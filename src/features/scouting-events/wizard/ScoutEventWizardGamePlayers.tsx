/*
 * Lets players of the linked game be ticked in a full-screen dialog and hands them to the wizard
 * on save. The outer component owns the draft, that is the ticks of both teams and the side shown;
 * the views below only draw it and report changes through `onTick` and `onSideChange`. The
 * wizard's selection changes only in `save`, so a cancel just closes the dialog. A new selection
 * from outside starts the draft afresh.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import { sortGamePlayers } from '#/club/games/gamePlayers'
import type { GamePlayer, GameTeams } from '#/club/games/gameRecords'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { Button } from '#/ui/components/Button'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { Checkbox } from '#/ui/components/Checkbox'
import { Divider } from '#/ui/components/Divider'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { FullScreenModal } from '#/ui/components/FullScreenModal'
import { IconButton } from '#/ui/components/IconButton'
import { SafeArea } from '#/ui/components/SafeArea'
import { SlideActions } from '#/ui/components/SlideActions'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { VirtualList } from '#/ui/components/VirtualList'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { GamePlayerTickRow } from './GamePlayerTickRow'
import {
  computeNewSelectedObsPlayers,
  computeSelectedGamePlayers,
  findPlayersWithComputedTime,
  onComputeVisiblePlayersWithComputedTime,
  type Ticks,
  toggleAllTeamPlayersVisibility,
} from './observedPlayers'
import { useScoutEventWizard } from './ScoutEventWizardContext'

type Props = { isOpen: boolean; onClose: () => void }
type Side = 'home' | 'away'

/** Chooses players of the game. Ticks and the team shown outlast a cancel, but not another selection. */
export const ScoutEventWizardGamePlayers = ({ isOpen, onClose }: Props) => {
  const { rawGame, gamePlayersMap, selectedPlayersMap, onSelectPlayers } = useScoutEventWizard((store) => ({
    rawGame: store.rawGame,
    gamePlayersMap: store.gamePlayersMap,
    selectedPlayersMap: store.selectedPlayersMap,
    onSelectPlayers: store.onSelectPlayers,
  }))
  const onLazyGetUsersAdditionnalData = useUserDataManager((data) => data.onLazyGetUsersAdditionnalData)
  const teams = rawGame?.teams ?? {}
  // The draft remembers the selection it was made from, so that a later one can be recognised. The
  // home side comes first if it has a team; otherwise the away side is taken, even if that has
  // none either, and the list is then empty.
  const getStart = () => ({
    selectedPlayersMap,
    ticks: computeSelectedGamePlayers(selectedPlayersMap),
    side: (teams.home?.team ? 'home' : 'away') as Side,
  })
  const [state, setState] = useState(getStart)
  // Setting state while drawing makes React draw again at once, before the old ticks reach the
  // screen. It ends after one round because the draft then holds the same map. This relies on the
  // store keeping the same object while the selection is unchanged; a new one at each drawing
  // would never settle.
  if (state.selectedPlayersMap !== selectedPlayersMap) setState(getStart())

  // Runs when the players of the game change, even while the dialog is closed, so the details may
  // be there before it opens. An empty map requests nothing. A failure is swallowed here, and the
  // rows then do without the details.
  useEffect(() => {
    const userIds = Object.keys(gamePlayersMap)
    if (userIds.length > 0) onLazyGetUsersAdditionnalData(userIds).catch(noOp)
  }, [gamePlayersMap, onLazyGetUsersAdditionnalData])

  // The draft is turned into a selection before the dialog closes. The present selection goes in
  // as well, because the ticks are bare flags by id and carry no player data.
  const save = () => {
    onSelectPlayers(computeNewSelectedObsPlayers(gamePlayersMap, state.ticks, selectedPlayersMap))
    onClose()
  }
  // `onTick` merges, so a caller passes just what changes: with `{ a: true, b: true }`, the call
  // `onTick({ b: false })` gives `{ a: true, b: false }`, and ticks of the other team stay. Both
  // handlers start from the state of this drawing, so a change to many players has to come as one
  // map, not as a call for each.
  return (
    <FullScreenModal isOpen={isOpen} onClose={onClose}>
      <SafeArea safeAreaTop safeAreaBottom>
        <GamePlayersView
          teams={teams}
          side={state.side}
          onSideChange={(side) => setState({ ...state, side })}
          ticks={state.ticks}
          onTick={(ticks) => setState({ ...state, ticks: { ...state.ticks, ...ticks } })}
        />
        <View style={styles.footer}>
          <Button flex={1} borderRadius="full" variant="outlined" onPress={onClose}>
            {translate('cancel')}
          </Button>
          <Button flex={2} borderRadius="full" onPress={save}>
            {translate('save')}
          </Button>
        </View>
      </SafeArea>
    </FullScreenModal>
  )
}

/**
 * `ticks` is keyed by user id and covers both teams, while `side` picks the one shown. A missing
 * id means the same as `false`.
 */
type ViewProps = {
  teams: GameTeams
  side: Side
  onSideChange: (side: Side) => void
  ticks: Ticks
  onTick: (ticks: Ticks) => void
}

const GamePlayersView = ({ teams, side, onSideChange, ticks, onTick }: ViewProps) => {
  const players = sortGamePlayers(teams[side]?.players?.players)
  // The summary needs at least two players, since for a single one the row's own box does the
  // same. `extraData` tells the list that its rows depend on the ticks, which aren't part of
  // `data`.
  return (
    <View style={styles.column}>
      <TeamsSelector teams={teams} side={side} onChange={onSideChange} />
      {players.length > 1 && (
        <Summary
          players={players}
          ticks={ticks}
          onTick={onTick}
          onTickAll={(isTicked) =>
            onTick(toggleAllTeamPlayersVisibility({ teams }, teams[side]?.team?.teamId, isTicked))
          }
        />
      )}
      <Divider />
      <VirtualList
        data={players}
        extraData={ticks}
        style={FLEX1}
        keyExtractor={({ participant }) => participant.userInfo.id}
        renderItem={({ item }) => {
          // An id never ticked is `undefined`, which shows as unticked and turns into `true` at
          // the first toggle.
          const { id } = item.participant.userInfo
          return (
            <GamePlayerTickRow
              player={item}
              isTicked={Boolean(ticks[id])}
              onToggle={() => onTick({ [id]: !ticks[id] })}
            />
          )
        }}
        ListEmptyComponent={<EmptyComponent title={translate('game.no_players')} />}
      />
    </View>
  )
}

type SelectorProps = { teams: GameTeams; side: Side; onChange: (side: Side) => void }

const TeamsSelector = ({ teams, side, onChange }: SelectorProps) => {
  const { home, away } = teams
  // A side without a team gets no button, so it can't be chosen here. A team without a name keeps
  // its button, with an empty label beside the logo.
  const items = [
    ...(home?.team
      ? [{ id: 'home' as const, label: home.team.name ?? '', startIcon: () => <GameTeamLogo team={home.team} /> }]
      : []),
    ...(away?.team
      ? [{ id: 'away' as const, label: away.team.name ?? '', endIcon: () => <GameTeamLogo team={away.team} /> }]
      : []),
  ]
  return items.length > 0 ? <ButtonGroup items={items} value={side} onChange={onChange} /> : null
}

type SummaryProps = Pick<ViewProps, 'ticks' | 'onTick'> & {
  players: GamePlayer[]
  onTickAll: (isTicked: boolean) => void
}

/** How many are ticked, and the means to tick all or those who have played. */
const Summary = ({ players, ticks, onTick, onTickAll }: SummaryProps) => {
  const [isOpen, open, close] = useShowHideModal()
  // Counts only the players shown, so ticks of the other team don't enter. With 4 of 11 ticked, a
  // press on the text ticks all; with 11 of 11 it clears them.
  const count = players.filter(({ participant }) => ticks[participant.userInfo.id]).length
  // Two empty numbers would be equal too, but this is drawn only for more than one player.
  const areAllTicked = count === players.length
  // The filter button appears only if `findPlayersWithComputedTime` finds something among these
  // players. As in the rows, the touchable text is hidden from accessibility because the checkbox
  // offers the same action.
  return (
    <View style={[CENTER_ROW, styles.summary]}>
      {findPlayersWithComputedTime(players) && (
        <IconButton
          size="sm"
          variant="ghost"
          iconName="filter-variant"
          accessibilityLabel={translate('filters')}
          onPress={open}
        />
      )}
      <Touchable
        role="none"
        accessible={false}
        focusable={false}
        onPress={() => onTickAll(!areAllTicked)}
        style={styles.count}
      >
        <Typography textAlign="right">{translate('x_on_y_selected', { x: count, y: players.length })}</Typography>
      </Touchable>
      <View style={styles.box}>
        <Checkbox checked={areAllTicked} onValueChange={onTickAll} accessibilityLabel={translate('select_all')} />
      </View>
      <SlideActions
        isOpen={isOpen}
        onClose={close}
        options={[
          {
            id: 'players_with_time',
            iconName: 'timer',
            text: translate('game.assignments.select_only_players_with_time'),
            // The result is merged into the ticks like any other change: a player it leaves out
            // keeps his tick, and one has to be in it as `false` to lose it. It is computed from
            // the side shown alone.
            action: () => onTick(onComputeVisiblePlayersWithComputedTime(players)),
          },
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', gap: THEME_SPACING_2, paddingTop: VIEW_SPACING },
  footer: { flexDirection: 'row', gap: VIEW_SPACING, padding: VIEW_SPACING },
  summary: { gap: THEME_SPACING_2, paddingHorizontal: VIEW_SPACING },
  count: { flex: 1 },
  box: { width: 18 },
})
