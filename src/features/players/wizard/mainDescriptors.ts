/*
 * Describes the fields of the wizard's main panel as data for the form. The exported function
 * first checks that the wizard exists for the sport and product, and then picks the football list
 * or the one for other sports. Both share a single builder; the other sports merely switch off the
 * lock on federation data. Whether a player is created or edited changes which fields are required
 * or visible.
 */
import type { FormDescriptor } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { translateGender } from '#/i18n/labels'
import { LOCALES, LOCALES_FULL_NAME } from '#/i18n/locales'
import { translate } from '#/i18n/toolkit'
import { Gender, type Products, SportId } from '#/model/enums'
import { isPlayerWizardAvailable } from './playerForm'

type Options = {
  teamOptions: SelectOption<string>[]
  /**
   * True when the player already exists.
   */
  editing: boolean
  /** A federation keeps some of the player's data. */
  isOfficialPlayer: boolean
  /**
   * Puts the message about a name in use on the principal field; the other fields are unaffected.
   */
  haveInvalidPrincipal: boolean
}

/** Who the player is and how he signs in. */
const getProFootballPlayerWizardMainDescriptors = (options: Options): FormDescriptor[] => {
  const { teamOptions, editing, isOfficialPlayer, haveInvalidPrincipal } = options
  // Locks the names, birth date and place, gender and address of an official player. Picture,
  // principal, password, locale, email, phone numbers and citizenship stay open, as they don't
  // take this flag.
  const disabled = isOfficialPlayer
  // The order of the list is the order of the fields. On creation the team and password are
  // required, and a password can be generated. On editing the team is hidden and so must not be
  // required, or the form would wait for a field nobody can fill; the password may then stay
  // empty.
  return [
    {
      type: 'file',
      name: 'image',
      label: translate('player.wizard.profile_picture'),
      grid: { xs: 12 },
      props: {
        type: 'avatar',
        // A picture can be replaced, not removed.
        hideDelete: editing,
        helperMessage: editing ? translate('player.wizard.avatar_cache') : undefined,
      },
    },
    {
      type: 'select',
      name: 'teamId',
      label: translate('team'),
      required: !editing,
      hide: editing,
      props: { options: teamOptions },
    },
    { type: 'text', name: 'firstname', label: translate('firstname'), required: true, disabled },
    { type: 'text', name: 'lastname', label: translate('lastname'), required: true, disabled },
    {
      type: 'text',
      name: 'principal',
      label: translate('player.wizard.principal'),
      required: true,
      error: haveInvalidPrincipal
        ? { hasError: true, text: translate('player.wizard.principal_already_used') }
        : undefined,
    },
    {
      type: 'password',
      name: 'password',
      label: translate('login.password'),
      required: !editing,
      props: {
        allowGeneratePassword: !editing,
        displayPasswordCondition: !editing,
        disabledAutoComplete: true,
      },
    },
    {
      type: 'select',
      name: 'locale',
      label: translate('locale'),
      required: true,
      props: { options: LOCALES.map((locale) => ({ value: locale, label: LOCALES_FULL_NAME[locale] })) },
    },
    {
      type: 'date',
      name: 'birthDate',
      label: translate('birthDate'),
      disabled,
      props: { enabledClearable: true },
    },
    { type: 'text', name: 'birthPlace', label: translate('birthPlace'), disabled },
    {
      type: 'select',
      name: 'gender',
      label: translate('gender.label'),
      disabled,
      props: { options: [Gender.Female, Gender.Male].map((value) => ({ value, label: translateGender(value) })) },
    },
    { type: 'email', name: 'email', label: translate('email') },
    { type: 'text', name: 'landlineTel', label: translate('player.wizard.landline_phone') },
    { type: 'text', name: 'mobileTel', label: translate('player.wizard.mobile_phone') },
    { type: 'text', name: 'cityzenship', label: translate('citizenship') },
    { type: 'switch', name: 'isInternational', label: translate('player.wizard.is_international') },
    { type: 'title', label: translate('address.label') },
    { type: 'text', name: 'address', label: translate('address.label'), disabled },
    { type: 'text', name: 'city', label: translate('address.city'), disabled },
    { type: 'text', name: 'zipcode', label: translate('address.zipcode'), disabled },
  ]
}

/** The same, but nothing of it belongs to a federation. */
const getProOmnisportPlayerWizardMainDescriptors = (options: Options) =>
  getProFootballPlayerWizardMainDescriptors({ ...options, isOfficialPlayer: false })

/**
 * The flags are separate parameters rather than one object so that the panel can memoize the call
 * on plain values.
 */
export const getPlayerWizardDescriptors = (
  sport: SportId | null,
  product: Products | null,
  teamOptions: SelectOption<string>[],
  editing: boolean,
  isOfficialPlayer: boolean,
  haveInvalidPrincipal: boolean,
): FormDescriptor[] => {
  // An empty list means a form without fields, for a sport or product that has no wizard.
  if (!isPlayerWizardAvailable(sport, product)) return []
  const options = { teamOptions, editing, isOfficialPlayer, haveInvalidPrincipal }
  // A null sport that passes the check above takes the second branch, where isOfficialPlayer is
  // overridden with false and no field is locked.
  return sport === SportId.Football
    ? getProFootballPlayerWizardMainDescriptors(options)
    : getProOmnisportPlayerWizardMainDescriptors(options)
}
