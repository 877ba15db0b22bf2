/*
 * Derives icons, labels and report texts from recorded errors, without keeping state. The full
 * report joins the single texts, each after a separator and its time in UTC.
 */
import dayjs from 'dayjs'
import { translate } from '#/i18n/toolkit'

/** A recent error. Records of earlier versions have no type. */
export type ErrorRecord = { errorMessage: string; timestamp: number; type?: string }

const separator = '-'.repeat(26)

export const getErrorStackIcon = ({ type }: ErrorRecord) => (type === 'notification' ? 'bell' : 'server-network')

export const getErrorStackLabel = ({ type }: ErrorRecord) =>
  translate(`profile.error_report.error_type.${type === 'notification' ? 'notification' : 'network'}`)

/** The status, without the request that it answers. */
export const getShortErrorMessage = ({ type, errorMessage }: ErrorRecord) =>
  type === 'network' ? errorMessage.split('-')[0] : undefined

export const retrieveStackMessage = ({ type, errorMessage }: ErrorRecord) =>
  `${type || 'network'}\n${errorMessage ?? ''}`

/**
 * Each entry brings its own leading separator, so a report starts with two line breaks, and an
 * empty list gives an empty text.
 */
export const retrieveAllStackMessages = (errors: ErrorRecord[]) =>
  errors
    .map((error) => `\n\n${separator}\n\n${dayjs(error.timestamp).toISOString()}\n${retrieveStackMessage(error)}`)
    .join('')
