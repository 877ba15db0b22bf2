/*
 * Lets the user choose which menu entries stand in the tab bar and in what order. The view splits
 * the configuration into bar and remaining entries, draws a row for each and answers a press by
 * building a whole new configuration, which goes to the context and comes back through the props.
 * No draft is kept here, so the lists follow whatever the context holds.
 */
import { type ReactNode, useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { type MenuConfigItem, MenuConfigurationContext } from '#/club/menu/MenuConfigurationContext'
import {
  changePositionMenuConfiguration,
  getMainMenuConfiguration,
  getSecondaryMenuConfiguration,
  isMultiGroupMenu,
  MENU_CONFIG_MAX,
  MENU_CONFIG_MIN,
  sortAndUpdateOrderMenuConfiguration,
  sortMenuConfiguration,
} from '#/club/menu/menuConfigurationRules'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Heading } from '#/ui/components/Heading'
import { removeOnce } from '#/ui/components/removeOnce'
import { Typography } from '#/ui/components/Typography'
import { MenuConfigurationItem } from './MenuConfigurationItem'

export { MENU_CONFIG_MAX, MENU_CONFIG_MIN }

/** Every change is saved at once; the tab bar shows it. */
export const MenuConfiguration = () => {
  const { menuConfiguration, onSetMenuConfiguration, onResetSortConfiguration } = useContext(MenuConfigurationContext)
  return (
    <MenuConfigurationView
      config={menuConfiguration}
      onConfigChange={onSetMenuConfiguration}
      onResetSortConfiguration={onResetSortConfiguration}
    />
  )
}

type ViewProps = {
  config: MenuConfigItem[] | null
  onConfigChange: (config: MenuConfigItem[]) => void
  onResetSortConfiguration: () => void
}

/**
 * Separated from the context so that any parent can hold the configuration, as the test does. Both
 * lists are taken from one sorted array, and changes are built from that whole array rather than
 * from one list, or the entries of the other list would be lost.
 */
export const MenuConfigurationView = ({ config, onConfigChange, onResetSortConfiguration }: ViewProps) => {
  // A configuration that is null counts as empty, and both sections then say that no menu is
  // available.
  const menu = sortMenuConfiguration(config ?? [])
  const main = getMainMenuConfiguration(menu)
  const secondary = getSecondaryMenuConfiguration(menu)

  // Only the entry with this id is copied with the new flag, and the result passes through the
  // menu rules before it is handed on. The wrapper is there for the second of two quick taps: the
  // pressed row leaves its list, and another one takes its place under the finger.
  const putInBar = (id: string, isBottomBar: boolean) =>
    removeOnce(() =>
      onConfigChange(
        sortAndUpdateOrderMenuConfiguration(menu.map((item) => (item.id === id ? { ...item, isBottomBar } : item))),
      ),
    )
  const rowProps = {
    displayGroup: isMultiGroupMenu(menu),
    onMoveUp: (id: string) => onConfigChange(changePositionMenuConfiguration(menu, id, 'up')),
    onMoveDown: (id: string) => onConfigChange(changePositionMenuConfiguration(menu, id, 'down')),
  }

  // The limits count the entries of the bar, for both lists. At the minimum no row can be taken
  // out, at the maximum none can be added: with a minimum of 3, for instance, three tabs block
  // removal and four allow it. A lone secondary entry gets no arrows, as it has no neighbour to
  // change places with.
  return (
    <View style={styles.lists}>
      <Section title="menu_configuration.main_menu" subtitle="menu_configuration.main_menu_subtitle">
        {main.map((item) => (
          <MenuConfigurationItem
            key={item.id}
            {...rowProps}
            item={item}
            isMainItem
            disabled={main.length <= MENU_CONFIG_MIN}
            disabledArrows={main.length <= MENU_CONFIG_MIN}
            onPress={(id) => putInBar(id, false)}
          />
        ))}
      </Section>
      <Section title="menu_configuration.secondary_menu" subtitle="menu_configuration.secondary_menu_subtitle">
        {secondary.map((item) => (
          <MenuConfigurationItem
            key={item.id}
            {...rowProps}
            item={item}
            disabled={main.length >= MENU_CONFIG_MAX}
            disabledArrows={secondary.length <= 1}
            onPress={(id) => putInBar(id, true)}
          />
        ))}
      </Section>
      <Button variant="outlined" borderRadius="full" onPress={() => onResetSortConfiguration()}>
        {translate('menu_configuration.reset_configuration')}
      </Button>
    </View>
  )
}

type SectionProps = { title: string; subtitle: string; children: ReactNode[] }

/**
 * Expects the mapped rows as its single child: the length of that array decides on the empty
 * notice. A second child beside it would make the length two even without rows, and the notice
 * would not appear.
 */
const Section = ({ title, subtitle, children }: SectionProps) => (
  <View style={styles.section}>
    <View>
      <Heading>{translate(title)}</Heading>
      <Typography color="sub">{translate(subtitle)}</Typography>
    </View>
    {children.length > 0 ? children : <EmptyComponent title={translate('menu_configuration.no_menu_available')} />}
  </View>
)

const styles = StyleSheet.create({
  lists: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 24, paddingBottom: 16 },
  section: { gap: 8 },
})
