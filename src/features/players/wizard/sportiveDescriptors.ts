/*
 * Builds the field descriptors for the sporting part of the player form: one list for football,
 * another for the remaining sports. The exported function checks availability first, then picks
 * the list by sport. Both lists take their common fields from the small factories at the top, so
 * that name and label stay the same in each. Nothing is kept between calls: the positions and
 * their loading state come in with the options, and the order of the array is the order of the
 * descriptors handed back.
 */
import type { FormDescriptor } from '#/forms/FormDescriptor'
import { translateLaterality, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerLaterality, PlayerPreferredFoot, type Products, SportId } from '#/model/enums'
import { getSportGroupsBySport, isSubstitutePositionGroup } from '#/model/positions'
import { isPlayerWizardAvailable } from './playerForm'
import type { PlayerWizardState } from './playerWizardStore'

/** How the positions to choose from are getting on. */
export type LoadingErrorSelects = { loadingPositions: boolean; errorPositions: boolean; onRetryPositions: () => void }

/**
 * Read by the football list alone; the other list takes no options.
 */
type Options = Pick<PlayerWizardState, 'positionOptions'> & {
  editing: boolean
  isOfficialPlayer: boolean
  isRefereeAccount: boolean
  loadingErrorSelects: LoadingErrorSelects
}

const previousClub = (): FormDescriptor => ({
  type: 'text',
  name: 'previousClub',
  label: translate('player.wizard.previous_club'),
})
/**
 * Shown unless the caller asks otherwise: the omnisport list passes nothing, so the field stays
 * visible there.
 */
const licenceNumber = (hide = false): FormDescriptor => ({
  type: 'text',
  name: 'licenceNumber',
  label: translate('licence_number', { count: 1 }),
  hide,
})
const nickname = (): FormDescriptor => ({ type: 'text', name: 'nickname', label: translate('nickname') })

/**
 * The licence number appears only while editing a player who is not official. Editing true and
 * official false gives hide false; a new player gives hide true whatever the other flag says.
 */
const getProFootballPlayerWizardSportiveDescriptors = (options: Options): FormDescriptor[] => {
  const { positionOptions, editing, isOfficialPlayer, isRefereeAccount, loadingErrorSelects } = options
  const sport = SportId.Football
  // Substitute groups are taken out here, so they can't be picked as a player's main group.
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
        // Uses the same translation as the options of positionGroupId, so a group reads alike in
        // both selects.
        getSectionTitle: (groupId: string) => translateSportPositionGroup(sport, groupId),
        isLoading: loadingErrorSelects.loadingPositions,
        loadingError: loadingErrorSelects.errorPositions,
        loadingErrorRetry: loadingErrorSelects.onRetryPositions,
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
    licenceNumber(!editing || isOfficialPlayer),
    nickname(),
    { type: 'text', name: 'transferredClub', label: translate('player.wizard.transferred_club') },
  ]
}

const getProOmnisportWizardSportiveDescriptors = (): FormDescriptor[] => [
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
export const getPlayerWizardDescriptors = ({
  sport,
  product,
  ...options
}: Options & { sport: SportId | null; product: Products | null }): FormDescriptor[] => {
  // Has to come before the choice below, which would give the omnisport list to whatever is not
  // football, a null sport included.
  if (!isPlayerWizardAvailable(sport, product)) return []
  return sport === SportId.Football
    ? getProFootballPlayerWizardSportiveDescriptors(options)
    : getProOmnisportWizardSportiveDescriptors()
}
