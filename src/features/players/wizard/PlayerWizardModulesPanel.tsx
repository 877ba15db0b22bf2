import { StyleSheet } from 'react-native'
import { SelectButtons } from '#/forms/SelectButtons'
import { translate } from '#/i18n/toolkit'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import type { PlayerWizardProps, PlayerWizardState } from './playerWizardStore'

type Props = Pick<PlayerWizardState, 'moduleOptions' | 'selectedModules'> & {
  playerTeams: PlayerWizardProps['teamOptions']
  onModuleChange: (teamId: string, modules: string[]) => void
}

/** What the player may use in each team. */
export const PlayerWizardModulesPanel = ({ moduleOptions, selectedModules, playerTeams, onModuleChange }: Props) => (
  <ScrollView contentContainerStyle={styles.panel}>
    <Typography bold textAlign="center">
      {translate('modules.modules_info')}
    </Typography>
    {moduleOptions.length === 0 ? (
      <Typography textAlign="center">{translate('modules.no_module')}</Typography>
    ) : (
      playerTeams.map(({ value, label }) => (
        <SelectButtons
          key={value}
          multiple
          label={label}
          options={moduleOptions}
          value={Object.keys(selectedModules[value] ?? {})}
          onChange={(modules) => onModuleChange(value, modules)}
        />
      ))
    )}
  </ScrollView>
)

const styles = StyleSheet.create({ panel: { padding: THEME_SPACING_4, gap: THEME_SPACING_4 } })
