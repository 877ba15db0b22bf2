/*
 * Draws the event wizard, or what stands in for it while the store starts, after it failed, or
 * when there is no layout. The layouts for the current breakpoint become the panels, and each
 * panel renders its own part of the same form. Finishing and leaving are passed on to the store's
 * functions.
 */
import { Wizard } from '#/forms/Wizard'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { transformLayoutToWizardPanels } from '../eventActionForm'
import { GameEventForm } from './GameEventForm'
import { useGameEventsWizard } from './GameEventsWizardContext'

/** One panel for each part of the form that the sport lays out for the event type. */
export const GameEventsWizardView = () => {
  // A raw event in the store means that an existing one is being edited, which decides the title.
  // Only the loading and error of onInit replace the whole view; the general loading flag just
  // disables it.
  const wizard = useGameEventsWizard((store) => ({
    screenSize: store.screenSize,
    eventActionDescriptor: store.eventActionDescriptor,
    isEdition: Boolean(store.rawEvent),
    isInitializing: Boolean(store.loadingMap.onInit),
    hasFailed: Boolean(store.errorMap.onInit),
    loading: store.loading,
    onDone: store.onDone,
    onLeave: store.onLeave,
  }))
  const { loading, onLeave } = wizard
  // No layout for the event type leads to the empty message with a button to leave.
  const layouts = transformLayoutToWizardPanels(wizard.screenSize, wizard.eventActionDescriptor)
  const title = translate(wizard.isEdition ? 'game.edit_game_event' : 'game.add_game_event')

  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={wizard.isInitializing}
      showError={wizard.hasFailed}
      errorProps={{ message: translate('game.e_loading_event_definition'), onExit: onLeave }}
      isEmpty={!layouts}
      renderEmpty={
        <EmptyComponent hideTitle subTitle={translate('game.empty_event_definition')}>
          <Button borderRadius="full" buttonStyle={{ minWidth: 100 }} onPress={onLeave}>
            {translate('leave')}
          </Button>
        </EmptyComponent>
      }
      isViewDisabled={loading}
    >
      {layouts && (
        <Wizard
          panels={layouts.map((formLayout, index) => ({
            id: String(index),
            title,
            hasPaperBackground: true,
            children: <GameEventForm formLayout={formLayout} />,
          }))}
          isLoading={loading}
          onDone={() => wizard.onDone()}
          onLeave={onLeave}
        />
      )}
    </ViewWrapper>
  )
}
