/*
 * Offers the broadcasters of the current game and the games that are running, and passes each
 * choice to the shared video store. No choice is kept here: the marked button and row follow the
 * store's current ids. While a url loads, buttons and rows are disabled, so a second choice can't
 * cross the first.
 */
import { StyleSheet, View } from 'react-native'
import type { Live } from '#/club/live/lives'
import { useScoutingVideo } from '#/club/live/ScoutingVideoContext'
import { translateScouting } from '#/i18n/toolkit'
import { EventVideoType } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { getBroadcasterLabel } from '../videoTexts'
import { ScoutingVideoFooterLiveInProgess } from './ScoutingVideoFooterLiveInProgess'

/** What else can be watched: the same game from others, and other games. */
export const ScoutingVideoFooterLive = ({ isLoading }: { isLoading: boolean }) => {
  const { broadcasters, lives, ...video } = useScoutingVideo((store) => ({
    broadcasters: store.liveBroadcasters,
    lives: store.liveRunnings,
    currentFixtureId: store.currentFixtureId,
    currentBroadcasterId: store.currentBroadcasterId,
    onChangeBroadcaster: store.onChangeBroadcaster,
    onSetBroadcasters: store.onSetBroadcasters,
    onGetVideoUrl: store.onGetVideoUrl,
  }))
  // Switches to another game with the first of its broadcasters. For broadcasters with the ids a
  // and b, both are stored and the video of a is asked for; without any, the list is emptied and
  // the url is asked for without a broadcaster.
  const watch = ({ tournamentFixtureId, broadcasters: others }: Live) => {
    if (!tournamentFixtureId) return
    // The broadcasters are replaced before the url is asked for, so that the buttons above don't
    // keep offering those of the previous game.
    video.onSetBroadcasters(tournamentFixtureId, others ?? [])
    video.onGetVideoUrl(tournamentFixtureId, EventVideoType.Live, others?.[0]?.id).catch(noOp)
  }
  // The two parts treat an empty list differently: without broadcasters the heading stays and a
  // text explains it, without running games the heading goes as well. A game without a fixture id
  // takes its index as key, and pressing it does nothing.
  return (
    <View style={styles.blocks}>
      <Heading>{translateScouting('live.broadcasters')}</Heading>
      {broadcasters?.length ? (
        <ScrollView horizontal contentContainerStyle={styles.broadcasters}>
          {broadcasters.map((broadcaster) => {
            // Only marks the button. It can still be pressed, which passes the same broadcaster to
            // the store again.
            const isCurrent = broadcaster.id === video.currentBroadcasterId
            return (
              <Button
                key={broadcaster.id}
                isSmall
                borderRadius="full"
                variant={isCurrent ? 'contained' : 'outlined'}
                isSelected={isCurrent}
                disabled={isLoading}
                onPress={() => video.onChangeBroadcaster(broadcaster.id)}
              >
                {getBroadcasterLabel(broadcaster)}
              </Button>
            )
          })}
        </ScrollView>
      ) : (
        <Typography fontSize="sm">{translateScouting('live.no_broadcasters')}</Typography>
      )}
      {lives.length > 0 && (
        <>
          <Heading>{translateScouting('live.lives_in_progress')}</Heading>
          <Card style={styles.lives}>
            {lives.map((live, index) => (
              <ScoutingVideoFooterLiveInProgess
                key={live.tournamentFixtureId ?? index}
                live={live}
                isCurrent={live.tournamentFixtureId === video.currentFixtureId}
                disabled={isLoading}
                onPressLive={watch}
              />
            ))}
          </Card>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  blocks: { gap: THEME_SPACING_2 },
  broadcasters: { gap: THEME_SPACING_2, paddingVertical: THEME_SPACING },
  lives: { gap: THEME_SPACING_2 },
})
