/*
 * Connects the wizard store to the generic wizard and its loading, error and saving states. The
 * first load and a refresh are treated alike, and a failure of either offers a reload or the exit.
 */
import { Wizard } from '#/forms/Wizard'
import type { WizardPanel } from '#/forms/WizardContext'
import { noOp } from '#/session/PreferenceManager'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useClubTeamWizard } from './ScoutingClubTeamWizardContext'

type Props = { panels: WizardPanel[]; onLeave: () => void }

/** The frame of the wizards for clubs and teams. It closes once everything is saved. */
export const ScoutingClubTeamWizard = ({ panels, onLeave }: Props) => {
  // Saving is kept apart from loading, because it disables the view and marks the wizard as busy.
  const { isLoading, isSaving, hasFailed, onRefresh, onDone } = useClubTeamWizard((store) => ({
    isLoading: Boolean(store.loadingMap.onInit || store.loadingMap.onRefresh),
    isSaving: Boolean(store.loadingMap.onDone),
    hasFailed: Boolean(store.errorMap.onInit || store.errorMap.onRefresh),
    onRefresh: store.onRefresh,
    onDone: store.onDone,
  }))
  // Only a successful save leaves the wizard. A rejected one ends in noOp, so the user stays on
  // the panels.
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={isLoading}
      showError={hasFailed}
      errorProps={{ onReload: () => onRefresh(), onExit: onLeave }}
      isViewDisabled={isSaving}
    >
      <Wizard panels={panels} isLoading={isSaving} onDone={() => onDone().then(onLeave, noOp)} onLeave={onLeave} />
    </ViewWrapper>
  )
}
