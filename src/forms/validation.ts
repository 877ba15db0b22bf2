/*
 * Checks form values: a check gives undefined when the value passes and a translated message when
 * it doesn't. `validateField` combines them for one entry of a form and stops at the first
 * message, so the order of the lists decides what the person reads. Some checks translate with the
 * function they are given, others with the toolkit's own, so their keys belong to different sets
 * of texts.
 */
import { translate as translateToolkit } from '#/i18n/toolkit'
import { convertDiacritics } from './convertDiacritics'
import {
  type FieldType,
  type FormDescriptor,
  type Message,
  type SpecialType,
  specialTypes,
  type Translate,
  type Validation,
} from './FormDescriptor'

export { convertDiacritics }

type Text = string | null | undefined
type Entry = Pick<FormDescriptor, 'type' | 'name'>
type Rules = Pick<FormDescriptor, 'required' | 'validations'>

/** A web address anywhere in a text. */
export const URL_REGEX = /https:\/\/(?:www\.)?[-a-zA-Z0-9@:%._+~#=]{2,256}\.[a-z]{2,6}\b[-a-zA-Z0-9@:%_+.~#?&/=]*/

/** The phone numbers of the EPP contact format, RFC 5733. */
export const REGEX_PHONE_NUMBER_EPP = /^\+[0-9]{1,3}\.[0-9]{4,14}(?:x.+)?$/

/**
 * The part before the @ is words joined by single dots, or anything in quotes; the part after it
 * is four groups of digits in brackets, or a name with a dot and an ending of two letters or more.
 * The words exclude the dot, so a text can be split in one way only and long input doesn't cause
 * heavy backtracking.
 */
const emailPattern =
  /^(?:[^()[\]<>\\.,;:@"\s]+(?:\.[^()[\]<>\\.,;:@"\s]+)*|".+")@(?:\[[0-9]{1,3}(?:\.[0-9]{1,3}){3}\]|(?:[-a-zA-Z0-9]+\.)+[a-zA-Z]{2,})$/
const integerPattern = /^-?[0-9]*$/
/**
 * Whitespace counts as special; the apostrophe and the backslash are not in the set.
 */
const specialCharacterPattern = /[\s!"#$%&()*+,\-./:;<=>?@[\]^_`{|}~]/
/**
 * After the day the text must end or go on with a T or a space, so a time may follow.
 */
const isoDatePattern = /^(\d{4})-(\d{2})-(\d{2})(?:$|[T ])/

export const isFormComponentSpecial = (descriptor?: Entry | null) =>
  specialTypes.includes(descriptor?.type as SpecialType)

/** The entry is a field: it is validated and can take the focus. */
export const isFormComponentSimple = (descriptor?: Entry | null) => Boolean(descriptor?.name)

/**
 * `Number('')` is 0, so blank input is turned into NaN first. NaN fails each comparison, and a
 * blank value is thus never in range.
 */
const toNumber = (value: unknown) => (String(value ?? '').trim() ? Number(value) : Number.NaN)

/**
 * A range needs both of its dates. False and 0 are present, so a required switch may be off and a
 * required number may be 0.
 */
const isPresent = (value: unknown, type?: string) => {
  if (type === 'range') {
    const { startDate, endDate } = (value ?? {}) as { startDate?: unknown; endDate?: unknown }
    return Boolean(startDate && endDate)
  }
  if (typeof value === 'string') return value.trim() !== ''
  if (Array.isArray(value)) return value.length > 0
  return value !== null && value !== undefined
}

export const isRequired = (value: unknown, translate: Translate, type?: string): Message =>
  isPresent(value, type) ? undefined : translate('required')

export const isEmail = (value: Text, translate: Translate): Message =>
  emailPattern.test(value ?? '') ? undefined : translate('invalidEmail')

/**
 * An empty value passes. The pattern has no anchors, so one https address anywhere in the text is
 * enough.
 */
export const isValidUrl = (value?: Text): Message =>
  !value || URL_REGEX.test(value) ? undefined : translateToolkit('invalidUrl')

export const isNumber = (value: string | number | null | undefined, translate: Translate): Message =>
  integerPattern.test(String(value ?? '')) ? undefined : translate('invalidNumber')

export const isNumberInRange = (value: unknown, min: number, max: number): Message => {
  const number = toNumber(value)
  return number >= min && number <= max ? undefined : translateToolkit('number_value', { min, max })
}

export const isNumberPositive = (value: unknown): Message =>
  toNumber(value) > 0 ? undefined : translateToolkit('number_must_be_positive')

export const isTextInSize = (value: Text, max: number): Message =>
  (value ?? '').length <= max ? undefined : translateToolkit('txt_max_length', { max })

/**
 * For 2003-02-29 `Date.UTC` gives 1 March, and 1 is not 29, so the date is refused. Building and
 * reading the day both in UTC keeps the time zone from shifting it.
 */
const isFullDate = (value: unknown) => {
  if (value instanceof Date) return !Number.isNaN(value.getTime())
  const [, year, month, day] = isoDatePattern.exec(String(value ?? '').trim()) ?? []
  if (!year || Number.isNaN(Date.parse(String(value).trim()))) return false
  // A parser may take the 31st of a shorter month for the first of the next.
  return new Date(Date.UTC(Number(year), Number(month) - 1, Number(day))).getUTCDate() === Number(day)
}

export const isBirthDayFull = (value: unknown, translate: Translate): Message =>
  isFullDate(value) ? undefined : translate('invalidBirthDate')

/**
 * `name` is the end of the translation key. A null password is checked as an empty text.
 */
const passwordRule =
  (name: string, isMet: (password: string) => boolean) =>
  (value: Text, translate: Translate): Message =>
    isMet(value ?? '') ? undefined : translate(`password.validation.${name}`)

/**
 * Accents are taken off first, so É counts as an uppercase letter.
 */
export const hasUppercase = passwordRule('uppercase', (text) => /[A-Z]/.test(convertDiacritics(text)))
export const hasLowercase = passwordRule('lowercase', (text) => /[a-z]/.test(convertDiacritics(text)))
export const hasDigit = passwordRule('digit', (text) => /[0-9]/.test(text))
export const hasSpecialCharacter = passwordRule('special_char', (text) => specialCharacterPattern.test(text))
export const has8characters = passwordRule('password_length', (text) => text.length >= 8)

/**
 * The order is that of the messages: "abc" breaks four of these rules but is told only about the
 * uppercase letter.
 */
export const passwordValidations = [hasUppercase, hasLowercase, hasDigit, hasSpecialCharacter, has8characters]

export const doesConfirmationPasswordMatch = (password: Text, confirmation: Text, translate: Translate): Message =>
  password === confirmation ? undefined : translate('password.validation.password_not_matching')

const validationsByType: { [Type in FieldType]?: Validation[] } = {
  email: [isEmail as Validation],
  password: passwordValidations as Validation[],
  link: [isValidUrl as Validation],
}

/** The message of the first check that fails. Only the required check runs on an empty value. */
export const validateField = (descriptor: Entry & Rules, value: unknown, translate: Translate): Message => {
  // Has to come before the required check: a special entry such as a title holds no value and
  // would always be missing.
  if (isFormComponentSpecial(descriptor)) return undefined
  const { type, required, validations = [] } = descriptor
  const missing = required && isRequired(value, translate, type)
  if (missing) return missing
  // This ends the checks for 0 and false too, so a validation of the descriptor never sees them.
  // An empty array is truthy and goes on.
  if (!value) return undefined
  for (const validate of [...(validationsByType[type as FieldType] ?? []), ...validations]) {
    // The list may hold null in place of a check; it is passed over.
    const message = validate ? validate(value, translate) : undefined
    if (message) return message
  }
  return undefined
}
