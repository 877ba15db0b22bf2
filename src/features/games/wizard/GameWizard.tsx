import { StyleSheet, View } from 'react-native'
import { Wizard } from '#/forms/Wizard'
import type { WizardPanel } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { Spinner } from '#/ui/components/Spinner'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { GameInfoPanel } from './GameInfoPanel'
import { useGameWizard } from './GameWizardContext'

const getPanels = (): WizardPanel[] => [
  {
    id: 'informations',
    title: translate('informations'),
    hasPaperBackground: true,
    allowDoneHeader: true,
    children: <GameInfoPanel />,
  },
]

export const GameWizard = () => {
  const { isInitializing, isSaving, hasFailed, onInit, onDone, onLeave } = useGameWizard((store) => ({
    isInitializing: Boolean(store.loadingMap.onInit),
    isSaving: Boolean(store.loadingMap.onDone),
    hasFailed: Boolean(store.errorMap.onInit || store.errorMap.onRefresh),
    onInit: store.onInit,
    onDone: store.onDone,
    onLeave: store.onLeave,
  }))
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={isInitializing}
      showError={hasFailed}
      errorProps={{ message: translate('game.wizard.errors.get'), onReload: onInit, onExit: onLeave }}
      isViewDisabled={isSaving}
    >
      {isSaving && (
        <CenterView>
          <Spinner />
        </CenterView>
      )}
      {/* It stays in place: after a failure everything is as it was entered. */}
      <View style={isSaving ? styles.hidden : styles.shown}>
        <Wizard panels={getPanels()} isLoading={isSaving} onDone={() => onDone()} onLeave={onLeave} />
      </View>
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  shown: { flex: 1 },
  hidden: { display: 'none' },
})
