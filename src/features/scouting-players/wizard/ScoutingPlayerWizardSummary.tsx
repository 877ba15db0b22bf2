/*
 * Reports how saving goes, with one row for creating the player and one for joining the squad. The
 * progress of both rows is read from the store under the action's name; the component starts no
 * saving by itself. Once one of the two has failed, buttons offer to run onDone again or to leave.
 */
import { StyleSheet, View } from 'react-native'
import { translatePlayer } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import { usePlayerWizard } from './ScoutingPlayerWizardContext'

/** What saving does, step by step, and how far it is. */
export const ScoutingPlayerWizardSummary = () => {
  const { player, team, successMap, loadingMap, errorMap, onDone, onLeave } = usePlayerWizard((wizard) => ({
    player: wizard.editablePlayerInfos,
    team: wizard.selectedTeam,
    successMap: wizard.successMap,
    loadingMap: wizard.loadingMap,
    errorMap: wizard.errorMap,
    onDone: wizard.onDone,
    onLeave: wizard.onLeave,
  }))
  // The keys must be the action names of the store config. Success comes from the successMap in
  // the wizard's state, which stays set between tries, while loading and error come from the maps
  // of useLocalStore.
  const getProgress = (action: 'onCreatePlayer' | 'onAssociatePlayerToTeam') => ({
    isLoading: loadingMap[action],
    hasError: Boolean(errorMap[action]),
    hasSucceeded: successMap[action],
  })
  // Without a team the second row carries no progress and keeps its plain icon. The retry calls
  // onDone, which skips the steps already marked in successMap, so a created player is not created
  // twice.
  return (
    <View style={styles.steps}>
      <Step
        icon="account-circle-outline"
        title={translateScouting('player.summary.player_creation')}
        subtitle={translatePlayer(player)}
        {...getProgress('onCreatePlayer')}
      />
      {team ? (
        <Step
          icon="link-plus"
          title={translateScouting('player.summary.team_player_association')}
          {...getProgress('onAssociatePlayerToTeam')}
        />
      ) : (
        <Step icon="link-off" title={translateScouting('player.summary.no_team_association')} />
      )}
      {Boolean(errorMap.onCreatePlayer || errorMap.onAssociatePlayerToTeam) && (
        <>
          <Button variant="outlined" onPress={() => onDone()}>
            {translateScouting('player.summary.retry_saving')}
          </Button>
          <Button variant="ghost" onPress={onLeave}>
            {translateScouting('player.summary.leave_without_retry')}
          </Button>
        </>
      )}
    </View>
  )
}

type StepProps = {
  icon: string
  title: string
  subtitle?: string
  isLoading?: boolean
  hasError?: boolean
  hasSucceeded?: boolean
}

const Step = ({ icon, title, subtitle, isLoading, hasError, hasSucceeded }: StepProps) => {
  // The order matters: loading hides an error that is still set, and success outranks an error.
  // With none of the three set, the step's own icon stays.
  const renderSign = () => {
    if (isLoading) return <Spinner size="small" />
    if (hasSucceeded) return <Icon name="check-circle" color={kvColor.green.main} />
    return hasError ? <Icon name="sync-alert" color={kvColor.red.main} /> : <Icon name={icon} />
  }
  return (
    <View style={styles.step}>
      {renderSign()}
      <View style={FLEX1}>
        <Typography bold>{title}</Typography>
        {subtitle ? <Typography>{subtitle}</Typography> : null}
        {hasError && !isLoading && <Typography color={kvColor.red.main}>{translate('e_saving')}</Typography>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  steps: { padding: THEME_SPACING_4, gap: THEME_SPACING_4 },
  step: { ...CENTER_ROW, gap: THEME_SPACING_4 },
})
