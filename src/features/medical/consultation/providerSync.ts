/*
 * Works out what a consultation shows of its exchange with the provider, and whether it may be
 * sent or changed. The functions are pure: they combine the consultation's stored providerSync
 * with the club-wide state, and the component and the loader act on the result.
 */
import dayjs from 'dayjs'
import { MedicalProviderStatus, type MedicalValue } from '#/club/medical/MedicalContext'
import { ConsultationReasons, type Injury, type ProviderSync } from '#/club/medical/medicalRecords'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { MedicalProviders } from '#/model/enums'

type ProviderState = Pick<
  MedicalValue,
  'havePartnerAccess' | 'providerStatus' | 'usersProviderSyncMap' | 'resynchConsultationDates'
>

export const getMedicalProviderName = (provider: string | null | undefined) =>
  provider === MedicalProviders.Askamon ? 'Askamon' : null

/**
 * Needs both a connected provider and an entry for this user; a missing userId counts as not
 * linked.
 */
const isLinked = (
  { providerStatus, usersProviderSyncMap }: Pick<ProviderState, 'providerStatus' | 'usersProviderSyncMap'>,
  userId: string | undefined,
) => providerStatus === MedicalProviderStatus.Connected && Boolean(usersProviderSyncMap[userId ?? ''])

/** A consultation that the provider holds too can't be changed while the link to it is cut. */
export const isHeldByProvider = (
  { providerSync }: Pick<Injury, 'providerSync'>,
  state: Parameters<typeof isLinked>[0],
  userId: string,
) => Boolean(providerSync) && !isLinked(state, userId)

/** What a consultation shows of its exchange with the provider. */
export const describeProviderSync = (injury: Injury, state: ProviderState) => {
  const { providerSync, orchardOsiics, consultationReasonId } = injury
  const requestDate = state.resynchConsultationDates[injury.id]
  // A request stays pending until a sync at least as recent is stored. Requested at 200, it is
  // pending against a timestamp of 100 but not of 300. A sync without a timestamp ends it, since
  // 200 > 200 is false.
  const isPending = Boolean(requestDate && (!providerSync || requestDate > (providerSync.timestamp ?? requestDate)))
  const canResync =
    state.havePartnerAccess &&
    Boolean(orchardOsiics) &&
    consultationReasonId === ConsultationReasons.Injury &&
    isLinked(state, injury.userId) &&
    !isPending

  const fresh: ProviderSync = { provider: MedicalProviders.Askamon, success: true }
  // A pending request hides the stored result, even a failed one. A consultation never sent gets a
  // row without a date if it can be sent, so that the button has a place.
  const getShown = () => {
    if (isPending) return { ...fresh, timestamp: requestDate }
    return providerSync ?? (canResync ? fresh : null)
  }
  return { isPending, canResync, shown: getShown() }
}

export const getProviderSyncText = ({ timestamp, syncer, success, message }: ProviderSync, isPending: boolean) => {
  // A failure without a message falls through to the date and the syncer, joined by a dash only
  // when both exist.
  if (success === false && !isPending && message) return translate('medical.provider_sync.error_synch_consultation')
  if (isPending) return translate('medical.provider_sync.synchronisation_request_sent')
  return [timestamp && dayjs(timestamp).format('lll'), syncer && translateUserName(syncer)].filter(Boolean).join(' - ')
}
