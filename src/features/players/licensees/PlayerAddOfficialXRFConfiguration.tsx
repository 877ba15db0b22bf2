/*
 * Renders the second panel of the wizard: a card for the team and the modules, and a card with one
 * row per chosen licensee. It holds no state of its own; values come from the store through props,
 * and each change goes straight back through the bound actions. The team decides which rows ask
 * for a position, since a licensee who is already in it gets a note instead of a select.
 */
import { StyleSheet, View } from 'react-native'
import type { LicensedPlayer } from '#/api/services/players'
import { Select } from '#/forms/Select'
import { translateModule, translateSportPositionGroup, translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { AclModule } from '#/model/enums'
import { getSportGroupsBySport, isSubstitutePositionGroup } from '#/model/positions'
import { useSdk } from '#/session/SdkContext'
import type { BoundActions } from '#/store/useLocalStore'
import { Card } from '#/ui/components/Card'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import type { LicenseesActions, LicenseesState } from './licenseesStore'

type Props = Pick<LicenseesState, 'playerModules' | 'selectedTeamId' | 'selectedModules' | 'playerPositions'> &
  Pick<BoundActions<LicenseesActions>, 'onTeamIdChange' | 'onModulesChange' | 'onPositionGroupChange'> & {
    /**
     * In the order of the licensee list. The rows are told apart by added.includes, which compares
     * objects by identity, so added must hold the very same objects as this list; with copies,
     * everybody would seem to be in the team already.
     */
    selected: LicensedPlayer[]
    /** Those whom the chosen team doesn't have yet. */
    added: LicensedPlayer[]
    /**
     * Locks the selects during a save, so that what is on screen stays what was sent.
     */
    isSaving: boolean
  }

/** Into which team the licensees come, what they may use, and where they play. */
export const PlayerAddOfficialXRFConfiguration = (props: Props) => {
  const { playerModules, selected, added, isSaving } = props
  const { teams, allTeamsPermissionsMap, sportId } = useSdk()
  // The groups that isSubstitutePositionGroup recognises are left out, so nobody can be given one
  // here. The options depend on the sport alone and are shared by the rows.
  const positionOptions = getSportGroupsBySport(sportId)
    .filter((groupId) => !isSubstitutePositionGroup(groupId))
    .map((groupId) => ({ value: groupId, label: translateSportPositionGroup(sportId, groupId) }))
  // A team is offered only if its permissions include the player module; one without an entry in
  // the map is skipped through the optional chaining. Clearing the team yields null, the store's
  // value for no team. The module select appears only when there is something to grant. A position
  // can be replaced but not cleared, since an empty choice is ignored; this keeps a licensee who
  // was complete from becoming incomplete again.
  return (
    <ScrollView contentContainerStyle={styles.panel}>
      <Card style={styles.card}>
        <Typography bold>{translate('player_add_official.team_and_modules')}</Typography>
        <Select
          isRequired
          label={translate('team')}
          options={teams
            .filter(({ teamId }) => allTeamsPermissionsMap[teamId]?.[AclModule.Player])
            .map(({ teamId, fullName }) => ({ value: teamId, label: fullName }))}
          value={props.selectedTeamId}
          onChange={(teamId) => props.onTeamIdChange(teamId ?? null)}
          isDisabled={isSaving}
        />
        {playerModules.length > 0 && (
          <Select
            multiple
            label={translate('player_add_official.player_modules')}
            options={playerModules.map((module) => ({ value: module, label: translateModule(module) }))}
            value={props.selectedModules}
            onChange={props.onModulesChange}
            isDisabled={isSaving}
          />
        )}
      </Card>
      <Card style={styles.card}>
        <Typography bold>{translate('player_add_official.players_position')}</Typography>
        {selected.map((licensee) =>
          added.includes(licensee) ? (
            <Select
              key={licensee.id}
              isRequired
              disabledClearable
              label={translateUserName(licensee)}
              options={positionOptions}
              value={props.playerPositions[licensee.id]}
              onChange={(groupId) => groupId && props.onPositionGroupChange(licensee.id, groupId)}
              isDisabled={isSaving}
            />
          ) : (
            <View key={licensee.id}>
              <Typography>{translateUserName(licensee)}</Typography>
              <Typography sub>{translate('player_add_official.player_already_in_team')}</Typography>
            </View>
          ),
        )}
      </Card>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  panel: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  card: { gap: THEME_SPACING_2 },
})
