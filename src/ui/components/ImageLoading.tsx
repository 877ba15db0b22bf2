/*
 * Shows the platform's small activity indicator in the given colour.
 */
import { ActivityIndicator } from 'react-native'

export const ImageLoading = ({ color }: { color?: string }) => <ActivityIndicator size="small" color={color} />
