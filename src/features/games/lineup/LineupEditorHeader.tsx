/*
 * Draws the card above the pitch, with a formation picker for each side in view and the switch
 * that asks players to confirm attendance. The two parts appear independently, and without either
 * there is no card. Choices go straight to the callbacks it is given; nothing is stored here.
 */
import { StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import type { GameV2, LineupViewType } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import type { GameSide } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Switch } from '#/ui/components/Switch'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { LineupDefinitionPicker } from './LineupDefinitionPicker'
import { computeLineupDefinitionOptions } from './lineupDefinitionOptions'
import { getShownSides, PlayerListTeams } from './players/PlayerListHeader'

/**
 * What one team's picker needs, plus the press on that team's name.
 */
type Side = {
  lineupId: string | null
  canRemove: boolean
  onChange: (lineupId: string | null) => void
  onPressTeam: () => void
}

/**
 * The record gives one `Side` under each game side, `home` and `away`.
 */
type Props = Record<GameSide, Side> & {
  game: GameV2
  sportId?: string | null
  viewType: LineupViewType
  lineupDefinitions: LineupDefinition[]
  isLoadingLineupDef: boolean
  isBusy: boolean
  /** Players can be asked whether they come. */
  canAskAttendance: boolean
  onUpdateAttendanceConfirmation: (isAsked: boolean) => void
}

/** What concerns a whole team: its formation, and whether its players are asked to answer. */
export const LineupEditorHeader = ({ game, home, away, viewType, isBusy, ...props }: Props) => {
  const { showsHome, showsAway } = getShownSides(viewType)
  // Pickers wait for the definitions to load and need at least one of them.
  const hasPickers = !props.isLoadingLineupDef && props.lineupDefinitions.length > 0
  // Avoids an empty card when neither part would be drawn.
  if (!hasPickers && !props.canAskAttendance) return null
  // Worked out once and shared by both pickers, as the two teams play the same sport.
  const options = computeLineupDefinitionOptions(props.lineupDefinitions, props.sportId)
  // Takes the whole side, so home and away cannot end up with each other's id or callback.
  const renderPicker = ({ lineupId, canRemove, onChange }: Side) => (
    <View style={styles.picker}>
      <LineupDefinitionPicker
        {...{ lineupId, canRemove, onChange, options }}
        isDisabled={isBusy}
        isLoading={props.isLoadingLineupDef}
      />
    </View>
  )
  return (
    <Card style={styles.card}>
      {hasPickers && (
        <>
          <PlayerListTeams
            viewType={viewType}
            homeTeam={game.teams.home?.team}
            awayTeam={game.teams.away?.team}
            onPressHome={home.onPressTeam}
            onPressAway={away.onPressTeam}
          />
          <View style={styles.pickers}>
            {showsHome && renderPicker(home)}
            {showsAway && renderPicker(away)}
          </View>
        </>
      )}
      {props.canAskAttendance && (
        <Switch
          label={translate('ask_attendance_confirmation')}
          value={game.event.invitePlayers}
          disabled={isBusy}
          onPress={props.onUpdateAttendanceConfirmation}
        />
      )}
    </Card>
  )
}

/**
 * With both sides shown, `flex: 1` splits the row evenly; a single picker takes its full width.
 */
const styles = StyleSheet.create({
  card: { gap: VIEW_SPACING },
  pickers: { flexDirection: 'row', gap: VIEW_SPACING },
  picker: { flex: 1 },
})
