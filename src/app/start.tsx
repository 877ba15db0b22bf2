/*
 * Prepares the splash screen and native screens, then registers the root component.
 */
import { registerRootComponent } from 'expo'
import { preventAutoHideAsync, setOptions } from 'expo-splash-screen'
import { enableScreens } from 'react-native-screens'
import { App } from './App'

// Asked for before the root is registered, so that the splash doesn't hide by itself; a refusal
// doesn't stop the start.
preventAutoHideAsync().catch(() => undefined)
setOptions({ fade: true, duration: 500 })
enableScreens()
registerRootComponent(App)
