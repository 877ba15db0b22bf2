import { StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import { EmptyPlayerSpot } from '#/club/pitch/EmptyPlayerSpot'
import { ExtensibleFootballPitchBackground } from '#/club/pitch/ExtensiblePitchBackground'
import { translateSportPosition } from '#/i18n/labels'
import { CARD_BORDER_RADIUS } from '#/ui/components/Card'
import { Measure } from '#/ui/components/Measure'
import type { LegacyLineupPlayer } from '../legacyComposition'
import { FootballDimensions, getPlayerPositionsBySport } from './footballPitch'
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
  const places = getPlayerPositionsBySport(sportId)
  if (places.length === 0) return null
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
      <View style={styles.field}>
        {places.map(({ positionId, left, top }) => {
          const position = lineupDefinition.positions.find((wanted) => wanted.positionId === positionId)
          if (!position) return null
          const pitchPlayer = pitchPlayers.find((player) => player.positionId === positionId)
          const choose = () => props.onShowPitchPlayerModal({ positionId, pitchPlayer })
          const shift = [{ translateX: (position.offsetX ?? 0) / 2 }, { translateY: (position.offsetY ?? 0) / 2 }]
          return (
            <View key={positionId} style={[styles.spot, { left, top, transform: shift }]}>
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

const styles = StyleSheet.create({
  pitch: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400,
    aspectRatio: 0.7,
    borderRadius: CARD_BORDER_RADIUS,
    overflow: 'hidden',
  },
  field: { position: 'absolute', ...FootballDimensions.margins },
  spot: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'flex-end',
    ...FootballDimensions.offsetRange,
  },
})
