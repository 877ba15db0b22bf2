/*
 * Turns a raw profile into the part of the session state that depends on the opened account. The
 * user comes from the access token; account, club, sport and season select what is processed, and
 * language, sport and roles are derived from the result. Since profileReducer also changes
 * settings shared by the whole app, callers must make sure that the session is still current.
 */
import dayjs from 'dayjs'
import { setBaseGatewayUri } from '#/api/auth'
import { initTranslator } from '#/i18n/app'
import { formatLocaleFull, getLocale } from '#/i18n/locales'
import { SportId } from '#/model/enums'
import { guessProductsFromContants, guessProductVariantFromConstants } from '#/platform/appIdentity'
import type { AppContextState } from '#/session/AppContext'
import { userPreferences } from '#/session/PreferenceManager'
import type { ProfileAcl } from '#/session/profile/permissions'
import { type ProcessedProfile, processProfile, type RawProfile } from '#/session/profile/processProfile'
import { settings } from '#/settings'
import { getUserId } from './tokens'

type Id = string | null | undefined
type Sport = SportId | null | undefined

export const SEASON_PREFERENCE = 'mobile.app.global.season_id'

/**
 * Only a scout without a sport, or with Omnisports, is moved to Football. For others a missing
 * sport stays missing.
 */
export const computeDefaultSportId = ({
  profileUserType,
  sportId,
}: Pick<ProcessedProfile, 'profileUserType' | 'sportId'>) =>
  profileUserType === 'scout' && (!sportId || sportId === SportId.Omnisports) ? SportId.Football : sportId

const isRefereeSubscription = (id: string) => settings.refereeAccountSubscriptionIds.includes(id)

/**
 * A given subscription decides alone, even if other acls are those of referees. Without one, a
 * single referee acl is enough.
 */
export const isAccoountRefereeType = (acls: Pick<ProfileAcl, 'accountSubscriptionId'>[], accountSubscriptionId: Id) =>
  accountSubscriptionId
    ? isRefereeSubscription(accountSubscriptionId)
    : acls.some((acl) => isRefereeSubscription(acl.accountSubscriptionId))

/**
 * Only teams of the opened season count: somebody who coached last season and has no such team now
 * gives false. Team ids missing from the map are passed over.
 */
const isCoachOfSeason = ({ seasonId, teamsPerSeason, teamsMap }: ProcessedProfile) =>
  (teamsPerSeason[seasonId ?? ''] ?? []).some((teamId) => teamsMap[teamId]?.roles?.includes('coach'))

const openAccount = (
  { seasonId }: Pick<AppContextState, 'seasonId'>,
  rawProfile: RawProfile,
  accountSubscriptionId: Id,
  clubId: Id,
  sportId: Sport,
) => {
  const open = (wantedSeasonId: Id) =>
    processProfile(rawProfile, guessProductsFromContants(), sportId, accountSubscriptionId, clubId, wantedSeasonId)
  const wantedSeasonId = seasonId ?? (userPreferences.get(SEASON_PREFERENCE) as Id)
  try {
    return open(wantedSeasonId)
  } catch (error) {
    // A remembered season that can't be opened must not lock the user out.
    if (!wantedSeasonId) throw error
    // Leaves the choice of the season to processProfile. If this attempt fails too, its error
    // reaches the caller.
    return open(undefined)
  }
}

/** What opening an account changes of the session. Also brings texts, dates and the client in line with it. */
export const profileReducer = (
  state: AppContextState,
  rawProfile: RawProfile,
  accountSubscriptionId?: Id,
  clubId?: Id,
  sportId?: Sport,
) => {
  const connectedUserId = getUserId(state.dao)
  // Thrown, like the failures of openAccount, before any shared setting is touched.
  if (!connectedUserId) throw new Error('The access token names no user')
  const profile = openAccount(state, rawProfile, accountSubscriptionId, clubId, sportId)
  const isRefereeAccount = isAccoountRefereeType(profile.acls, profile.accountSubscriptionId)
  const locale = formatLocaleFull(profile.locale ?? state.locale)

  dayjs.locale(locale)
  state.dao.setLocale(locale)
  initTranslator(locale, isRefereeAccount)
  setBaseGatewayUri(state.dao.baseUri)

  // The profile is spread first so that the derived fields replace its own, for instance a scout's
  // Omnisports by Football.
  return {
    ...profile,
    productVariant: guessProductVariantFromConstants(),
    locale,
    localeShort: getLocale(locale),
    isRefereeAccount,
    sportId: computeDefaultSportId(profile),
    connectedUserId,
    connectedPlayerId: rawProfile.playerProfile?.playerId ?? null,
    isSignout: false,
    isCoach: isCoachOfSeason(profile),
    rawProfile,
  }
}
