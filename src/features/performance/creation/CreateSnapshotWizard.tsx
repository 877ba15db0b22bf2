/*
 * Lays out report creation as three panels: the template and title, the players, and a summary.
 * The store decides when a panel lets the user go on, and each panel's content reads that same
 * store, so nothing is passed to the panels as props. While the store is loading or saving, the
 * whole view and its buttons are disabled.
 */
import { Wizard } from '#/forms/Wizard'
import type { WizardPanel } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useCreateSnapshot } from './CreateSnapshotContext'
import { CreateSnapshotInfoPanel } from './CreateSnapshotInfoPanel'
import { CreateSnapshotPlayersPanel } from './CreateSnapshotPlayersPanel'
import { CreateSnapshotRecapPanel } from './CreateSnapshotRecapPanel'

/**
 * A blocked panel holds back the next button and the done button of the header, but disabledDone
 * and disabledPrevious follow isBusy alone, so a user can still go back from an incomplete panel.
 */
const createPanel = (id: string, textKey: string, isBlocked: boolean, isBusy: boolean): WizardPanel => ({
  id,
  title: translate(textKey),
  allowDoneHeader: !isBlocked && !isBusy,
  disabledNext: isBlocked || isBusy,
  disabledPrevious: isBusy,
  disabledDone: isBusy,
})

/** Chooses the template and the players of a report. */
export const CreateSnapshotWizard = () => {
  // The selector turns the store into plain booleans. An empty map and a map of only false values
  // both mean that no player is chosen, so the players panel stays blocked until one value is
  // true.
  const { isReady, hasPlayers, isBusy, onDone, onLeave } = useCreateSnapshot(
    ({ formData, visibleUsersMap, loadingMap, ...store }) => ({
      isReady: Boolean(formData.title && formData.dashboardId),
      hasPlayers: Object.values(visibleUsersMap).some(Boolean),
      isBusy: Boolean(loadingMap.onInit || loadingMap.onDone),
      onDone: store.onDone,
      onLeave: store.onLeave,
    }),
  )
  return (
    <ViewWrapper disabledSafeArea disabledPadding isViewDisabled={isBusy}>
      <Wizard
        onDone={() => onDone()}
        onLeave={onLeave}
        panels={[
          {
            ...createPanel('informations', 'informations', !isReady, isBusy),
            hasPaperBackground: true,
            children: <CreateSnapshotInfoPanel />,
          },
          { ...createPanel('players', 'players', !hasPlayers, isBusy), children: <CreateSnapshotPlayersPanel /> },
          { ...createPanel('recap', 'summary', false, isBusy), children: <CreateSnapshotRecapPanel /> },
        ]}
      />
    </ViewWrapper>
  )
}
