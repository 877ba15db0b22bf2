import { registerRootComponent } from 'expo'
import { Text } from 'react-native'

const App = () => <Text>Club</Text>

registerRootComponent(App)
