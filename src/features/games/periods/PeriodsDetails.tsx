/*
 * Lays out a game's periods by type and offers a button for each part that may still be added. The
 * cards show the editable entries from `periodData`, while the full period comes from the game
 * itself and becomes the parent of whatever is added. Adding and deleting go back through the
 * editor's callbacks, with a question put before each deletion.
 */
import { StyleSheet, View } from 'react-native'
import { guid } from '#/api/guid'
import { findFullPeriod } from '#/club/games/gameDurations'
import type { GameV2 } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { GameContext, GamePeriodType, GameSide } from '#/model/enums'
import { askToDelete } from '#/ui/components/askToDelete'
import { Button } from '#/ui/components/Button'
import { THEME_SPACING_4, VIEW_SPACING } from '#/ui/theme/spacing'
import { GamePeriodFull } from './GamePeriodFull'
import { GamePeriodsDetailsPenalty } from './GamePeriodsDetailsPenalty'
import { GamePeriodsDetailsRegular } from './GamePeriodsDetailsRegular'
import { GamePeriodsDetailsWarmUp } from './GamePeriodsDetailsWarmUp'
import { listEntries } from './periodData'
import type { PeriodsEditor } from './periodsEditor'

/**
 * With 14 regular periods listed the add button still shows, and with 15 it is gone.
 */
const MAX_REGULAR_PERIODS = 15

/** The account's own team sees the result from its side. */
const findOwnSide = ({ context, owningTeam, teams }: GameV2): GameSide | null => {
  // Without a side of its own, the game is shown neutrally: null goes to the cards as
  // `useSideColor`.
  if (context !== GameContext.Performance || !owningTeam?.teamId) return null
  // Whatever isn't the home team counts as away, also when the home team has no id.
  return owningTeam.teamId === teams.home?.team?.teamId ? GameSide.Home : GameSide.Away
}

const confirmDeletion = (onConfirm: () => void) =>
  askToDelete({ title: '', message: translate('period.confirm_delete_period'), onDelete: onConfirm })

/** The periods of a game as cards, and what can be added to them. */
export const PeriodsDetails = ({ editor: given }: { editor: PeriodsEditor }) => {
  const { game, periodData, sportGameDescriptor, isReadOnly, isLoadingResync, onAddPeriod, onDeletePeriod } = given
  // The cards get a copy of the editor in which deleting asks first, so no card has to do it and
  // the given callback runs after the user has confirmed.
  const editor = { ...given, onDeletePeriod: async (id: string) => confirmDeletion(() => onDeletePeriod(id)) }
  const full = findFullPeriod(game.info.periods)
  const ownSide = findOwnSide(game)
  const allowed = sportGameDescriptor?.allowedPeriods?.[game.context]

  // Entries marked as deleted are still listed. A warm-up on its way out therefore keeps the add
  // button hidden until it has left `periodData`.
  const listOf = (type: GamePeriodType) =>
    listEntries(periodData)
      .filter((entry) => entry.type === type)
      .sort((one, other) => one.order - other.order)
  const regular = listOf(GamePeriodType.Regular)
  const warmups = listOf(GamePeriodType.Warmup)
  const shootouts = listOf(GamePeriodType.PenaltyShootout)
  const compensations = listOf(GamePeriodType.Compensation)

  /** Parts need a full period to belong to. */
  const canAdd = (isAllowed: boolean | undefined, hasRoom: boolean) =>
    !isReadOnly && Boolean(full && isAllowed) && hasRoom
  // Needed twice below: it shows the button, and when there is none a larger gap takes its place.
  const canAddShootout = canAdd(allowed?.penaltyShootOuts, shootouts.length === 0)
  // Called behind `canAdd` alone, so `full` is there whenever the button is. The temporary id is
  // the entry's key in `periodData` until the back end's own period replaces it.
  const renderAdd = (type: GamePeriodType, label: string) => (
    <Button
      borderRadius="full"
      startIconName="plus"
      disabled={isLoadingResync}
      onPress={() => onAddPeriod(full?.generic.id ?? null, type, `__${guid()}`)}
      style={styles.add}
    >
      {label}
    </Button>
  )

  return (
    <View style={styles.cards}>
      {full && <GamePeriodFull editor={editor} period={full} useSideColor={ownSide} />}
      <GamePeriodsDetailsWarmUp editor={editor} entries={warmups} />
      {canAdd(allowed?.warmup, warmups.length === 0) && renderAdd(GamePeriodType.Warmup, translate('game.warmup'))}
      <View style={styles.gap} />
      <GamePeriodsDetailsRegular editor={editor} entries={regular} useSideColor={ownSide} />
      {canAdd(allowed?.regular, regular.length < MAX_REGULAR_PERIODS) &&
        renderAdd(GamePeriodType.Regular, translate('game.period'))}
      {!canAddShootout && <View style={styles.largeGap} />}
      <GamePeriodsDetailsPenalty editor={editor} entries={shootouts} />
      <GamePeriodsDetailsWarmUp editor={editor} entries={compensations} title={translate('game.compensation')} />
      {canAddShootout && renderAdd(GamePeriodType.PenaltyShootout, translate('game.penalty_shootout'))}
      {canAdd(allowed?.compensation, compensations.length === 0) &&
        renderAdd(GamePeriodType.Compensation, translate('game.compensation'))}
    </View>
  )
}

const styles = StyleSheet.create({
  cards: { gap: VIEW_SPACING },
  add: { alignSelf: 'center' },
  gap: { height: VIEW_SPACING },
  largeGap: { height: THEME_SPACING_4 },
})
