/*
 * Shows a user's accounts in up to three sections, for coach, scout and player, and reports the
 * chosen one through `onSelect`. The accounts are split by type first, and a type without accounts
 * gets no section. Coach and scout accounts stand in a grid of separate items, while the player
 * accounts share one card whose own press selects the first of them. The button at the bottom and
 * the system's back button both end in `onBack`.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { interceptBackButton } from '#/platform/backButton'
import { retrieveUserAccountByType, type UserAccount } from '#/session/profile/accounts'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Grid } from '#/ui/components/Grid'
import { Heading } from '#/ui/components/Heading'
import { Typography } from '#/ui/components/Typography'
import { MultiAccountItem, type SelectAccount, selectAccount } from './MultiAccountItem'

type Props = { accounts: UserAccount[]; onSelect: SelectAccount; onBack: () => void }

/** Lists the user's accounts by kind and hands on the one that is pressed. */
export const MultiAccounts = ({ accounts, onSelect, onBack }: Props) => {
  // All three are read through `length`, so each has to be an array even when the user has no
  // account of that type.
  const { coach, scout, player } = retrieveUserAccountByType(accounts)
  useSystemBack(onBack)
  return (
    <>
      <Typography fontSize="lg" textAlign="center" paddingVertical={12}>
        {translate('multi_account.select_account')}
      </Typography>
      <ScrollView contentContainerStyle={styles.sections}>
        {coach.length > 0 && (
          <Section title={translate('multi_account.coach_clubs')}>
            <AccountGrid accounts={coach} onSelect={onSelect} />
          </Section>
        )}
        {scout.length > 0 && (
          <Section title={translate('multi_account.scout_clubs')}>
            <AccountGrid accounts={scout} onSelect={onSelect} />
          </Section>
        )}
        {player.length > 0 && (
          <Section title={translate('multi_account.player_clubs')}>
            <Card onPress={() => selectAccount(player[0], onSelect)}>
              <View style={styles.players}>
                {player.map((account) => (
                  <MultiAccountItem
                    key={account.club.clubId}
                    account={account}
                    onSelect={onSelect}
                    disabledBackground
                    style={styles.player}
                  />
                ))}
              </View>
            </Card>
          </Section>
        )}
      </ScrollView>
      <Button variant="outlined" borderRadius="full" color="text" style={styles.back} onPress={() => onBack()}>
        {translate('go_back')}
      </Button>
    </>
  )
}

/**
 * The handler is registered once, on mount, and what `interceptBackButton` returns serves as the
 * cleanup of the effect. `useEffectEvent` lets that one registration call the latest `onBack`, so
 * a parent may pass a new arrow function on each render without a stale one being called.
 */
const useSystemBack = (onBack: () => void) => {
  const goBack = useEffectEvent(() => {
    onBack()
    return true
  })
  useEffect(() => {
    return interceptBackButton(() => goBack())
  }, [])
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Heading fontSize="xl" textAlign="center">
      {title}
    </Heading>
    {children}
  </View>
)

/**
 * The club id is the key of an item, so it has to be unique within one list.
 */
const AccountGrid = ({ accounts, onSelect }: Pick<Props, 'accounts' | 'onSelect'>) => (
  <Grid container spacing={8} style={styles.grid}>
    {accounts.map((account) => (
      <Grid key={account.club.clubId} item xs={12} lg={6}>
        <MultiAccountItem account={account} onSelect={onSelect} />
      </Grid>
    ))}
  </Grid>
)

const styles = StyleSheet.create({
  sections: { gap: 24, padding: 4, paddingBottom: 16 },
  section: { gap: 8 },
  grid: { justifyContent: 'center' },
  players: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  player: { margin: 8, minWidth: 150 },
  back: { width: '100%', maxWidth: 500, alignSelf: 'center', marginTop: 8 },
})
