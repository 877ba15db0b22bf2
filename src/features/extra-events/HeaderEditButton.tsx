/*
 * Opens the wizard screen for the given event, with the label passed along in the route.
 */
import { Navigation } from '#/navigation/Navigation'
import { IconButton } from '#/ui/components/IconButton'

export const HeaderEditButton = ({ eventId, label }: { eventId: string; label: string }) => (
  <IconButton
    variant="ghost"
    iconName="pencil-outline"
    onPress={() => Navigation.onNavigate('ExtraEventCrud', { eventId, label })}
  />
)
