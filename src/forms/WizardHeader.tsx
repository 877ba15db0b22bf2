import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Heading } from '#/ui/components/Heading'
import { IconButton } from '#/ui/components/IconButton'
import { finishTyping } from './pendingTyping'
import { useAfterRender } from './useAfterRender'
import { WizardContext } from './WizardContext'
import { retrieveHorizontalPaddingInWizard } from './WizardFooter'

export const WizardHeader = () => {
  const wizard = useContext(WizardContext)
  const { visiblePanels, activePanelIndex, validationPanelMap, isLoading = false, onLeave } = wizard
  const { title, renderTitle, renderAction, allowDoneHeader, disabledDone } = visiblePanels[activePanelIndex] ?? {}
  const done = useAfterRender(() => wizard.onDone?.(activePanelIndex))
  const check = () => {
    finishTyping()
    if (!validationPanelMap[activePanelIndex]?.()) done()
  }
  return (
    <View style={styles.header}>
      <View style={styles.side}>
        <IconButton
          iconName="close"
          variant="ghost"
          disabled={isLoading}
          onPress={() => onLeave?.()}
          accessibilityLabel={translate('close')}
        />
      </View>
      <View style={styles.title}>
        {renderTitle?.() || (
          <Heading textAlign="center" numberOfLines={2}>
            {title}
          </Heading>
        )}
      </View>
      <View style={styles.side}>
        {allowDoneHeader && !disabledDone ? (
          <IconButton
            iconName="check"
            variant="ghost"
            disabled={isLoading}
            onPress={check}
            accessibilityLabel={translate('done')}
          />
        ) : (
          renderAction?.()
        )}
      </View>
    </View>
  )
}

const sideWidth = 50

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    paddingHorizontal: retrieveHorizontalPaddingInWizard(),
  },
  /** As wide when empty, which keeps the title in the middle. */
  side: { width: sideWidth, alignItems: 'center' },
  title: { flex: 1 },
})
