/*
 * Maps the route names, sorted into four groups of screens, to how each screen is loaded, titled
 * and presented. Importing the table loads none of the screens: `getComponent` holds the `require`
 * call, and `title` is a function that is asked later with the route's parameters. Small helpers
 * make those title functions, taking the text from a translation, from the `label` parameter, or
 * from the one when the other is lacking. The `satisfies` clause at the end checks group and route
 * names against their types while keeping the table's exact shape for the code that reads it.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import dayjs from 'dayjs'
import type { ComponentType } from 'react'
import { translate as translateApp } from '#/i18n/app'
import { translateMenu } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import type { MenuConfigMenu } from '#/navigation/menu'
import type { RouteName } from '#/navigation/routes'
import type { ScreenGroup } from './screenGroup'

/** What the titles read of a route's parameters. */
export type TitleParams = { label?: string; theme?: string; stack?: { timestamp: number } }
/**
 * Can give undefined, as the title of `Game` does when no label was passed.
 */
type Title = (params: TitleParams) => string | undefined

/**
 * The paths in `require` have to stay literal texts, because the bundler finds the modules by
 * reading them. What `require` returns is untyped, so a wrong export name compiles and gives
 * undefined when the screen is opened.
 */
export type RouteEntry = {
  /** Loads the screen when it is first opened. */
  getComponent: () => ComponentType
  /** Asked at each display: the language may change while the app runs. */
  title?: Title
  /**
   * Fixed for the route: unlike `title`, these options can't depend on the parameters.
   */
  options?: NativeStackNavigationOptions
}

/**
 * Binds the key now and looks it up when the title is asked for. Calling `translate` directly in
 * the table would fix the text at import, in whatever language was set then.
 */
const text = (key: string) => () => translate(key)
/**
 * Each of these helpers has its own translator, so a key has to be paired with the right one:
 * 'search.title' goes through this helper, 'login_title' through `app`.
 */
const scouting = (key: string) => () => translateScouting(key)
const app = (key: string) => () => translateApp(key)
/**
 * Takes the id of a menu entry, such as 'calendar', and not a translation key.
 */
const menu = (id: MenuConfigMenu) => () => translateMenu(id)
/**
 * Because of `||`, an empty label falls back just like a missing one. With
 * `text('event_types.game')` as the fallback, 'Derby' gives 'Derby', while '' and undefined give
 * the translated text; a bare `label()` gives ''. The fallback is a function so that it is
 * translated at the moment it is needed.
 */
const label =
  (fallback = () => ''): Title =>
  (params) =>
    params.label || fallback()
/** An empty label counts too. */
const presentLabel =
  (fallback: () => string): Title =>
  (params) =>
    params.label ?? fallback()
/**
 * 'lll' is a localized pattern, which dayjs understands once its LocalizedFormat plugin is
 * registered. The date therefore follows the dayjs locale, and a route without a `stack` gets the
 * general title of error reports.
 */
const errorTime: Title = ({ stack }) =>
  stack ? dayjs(stack.timestamp).format('lll') : translate('profile.error_report.title')

/**
 * Hides the header and with it the header's back button, so a screen using this has to offer its
 * own visible way out.
 */
const bare = { headerShown: false } as const
/**
 * `as const` keeps the literal type; widened to `string`, the value would no longer fit the
 * animation names that the native stack accepts.
 */
const rising = { animation: 'fade_from_bottom' } as const
/**
 * The two parts set different keys, so the order of the spreads doesn't matter.
 */
const risingBare = { ...bare, ...rising }
/**
 * 'default' leaves the choice to the platform's usual behaviour and pins neither portrait nor
 * landscape.
 */
const fixed = { orientation: 'default' } as const
const fixedBare = { ...bare, ...fixed }

/** Every screen of the app by its route name; the first of a group is the one that it starts with. */
export const routeTable = {
  signedOut: {
    Login: { getComponent: () => require('../features/signin/LoginRoot').LoginRoot, options: bare },
    LoginSSO: { getComponent: () => require('../features/signin/LoginSSO').LoginSSO, title: app('login_title') },
    About: {
      // `signedIn` has an `About` entry too, with the same module and title. A change meant for
      // both has to be made in both places.
      getComponent: () => require('../features/settings/about/AboutRoot').AboutRoot,
      title: text('profile.useful_links'),
    },
  },
  accountSelection: {
    MultiAccounts: {
      // Alone in its group and so its start; an entry put above this one would take over that
      // role.
      getComponent: () => require('../features/signin/accounts/MultiAccountsRoot').MultiAccountsRoot,
      options: bare,
    },
  },
  splash: {
    Splashscreen: { getComponent: () => require('./Splashscreen').Splashscreen, options: bare },
  },
  signedIn: {
    Home: { getComponent: () => require('./TabBarRoot').TabBarRoot, options: bare },
    Dashboard: {
      // Must stay below `Home`. Object keys keep the order in which they are written, so moving
      // this entry to the top would make the dashboard the start of the group instead of the tab
      // bar.
      getComponent: () => require('../features/home/DashboardStackRoot').DashboardStackRoot,
      title: menu('dashboard'),
    },
    Calendar: {
      getComponent: () => require('../features/calendar/CalendarTabRoot').CalendarTabRoot,
      title: menu('calendar'),
    },
    CalendarStaffs: {
      getComponent: () => require('../features/calendar/otherCalendars/CalendarStaffsRoot').CalendarStaffsRoot,
      title: text('calendar.other_calendars.staffs'),
    },
    CalendarPlayers: {
      getComponent: () => require('../features/calendar/otherCalendars/CalendarPlayersRoot').CalendarPlayersRoot,
      title: text('calendar.other_calendars.players'),
    },
    Players: {
      getComponent: () => require('../features/players/list/PlayersStackRoot').PlayersStackRoot,
      title: menu('players'),
    },
    Exercises: {
      getComponent: () => require('../features/exercises/ExercisesStackRoot').ExercisesStackRoot,
      title: menu('exercises'),
    },
    MyDocuments: {
      getComponent: () => require('../features/documents/myDocuments/MyDocumentStackRoot').MyDocumentStackRoot,
      title: menu('my-documents'),
    },
    MyAdministrativeDocuments: {
      getComponent: () =>
        require('../features/administrative-documents/MyAdministrativeDocumentsStackRoot')
          .MyAdministrativeDocumentsStackRoot,
      title: menu('my-administrative-documents'),
    },
    PerfbiDashboardList: {
      getComponent: () => require('../features/performance/dashboards/PerfbiDashboardListRoot').PerfbiDashboardListRoot,
      title: menu('perfbi'),
    },
    PerfbiSnapshots: {
      getComponent: () => require('../features/performance/reports/PerfbiSnapshotsStackRoot').PerfbiSnapshotsStackRoot,
      title: menu('perfbi-snapshots'),
    },
    PerfbiSnapshotCreateWizard: {
      // Shares the menu text with the list of snapshots, but `bare` hides the header in which this
      // screen would show it.
      getComponent: () => require('../features/performance/creation/CreateSnapshotWizardRoot').CreateSnapshotWizardRoot,
      title: menu('perfbi-snapshots'),
      options: bare,
    },
    PerfbiSnapshotViewer: {
      // A tapped notification passes the snapshot's title as `label`, for instance 'Sprint 1/2?'.
      // If none was sent, the label is undefined and the menu text takes its place.
      getComponent: () => require('../features/performance/page/PerfbiSnapshotViewerRoot').PerfbiSnapshotViewerRoot,
      title: presentLabel(menu('perfbi-snapshots')),
    },
    PerfbiDashboard: {
      // The fallback is a fixed text that goes through no translator, so it reads the same in each
      // language.
      getComponent: () => require('../features/performance/page/PerfbiRoot').PerfbiRoot,
      title: presentLabel(() => 'Derure DI'),
    },
    ScoutingLiveList: {
      getComponent: () => require('../features/live/list/ScoutingLiveListStackRoot').ScoutingLiveListStackRoot,
      title: menu('scouting-live'),
    },
    ScoutingCompetitions: {
      getComponent: () =>
        require('../features/competitions/confederations/ScoutingConfederationStackTabRoot')
          .ScoutingConfederationStackTabRoot,
      title: menu('scouting-competitions'),
    },
    LegacyGame: {
      // Notifications of type `game` lead here with `gameId` and `teamId` but no label, so the
      // title is then the translated 'event_types.game'.
      getComponent: () => require('../features/legacy-games/LegacyGameRoot').LegacyGameRoot,
      title: label(text('event_types.game')),
    },
    LegacyGameAnalytics: {
      getComponent: () => require('../features/legacy-games/analytics/GameAnalyticsRoot').GameAnalyticsRoot,
      title: text('game_analytics.title'),
    },
    LegacyGameWizard: {
      // Needs no title, since `bare` hides the header that would show it. The wizards further down
      // follow the same pattern.
      getComponent: () => require('../features/legacy-games/wizard/LegacyGameWizardRoot').LegacyGameWizardRoot,
      options: bare,
    },
    Game: {
      getComponent: () => require('../features/games/screen/GameRoot').GameRoot,
      // Has no fallback: a missing label gives undefined and an empty one gives ''. The code that
      // asks for titles has to cope with both.
      title: (params) => params.label,
    },
    GameWizard: {
      getComponent: () => require('../features/games/wizard/GameWizardRoot').GameWizardRoot,
      options: bare,
    },
    GameEvaluationWizard: {
      getComponent: () => require('../features/games/evaluation/wizard/GameEvaluationWizard').GameEvaluationWizard,
      options: bare,
    },
    GameEventWizard: {
      getComponent: () => require('../features/games/events/wizard/GameEventWizard').GameEventWizard,
      options: bare,
    },
    Training: {
      // A notification passes no label, which brings up the translated 'training.title'. An empty
      // label would be kept as an empty title, unlike in `LegacyGame`.
      getComponent: () => require('../features/training/screen/TrainingRoot').TrainingRoot,
      title: presentLabel(app('training.title')),
    },
    TrainingCrud: {
      // The `Crud` screens share this fallback and `risingBare`, which brings them up from the
      // bottom without a header.
      getComponent: () => require('../features/training/wizard/TrainingCrud').TrainingCrud,
      title: label(app('extra_event.create')),
      options: risingBare,
    },
    Pme: {
      // Opened from a notification, the route has `monitoringEventId` and `teamId` but no label,
      // so the general text for an event is used.
      getComponent: () => require('../features/training/monitoring/PmeRoot').PmeRoot,
      title: presentLabel(app('event')),
    },
    PmeCrud: {
      getComponent: () => require('../features/training/monitoring/wizard/PmeCrud').PmeCrud,
      title: label(app('extra_event.create')),
      options: risingBare,
    },
    PlayerSession: {
      getComponent: () => require('../features/training/playerSession/PlayerSessionRoot').PlayerSessionRoot,
      title: presentLabel(app('event')),
    },
    PlayerSessionCrud: {
      // Keeps an empty label as it is, where the other `Crud` screens would replace it with the
      // fallback.
      getComponent: () => require('../features/training/playerSession/wizard/PlayerSessionCrud').PlayerSessionCrud,
      title: presentLabel(app('extra_event.create')),
      options: risingBare,
    },
    ExtraEvent: {
      // With no fallback text given, a missing label makes the title ''. That is the case for a
      // notification, which passes `eventId` alone.
      getComponent: () => require('../features/extra-events/ExtraEventRoot').ExtraEventRoot,
      title: label(),
    },
    ExtraEventCrud: {
      getComponent: () => require('../features/extra-events/ExtraEventCrud').ExtraEventCrud,
      title: label(app('extra_event.create')),
      options: risingBare,
    },
    ExerciseDetails: {
      // The one entry with neither `title` nor `options`, so code that reads the table can't count
      // on either being there.
      getComponent: () => require('../features/exercises/details/ExerciseDetailsRoot').ExerciseDetailsRoot,
    },
    ExerciseWizard: {
      getComponent: () => require('../features/exercises/wizard/ExerciseWizardRoot').ExerciseWizardRoot,
      options: bare,
    },
    TemplateDetails: {
      getComponent: () => require('../features/training/templates/SessionTemplateRoot').SessionTemplateRoot,
      // Reads `theme`, so a `label` passed to this route has no effect on the title. An empty
      // theme is kept, since `??` replaces just null and undefined. The translation sits inside
      // the function for the same reason as in the helpers.
      title: (params) => params.theme ?? translateApp('training.template_details'),
      options: rising,
    },
    TemplateList: {
      getComponent: () => require('../features/training/templates/SessionTemplateListRoot').SessionTemplateListRoot,
      title: app('training.template_details'),
    },
    Gallery: {
      // Combines the hidden header with the 'default' orientation, so these options don't hold the
      // gallery to portrait.
      getComponent: () => require('../features/documents/gallery/GalleryRoot').GalleryRoot,
      options: fixedBare,
    },
    DocumentsEdition: {
      getComponent: () => require('../features/documents/edition/DocumentsEditionRoot').DocumentsEditionRoot,
      title: app('documents_edition'),
      options: rising,
    },
    QuestionnaireAnswers: {
      // The title reads a `label` at the top level of the parameters. A notification puts the
      // event's label inside `eventInfo`, where this function doesn't look, and so gets ''.
      getComponent: () => require('../features/questionnaires/answers/QuestionnaireAnswersRoot').QuestionnaireAnswers,
      title: label(),
    },
    QuestionnairePlayerAnswersGrid: {
      // The module and its export say `Answer` where the route says `Answers`. Navigation calls go
      // by the route's name, the `require` by the module's.
      getComponent: () =>
        require('../features/questionnaires/grid/QuestionnairePlayerAnswerGrid').QuestionnairePlayerAnswerGrid,
      title: label(),
    },
    QuestionnaireAnswering: {
      getComponent: () =>
        require('../features/questionnaires/answering/QuestionnaireAnsweringRoot').QuestionnaireAnsweringRoot,
      title: label(),
    },
    ElectronicSignatureWebView: {
      getComponent: () =>
        require('../features/administrative-documents/ElectronicSignatureWebViewRoot').ElectronicSignatureWebViewRoot,
      title: text('electronic_signature.electronic_signatures'),
    },
    About: {
      getComponent: () => require('../features/settings/about/AboutRoot').AboutRoot,
      title: text('profile.useful_links'),
    },
    ErrorReport: {
      getComponent: () => require('../features/settings/errorReport/ErrorReportRoot').ErrorReportRoot,
      title: text('profile.error_report.title'),
    },
    ErrorReportDetails: {
      // Titled by the time of the report that is shown, which tells one report from another;
      // without a `stack` it reads like the `ErrorReport` screen.
      getComponent: () => require('../features/settings/errorReport/ErrorReportDetailsRoot').ErrorReportDetailsRoot,
      title: errorTime,
    },
    Preferences: {
      getComponent: () => require('../features/settings/preferences/PreferencesRoot').PreferencesRoot,
      title: text('profile.preferences.title'),
    },
    MenuConfiguration: {
      getComponent: () => require('../features/settings/menuConfiguration/MenuConfigurationRoot').MenuConfigurationRoot,
      title: text('menu_configuration.title'),
    },
    Diagnosis: {
      getComponent: () => require('../features/settings/diagnosis/DiagnosisRoot').DiagnosisRoot,
      title: text('profile.diagnosis.title'),
    },
    Notifications: {
      getComponent: () => require('../features/settings/notifications/NotificationsRoot').NotificationsRoot,
      title: text('notifications.title'),
    },
    NotificationsDiagnostic: {
      // Uses the same title key as `Diagnosis`, so a new wording of that text changes both
      // headers.
      getComponent: () =>
        require('../features/settings/notificationDiagnostic/NotificationsDiagnosticRoot').NotificationsDiagnosticRoot,
      title: text('profile.diagnosis.title'),
      options: fixed,
    },
    PlayerDetails: {
      // The caller has to pass the label, as there is no other source for the title here and it
      // would be ''.
      getComponent: () => require('../features/players/screen/PlayerDetailsRoot').PlayerDetailsRoot,
      title: label(),
    },
    UserPlayerDetails: {
      getComponent: () => require('../features/players/screen/UserPlayerDetailsRoot').UserPlayerDetailsRoot,
      title: label(),
    },
    PlayerAddOfficial: {
      getComponent: () => require('../features/players/licensees/PlayerAddOfficialRoot').PlayerAddOfficialRoot,
      options: bare,
    },
    PlayerWizard: {
      getComponent: () => require('../features/players/wizard/PlayerWizardRoot').PlayerWizardRoot,
      options: bare,
    },
    MedicalPlayer: {
      getComponent: () => require('../features/medical/player/MedicalPlayerRoot').MedicalPlayerRoot,
      title: label(app('medical.consultations')),
    },
    MedicalConsultationWizard: {
      getComponent: () =>
        require('../features/medical/wizard/MedicalConsultationWizardRoot').MedicalConsultationWizardRoot,
      options: bare,
    },
    MedicalConsultation: {
      getComponent: () => require('../features/medical/consultation/MedicalConsultationRoot').MedicalConsultationRoot,
      title: app('medical.consultation_details'),
    },
    MedicalAllergy: {
      // Here a label wins over the translated text, whereas `MedicalPrescription` shows its
      // translation whatever label it is given.
      getComponent: () => require('../features/medical/allergies/MedicalAllergyRoot').MedicalAllergyRoot,
      title: label(text('medical.allergy')),
    },
    MedicalAllergyWizard: {
      getComponent: () => require('../features/medical/allergies/MedicalAllergyWizardRoot').MedicalAllergyWizardRoot,
      options: bare,
    },
    MedicalPrescription: {
      getComponent: () => require('../features/medical/prescriptions/MedicalPrescriptionRoot').MedicalPrescriptionRoot,
      title: text('medical.prescription'),
    },
    MedicalPrescriptionWizard: {
      getComponent: () =>
        require('../features/medical/prescriptions/wizard/MedicalPrescriptionWizardRoot').MedicalPrescriptionWizardRoot,
      options: bare,
    },
    MedicalTreatmentWizard: {
      getComponent: () =>
        require('../features/medical/prescriptions/treatment/MedicalTreatmentWizardRoot').MedicalTreatmentWizardRoot,
      options: bare,
    },
    MedicalMedicationWizard: {
      getComponent: () =>
        require('../features/medical/prescriptions/medication/MedicalMedicationWizardRoot').MedicalMedicationWizardRoot,
      options: bare,
    },
    MedicalRttEditor: {
      // The names of module and export have to match the feature's own spelling letter for letter,
      // because the compiler doesn't check them through `require`.
      getComponent: () => require('../features/medical/returnPlan/MeidcalRttEditorRoot').MeidcalRttEditorRoot,
      title: label(app('medical.rtt_plan')),
    },
    ScoutingConfederationsCompetitionList: {
      getComponent: () =>
        require('../features/competitions/confederations/ScoutingConfederationsCompetitionListRoot')
          .ScoutingConfederationsCompetitionListRoot,
      title: label(),
    },
    ScoutingCountryCompetitionsList: {
      getComponent: () =>
        require('../features/competitions/country/ScoutingCountryCompetitionsListRoot')
          .ScoutingCountryCompetitionsListRoot,
      title: label(),
    },
    ScoutingTeam: {
      getComponent: () => require('../features/scouting-teams/page/ScoutingTeamRoot').ScoutingTeamRoot,
      title: label(),
    },
    ScoutingEventWizard: {
      getComponent: () => require('../features/scouting-events/wizard/ScoutingEventWizardRoot').ScoutingEventWizardRoot,
      options: bare,
    },
    ScoutingEvent: {
      // Reached from notifications with `eventId` alone, in which case the title is ''.
      getComponent: () => require('../features/scouting-events/event/ScoutingEventRoot').ScoutingEventRoot,
      title: label(),
    },
    ScoutingGlobalSearch: {
      // Slides up from the bottom but keeps its header, as `rising` sets the animation and nothing
      // else.
      getComponent: () => require('../features/search/ScoutingGlobalSearchRoot').ScoutingGlobalSearchRoot,
      title: scouting('search.title'),
      options: rising,
    },
    ScoutingPlayersManagement: {
      getComponent: () =>
        require('../features/scouting-players/management/ScoutingPlayersManagementRoot').ScoutingPlayersManagementRoot,
      title: menu('scouting-players-management'),
    },
    ScoutingLiveVideo: {
      // Has the same menu text as `ScoutingLiveList`, so both screens carry the same title.
      getComponent: () => require('../features/live/video/ScoutingLiveVideoRoot').ScoutingLiveVideoRoot,
      title: menu('scouting-live'),
    },
    ScoutingPlayer: {
      getComponent: () => require('../features/scouting-players/screen/ScoutingPlayerRoot').ScoutingPlayerRoot,
      title: label(),
    },
    ScoutingPlayerWizard: {
      getComponent: () =>
        require('../features/scouting-players/wizard/ScoutingPlayerWizardRoot').ScoutingPlayerWizardRoot,
      options: bare,
    },
    ScoutingClubWizard: {
      getComponent: () => require('../features/scouting-teams/wizard/ScoutingClubWizardRoot').ScoutingClubWizardRoot,
      options: bare,
    },
    ScoutingTeamWizard: {
      getComponent: () => require('../features/scouting-teams/wizard/ScoutingTeamWizardRoot').ScoutingTeamWizardRoot,
      options: bare,
    },
    ScoutingShortlistFolders: {
      getComponent: () =>
        require('../features/shortlists/folders/ScoutingShortlistFoldersStackRoot').ScoutingShortlistFoldersStackRoot,
      title: label(menu('scouting-shortlist')),
    },
    ScoutingShortlist: {
      // Shares its fallback with the folders' screen, so it takes a label to tell the two titles
      // apart.
      getComponent: () => require('../features/shortlists/shortlist/ScoutingShortlistRoot').ScoutingShortlistRoot,
      title: label(menu('scouting-shortlist')),
    },
    MediaCenter: {
      getComponent: () => require('../features/media-center/MediaCenterRoot').MediaCenterRoot,
      title: label(),
    },
    MediaCenterSeeAll: {
      getComponent: () => require('../features/media-center/MediaCenterSeeAllRoot').MediaCenterSeeAllRoot,
      title: label(),
    },
    MediaCenterDocumentDetails: {
      getComponent: () =>
        require('../features/media-center/MediaCenterDocumentDetailsRoot').MediaCenterDocumentDetailsRoot,
      title: label(),
    },
    MediaCenterAllCategories: {
      getComponent: () => require('../features/media-center/MediaCenterAllCategoriesRoot').MediaCenterAllCategoriesRoot,
      options: fixed,
    },
    ScoutingPlayerTeamAssociationWizard: {
      getComponent: () =>
        require('../features/scouting-players/teamAssociation/ScoutingPlayerTeamAssociationWizardRoot')
          .ScoutingPlayerTeamAssociationWizardRoot,
      options: bare,
    },
    SearchGames: {
      // Borrows the text of a dashboard widget as its fallback; rewording the widget changes this
      // title too.
      getComponent: () => require('../features/search/games/SearchGamesRoot').SearchGamesRoot,
      title: label(text('dashboard.widgets.scouting_entity_fixtures')),
    },
    ScoutingAddPlayerToShortlist: {
      // The key belongs to the translator behind `scouting`; passed to `text`, it would be looked
      // up by a different one.
      getComponent: () =>
        require('../features/shortlists/add/ScoutingAddPlayerToShortlistRoot').ScoutingAddPlayerToShortlistRoot,
      title: label(scouting('shortlist.add_player_to_shortlist')),
    },
    ActivityCenter: {
      getComponent: () => require('../features/activity/ActivityCenterStackRoot').ActivityCenterStackRoot,
      title: menu('activity'),
    },
    ScoutingReports: {
      // The route keeps the name that callers and the menu id go by, while the module behind it is
      // `ScoutingOldReportsRoot`. Pointing the route at another module needs no change in its
      // callers.
      getComponent: () => require('../features/scouting-reports/ScoutingOldReportsRoot').ScoutingOldReportsRoot,
      title: menu('scouting-reports'),
    },
    ScoutingNotes: {
      getComponent: () => require('../features/notes/list/ScoutingNotesStackRoot').ScoutingNotesStackRoot,
      title: menu('scouting-notes'),
    },
    ScoutingNote: {
      getComponent: () => require('../features/notes/note/ScoutingNoteRoot').ScoutingNoteRoot,
      title: label(),
    },
    ScoutingNoteDocuments: {
      // The title is fixed, so a label passed along from a note isn't shown here, unlike in
      // `ScoutingNote`.
      getComponent: () => require('../features/notes/documents/ScoutingNoteDcoumentsRoot').ScoutingNoteDcoumentsRoot,
      title: text('note.associated_documents'),
    },
    SharingEditor: {
      getComponent: () => require('../features/sharing/SharingEditorRoot').SharingEditorRoot,
      title: label(text('sharing_editor.manage_sharing')),
    },
    AccountData: {
      getComponent: () => require('../features/club-database/AccountDataRoot').AccountDataRoot,
      title: menu('account-database'),
    },
    Competition: {
      getComponent: () => require('../features/competitions/page/CompetitionRoot').CompetitionRoot,
      title: label(),
    },
    CompetitionWizard: {
      getComponent: () => require('../features/competitions/wizard/CompetitionWizardRoot').CompetitionWizardRoot,
      options: bare,
    },
    CreateScoutingPlayers: {
      getComponent: () =>
        require('../features/scouting-players/batch/CreateScoutingPlayersRoot').CreateScoutingPlayersRoot,
      options: bare,
    },
    GameStatsDetails: {
      // New screens can follow in whatever order suits, since within a group just the first place
      // has a meaning. The route's name must be part of `RouteName`, or the `satisfies` check
      // below rejects it.
      getComponent: () => require('../features/games/statistics/GameStatsDetailsRoot').GameStatsDetailsRoot,
      title: label(text('game.stats.label')),
    },
  },
} satisfies Record<ScreenGroup, Partial<Record<RouteName, RouteEntry>>>
