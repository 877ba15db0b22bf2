/*
 * Shows one picked item with its logo, or buttons to search for or create one. The caller owns the
 * data: this view keeps no state and reports presses through its callbacks. Whether something is
 * picked depends on `name` alone.
 */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Image, type ImageProps } from '#/ui/components/Image'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  /** What was picked, by its name. */
  name: string | null
  logoUrl?: string | null
  /**
   * Spread last onto the image, so these fallbacks win over the props set before them.
   */
  logoProps: Pick<ImageProps, 'fallbackIcon' | 'fallbackImage'>
  isReadOnly: boolean
  emptyText: string
  searchText: string
  onSearch: () => void
  /** Absent for those who may not. */
  onCreate?: () => void
  onRemove: () => void
}

/** A team or competition of a game, or the ways to one. */
export const PickedEntity = (props: Props): ReactElement => {
  const { name, isReadOnly, onSearch, onCreate } = props
  // Compared with null on purpose: an empty name still means that something was picked.
  if (name !== null) {
    // Pressing the picked item opens the search again to replace it. Read-only mode disables that
    // press and leaves out the delete button.
    return (
      <View style={styles.row}>
        <Touchable disabled={isReadOnly} onPress={onSearch} style={[styles.row, styles.picked]}>
          <Image
            source={{ uri: props.logoUrl }}
            style={styles.logo}
            contentFit="contain"
            iconSize={logoSize}
            {...props.logoProps}
          />
          <Typography style={styles.name}>{name}</Typography>
        </Touchable>
        {!isReadOnly && <IconButton iconName="delete" variant="ghost" isSmall onPress={props.onRemove} />}
      </View>
    )
  }
  // Nothing is picked and nothing may be, so a plain text replaces the buttons.
  if (isReadOnly) return <Typography>{props.emptyText}</Typography>
  return (
    <View style={styles.row}>
      <Button borderRadius="full" startIconName="magnify" onPress={onSearch}>
        {props.searchText}
      </Button>
      {onCreate && <IconButton iconName="plus" variant="outlined" isSmall onPress={onCreate} />}
    </View>
  )
}

/**
 * Must stand before `styles`, which reads it while the module loads. The component reads it later,
 * when it renders.
 */
const logoSize = 20

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2 },
  picked: { flex: 1, minHeight: 32 },
  logo: { width: logoSize, height: logoSize },
  name: { flexShrink: 1 },
})
