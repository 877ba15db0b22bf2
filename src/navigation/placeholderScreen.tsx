/*
 * Hands out components that show the current route's name, the text they were made for and the
 * route's parameters as JSON, plus a back button when Navigation.getLastRoute() gives a route. The
 * components are kept by that text in a map that lives as long as the module, so equal texts share
 * one component.
 */
import { useRoute } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Heading } from '#/ui/components/Heading'
import { SafeArea } from '#/ui/components/SafeArea'
import { Typography } from '#/ui/components/Typography'
import { Navigation } from './Navigation'
import { ScreenWrapper } from './views/ScreenWrapper'

const placeholders = new Map<string, ComponentType>()

/** Stands in for a screen, or a part of one, that is not built yet: a search for its name lists what is left. */
export const placeholderScreen = <Props extends object = object>(component: string): ComponentType<Props> => {
  // React tells components apart by identity: a fresh function from each call would make it
  // unmount the screen and mount another. The cast is harmless, since the component ignores its
  // props and reads the route through the hook.
  const known = placeholders.get(component)
  if (known) return known as ComponentType<Props>
  const Placeholder = () => <PlaceholderView component={component} />
  placeholders.set(component, Placeholder)
  return Placeholder
}

const PlaceholderView = ({ component }: { component: string }) => {
  const { name, params } = useRoute()
  return (
    <ScreenWrapper>
      <SafeArea isFullScreen>
        <ScrollView contentContainerStyle={styles.content}>
          <Heading>{name}</Heading>
          <Typography color="sub">{component}</Typography>
          {params && <Typography>{JSON.stringify(params, null, 2)}</Typography>}
          {Navigation.getLastRoute() && (
            <Button variant="outlined" borderRadius="full" onPress={() => Navigation.onGoBack()}>
              {translate('go_back')}
            </Button>
          )}
        </ScrollView>
      </SafeArea>
    </ScreenWrapper>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
})
