/*
 * Picks the colour of a menu entry from two theme colours by its group.
 */
import type { MenuConfigItem } from '#/club/menu/MenuConfigurationContext'
import { isMultiGroupMenu } from '#/club/menu/menuConfigurationRules'
import { MenuConfigMenuGroup } from '#/navigation/menu'
import type { Theme } from '#/ui/theme/generateTheme'

/** Tells scouting from the rest where the menu has both. */
export const getMenuColor = (
  { group }: MenuConfigItem,
  menu: MenuConfigItem[] | null,
  { primary, secondary }: Pick<Theme, 'primary' | 'secondary'>,
) => {
  // Undefined means no colour of its own: the component that receives it decides. The entry's
  // group plays no part then.
  if (!isMultiGroupMenu(menu)) return undefined
  return group === MenuConfigMenuGroup.Scouting ? secondary : primary
}
