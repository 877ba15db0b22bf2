/*
 * Draws one account as a card to press: club logo, club name, sports, and a line with season and
 * team count. Pressing it goes through selectAccount, which reduces the account to the three ids
 * that the callback takes. Scout accounts show just the club.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translateSport } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import type { UserAccount } from '#/session/profile/accounts'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Image } from '#/ui/components/Image'
import { Typography } from '#/ui/components/Typography'

export type SelectAccount = (accountSubscriptionId?: string, clubId?: string, sportId?: SportId) => void

/**
 * Takes the first sport as the one to start with. An account without sports, such as a scout's,
 * passes undefined.
 */
export const selectAccount = (account: UserAccount, onSelect: SelectAccount) =>
  onSelect(account.accountSubscriptionId, account.club.clubId, account.sportIds[0])

/**
 * Counts the teams of the latest season, or all teams when no season is known. With teams in s1,
 * in s1 and s2, and in s2, the result is 2 for s2 and 3 without a season. A team that lists no
 * seasons is left out of the first count.
 */
const countTeams = ({ teams, mostRecentSeason }: UserAccount) =>
  mostRecentSeason ? teams.filter(({ seasons }) => seasons?.includes(mostRecentSeason.id)).length : teams.length

type Props = {
  account: UserAccount
  onSelect: SelectAccount
  style?: StyleProp<ViewStyle>
  disabledBackground?: boolean
}

export const MultiAccountItem = ({ account, onSelect, style, disabledBackground }: Props) => {
  const { type, club, sportIds, mostRecentSeason } = account
  // Joined with the season's name further down, where a missing name drops out together with its
  // dash.
  const teams = translate('x_teams', { count: countTeams(account) })
  return (
    <Card
      disabledBackground={disabledBackground}
      style={[styles.card, style]}
      onPress={() => selectAccount(account, onSelect)}
    >
      {club.logoUrl && (
        <Image source={{ uri: club.logoUrl }} style={styles.logo} resizeMode="contain" hideImageOnError />
      )}
      <Typography fontSize="lg" isTruncated>
        {club.fullName}
      </Typography>
      {type !== 'scout' && (
        <>
          <View style={styles.sports}>
            {sportIds.map((sportId) => (
              <Chip key={sportId}>{translateSport(sportId)}</Chip>
            ))}
          </View>
          <Typography color="sub" textAlign="center">
            {[mostRecentSeason?.name, teams].filter(Boolean).join(' - ')}
          </Typography>
        </>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 4 },
  logo: { width: 50, height: 50 },
  sports: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
})
