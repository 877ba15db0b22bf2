/*
 * Edits the filters of the player chooser in a sliding panel: only convened players, or players of
 * chosen teams. It holds no copy of the filters; each change passes a complete new object to
 * onChange, and the parent must hand it back for the panel to show it.
 */
import { StyleSheet, View } from 'react-native'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { useSdk } from '#/session/SdkContext'
import { Slide } from '#/ui/components/Slide'
import { Switch } from '#/ui/components/Switch'
import { THEME_SPACING_3 } from '#/ui/theme/spacing'
import type { CompositionFilters } from './pitchAvailablePlayers'

type Props = {
  isOpen: boolean
  filters: CompositionFilters
  /** Whose players may take part; the first choice is the game's own team. */
  gamePlayerTeamIds: string[]
  gameTeamId: string
  onChange: (filters: CompositionFilters) => void
  onClose: () => void
}

export const PitchAvailablePlayersFilters = ({ isOpen, filters, gamePlayerTeamIds, gameTeamId, ...props }: Props) => {
  const { teamsMap } = useSdk()
  const teams = gamePlayerTeamIds
    .flatMap((teamId) => {
      // A team that teamsMap doesn't know has no name to show, so the empty array makes flatMap
      // leave it out of the options.
      const team = teamsMap[teamId]
      return team ? { value: teamId, label: team.fullName } : []
    })
    .sort(compareLabels)
  const toggle = () => {
    // The two filters exclude each other. Switching to convened players empties teamIds, and
    // switching back starts from the game's own team alone, so teams picked earlier are not
    // restored.
    const onlyConvene = !filters.onlyConvene
    props.onChange({ onlyConvene, teamIds: onlyConvene ? [] : [gameTeamId] })
  }
  return (
    <Slide isOpen={isOpen} onClose={props.onClose} title={translate('filters')}>
      <View style={styles.body}>
        <Switch
          label={translate('game.only_convenee')}
          labelPosition="right"
          value={filters.onlyConvene}
          onPress={toggle}
        />
        {!filters.onlyConvene && (
          <Select
            multiple
            label={translate('teams')}
            options={teams}
            value={filters.teamIds}
            onChange={(teamIds) => props.onChange({ ...filters, teamIds })}
          />
        )}
      </View>
    </Slide>
  )
}

const styles = StyleSheet.create({ body: { gap: THEME_SPACING_3, padding: THEME_SPACING_3 } })
