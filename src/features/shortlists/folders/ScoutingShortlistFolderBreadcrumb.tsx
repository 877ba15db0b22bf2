/*
 * Shows the path to the open folder as a row of buttons, with a fixed home button before it. The
 * steps are worked out from the folder map and the current id on each render; pressing one only
 * reports the target to the caller, which then passes a new id.
 */
import { Fragment, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { type FolderMap, getShortlistFolderBreadcrumbs } from '#/club/shortlists/shortlistTree'
import { translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  folders: FolderMap
  currentFolderId: string | null
  /**
   * Null for both values means the top level, as the home button sends it.
   */
  onNavigateToFolder: (folderId: string | null, label: string | null) => void
}

/** The way back to the top. */
export const ScoutingShortlistFolderBreadcrumb = ({ folders, currentFolderId, onNavigateToFolder }: Props) => {
  const { border } = useTheme()
  // Used to jump to the end whenever the width of the steps changes, so that the innermost folder
  // is in view even when a long path doesn't fit. The home button lies outside the scrolled part
  // and stays visible.
  const line = useRef<ScrollView>(null)
  const steps = getShortlistFolderBreadcrumbs(folders, currentFolderId)
  // Without steps there is nothing to go back through, so no bar is shown.
  if (steps.length === 0) return null
  return (
    <View style={styles.row}>
      <IconButton
        variant="ghost"
        isSmall
        iconName="home"
        accessibilityLabel={translateScouting('shortlist.folders.root')}
        onPress={() => onNavigateToFolder(null, null)}
      />
      <View style={[styles.divider, { backgroundColor: border }]} />
      <ScrollView
        ref={line}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={CENTER_ROW}
        onContentSizeChange={() => line.current?.scrollToEnd({ animated: false })}
      >
        {steps.map(({ id, title }, index) => (
          <Fragment key={id}>
            {index > 0 && <Icon name="chevron-right" size={16} />}
            <Button
              isSmall
              variant={id === currentFolderId ? 'underline' : 'ghost'}
              onPress={() => onNavigateToFolder(id, title)}
            >
              {title}
            </Button>
          </Fragment>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, paddingHorizontal: VIEW_SPACING },
  divider: { width: 1, height: 15 },
})
