/*
 * Decides what the add button of the player list offers. canManageLicensees works out from
 * federation, sport and access rights whether officials can be added, and the menu is then built
 * from that answer and a second one for players.
 */
import { translate } from '#/i18n/toolkit'
import { Federation, SportId } from '#/model/enums'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { SpeedDialOption } from '#/ui/components/SpeedDial'

/**
 * The rights may be missing or null at several levels; the optional chain then ends in false.
 */
type PlayerAccess = { player?: Partial<Pick<AppConfiguration['player'], 'actions'>> | null }

/** The football federation lists whom it has licensed for the club. */
export const canManageLicensees = (
  federation: Federation | null | undefined,
  featureAccess: PlayerAccess | null | undefined,
  sportId: SportId | null,
) =>
  federation === Federation.Xrf &&
  sportId === SportId.Football &&
  Boolean(featureAccess?.player?.actions?.manage_licensees)

type Options = {
  canAddOfficial: boolean
  canAddPlayer: boolean
  onNavigateAddOfficial: () => void
  onNavigateAddPlayer: () => void
}

/**
 * An entry whose flag is false is left out rather than disabled, so with both false the result is
 * an empty array.
 */
export const getPlayersSpeedDialActions = (options: Options): SpeedDialOption[] => [
  ...(options.canAddOfficial
    ? [
        {
          id: 'add-official',
          iconName: 'shield-account',
          text: translate('player_add_official.title'),
          action: options.onNavigateAddOfficial,
        },
      ]
    : []),
  ...(options.canAddPlayer
    ? [
        {
          id: 'add-player',
          iconName: 'account-plus',
          text: translate('player.create_player'),
          action: options.onNavigateAddPlayer,
        },
      ]
    : []),
]
