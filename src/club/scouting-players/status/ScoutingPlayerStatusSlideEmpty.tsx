/*
 * Explains an empty list of statuses and offers to load it again. The parent owns the loading and
 * its progress; nothing is fetched here.
 */
import { translate, translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'

type Props = {
  /**
   * Left out, the title is hidden.
   */
  title?: string
  canCreateStatus: boolean
  isLoadingStatuses: boolean
  onGetScoutingPlayerStatuses: () => void
  /**
   * Left out, there is no leave button; the picker sheet does so, having a close of its own.
   */
  onExit?: () => void
}

/** Tells why there is no status to choose. */
export const ScoutingPlayerStatusSlideEmpty = (props: Props) => {
  // Whoever may create statuses is told to do so, and others are sent to an administrator.
  const advice = props.canCreateStatus ? 'no_account_status_create' : 'no_account_status_ask_admin'
  const subTitle = [
    translateScouting('player_status.no_account_status_heading'),
    translateScouting(`player_status.${advice}`),
    '',
    translateScouting('player_status.no_account_status_retry'),
  ].join('\n')
  return (
    <EmptyComponent title={props.title} hideTitle={!props.title} subTitle={subTitle}>
      <Button
        variant="outlined"
        borderRadius="full"
        startIconName="sync-alert"
        loading={props.isLoadingStatuses}
        onPress={props.onGetScoutingPlayerStatuses}
      >
        {translate('resynch_my_data')}
      </Button>
      {props.onExit && (
        <Button borderRadius="full" onPress={props.onExit}>
          {translate('leave')}
        </Button>
      )}
    </EmptyComponent>
  )
}
