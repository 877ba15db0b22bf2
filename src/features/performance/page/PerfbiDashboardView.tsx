/*
 * Shows the dashboard page in a web view and exchanges messages with it. A message from the page
 * either asks for its context, which is answered at once, or goes to onHandleWindowMessageData,
 * which opens a picker, navigates, saves a file or changes the store. Pickers answer through send,
 * which posts to the page and closes them after a final choice. The header buttons are set from
 * here as well, because downloading needs the page's ref.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import {
  WindowMessageTypes as Messages,
  sendMessageToWebView,
  transformWebViewMessage,
  type WebViewMessage,
} from '#/api/webViewMessages'
import { PerfbiGenerateSnapshotButton } from '#/club/performance/PerfbiGenerateSnapshotButton'
import type { SnapshotLink } from '#/club/performance/PerfbiSnapshotContext'
import { onSaveOrShareFile } from '#/forms/saveOrShareFile'
import { translate } from '#/i18n/toolkit'
import type { QuestionnairePhase } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { type PageMessage, PageView, type PageViewHandle } from '#/platform/pageView'
import { useSdk } from '#/session/SdkContext'
import type { BoundActions } from '#/store/useLocalStore'
import { Spinner } from '#/ui/components/Spinner'
import { useSafeArea } from '#/ui/components/useSafeArea'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { PerfbiDashboardActions, PerfbiDashboardState } from './dashboardScreenStore'
import type { PerfbiDashboardScreenProps } from './PerfbiDashboard'
import { PerfbiHeaderButtons } from './PerfbiHeaderButtons'
import { computeDefaultUri } from './pageAddress'
import { renewToken } from './pageContext'
import type { PageRequests, QuestionnaireRequest, ReportOption } from './pageRequests'
import { PagePickers } from './pickers/PagePickers'
import { PerfbiDashboardReportsPicker } from './pickers/PerfbiDashboardReportsPicker'

/**
 * The phase is missing when the request lists none.
 */
export type AnswerQuestionnaire = (request: QuestionnaireRequest & { phase?: QuestionnairePhase }) => void

/** Where the page leads. A plain dashboard leads nowhere. */
export type PageLinks = {
  /**
   * Must keep its identity between renders, because the effect that sets the header depends on it.
   */
  setHeaderOptions: (options: NativeStackNavigationOptions) => void
  onGoBack: () => void
  onGoToPerbiDashboard?: (dashboardId: string, params: Partial<RouteParams['PerfbiDashboard']>) => void
  onGoToQuestionnaireAnswering?: AnswerQuestionnaire
  onPressEntityLinked?: (link: SnapshotLink) => void
}

type Props = PerfbiDashboardScreenProps &
  PerfbiDashboardState &
  BoundActions<PerfbiDashboardActions> & { isDark: boolean; localReportOptions: ReportOption[] }

/** The requests that open a picker with all that they hold. */
const pickers = {
  [Messages.openGenericSelect]: 'onSetSelectData',
  [Messages.openGenericSelectMultiple]: 'onSetSelectMultipleData',
  [Messages.openGenericSelectBool]: 'onSetBooleanData',
  [Messages.openPerfBiDateRangePicker]: 'onSetDatePickerData',
  [Messages.openPerfBiPlayerSelect]: 'onSetSelectPlayersData',
  [Messages.openPerfBiSortSelect]: 'onSetSortData',
  [Messages.openScoutingStatusSelect]: 'onSetSelectStatusData',
  [Messages.openGenericStatusSelect]: 'onSetSelectDashboardStatusData',
} as const satisfies { [type in WebViewMessage['type']]?: keyof PerfbiDashboardActions }

/** After these answers every picker closes. */
const closing: readonly string[] = [
  Messages.sendPerfBiDateRange,
  Messages.sendPerfBiSort,
  Messages.sendGenericSelectValue,
  Messages.sendGenericSelectMultipleValues,
  Messages.sendScoutingStatus,
  Messages.generatePerfBiReport,
  Messages.sendGenericStatus,
]

/**
 * The fields that messages may carry, for all types together. They are optional because the cast
 * checks nothing at run time, so each use below has a fallback or a test.
 */
type Told = {
  reports?: ReportOption[]
  links?: SnapshotLink[]
  dashboardId?: string
  params?: Partial<RouteParams['PerfbiDashboard']>
  content?: string
  filename?: string
  enabled?: boolean
}

/** Does what the page asks for. */
export const onHandleWindowMessageData = ({ type, data }: WebViewMessage, props: Omit<Props, keyof PageRequests>) => {
  // Picker requests share one path: the type gives the name of the action, and the action stores
  // the data. Missing data becomes null.
  if (type in pickers) {
    // The page sends to each picker what it takes.
    props[pickers[type as keyof typeof pickers]]((data ?? null) as never)
    return
  }
  // Lets the cases below read fields even when a message has no data.
  const told = (data ?? {}) as Told
  switch (type) {
    case Messages.openPerfBiReportSelect:
      props.onOpenReports(told.reports ?? [])
      break
    case Messages.showPerfBiLinkedEntities:
      props.onSetVisibleLinkedEntities(told.links ?? [])
      break
    case Messages.showQuestionnaireAnswering: {
      // Read from data itself, since told would turn a missing request into an empty object.
      const request = data as QuestionnaireRequest | undefined
      if (!request || !props.onGoToQuestionnaireAnswering) return
      const { phases = [] } = request
      // With several phases the user has to choose first, so the request is kept for a picker.
      // With one, as in ['post'], that phase is taken, and with none it stays undefined.
      if (phases.length > 1) props.onSetQuestionnaireAnsweringData(request)
      else props.onGoToQuestionnaireAnswering({ ...request, phase: phases[0] })
      break
    }
    case Messages.goToPerfBi:
      // Without an id there is nothing to open, and a screen that gave no callback ignores the
      // request.
      if (told.dashboardId) props.onGoToPerbiDashboard?.(told.dashboardId, told.params ?? {})
      break
    case Messages.openPerfBiReportFile:
      if (told.content) onSaveOrShareFile(told.content, told.filename ?? '')
      break
    case Messages.changePerfBiReportStatus:
      props.onSetReportStatus(Boolean(told.enabled))
      break
    case Messages.getFatalError:
      props.onSetErrorHandler()
      break
  }
}

export const PerfbiDashboardView = (props: Props) => {
  const { dashboardId, snapshotId, localReportOptions, isDownloadReportEnabled, setHeaderOptions } = props
  const { isQA, dao } = useSdk()
  const { background } = useTheme()
  const page = useRef<PageViewHandle>(null)
  // For the picker opened from the header. A request for reports by the page goes through
  // onOpenReports into the store instead.
  const [isReportPickerOpen, setIsReportPickerOpen] = useState(false)
  // The theme is part of the address, so switching between dark and light gives the web view
  // another url.
  const url = computeDefaultUri(
    dashboardId,
    snapshotId,
    props.isDark ? 'dark' : 'light',
    isQA,
    props.date,
    props.teamId,
    props.sessionId,
    props.playerIds,
    props.userIds,
  )

  // The message goes out before anything closes. Types outside the closing list leave the pickers
  // open, so a picker can send more than once.
  const send = (message: WebViewMessage) => {
    sendMessageToWebView(page.current, message)
    if (!closing.includes(message.type)) return
    setIsReportPickerOpen(false)
    props.onCloseRequests()
  }
  // The context is answered here rather than in the handler, because it has to wait for renewToken
  // and needs send. A message that can't be transformed is dropped.
  const receive = async (pageMessage: PageMessage) => {
    const message = transformWebViewMessage(pageMessage, url)
    if (message?.type === Messages.getPerfBiCtx)
      send({ type: Messages.sendPerfBiCtx, data: await renewToken(props.perfbiContext, dao) })
    else if (message) onHandleWindowMessageData(message, props)
  }

  // Taken out of props so that the effect can depend on this function alone and not on the whole
  // object, which is new on each render.
  const { onForceReload } = props
  // A string compares by content, so a new array with the same ids doesn't set the header again.
  const reportIds = localReportOptions.map(({ value }) => value).join()
  useEffect(() => {
    // The test for '' is needed because splitting it gives [''], which would count as one id.
    const ids = reportIds ? reportIds.split(',') : []
    const download = () => {
      // Several reports need a choice, which opens the picker. Otherwise the request goes straight
      // to the page, with no picker to close.
      if (ids.length > 1) setIsReportPickerOpen(true)
      else sendMessageToWebView(page.current, { type: Messages.generatePerfBiReport, data: { id: ids[0] } })
    }
    // The options hold closures, so the effect must run again when the ids, the flags or the
    // callbacks change, or the buttons would act on old values.
    setHeaderOptions({
      headerRight: () => (
        <PerfbiHeaderButtons
          onReload={onForceReload}
          // A report can't be made of a report.
          onDownload={dashboardId ? download : undefined}
          disabledDownload={!isDownloadReportEnabled || isReportPickerOpen}
        />
      ),
    })
  }, [dashboardId, isDownloadReportEnabled, reportIds, isReportPickerOpen, setHeaderOptions, onForceReload])

  // Covers the page with the theme's background, so nothing half loaded shows through behind the
  // spinner or the error.
  const cover = [StyleSheet.absoluteFill, { backgroundColor: background.default }]
  const loading = (
    <CenterView style={cover}>
      <Spinner />
    </CenterView>
  )
  // Leaving out PageView unmounts it, and once the flag is cleared a new one loads the page
  // afresh. This return must stay below the hooks, which have to run on each render.
  if (props.forceReload) return loading
  return (
    <View style={[styles.fill, { backgroundColor: background.default }]}>
      <PageView
        ref={page}
        url={url}
        backgroundColor={background.default}
        onMessage={receive}
        renderLoading={() => loading}
        renderError={() => (
          <CenterView style={cover}>
            <ErrorComponent message={translate('perfbi.e_dashboard')} onExit={props.onGoBack} />
          </CenterView>
        )}
      />
      <PagePickers {...props} onSendMessageToWebView={send} onClose={props.onCloseRequests} />
      {isReportPickerOpen && (
        <PerfbiDashboardReportsPicker
          reportOptions={localReportOptions}
          onSendMessageToWebView={send}
          onClose={() => setIsReportPickerOpen(false)}
        />
      )}
      {props.displayFinalizeButton && (
        <FinalizeButton snapshotId={snapshotId} onFinalized={props.onSnapshotFinalized} />
      )}
    </View>
  )
}

/**
 * Floats over the page and offers to finalize a draft report. The result of the button isn't
 * passed on; onFinalized just learns that it is done.
 */
const FinalizeButton = ({ snapshotId, onFinalized }: { snapshotId?: string | null; onFinalized: () => void }) => {
  // The insets are added to the spacing, so the button stays clear of rounded corners and system
  // bars.
  const { right, bottom } = useSafeArea({ safeAreaBottom: true })
  return (
    <View style={[styles.finalize, { right: right + VIEW_SPACING, bottom: bottom + VIEW_SPACING }]}>
      <PerfbiGenerateSnapshotButton isAuto isDraft snapshotId={snapshotId} onNavigateToSnapshot={() => onFinalized()} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, finalize: { position: 'absolute' } })
