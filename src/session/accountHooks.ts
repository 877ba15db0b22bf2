import { translateSport } from '#/i18n/labels'
import type { SportId } from '#/model/enums'
import type { UserAccount } from '#/session/profile/accounts'
import { useSdk } from './SdkContext'

/** What the user has open: a player all accounts as a player, others the one of their club. */
export const useCurrentAccounts = (): UserAccount[] => {
  const { accountAvailables, profileUserType, club, accountSubscriptionId } = useSdk()
  return accountAvailables.filter((account) =>
    profileUserType === 'player'
      ? account.type === 'player'
      : account.type !== 'player' &&
        account.club.clubId === club?.clubId &&
        account.accountSubscriptionId === accountSubscriptionId,
  )
}

export const useCurrentAccountSports = (): SportId[] => [
  ...new Set(useCurrentAccounts().flatMap(({ sportIds }) => sportIds)),
]

export const useCurrentAccountSportValues = () =>
  useCurrentAccountSports().map((value) => ({ value, label: translateSport(value) }))

/** All accounts as a player count as one, since they are opened together. */
export const useAccountsCount = () => {
  const { accountAvailables } = useSdk()
  const staffCount = accountAvailables.filter(({ type }) => type !== 'player').length
  return staffCount < accountAvailables.length ? staffCount + 1 : staffCount
}

export const useClubNames = (): string[] => {
  const { club, clubMap } = useSdk()
  return (club ? [club] : Object.values(clubMap)).map(({ fullName }) => fullName)
}
