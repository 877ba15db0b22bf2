/*
 * Shows a failed widget in the small form of the error view.
 */
import { translate } from '#/i18n/toolkit'
import { ErrorComponent, type ErrorComponentProps } from '#/navigation/views/ErrorComponent'

export type WidgetErrorProps = Omit<ErrorComponentProps, 'isSmall'> & { widgetName?: string }

/**
 * A message that isn't empty wins, then the text with the widget's name; with neither,
 * ErrorComponent gets undefined.
 */
export const WidgetError = ({ widgetName, message, ...props }: WidgetErrorProps) => (
  <ErrorComponent
    {...props}
    isSmall
    message={message || (widgetName ? translate('dashboard.widget_load_error', { widget: widgetName }) : undefined)}
  />
)
