/*
 * Draws the strip that tells in which folder an entry lies. It takes the chain of steps from the
 * outermost to the innermost, leaves out the first one and joins the titles of the rest; with no
 * steps it draws nothing.
 */
import { StyleSheet, View } from 'react-native'
import type { FolderStep } from '#/club/shortlists/shortlistTree'
import { translateScouting } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/** Where a shortlist or folder lies: a strip in the corner of its card. The deepest folders stay readable. */
export const ScoutingShortlistFolderItemParents = ({ parentFolders }: { parentFolders?: FolderStep[] | null }) => {
  // The hook has to stay above the early return, so that it runs on every render.
  const { background, disabled } = useTheme()
  if (!parentFolders?.length) return null
  // The first step stands for the root and is not named: steps Root, A, B give "A > B". Root alone
  // gives an empty path, which shows the home icon and the root label instead.
  const path = parentFolders.slice(1).map(({ title }) => title?.trim())
  return (
    <View style={[styles.strip, { backgroundColor: background.navigation }]}>
      {path.length === 0 && <Icon name="home" size={14} color={disabled} />}
      <Typography sub numberOfLines={1} ellipsizeMode="head" color={disabled} style={styles.path}>
        {path.length > 0 ? path.join(' > ') : translateScouting('shortlist.folders.root')}
      </Typography>
      {path.length > 0 && <Icon name="folder-multiple-outline" size={14} color={disabled} />}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    ...CENTER_ROW,
    alignSelf: 'flex-end',
    maxWidth: '100%',
    gap: THEME_SPACING,
    paddingHorizontal: THEME_SPACING_2,
    paddingVertical: 2,
    borderBottomLeftRadius: 8,
  },
  path: { flexShrink: 1 },
})
