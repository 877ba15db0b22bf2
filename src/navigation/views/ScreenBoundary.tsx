import { Component, type ReactNode } from 'react'
import { Navigation } from '#/navigation/Navigation'
import { reportCrash } from '#/platform/crashReporting'
import { SafeArea } from '#/ui/components/SafeArea'
import { ErrorComponent } from './ErrorComponent'

type Props = {
  screenName: string
  /** A tab or a widget: what is around it stays, and with it the way out. */
  isPart?: boolean
  children: ReactNode
}

/** Keeps a fault in one screen, or in a part of it, from taking the rest with it. Only a class can catch one. */
export class ScreenBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  override componentDidCatch(error: unknown) {
    reportCrash(error, { screenName: this.props.screenName })
  }

  override render() {
    const { isPart, children } = this.props
    if (!this.state.hasFailed) return children
    const retry = () => this.setState({ hasFailed: false })
    if (isPart) return <ErrorComponent disabledNetworkError onReload={retry} />
    return (
      <SafeArea isFullScreen>
        <ErrorComponent
          disabledNetworkError
          onReload={retry}
          onExit={Navigation.getLastRoute() ? () => Navigation.onPop() : undefined}
        />
      </SafeArea>
    )
  }
}

type ScreenLayout = { route: { name: string }; children: ReactNode }

/** For a navigator: one around each of its screens. */
export const renderScreenLayout = ({ route, children }: ScreenLayout) => (
  <ScreenBoundary screenName={route.name}>{children}</ScreenBoundary>
)

export const renderTabLayout = ({ route, children }: ScreenLayout) => (
  <ScreenBoundary isPart screenName={route.name}>
    {children}
  </ScreenBoundary>
)
