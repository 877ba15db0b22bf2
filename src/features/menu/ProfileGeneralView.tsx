/*
 * Lists the secondary menu entries as buttons under a title with a shortcut to the menu
 * configuration. The entries are derived from the configuration on each render, so a change there
 * shows without any state here. Pressing one hands its id to the caller, which does the
 * navigation.
 */
import { View } from 'react-native'
import type { MenuConfigItem } from '#/club/menu/MenuConfigurationContext'
import { getSecondaryMenuConfiguration } from '#/club/menu/menuConfigurationRules'
import { ProfileButton } from '#/club/menu/ProfileButton'
import { translateMenu, translateSubtitleMenu } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useTheme } from '#/ui/theme/useTheme'
import { getMenuColor } from './getMenuColor'
import { SectionTitle } from './SectionTitle'

type Props = {
  menuConfiguration: MenuConfigItem[] | null
  /**
   * Keyed by entry id. An id that is missing yields undefined, so a caller needs to list just the
   * menus that may have a dot.
   */
  dotsMap: Record<string, boolean>
  onNavigateMenu: (id: string) => void
  onNavigateMenuConfiguration: () => void
  disabled: boolean
}

/** The menu entries that aren't tabs. */
export const ProfileGeneralView = ({ menuConfiguration, dotsMap, disabled, ...on }: Props) => {
  const theme = useTheme()
  // The rule receives the configuration even while it is null, so this view has no loading state
  // of its own.
  const entries = getSecondaryMenuConfiguration(menuConfiguration)
  // With no entries the title goes too, and with it the cog that leads to the menu configuration.
  if (entries.length === 0) return null
  return (
    <View>
      <SectionTitle
        title={translate('profile.general')}
        iconName="cog"
        label={translate('menu_configuration.title')}
        disabled={disabled}
        onPress={on.onNavigateMenuConfiguration}
      />
      {entries.map((entry) => (
        <ProfileButton
          key={entry.id}
          item={{
            title: translateMenu(entry.id),
            subtitle: translateSubtitleMenu(entry.id),
            icon: entry.icon,
            color: getMenuColor(entry, menuConfiguration, theme),
            displayDot: dotsMap[entry.id],
            displayNew: Boolean(entry.newDate),
            disabled,
            // The id is bound here because the callback is shared by all entries.
            onPress: () => on.onNavigateMenu(entry.id),
          }}
        />
      ))}
    </View>
  )
}
