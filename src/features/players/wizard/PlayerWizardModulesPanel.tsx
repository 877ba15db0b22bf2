/*
 * Lets the user choose modules per team, with one group of buttons for each team given. Loading
 * and failure come first, because choices make sense only when the present ones are known. Each
 * change is passed up with its team id, and the selection comes back through selectedModules.
 */
import { StyleSheet } from 'react-native'
import { SelectButtons } from '#/forms/SelectButtons'
import { useReportEdited } from '#/forms/useReportEdited'
import { translate } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { ScrollView } from '#/ui/components/ScrollView'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_4, VIEW_SPACING } from '#/ui/theme/spacing'
import type { PlayerWizardProps, PlayerWizardState } from './playerWizardStore'

/**
 * selectedModules is keyed by team id, and each entry is an object whose keys are the module
 * names; a team without an entry shows nothing selected.
 */
type Props = Pick<PlayerWizardState, 'moduleOptions' | 'selectedModules' | 'isEdited'> & {
  playerTeams: PlayerWizardProps['teamOptions']
  isLoading: boolean
  /** What the player may use so far isn't known, and a choice would replace it. */
  hasFailed: boolean
  onReload: () => void
  /**
   * The modules are those reported by the buttons of that one team; other teams aren't part of the
   * call.
   */
  onModuleChange: (teamId: string, modules: string[]) => void
}

/** What the player may use in each team. */
export const PlayerWizardModulesPanel = ({ moduleOptions, selectedModules, playerTeams, ...props }: Props) => {
  // Runs before the early returns, as a hook must, so the edited state is also reported while the
  // spinner or the error is shown.
  useReportEdited(props.isEdited)
  if (props.isLoading) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  // Tested after isLoading, so a retry shows the spinner again even if the earlier error is still
  // set.
  if (props.hasFailed) return <ErrorComponent onReload={props.onReload} style={styles.error} />
  return (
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
            onChange={(modules) => props.onModuleChange(value, modules)}
          />
        ))
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  panel: { padding: THEME_SPACING_4, gap: THEME_SPACING_4 },
  error: { margin: VIEW_SPACING },
})
