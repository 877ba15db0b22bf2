/*
 * Fetches the app links and shows them with the support contacts, or placeholders while they load.
 * The links live in the parse context, so this component only starts the request and reads the
 * outcome.
 */
import { useLayoutEffect } from 'react'
import { StyleSheet } from 'react-native'
import { getSupportEmail, getSupportUrl } from '#/i18n/toolkit'
import { useParseContext } from '#/session/ParseContext'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Skeleton } from '#/ui/components/Skeleton'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { AboutView } from './AboutView'

/** Also for those who are signed out. */
export const About = () => {
  const { appLinks, onGeAppLinks, loadingMap } = useParseContext()
  // Without a connected user the email is asked for with a different flag, so signing in can
  // change the address shown.
  const { product, productVariant, connectedUserId } = useSdk()
  // Before the first display, or the old list would flash up.
  useLayoutEffect(() => {
    onGeAppLinks()
  }, [onGeAppLinks])

  if (loadingMap.onGeAppLinks) {
    return (
      <ViewWrapper>
        <Card style={styles.placeholders}>
          <Skeleton />
          <Skeleton />
          <Skeleton />
        </Card>
      </ViewWrapper>
    )
  }
  // Links that are not there yet count as an empty list, and the support contacts are still shown.
  return (
    <AboutView
      links={appLinks ?? []}
      supportEmail={getSupportEmail(product, productVariant, !connectedUserId)}
      supportUrl={getSupportUrl(product, productVariant)}
    />
  )
}

const styles = StyleSheet.create({ placeholders: { gap: 12 } })
