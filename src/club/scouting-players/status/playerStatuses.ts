import type { Maybe } from '#/model/Maybe'

/** One of the statuses that an account gives to players. */
export type ScoutingStatusDefinition = {
  id: string
  label: string
  /** By locale; some may be missing. */
  translations?: Record<string, string | undefined> | null
  color: string
  /** An SVG document. */
  icon?: string | null
  /** Players who have it keep it, but nobody gets it any more. */
  disabled?: boolean | null
}

export type ScoutingStatusOption = {
  value: string
  label: string
  color: string
  icon?: string | null
  disabled?: boolean | null
}

export const translateScoutingPlayerStatus = (
  status: Pick<ScoutingStatusDefinition, 'label' | 'translations'> | null | undefined,
  locale: string,
) => status?.translations?.[locale] || status?.label || ''

export const transformScoutingPlayerStatusOptionItem = (
  status: Maybe<ScoutingStatusDefinition>,
  locale: string,
): ScoutingStatusOption | null =>
  status
    ? {
        value: status.id,
        label: translateScoutingPlayerStatus(status, locale),
        color: status.color,
        icon: status.icon,
        disabled: status.disabled,
      }
    : null

export const transformScoutingPlayerStatusOption = (statuses: Maybe<ScoutingStatusDefinition[]>, locale: string) =>
  (statuses ?? []).flatMap((status) => transformScoutingPlayerStatusOptionItem(status, locale) ?? [])

/** By id. */
export const trasnformScoutingPlayerStatusOptionMap = (statuses: Maybe<ScoutingStatusDefinition[]>, locale: string) =>
  Object.fromEntries(transformScoutingPlayerStatusOption(statuses, locale).map((option) => [option.value, option]))
