/*
 * Decides from an update record whether the running version should be updated, and whether by
 * force. Both predicates rest on `compareVersions` and read its undefined as false, so a pair that
 * can't be compared never asks for an update.
 */
import { ApplicationUpdateStatus } from '#/model/enums'

export type AppUpdate = { minVersion?: string; version?: string; hardUpdate?: boolean; storeUrl?: string }
type Version = string | null | undefined

/**
 * True for a version without dots, such as '4' or '12b'; '4.10.0B' doesn't match, because of its
 * dots.
 */
export const hasLetterInside = (version: string) => /^\d+[a-z]*$/i.test(version)

export const hasLengthDifferentBetweenDots = (version: string, other: string) =>
  version.split('.').length !== other.split('.').length

/** Negative, zero or positive; nothing for versions that can't be compared. */
const compareVersions = (version: Version, other: Version) => {
  if (!version || !other || hasLetterInside(version) || hasLetterInside(other)) return undefined
  if (hasLengthDifferentBetweenDots(version, other)) return undefined
  // `numeric` puts 4.9.0 before 4.10.0; `base` ignores case, so 4.10.0B equals 4.10.0b.
  return version.localeCompare(other, 'en', { numeric: true, sensitivity: 'base' })
}

export const isApplicationVersionUnderMinVersion = (version: Version, other: Version, equal = false) => {
  const order = compareVersions(version, other)
  return order !== undefined && (equal ? order === 0 : order < 0)
}

export const isApplicationMatchingVersion = (version: Version, other: Version) =>
  isApplicationVersionUnderMinVersion(version, other, true)

export const retrieveApplicationUpdateStatus = (
  appVersion: Version,
  update: AppUpdate | null | undefined,
): ApplicationUpdateStatus => {
  // `minVersion` concerns every older version, `version` exactly that one.
  const isWanted =
    isApplicationVersionUnderMinVersion(appVersion, update?.minVersion) ||
    isApplicationMatchingVersion(appVersion, update?.version)
  if (!isWanted) return ApplicationUpdateStatus.NoUpdate
  return update?.hardUpdate ? ApplicationUpdateStatus.HardUpdate : ApplicationUpdateStatus.SoftUpdate
}
