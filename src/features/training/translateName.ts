/*
 * Formats a person's name through a translated pattern, and trims the gap that a missing part
 * leaves at either end.
 */
import { translate as translateApp } from '#/i18n/app'

type Names = { firstName?: string | null; lastName?: string | null }

export const translateName = (person: Names | null | undefined) =>
  person
    ? translateApp('player_name', { lastName: person.lastName ?? '', firstName: person.firstName ?? '' }).trim()
    : translateApp('unknown_user')
