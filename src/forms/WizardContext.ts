import { createContext, type ReactNode } from 'react'
import type { BoundActions } from '#/store/useLocalStore'

/** One step of a wizard. */
export type WizardPanel = {
  id: string
  title?: string | null
  /** In place of `title`. */
  renderTitle?: () => ReactNode
  children?: ReactNode
  /** Left out of the wizard. */
  hidden?: boolean
  hideFooter?: boolean
  /** In place of the default footer. */
  renderFooter?: () => ReactNode
  /** In the header's right corner while the check button isn't there. */
  renderAction?: () => ReactNode
  /** "done" in the header. */
  allowDoneHeader?: boolean
  /** "done" in the footer before the last panel too. */
  allowDoneFooter?: boolean
  disabledDone?: boolean
  disabledNext?: boolean
  disabledPrevious?: boolean
  hasPaperBackground?: boolean
}

/** True when the panel has errors and must not be left forward. */
export type WizardValidator = () => boolean | undefined

export type WizardProps = {
  panels: readonly WizardPanel[]
  onDone?: (panelIndex?: number) => void
  onLeave?: () => void
  /** In place of the wizard's own question before entered data is left behind. */
  onAskToLeave?: () => void
  isLoading?: boolean
  /** What loads is only read: the wizard can be left meanwhile. */
  isLeavable?: boolean
  /** Other screens may be opened above while it saves: it leaves by `useCloseScreen`. For saves that take minutes. */
  closesOnlyItself?: boolean
  defaultActivePanelId?: string | null
  /** A new value moves the wizard to that panel. */
  activePanelId?: string | null
}

export type WizardState = {
  visiblePanels: readonly WizardPanel[]
  activePanelIndex: number
  /** By the position of the panel among the visible ones. */
  validationPanelMap: Readonly<Record<number, WizardValidator | undefined>>
  currentPanel?: WizardPanel
}

export type WizardActions = {
  onSetActivePanelIndex: (panelIndex: number) => void
  onSetPanelValidatior: (panelIndex: number, validator: WizardValidator) => void
  onNext: () => void
  onPrevious: () => void
}

export type WizardContextValue = WizardProps &
  WizardState &
  BoundActions<WizardActions> & {
    /** The phone still prepares a picked file, which a save would leave out. */
    isPicking?: boolean
  }

const nothing = async () => undefined

export const WizardContext = createContext<WizardContextValue>({
  panels: [],
  visiblePanels: [],
  activePanelIndex: 0,
  validationPanelMap: {},
  onSetActivePanelIndex: nothing,
  onSetPanelValidatior: nothing,
  onNext: nothing,
  onPrevious: nothing,
})
