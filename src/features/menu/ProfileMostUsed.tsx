/*
 * Renders a titled row of shortcut tiles for the menu entries used most, or nothing when the
 * selection comes back empty. chooseMostUsedMenus makes the selection from the menu and the
 * recorded uses on each render; the component keeps no state of its own. Presses leave through the
 * callbacks: a tile hands its entry's id to onNavigateMenu, and the delete icon beside the title
 * calls onDeleteMostUsedMenus.
 */
import { StyleSheet, View } from 'react-native'
import { getMenuFontSize } from '#/club/menu/getMenuFontSize'
import type { MenuConfigItem } from '#/club/menu/MenuConfigurationContext'
import { RedDot } from '#/club/menu/RedDot'
import { translateMenu } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { IconBadge } from '#/ui/components/IconBadge'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useBreakpoint } from '#/ui/components/useBreakpoint'
import { CARD_PADDING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getMenuColor } from './getMenuColor'
import { chooseMostUsedMenus, MAX_SHOWN, type MostUsedMenusPref } from './mostUsedMenus'
import { SectionTitle } from './SectionTitle'

type Props = {
  menuConfiguration: MenuConfigItem[] | null
  /** The entries behind which something waits. */
  dotsMap: Record<string, boolean>
  /**
   * Neither this component nor chooseMostUsedMenus looks at the age of the days, so whatever is
   * passed here counts in full.
   */
  mostUsedPref: MostUsedMenusPref
  onDeleteMostUsedMenus: () => void
  onNavigateMenu: (id: string) => void
  disabled?: boolean
}

const iconSize = 24
/** The tiles don't grow with the letters. */
const largestFontScale = 1.3

/** Shortcuts to the entries that are opened most. */
export const ProfileMostUsed = ({ menuConfiguration, dotsMap, mostUsedPref, disabled, ...on }: Props) => {
  const theme = useTheme()
  const isWide = ['lg', 'xl'].includes(useBreakpoint())
  // Narrow screens share the row equally through flex, wide ones give each tile a fixed 80 and
  // leave the rest of the row free.
  const slot = isWide ? styles.wideSlot : styles.slot
  const chosen = chooseMostUsedMenus(menuConfiguration, mostUsedPref)
  // The title and its delete button go too, as there would be nothing to show below them.
  if (chosen.length === 0) return null
  // With three entries chosen, 5 - 3 = 2 empty views follow, so a tile on a narrow screen still
  // takes a fifth of the row instead of a third. The length can't fall below zero, because the
  // selection is cut at MAX_SHOWN.
  const emptySlots = Array.from({ length: MAX_SHOWN - chosen.length }, (_, index) => index)
  return (
    <View>
      <SectionTitle
        title={translate('profile.most_used_menus')}
        iconName="delete"
        label={translate('delete')}
        disabled={disabled}
        onPress={on.onDeleteMostUsedMenus}
      />
      <View style={[styles.row, !isWide && styles.fullWidth]}>
        {chosen.map((item) => (
          <Touchable
            key={item.id}
            role="button"
            aria-disabled={disabled}
            disabled={disabled}
            onPress={() => on.onNavigateMenu(item.id)}
            style={[slot, styles.tile]}
          >
            <View>
              <IconBadge
                icon={item.icon}
                size={iconSize}
                color={getMenuColor(item, menuConfiguration, theme)}
                disabled={disabled}
                style={styles.badge}
              />
              {dotsMap[item.id] && <RedDot style={styles.dot} />}
            </View>
            <Typography
              fontSize={getMenuFontSize(translateMenu(item.id))}
              textAlign="center"
              numberOfLines={3}
              maxFontSizeMultiplier={largestFontScale}
              style={styles.name}
            >
              {translateMenu(item.id)}
            </Typography>
          </Touchable>
        ))}
        {emptySlots.map((index) => (
          <View key={index} style={slot} />
        ))}
      </View>
    </View>
  )
}

/**
 * The dot is placed against the view that wraps the badge, 4 beyond its top right corner; without
 * that wrapper it would move to the corner of the whole tile.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // Into the card's padding, so that longer words fit.
  fullWidth: { marginHorizontal: -CARD_PADDING },
  slot: { flex: 1 },
  wideSlot: { width: 80 },
  tile: { alignItems: 'center', gap: 4 },
  name: { lineHeight: 15 },
  badge: { padding: 8 },
  dot: { position: 'absolute', top: -4, right: -4 },
})
