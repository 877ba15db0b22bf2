/*
 * Builds the bottom tabs from the menu configuration. Entries are chosen for the locker mode,
 * matched with their screens, and given a translated title, an icon and perhaps a dot. The bar's
 * height is computed here from the same line height and font limit that TabLabel uses, so those
 * have to change together.
 */
import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { cloneElement, isValidElement, useContext } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { getMenuFontSize } from '#/club/menu/getMenuFontSize'
import { type MenuConfigItem, MenuConfigurationContext } from '#/club/menu/MenuConfigurationContext'
import { translateMenu } from '#/i18n/labels'
import { type Badge, chooseBadge, chooseFirstTab, chooseTabEntries } from '#/navigation/tabBarRules'
import { renderScreenLayout } from '#/navigation/views/ScreenBoundary'
import { useAppContext } from '#/session/AppContext'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { useTheme } from '#/ui/theme/useTheme'
import { getScreenPropsFromMenu } from './tabScreens'

const Tabs = createBottomTabNavigator()

const iconSize = 20
const dotSize = 8
const iconRoom = 38
/**
 * Used both for the label's style and for the room reserved for it in the bar.
 */
const lineHeight = 12
/** With larger letters, the bar would take the screen's room. */
const largestFontScale = 1.5
const dotColors: Record<Badge, string> = { awaiting: '#d50000', new: kvColor.yellow.main }

export const TabBarRoot = () => {
  const { lockerModeEnabled, initialHomeTab } = useAppContext()
  const { menuConfiguration } = useContext(MenuConfigurationContext)
  const { consentsToSign } = useContext(AdministrativeDocumentsContext)

  const { bottom } = useSafeAreaInsets()
  const { fontScale } = useWindowDimensions()
  const { textSecondaryColor } = useTheme()

  // An entry without a matching screen is dropped here, so that each remaining tab has something
  // to render.
  const tabs = chooseTabEntries(menuConfiguration, lockerModeEnabled).flatMap((entry) => {
    const screen = getScreenPropsFromMenu(entry.id)
    return screen ? [{ entry, screen }] : []
  })
  // A navigator without any screen throws. This return has to stay below the hooks, which must run
  // in every render.
  if (tabs.length === 0) return <View />

  // A label may have two lines.
  const labelRoom = 2 * lineHeight * Math.min(Math.max(fontScale, 1), largestFontScale)
  // Chosen among the names that did get a screen, since dropped entries are no longer in the list.
  const firstTab = chooseFirstTab(
    tabs.map(({ screen }) => screen.name),
    initialHomeTab,
  )
  // With a font scale of 1.3 and a bottom inset of 34, the bar is 38 + 31.2 + 34 = 103.2 high. A
  // scale of 2 counts as 1.5 and gives 36 for the label, and one below 1 still gives 24.
  return (
    <Tabs.Navigator
      initialRouteName={firstTab}
      screenLayout={renderScreenLayout}
      screenOptions={{
        headerTitleAlign: 'center',
        tabBarStyle: { height: iconRoom + labelRoom + bottom },
        tabBarInactiveTintColor: textSecondaryColor,
        tabBarLabel: TabLabel,
      }}
    >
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

type LabelProps = { color: string; position: 'beside-icon' | 'below-icon'; children: string }

/** A word stays whole: what is too long for its tab is written smaller. */
const TabLabel = ({ color, position, children }: LabelProps) => {
  // A single word gets one line, so it shrinks instead of breaking. Three words get two lines, the
  // most that the bar has room for.
  const wordCount = children.split(' ').length
  return (
    <Typography
      fontSize={position === 'below-icon' ? getMenuFontSize(children) : 13}
      textAlign="center"
      numberOfLines={Math.min(wordCount, 2)}
      adjustsFontSizeToFit={0.7}
      maxFontSizeMultiplier={largestFontScale}
      color={color}
      style={position === 'below-icon' ? styles.below : styles.beside}
    >
      {children}
    </Typography>
  )
}

/**
 * The menu gives an icon as a name or as a finished element. An element is cloned, as only now are
 * the tab's colour and size known; anything else draws nothing.
 */
const TabIcon = ({ icon, color }: { icon: MenuConfigItem['icon']; color: string }) => {
  if (typeof icon === 'string') return <Icon name={icon} size={iconSize} color={color} />
  return isValidElement<{ color?: string; size?: number }>(icon) ? cloneElement(icon, { color, size: iconSize }) : null
}

/**
 * Restyles the navigator's badge into a dot: 8 by 8 with a radius of 4 is a circle. The minimum
 * width and padding are overridden too, as they would stretch it. Without a badge, the empty
 * object adds nothing to the tab's options.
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
          // From the icon's middle: on its upper right corner.
          left: '50%',
          marginLeft: 6,
          top: 6,
        },
      }
    : {}

const styles = StyleSheet.create({
  // Into the tab's padding, so that more words fit.
  below: { lineHeight, maxWidth: '112%', marginHorizontal: -4 },
  beside: { marginStart: 12 },
})
