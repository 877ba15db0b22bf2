/*
 * Renders two header controls of a shortlist: a button that opens the slide about its sharing, and
 * a menu for how players are displayed. Whether the slide is open is local state, while the
 * display options come from the props, and a change to them goes back through one callback with
 * the option's key and its new value.
 */
import { useState } from 'react'
import { ScoutingPlayerListRepresentation } from '#/club/scouting-players/ScoutingPlayerListRepresentation'
import { openSharingEditor } from '#/club/sharing/openSharingEditor'
import type { Shortlist } from '#/club/shortlists/shortlistRecords'
import { translateScouting } from '#/i18n/toolkit'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { IconButton } from '#/ui/components/IconButton'
import { Switch } from '#/ui/components/Switch'
import { ScoutingShortlistListFoldersSharingSlide } from '../ScoutingShortlistListFoldersSharingSlide'
import type { ScoutingShortlistDisplay } from './shortlistStore'

type Props = {
  shortlist: Shortlist
  /**
   * Blocks both controls. The sharing button is also blocked as long as the shortlist has no
   * sharing.
   */
  disabled: boolean
  displayOptions: ScoutingShortlistDisplay
  onChangeDisplayOptions: (option: keyof ScoutingShortlistDisplay, value: boolean) => void
}

/** With whom the shortlist is shared, and how it looks. */
export const ScoutingShortlistOptions = ({ shortlist, disabled, displayOptions, onChangeDisplayOptions }: Props) => {
  // Kept outside the slide, which is mounted only when there is sharing to show; the slide gets
  // the setter so that it can close itself.
  const [isSharingOpen, setIsSharingOpen] = useState(false)
  const { id, sharing } = shortlist
  const { isDisplayDense, useNickname, highlightRow } = displayOptions
  return (
    <NavigationHeaderWrapper numberMaxOfButtons={2}>
      <IconButton
        variant="ghost"
        isSmall
        iconName="account-details-outline"
        accessibilityLabel={translateScouting('shortlist.shared_with')}
        disabled={disabled || !sharing}
        onPress={() => setIsSharingOpen(true)}
      />
      {sharing && (
        <ScoutingShortlistListFoldersSharingSlide
          sharing={sharing}
          showSharingModal={isSharingOpen}
          onSetShowSharingModal={setIsSharingOpen}
          onNavigateToManageSharing={() => openSharingEditor('shortlist', id)}
        />
      )}
      <ScoutingPlayerListRepresentation
        isSmall
        disabled={disabled}
        isDisplayDense={isDisplayDense}
        onChangeDisplayDense={(value) => onChangeDisplayOptions('isDisplayDense', value)}
        isDisplayNickname={useNickname}
        onChangeDisplayNickname={(value) => onChangeDisplayOptions('useNickname', value)}
        renderOtherFields={(close) =>
          isDisplayDense && (
            <Switch
              labelPosition="left"
              label={translateScouting('shortlist.highlight_full_player_row')}
              value={highlightRow}
              onPress={(value) => {
                // The switch exists only in the dense display. Leaving that display hides it but
                // does not reset highlightRow, because each call changes just the option it names.
                onChangeDisplayOptions('highlightRow', value)
                close()
              }}
              style={{ justifyContent: 'space-between', minHeight: 40 }}
            />
          )
        }
      />
    </NavigationHeaderWrapper>
  )
}
