/*
 * Offers an icon button that asks for confirmation before an event is deleted. For an event in a
 * series the question also contains two radio rows, and the chosen scope decides which of the two
 * callbacks the confirmation runs. The scope is kept here and not in the dialog, because the
 * content is built here and handed over as a finished element.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { PressArea } from '#/ui/components/PressArea'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { ConfirmationDialogButton } from './ConfirmationDialogButton'

export type DeleteRecurrentSessionProps = {
  type: CalendarEventTypes
  /** The event belongs to a series. */
  isRecurrent: boolean
  onDeleteOneSession: () => void
  /** Deletes the series from today on. */
  onDeleteFutureSession?: () => void
  isLoading?: boolean
}

/**
 * The values are also part of the translation keys, as in `delete_future_session`, so they can't
 * be renamed without the texts.
 */
type Scope = 'one' | 'future'

/**
 * The types whose texts come from the `session` keys; the others use the `event` keys.
 */
const sessionTypes: CalendarEventTypes[] = [CalendarEventTypes.Training, CalendarEventTypes.PlayerSession]

/** The delete button of an event's header. In a series it asks how far to go. */
export const DeleteRecurrentSession = ({
  type,
  isRecurrent,
  onDeleteOneSession,
  onDeleteFutureSession,
  isLoading,
}: DeleteRecurrentSessionProps) => {
  // Starts with the narrower choice, which also holds for a single event, where no rows are shown.
  // The state outlives the dialog, so opening it again shows the last choice.
  const [scope, setScope] = useState<Scope>('one')
  // For a training, `delete_validation` becomes `session.delete_validation`; for a type outside
  // the list it becomes `event.delete_validation`.
  const translateQuestion = (key: string) => translate(`${sessionTypes.includes(type) ? 'session' : 'event'}.${key}`)
  const renderScope = (value: Scope) => (
    <ScopeRow
      label={translateQuestion(`delete_${value}_session`)}
      isChosen={scope === value}
      onPress={() => setScope(value)}
    />
  )
  return (
    <ConfirmationDialogButton
      isIconButton
      iconName="delete-outline"
      title={translate('warning')}
      isLoading={isLoading}
      onConfirm={() => (scope === 'future' ? onDeleteFutureSession?.() : onDeleteOneSession())}
      renderContent={
        <View style={styles.content}>
          <Typography>{translateQuestion('delete_validation')}</Typography>
          {isRecurrent && (
            <>
              <Typography>{translateQuestion('delete_validation_recurrent')}</Typography>
              <View role="radiogroup">
                {renderScope('one')}
                {renderScope('future')}
              </View>
            </>
          )}
        </View>
      }
    />
  )
}

type ScopeRowProps = { label: string; isChosen: boolean; onPress: () => void }

/**
 * The choice shows in the shape of the icon and the underline as well as in the colour, and
 * `aria-checked` passes it on to screen readers.
 */
const ScopeRow = ({ label, isChosen, onPress }: ScopeRowProps) => {
  const { readable } = useTheme()
  return (
    <PressArea role="radio" aria-checked={isChosen} onPress={onPress} style={[CENTER_ROW, styles.scope]}>
      <Icon
        name={isChosen ? 'check-circle-outline' : 'circle-outline'}
        size="lg"
        color={isChosen ? readable.primary : undefined}
      />
      <Typography underline={isChosen} style={styles.label}>
        {label}
      </Typography>
    </PressArea>
  )
}

/**
 * `label` may shrink, so a long text wraps beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  content: { gap: VIEW_SPACING },
  scope: { gap: VIEW_SPACING, minHeight: 44 },
  label: { flexShrink: 1 },
})
