/*
 * Mounts the pickers of a dashboard page side by side and hands each its own request, so the
 * fields of the store decide what is open and no picker knows of another. Answers leave in two
 * ways: as a message to the page, or, for linked entities and questionnaires, through a callback
 * that leads elsewhere in the app.
 */
import type { WebViewMessage } from '#/api/webViewMessages'
import { useSdk } from '#/session/SdkContext'
import type { PageLinks } from '../PerfbiDashboardView'
import type { PageRequests } from '../pageRequests'
import { PerfbiDashboardDatePicker } from './PerfbiDashboardDatePicker'
import { PerfbiDashboardReportsPicker } from './PerfbiDashboardReportsPicker'
import { PerfbiDashboardSelectPlayers } from './PerfbiDashboardSelectPlayers'
import { PerfbiDashboardSnapshotEntities } from './PerfbiDashboardSnapshotEntities'
import { PerfbiDashboardSnapshotStatusPicker } from './PerfbiDashboardSnapshotStatusPicker'
import { PerfbiDashboardSort } from './PerfbiDashboardSort'
import { PerfbiDashboardStatusPicker } from './PerfbiDashboardStatusPicker'
import { PerfbiQuestionnairePhasePicker } from './PerfbiQuestionnairePhasePicker'
import { WebViewGenericBooleans } from './WebViewGenericBooleans'
import { WebViewGenericSelect, WebViewGenericSelectMultiple } from './WebViewGenericSelect'

/**
 * The requests come in under the same names as in the store's state.
 */
type Props = PageRequests &
  Pick<PageLinks, 'onGoToQuestionnaireAnswering' | 'onPressEntityLinked'> & {
    /**
     * Names the report whose status can be changed; without it that picker stays shut.
     */
    snapshotId?: string | null
    /**
     * Read by the date picker alone.
     */
    isScouting: boolean
    onSendMessageToWebView: (message: WebViewMessage) => void
    /**
     * Shared by all the pickers, so it isn't told which of them was closed.
     */
    onClose: () => void
  }

/** What the page lets the app ask. */
export const PagePickers = ({ onSendMessageToWebView, onClose, ...props }: Props) => {
  // Needed by the player picker to name its position groups.
  const { sportId } = useSdk()
  // For the pickers that answer by message. The two that lead elsewhere take onClose alone,
  // together with their own callback. The reports picker also needs hideEmpty, or its sheet would
  // open while nothing is asked.
  const common = { onSendMessageToWebView, onClose }
  return (
    <>
      <WebViewGenericSelect data={props.selectData} {...common} />
      <WebViewGenericSelectMultiple data={props.selectMultipleData} {...common} />
      <WebViewGenericBooleans data={props.booleanData} {...common} />
      <PerfbiDashboardDatePicker data={props.datePickerData} isScouting={props.isScouting} {...common} />
      <PerfbiDashboardSelectPlayers data={props.selectPlayersData} sportId={sportId} {...common} />
      <PerfbiDashboardSort data={props.sortData} {...common} />
      <PerfbiDashboardReportsPicker hideEmpty reportOptions={props.reportOptions} {...common} />
      <PerfbiDashboardStatusPicker data={props.selectStatusData} {...common} />
      <PerfbiDashboardSnapshotEntities
        data={props.linkedEntities}
        onClose={onClose}
        onPressEntityLinked={props.onPressEntityLinked}
      />
      <PerfbiDashboardSnapshotStatusPicker
        data={props.selectDashboardStatusData}
        snapshotId={props.snapshotId}
        {...common}
      />
      <PerfbiQuestionnairePhasePicker
        data={props.questionnaireAnsweringData}
        onClose={onClose}
        onGoToQuestionnaireAnswering={props.onGoToQuestionnaireAnswering}
      />
    </>
  )
}
