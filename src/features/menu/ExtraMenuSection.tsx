/*
 * Renders a titled group of menu buttons from a list of ids, leaving out those the caller has
 * disabled. The order of ids is the order on screen, and a press hands the id back to the caller,
 * which decides what it opens.
 */
import { View } from 'react-native'
import { ProfileButton } from '#/club/menu/ProfileButton'
import { translate } from '#/i18n/toolkit'
import { Heading } from '#/ui/components/Heading'
import { describeExtraMenu, type ExtraMenuId } from './extraMenus'

type Props = {
  title: string
  ids: readonly ExtraMenuId[]
  /**
   * These entries vanish altogether, whereas disabled keeps the buttons and passes the flag to
   * each of them.
   */
  disabledMenuItems: readonly ExtraMenuId[]
  onPress: (id: ExtraMenuId) => void
  disabled?: boolean
}

export const ExtraMenuSection = ({ title, ids, disabledMenuItems, onPress, disabled }: Props) => (
  <View>
    <Heading fontSize="sm">{translate(title)}</Heading>
    {ids
      .filter((id) => !disabledMenuItems.includes(id))
      .map((id) => (
        <ProfileButton key={id} item={{ ...describeExtraMenu(id), disabled, onPress: () => onPress(id) }} />
      ))}
  </View>
)
