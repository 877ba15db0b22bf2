/*
 * Lays out shortcuts as a grid of pressable cards. `Shortcuts` adds the section heading and draws
 * nothing when the list is missing, empty or wholly hidden; it hands the unfiltered list to
 * `ShortcutButtons`, which drops the hidden entries itself and so can be used alone.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { ColoredIcon } from './Button'
import { Card } from './Card'
import { Grid } from './Grid'
import { Heading } from './Heading'
import { IconBadge } from './IconBadge'
import { Typography } from './Typography'

export type Shortcut = {
  /**
   * Also the React key of the card, so titles must differ within one list.
   */
  title: string
  subtitle?: string | null
  /**
   * An empty or missing icon leaves out the whole badge, and `color` then has no effect.
   */
  icon?: string | ColoredIcon | null
  /** The tile behind the icon. */
  color?: string | null
  onPress?: () => void
  hidden?: boolean
}

/** Leads from the first tab of a page to the others. */
export const Shortcuts = ({ shortcuts }: { shortcuts?: Shortcut[] | null }) =>
  shortcuts?.some(({ hidden }) => !hidden) ? (
    <View style={styles.section}>
      <Heading marginBottom={THEME_SPACING}>{translate('shortcuts')}</Heading>
      <ShortcutButtons items={shortcuts} />
    </View>
  ) : null

export const ShortcutButtons = ({ items }: { items: Shortcut[] }) => (
  <Grid container spacing={gap} style={styles.grid}>
    {items
      .filter(({ hidden }) => !hidden)
      .map((item) => (
        <Grid key={item.title} item xs={12} sm={6} md={4} lg={3}>
          <ShortcutButton item={item} />
        </Grid>
      ))}
  </Grid>
)

/**
 * The card gets a handler even if the shortcut has no `onPress`; pressing it then does nothing.
 * The press event isn't passed on.
 */
export const ShortcutButton = ({ item: { title, subtitle, icon, color, onPress } }: { item: Shortcut }) => (
  <Card onPress={() => onPress?.()} style={styles.card}>
    {icon && <IconBadge icon={icon} color={color} style={styles.badge} />}
    <Typography textAlign="center" numberOfLines={2}>
      {title}
    </Typography>
    {subtitle ? (
      <Typography sub textAlign="center" numberOfLines={1}>
        {subtitle}
      </Typography>
    ) : null}
  </Card>
)

/**
 * Stands below the components that use it, which works because they read it when they render,
 * after the module has loaded.
 */
const gap = 6

const styles = StyleSheet.create({
  section: { marginTop: THEME_SPACING, marginBottom: THEME_SPACING_2 },
  grid: { justifyContent: 'center' },
  card: { flex: 1, alignItems: 'center' },
  badge: { marginBottom: THEME_SPACING },
})
