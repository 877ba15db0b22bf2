import type { FormDescriptor } from '#/forms/FormDescriptor'
import { translateLaterality, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerLaterality, PlayerPreferredFoot, SportId } from '#/model/enums'
import { getSportGroupsBySport, isSubstitutePositionGroup } from '#/model/positions'
import type { PlayerWizardState } from './playerWizardStore'

export type LoadingPositions = { isLoading: boolean; hasFailed: boolean; onRetry: () => void }

type Options = Pick<PlayerWizardState, 'positionOptions'> & {
  isEditing: boolean
  isOfficialPlayer: boolean
  isRefereeAccount: boolean
  loadingPositions: LoadingPositions
}

const previousClub = (): FormDescriptor => ({
  type: 'text',
  name: 'previousClub',
  label: translate('player.wizard.previous_club'),
})
const licenceNumber = (hide = false): FormDescriptor => ({
  type: 'text',
  name: 'licenceNumber',
  label: translate('licence_number', { count: 1 }),
  hide,
})
const nickname = (): FormDescriptor => ({ type: 'text', name: 'nickname', label: translate('nickname') })

const getFootballDescriptors = (options: Options): FormDescriptor[] => {
  const { positionOptions, isEditing, isOfficialPlayer, isRefereeAccount, loadingPositions } = options
  const sport = SportId.Football
  const groups = getSportGroupsBySport(sport, isRefereeAccount).filter((id) => !isSubstitutePositionGroup(id))
  return [
    {
      type: 'select',
      name: 'positionGroupId',
      label: translate('position'),
      required: true,
      props: { options: groups.map((id) => ({ value: id, label: translateSportPositionGroup(sport, id) })) },
    },
    {
      type: 'select',
      name: 'positions',
      label: translate('position_on_pitch'),
      hide: isRefereeAccount,
      props: {
        multiple: true,
        options: positionOptions,
        getSectionTitle: (groupId: string) => translateSportPositionGroup(sport, groupId),
        isLoading: loadingPositions.isLoading,
        loadingError: loadingPositions.hasFailed,
        loadingErrorRetry: loadingPositions.onRetry,
      },
    },
    previousClub(),
    {
      type: 'select',
      name: 'preferredFoot',
      label: translate('preferred_foot'),
      props: {
        options: [PlayerPreferredFoot.Left, PlayerPreferredFoot.Right].map((value) => ({
          value,
          label: translateLaterality(value, sport),
        })),
      },
    },
    licenceNumber(!isEditing || isOfficialPlayer),
    nickname(),
    { type: 'text', name: 'transferredClub', label: translate('player.wizard.transferred_club') },
  ]
}

const getOmnisportDescriptors = (): FormDescriptor[] => [
  previousClub(),
  {
    type: 'select',
    name: 'laterality',
    label: translate('preferred_laterality'),
    props: {
      options: Object.values(PlayerLaterality).map((value) => ({
        value,
        label: translateLaterality(value, SportId.Omnisports),
      })),
    },
  },
  licenceNumber(),
  nickname(),
]

/** What the player does in the sport. */
export const getSportiveDescriptors = (sport: SportId | null, options: Options) =>
  sport === SportId.Football ? getFootballDescriptors(options) : getOmnisportDescriptors()
