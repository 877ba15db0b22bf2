/*
 * Draws a formation on a football pitch, with a jersey on each taken place and, while editing, an
 * empty spot on each free one. The formation's positions decide which places exist, and players
 * are matched to them by positionId. Pressing a place hands the parent a spot to fill, and the
 * parent then passes the changed players back in.
 */
import { StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import { EmptyPlayerSpot } from '#/club/pitch/EmptyPlayerSpot'
import { ExtensibleFootballPitchBackground } from '#/club/pitch/ExtensiblePitchBackground'
import { translateSportPosition } from '#/i18n/labels'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { Measure } from '#/ui/components/Measure'
import type { LegacyLineupPlayer } from '../legacyComposition'
import { getLineupPlayerPosition, getPitchDimensionBySport, getStylePitchPosition } from './footballPitch'
import type { PitchSpotData } from './lineupRules'
import { PlayerJersey } from './PlayerJersey'

type Props = {
  isEditing: boolean
  sportId: string | null
  lineupDefinition: LineupDefinition
  pitchPlayers: LegacyLineupPlayer[]
  captainId: string | null
  onShowPitchPlayerModal: (spot: PitchSpotData) => void
  onRemovePitchPlayer: (player: LegacyLineupPlayer) => void
}

const lineWidth = 2
const spotSize = 44

/** The own team on a football pitch; other sports have none. */
export const LegacyPitchComposition = (props: Props) => {
  const { isEditing, sportId, lineupDefinition, pitchPlayers, captainId } = props
  // No dimensions for the sport means no pitch at all, so this check must stand before anything
  // that reads them.
  const dimensions = getPitchDimensionBySport(sportId)
  if (!dimensions) return null
  // Keyed by id for two uses: finding the places, and looking up each place's offsets below. If
  // two positions shared an id, the later one would win.
  const positionsById = Object.fromEntries(
    lineupDefinition.positions.map((position) => [position.positionId, position]),
  )
  // The background needs its size in numbers, so Measure fills the pitch and reports it; until
  // then 0 by 0 is used. The field lies over it, inset by the sport's margins, and the places are
  // positioned inside that field.
  return (
    <View style={styles.pitch}>
      <Measure style={StyleSheet.absoluteFill}>
        {({ width, height }) => (
          <ExtensibleFootballPitchBackground
            pitchDimension={{ width: width ?? 0, height: height ?? 0 }}
            borderWidth={lineWidth}
          />
        )}
      </Measure>
      <View style={[styles.field, dimensions.margins]}>
        {getLineupPlayerPosition(positionsById, sportId).map((place) => {
          const { positionId } = place
          // Each place must come from the formation's own positions, as taking the offsets apart
          // would throw for an id that isn't in the map. A position without offsets isn't shifted.
          const { offsetX = 0, offsetY = 0 } = positionsById[positionId]
          // Takes the first player with this position. A second one with the same positionId, or
          // one whose position isn't in this formation, is not drawn.
          const pitchPlayer = pitchPlayers.find((player) => player.positionId === positionId)
          // On a free place pitchPlayer is undefined, and the positionId alone tells the chooser
          // where the new player goes.
          const choose = () => props.onShowPitchPlayerModal({ positionId, pitchPlayer })
          // The formation's offsets count for half: an offsetX of 20 moves the place 10 to the
          // right, on top of its computed position.
          const shift = [{ translateX: offsetX / 2 }, { translateY: offsetY / 2 }]
          // Outside edit mode a jersey gets no press handler and a free place stays blank.
          return (
            <View
              key={positionId}
              style={[styles.spot, getStylePitchPosition(place, dimensions), { transform: shift }]}
            >
              {pitchPlayer ? (
                <PlayerJersey
                  player={pitchPlayer}
                  sportId={sportId}
                  isCaptain={pitchPlayer.playerId === captainId}
                  onPress={isEditing ? choose : undefined}
                  onLongPress={() => props.onRemovePitchPlayer(pitchPlayer)}
                />
              ) : (
                isEditing && (
                  <EmptyPlayerSpot
                    maxWidth={spotSize}
                    positionLabel={translateSportPosition(sportId, positionId)}
                    onPress={choose}
                  />
                )
              )}
            </View>
          )
        })}
      </View>
    </View>
  )
}

/**
 * The height follows from the width: at the full 400 the ratio of 0.7 gives about 571.
 */
const styles = StyleSheet.create({
  pitch: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400,
    aspectRatio: 0.7,
    borderRadius: CARD_BORDER_RADIUS,
    overflow: 'hidden',
  },
  field: { position: 'absolute' },
  spot: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
})
