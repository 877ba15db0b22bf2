/*
 * Builds the bottom tab bar from the menu configuration. The rules choose the entries, each
 * entry's id is looked up for its screen, and the first tab is chosen among the screens found.
 * Title, icon and badge follow from the entry, and what else the screen brings goes to the
 * navigator as options.
 */
import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { cloneElement, isValidElement, useContext } from 'react'
import { View } from 'react-native'
import { AdministrativeDocumentsContext } from '#/features/documents/AdministrativeDocumentsContext'
import { type MenuConfigItem, MenuConfigurationContext } from '#/features/settings/MenuConfigurationContext'
import { translateMenu } from '#/i18n/labels'
import { useAppContext } from '#/session/AppContext'
import { Icon } from '#/ui/components/Icon'
import { kvColor } from '#/ui/theme/kvColor'
import { type Badge, chooseBadge, chooseFirstTab, chooseTabEntries } from './tabBarRules'
import { getScreenPropsFromMenu } from './tabScreens'

const Tabs = createBottomTabNavigator()

// The bar is a little low for its labels and would cut them off.
const everyTab: BottomTabNavigationOptions = { headerTitleAlign: 'center', tabBarLabelStyle: { flexShrink: 0 } }

const iconSize = 20
const dotSize = 8
/**
 * The `Record` type makes the compiler ask for a colour whenever a kind of badge is added.
 */
const dotColors: Record<Badge, string> = { awaiting: '#d50000', new: kvColor.yellow.main }

export const TabBarRoot = () => {
  const { lockerModeEnabled, initialHomeTab } = useAppContext()
  const { menuConfiguration } = useContext(MenuConfigurationContext)
  const { consentsToSign } = useContext(AdministrativeDocumentsContext)

  // An entry without a screen becomes an empty list and so drops out; everything below can count
  // on `screen`.
  const tabs = chooseTabEntries(menuConfiguration, lockerModeEnabled).flatMap((entry) => {
    const screen = getScreenPropsFromMenu(entry.id)
    return screen ? [{ entry, screen }] : []
  })
  // React Navigation throws when a navigator has no screens, so an empty view takes its place.
  if (tabs.length === 0) return <View />

  // Only names that are really in the bar are offered. The navigator reads the initial route when
  // it mounts, so a later change of it doesn't move the user to another tab.
  const firstTab = chooseFirstTab(
    tabs.map(({ screen }) => screen.name),
    initialHomeTab,
  )
  return (
    <Tabs.Navigator initialRouteName={firstTab} screenOptions={everyTab}>
      {tabs.map(({ entry, screen: { name, component, ...header } }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={component}
          options={{
            ...header,
            title: translateMenu(entry.id),
            tabBarIcon: ({ color }) => <TabIcon icon={entry.icon} color={color} />,
            ...getDotOptions(chooseBadge(entry.id, menuConfiguration, consentsToSign.count)),
          }}
        />
      ))}
    </Tabs.Navigator>
  )
}

/**
 * An icon is either a name for `Icon` or a ready element, which is cloned to take the bar's colour
 * and the common size. Anything else draws nothing.
 */
const TabIcon = ({ icon, color }: { icon: MenuConfigItem['icon']; color: string }) => {
  if (typeof icon === 'string') return <Icon name={icon} size={iconSize} color={color} />
  return isValidElement<{ color?: string; size?: number }>(icon) ? cloneElement(icon, { color, size: iconSize }) : null
}

/**
 * Turns the bar's badge into a dot: 8 by 8 with a radius of 4 is a circle. `minWidth` and the
 * padding are set too, as the bar's own values would widen it.
 */
const getDotOptions = (badge: Badge | null): BottomTabNavigationOptions =>
  badge
    ? {
        tabBarBadge: '',
        tabBarBadgeStyle: {
          backgroundColor: dotColors[badge],
          width: dotSize,
          minWidth: dotSize,
          height: dotSize,
          borderRadius: dotSize / 2,
          paddingHorizontal: 0,
          left: 6,
          top: 6,
        },
      }
    : {}
