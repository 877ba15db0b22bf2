import { Component, type ReactNode } from 'react'
import { Navigation } from '#/navigation/Navigation'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { reportCrash } from '#/platform/crashReporting'
import { SafeArea } from '#/ui/components/SafeArea'

type Props = { screenName: string; children: ReactNode }

/** Keeps a fault in one screen from closing the app. Only a class can catch one. */
export class ScreenBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  override componentDidCatch(error: unknown) {
    reportCrash(error, { screenName: this.props.screenName })
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children
    return (
      <SafeArea isFullScreen>
        <ErrorComponent
          disabledNetworkError
          onReload={() => this.setState({ hasFailed: false })}
          onExit={Navigation.getLastRoute() ? () => Navigation.onPop() : undefined}
        />
      </SafeArea>
    )
  }
}

/** For a navigator: one around each of its screens. */
export const renderScreenLayout = ({ route, children }: { route: { name: string }; children: ReactNode }) => (
  <ScreenBoundary screenName={route.name}>{children}</ScreenBoundary>
)
