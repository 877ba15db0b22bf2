/*
 * Draws the tools of getRichTextTools as groups of buttons and opens the sheets for size,
 * alignment, colours and stickers. A press sends the tool's message to the page or opens its
 * sheet. What is active isn't kept here but read from toolbarState, so a button changes its look
 * only when the owner passes a new state.
 */
import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SendMessageToWebView } from '#/api/webViewMessages'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { RichTextEditorSlideAlign } from './RichTextEditorSlideAlign'
import { RichTextEditorSlideColors } from './RichTextEditorSlideColors'
import { RichTextEditorSlideSizes } from './RichTextEditorSlideSizes'
import { RichTextEditorSlideSvgs } from './RichTextEditorSlideSvgs'
import { getRichTextTools, type RichTextSheet, type RichTextState, type RichTextTool } from './richTextTools'

type Props = {
  /** Null until the page has told it. */
  toolbarState: RichTextState | null
  isToolbarBottom: boolean
  onSendMessageToWebView: SendMessageToWebView
}

/** Formats the text in the page. */
export const ScoutingNoteEditorToolbar = ({ toolbarState, isToolbarBottom, onSendMessageToWebView }: Props) => {
  const { background, border } = useTheme()
  // One value serves the four sheets, so at most one is open at a time.
  const [openSheet, setOpenSheet] = useState<RichTextSheet | null>(null)
  // The tools of getRichTextTools have either a message or a sheet; one with both would send first
  // and then open.
  const press = ({ message, sheet }: RichTextTool) => {
    if (message) onSendMessageToWebView(message)
    if (sheet) setOpenSheet(sheet)
  }
  // The sheets stay mounted and differ in isOpen only. The name must be one that a tool carries,
  // or nothing opens the sheet.
  const getSheet = (sheet: RichTextSheet) => ({
    isOpen: openSheet === sheet,
    onClose: () => setOpenSheet(null),
    onSendMessageToWebView,
  })
  // A group's key is the icon of its first tool, so a group can't be empty and the first icons
  // must differ between groups.
  return (
    <>
      <Card
        disabledPadding
        backgroundColor={background.navigation}
        style={[styles.card, isToolbarBottom ? styles.below : styles.above]}
      >
        {getRichTextTools(toolbarState).map((group, place) => (
          <Fragment key={group[0].iconName}>
            {place > 0 && <View style={[styles.separator, { backgroundColor: border }]} />}
            {group.map((tool) => (
              <ToolbarBtn key={tool.iconName} tool={tool} onPress={() => press(tool)} />
            ))}
          </Fragment>
        ))}
      </Card>
      <RichTextEditorSlideSizes size={toolbarState?.size} {...getSheet('size')} />
      <RichTextEditorSlideAlign align={toolbarState?.align} {...getSheet('align')} />
      <RichTextEditorSlideColors
        color={toolbarState?.color ?? null}
        backgroundColor={toolbarState?.backgroundColor ?? null}
        {...getSheet('colors')}
      />
      <RichTextEditorSlideSvgs {...getSheet('stickers')} />
    </>
  )
}

/**
 * An active button is filled with primaryLight, and its icon takes a colour that contrasts with
 * that fill. Tools without an on and off state have isActive undefined and keep the default look.
 */
const ToolbarBtn = ({ tool: { iconName, label, isActive }, onPress }: { tool: RichTextTool; onPress: () => void }) => {
  const { primaryLight } = useTheme()
  return (
    <IconButton
      variant="ghost"
      isSmall
      iconSize={20}
      iconName={iconName}
      accessibilityLabel={label}
      iconColor={isActive ? getContrastColor(primaryLight) : undefined}
      buttonStyle={isActive && { backgroundColor: primaryLight }}
      isSelected={isActive}
      onPress={onPress}
    />
  )
}

/**
 * The corners at the screen's edge are square, and the margin of 2 lies on the side that faces the
 * page.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, padding: 4 },
  below: { marginTop: 2, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  above: { marginBottom: 2, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  separator: { width: 1, height: 20 },
})
