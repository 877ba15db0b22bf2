/*
 * Shows the way out, the title and, where a panel allows it, a check button that finishes the
 * wizard early. That button keeps the footer's order: end the typing, ask the validator stored for
 * this position, then call onDone after the render. The header stays mounted from panel to panel,
 * which lets useNewStepAnnouncement compare positions and tell screen readers about a new step.
 */
import { useContext, useEffect, useEffectEvent, useRef } from 'react'
import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { focusHeading } from '#/platform/focusHeading'
import { Heading } from '#/ui/components/Heading'
import { IconButton } from '#/ui/components/IconButton'
import { SecondTapGuard } from '#/ui/components/SecondTapGuard'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { finishTyping } from './pendingTyping'
import { useAfterRender } from './useAfterRender'
import { WizardContext } from './WizardContext'
import { retrieveHorizontalPaddingInWizard } from './WizardFooter'

export const WizardHeader = () => {
  const wizard = useContext(WizardContext)
  const { visiblePanels, activePanelIndex, validationPanelMap, isLoading = false, isLeavable, onLeave } = wizard
  // The fallback covers a position without a panel, where destructuring would throw.
  const { title, renderTitle, renderAction, allowDoneHeader, disabledDone } = visiblePanels[activePanelIndex] ?? {}
  // The second of three panels, titled "Size", is told as "Size 2 / 3". One without a title is
  // told by its numbers.
  useNewStepAnnouncement(activePanelIndex, `${title ?? ''} ${activePanelIndex + 1} / ${visiblePanels.length}`)
  // Passes the position, which the footer doesn't, so the owner can tell at which step the
  // header's button was pressed.
  const done = useAfterRender(() => wizard.onDone?.(activePanelIndex))
  const check = () => {
    finishTyping()
    // A position without a validator counts as one without errors.
    if (!validationPanelMap[activePanelIndex]?.()) done()
  }
  // The check button's guard is keyed by position, so each step gets a fresh one. With
  // disabledDone the button isn't greyed out but makes way for renderAction.
  return (
    <View style={styles.header}>
      <View style={styles.side}>
        <IconButton
          iconName="close"
          variant="ghost"
          disabled={isLoading && !isLeavable}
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
          <SecondTapGuard key={activePanelIndex}>
            <IconButton
              iconName="check"
              variant="ghost"
              disabled={isLoading || wizard.isPicking}
              onPress={check}
              accessibilityLabel={translate('done')}
            />
          </SecondTapGuard>
        ) : (
          renderAction?.()
        )}
      </View>
    </View>
  )
}

/** The button that led to the step is gone with the step before. */
const useNewStepAnnouncement = (panelIndex: number, text: string) => {
  // Starts at the opening position, so the first panel shown isn't announced, while a move from 0
  // to 1 is.
  const told = useRef(panelIndex)
  // An effect event reads the newest text without depending on it: a title that changes within a
  // step isn't announced again.
  const tell = useEffectEvent(() => {
    if (told.current === panelIndex) return
    told.current = panelIndex
    AccessibilityInfo.announceForAccessibility(text)
    focusHeading()
  })
  useEffect(() => tell(), [panelIndex])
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
  // Two lines of it are higher than the buttons.
  title: { flex: 1, paddingVertical: THEME_SPACING },
})
