/*
 * Shows the header of a player, a card on his identity, a card on his sport and shortcuts to his
 * other tabs. The player comes from the context and the sport and product from the session; pure
 * helpers turn them into pairs of title and text, which one small card component draws. Pulling
 * down loads the player again.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Products } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Card } from '#/ui/components/Card'
import { Grid } from '#/ui/components/Grid'
import { Heading } from '#/ui/components/Heading'
import { Shortcuts } from '#/ui/components/Shortcuts'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { usePlayer } from '../screen/PlayerContext'
import { usePlayerShortcuts } from '../screen/usePlayerShortcuts'
import { PlayerHeader } from './PlayerHeader'
import { getIdentityFacts, getSportFacts, type PlayerFact } from './playerFacts'

/** The first tab of a player: who he is, and what he does in his sport. */
export const PlayerInformations = () => {
  const { sportId, product } = useSdk()
  const { player, adminPlayerTeamIds, onGetPlayer } = usePlayer((store) => ({
    player: store.player,
    adminPlayerTeamIds: store.adminPlayerTeamIds,
    onGetPlayer: store.onGetPlayer,
  }))
  // Comes from a hook, so facts that depend on the time are worked out again when it changes.
  const now = usePresentMinute()
  const shortcuts = usePlayerShortcuts(Navigation.onJumpToTab)
  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (!player) return null
  const isPro = product === Products.Pro
  // A failed refresh is swallowed by the catch, which avoids an unhandled rejection and leaves the
  // player in place.
  return (
    <ViewWrapper hasScrollView disabledScrollViewPadding onRefresh={() => onGetPlayer(true).catch(noOp)}>
      <PlayerHeader player={player} sport={sportId} />
      <View style={styles.cards}>
        <Grid container spacing={VIEW_SPACING}>
          <Grid item md={6}>
            <FactCard
              title={translate('identity')}
              facts={getIdentityFacts(player, sportId, adminPlayerTeamIds, isPro, now)}
            />
          </Grid>
          <Grid item md={6}>
            <FactCard title={translate('sport_info')} facts={getSportFacts(player, sportId)} />
          </Grid>
        </Grid>
        <Shortcuts shortcuts={shortcuts} />
      </View>
    </ViewWrapper>
  )
}

/**
 * The title serves as the key, so it must be unique within a card.
 */
const FactCard = ({ title, facts }: { title: string; facts: PlayerFact[] }) => (
  <Card style={styles.card}>
    <Heading>{title}</Heading>
    {facts.map((fact) => (
      <TextWithTitle key={fact.title} lineBreak disabledTextLinesLimit title={fact.title} text={fact.text} />
    ))}
  </Card>
)

const styles = StyleSheet.create({
  cards: { padding: VIEW_SPACING },
  card: { flex: 1, gap: THEME_SPACING_2 },
})
