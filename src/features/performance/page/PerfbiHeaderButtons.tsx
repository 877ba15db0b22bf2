/*
 * Draws the header buttons of a dashboard page. Reloading goes through a question first, while a
 * download starts at once.
 */
import { translate } from '#/i18n/toolkit'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { alert } from '#/platform/alert'
import { IconButton } from '#/ui/components/IconButton'

/**
 * Without onDownload the button is left out, whereas disabledDownload keeps it in place but
 * inactive.
 */
type Props = { onReload: () => void; onDownload?: () => void; disabledDownload: boolean }

export const PerfbiHeaderButtons = ({ onReload, onDownload, disabledDownload }: Props) => {
  // The page is loaded afresh on a reload, so onReload runs only from the confirming button;
  // cancelling has no handler and changes nothing.
  const askToReload = () =>
    alert(
      translate('perfbi.reload_webview_title'),
      translate('perfbi.reload_webview_message'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('ok'), onPress: () => onReload() },
      ],
      { cancelable: true },
    )
  return (
    <NavigationHeaderWrapper numberMaxOfButtons={2}>
      <IconButton
        variant="ghost"
        iconName="reload"
        accessibilityLabel={translate('perfbi.reload_webview_title')}
        onPress={askToReload}
      />
      {onDownload && (
        <IconButton
          variant="ghost"
          iconName="file-download-outline"
          disabled={disabledDownload}
          onPress={() => onDownload()}
        />
      )}
    </NavigationHeaderWrapper>
  )
}
