/*
 * Frames one form as a wizard with a single panel. The outer view handles loading and failure,
 * with ways to retry or leave. While saving, it is disabled and the wizard shows that it is busy.
 */
import type { ReactNode } from 'react'
import { translate } from '#/i18n/toolkit'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import type { WizardFrameProps } from './EventWizardFrame'
import { Wizard } from './Wizard'

/**
 * `children` are the fields of the form. `onDone` is called without arguments, whatever the wizard
 * passes.
 */
type Props = WizardFrameProps & { children: ReactNode }

/** Creates or changes what fits one form. */
export const SinglePanelWizard = ({ isSaving, errorMessage, onRetry, onLeave, onDone, children, ...props }: Props) => (
  <ViewWrapper
    disabledPadding
    disabledSafeArea
    isLoading={props.isLoading}
    showError={props.hasFailed}
    errorProps={{ message: errorMessage, onReload: onRetry, onExit: onLeave }}
    isViewDisabled={isSaving}
  >
    <Wizard
      isLoading={isSaving}
      onDone={() => onDone()}
      onLeave={onLeave}
      panels={[
        {
          id: 'informations',
          title: translate('informations'),
          hasPaperBackground: true,
          allowDoneHeader: true,
          children,
        },
      ]}
    />
  </ViewWrapper>
)
