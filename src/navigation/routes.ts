import type {
  EntityType,
  ESignatureProcedureEmbeddedViewAction,
  EventVideoType,
  FullTextUnifiedDataType,
  GameContext,
  NoteEntityType,
  ParameterType,
  PerfDashboardContext,
  PlayerCompositionStatus,
  QuestionnairePhase,
  RouteViewType,
} from '#/model/enums'

// Screens are told apart by their id parameters, and only texts count as ids: turn a number into a text before it gets
// here. `object` stands for a record whose type the screen's feature owns.

type Title = { label?: string }
type Option = { value: string; label: string }
type NamedUser = { id: string; firstName?: string | null; lastName?: string | null }

/** The team for which players are created. */
export type FromTeam = { teamId: string; label?: string | null; logoUrl?: string | null; seasonId?: string | null }

/** What a new note is linked to. */
export type NoteLink = { type: NoteEntityType; id: string; label?: string | null }

/** The event that a questionnaire belongs to. */
export type EventInfo = {
  eventId: string
  /** The id under which the answers are filed. */
  questionnaireEventId: string | null
  accountSubscriptionId?: string | null
  gameContext?: GameContext | null
  label?: string | null
  type: string
  date?: string | null
  parent?: { type: string; genericEventId: string; eventId?: string } | null
}

/** With it, the parameters of a training's exercises can be edited. */
export type ExerciseTrainingInfo = {
  teamId: string
  trainingId: string
  seasonId?: string | null
  canEditParam?: boolean
  isPlayer?: boolean
}

type QuestionnaireParams = Title & {
  phase: QuestionnairePhase
  /** That of `eventInfo`: another event's form is another screen. */
  eventId: string
  eventInfo: EventInfo
  teamId?: string | null
  questionnaireId?: string | null
  rawQuestionnaire?: object | null
}

/** Every screen of the root stack with the parameters that its callers pass. */
export type RouteParams = {
  Login: undefined
  LoginSSO: { url: string }
  About: undefined
  MultiAccounts: undefined
  Splashscreen: undefined
  /** `screen` is the tab to show. It counts only while the tab bar is on top; from elsewhere use `Navigation.onPopTo`. */
  Home: { screen?: string } | undefined
  Dashboard: undefined
  Calendar: undefined
  CalendarStaffs: undefined
  CalendarPlayers: undefined
  Players: undefined
  Exercises: undefined
  MyDocuments: undefined
  MyAdministrativeDocuments: undefined
  PerfbiDashboardList: undefined
  PerfbiSnapshots: undefined
  /** Its parameters are handed over by `onSetCreateSnapshotWizardParams` of `NavigatorContext`. */
  PerfbiSnapshotCreateWizard: undefined
  PerfbiSnapshotViewer: Title & { snapshotId: string; shouldFinalizeSnapshot?: boolean }
  PerfbiDashboard: Title & {
    dashboardId: string
    context?: PerfDashboardContext | null
    date?: string | null
    playerIds?: string[] | null
    userIds?: string[] | null
    teamId?: string | null
    sessionId?: string | null
  }
  ScoutingLiveList: undefined
  ScoutingCompetitions: undefined
  LegacyGame: Title & { gameId: string; teamId?: string | null }
  /** `url` is the page to show. */
  LegacyGameAnalytics: { url?: string | null; gameId?: string; playerId?: string | null }
  LegacyGameWizard: { gameId?: string; teamId?: string | null } | undefined
  Game: Title & {
    /** The game's grouping id. */
    gameId: string
    ctx?: GameContext | null
    accountSubscriptionId?: string | null
    teamId?: string | null
    displayVideo?: boolean
    preSelectedAssignationId?: string | null
  }
  GameWizard: { gameId?: string; injectedContext?: GameContext } | undefined
  /** Its other parameters are handed over by `onSetGameEvalWizardState` of `NavigatorContext`. */
  GameEvaluationWizard: { userId: string }
  GameEventWizard: {
    teamId: string
    gameGenericId: string
    eventType: string
    /** Absent for a new event. */
    eventId?: string | null
    timerInSeconds?: number | null
  }
  Training: Title & { trainingId: string; teamId?: string }
  TrainingCrud:
    | (Title & {
        /** Absent for a new training. */
        trainingId?: string
        teamId?: string | null
        templateId?: string
        date?: string
        type?: string
        playerId?: string | null
        preSelectedUserIds?: string[] | null
        preSelectedStaffIds?: string[] | null
        fromPlayerSession?: boolean
        wizardIndex?: number
      })
    | undefined
  Pme: Title & { monitoringEventId: string; teamId?: string }
  PmeCrud:
    | (Title & {
        monitoringEventId?: string
        teamId?: string | null
        preSelectedUserIds?: string[] | null
        wizardIndex?: number
      })
    | undefined
  PlayerSession: Title & { playerSessionId: string; teamId?: string }
  PlayerSessionCrud:
    | (Title & {
        playerSessionId?: string
        teamId?: string | null
        accountSubscriptionId?: string | null
        templateId?: string
      })
    | undefined
  ExtraEvent: Title & { eventId: string }
  ExtraEventCrud: (Title & { eventId?: string; preSelectedUserIds?: string[] | null }) | undefined
  ExerciseDetails: {
    exerciseIds: string[]
    accountSubscriptionId?: string | null
    /** Which exercise is shown first. */
    defaultIndex?: number
    title?: string | null
    enabledEdition?: boolean
    /** The session's parameters of the exercises. */
    parameters?: object[]
    trainingInfo?: ExerciseTrainingInfo
  }
  ExerciseWizard: { exerciseId?: string } | undefined
  TemplateDetails: { templateId: string; theme?: string; accountSubscriptionId?: string | null }
  TemplateList: { type?: 'session' | 'player_session'; selectedTemplateId?: string | null } | undefined
  Gallery: { visuals: object[]; initialIndex?: number }
  DocumentsEdition: { entity: object; linkedEntities?: object[]; users?: object[]; disabledUploaded?: boolean }
  QuestionnaireAnswers: Omit<QuestionnaireParams, 'phase'> & {
    phase?: QuestionnairePhase
    isAdmin?: boolean
    disabledAnswering?: boolean
  }
  QuestionnairePlayerAnswersGrid: QuestionnaireParams & { forceReloadUUID?: string }
  QuestionnaireAnswering: QuestionnaireParams & {
    entity?: object
    isEdition?: boolean
    playerId?: string | null
    userId?: string | null
    /** Of the event, where its questionnaire has yet to be found. */
    seasonId?: string | null
  }
  ElectronicSignatureWebView: { signatureId: string; action: ESignatureProcedureEmbeddedViewAction }
  ErrorReport: undefined
  ErrorReportDetails: { stack: { errorMessage: string; timestamp: number; type: string } }
  Preferences: undefined
  MenuConfiguration: undefined
  Diagnosis: undefined
  Notifications: undefined
  NotificationsDiagnostic: undefined
  PlayerDetails: Title & { playerId: string; initialRouteName?: string }
  UserPlayerDetails: Title & { userId: string; initialRouteName?: string }
  PlayerAddOfficial: undefined
  PlayerWizard: { playerId?: string } | undefined
  MedicalPlayer: Title & { userId: string; playerId: string }
  MedicalConsultationWizard: { userId: string; playerId?: string | null; consultationId?: string }
  MedicalConsultation: { userId: string; consultationId: string; initialRouteName?: string }
  MedicalAllergy: Title & { userId: string; allergyId: string; initialRouteName?: string }
  MedicalAllergyWizard: { userId: string; allergyId?: string }
  MedicalPrescription: { userId: string; prescriptionId: string }
  MedicalPrescriptionWizard: { userId: string; prescriptionId?: string }
  /** The treatment is handed over by `onSetEditableTreatment` of `NavigatorContext`. */
  MedicalTreatmentWizard: undefined
  MedicalMedicationWizard: { medicationId?: string } | undefined
  MedicalRttEditor: Title & { userId: string; categoryId: string; date: string }
  ScoutingConfederationsCompetitionList: Title & { confederationId: string }
  ScoutingCountryCompetitionsList: Title & { countryId: string }
  ScoutingTeam: Title & { teamId: string; tournamentId?: string | null; initialRouteName?: string }
  ScoutingEventWizard:
    | (Title & {
        /** Absent for a new assignment. */
        eventId?: string | null
        gameGroupingId?: string | null
        isReport?: boolean
        selectedUserLight?: NamedUser | null
      })
    | undefined
  ScoutingEvent: Title & { eventId: string }
  ScoutingGlobalSearch:
    | {
        /** The key under which the picked entity is handed back. Without it the user browses. */
        selectionId?: string
        searchableEntityTypes?: FullTextUnifiedDataType[]
        defaultSearchTxt?: string
        excludeEntityIds?: string[]
        hptTeamIdsToDisplay?: string[]
        competitionToDisplay?: Option[]
        forceAutoFocus?: boolean
        hideGameSelection?: boolean
      }
    | undefined
  ScoutingPlayersManagement: undefined
  ScoutingLiveVideo: Title & { fixtureId: string; videoType?: EventVideoType | null; broadcasterId?: string | null }
  ScoutingPlayer: Title & { userId: string; initialRouteName?: string }
  ScoutingPlayerWizard: { userId?: string; fromTeam?: FromTeam } | undefined
  ScoutingClubWizard: { clubId?: string; countryCode?: string | null } | undefined
  ScoutingTeamWizard:
    | { teamId?: string; clubId?: string | null; countryCode?: string | null; disabledCreateClub?: boolean }
    | undefined
  ScoutingShortlistFolders: (Title & { folderId?: string | null }) | undefined
  ScoutingShortlist: Title & { shortlistId: string }
  MediaCenter: Title | undefined
  MediaCenterSeeAll: Title & { listType: string; categoryId?: string | null; searchValue?: string }
  MediaCenterDocumentDetails: Title & { documentId: string; listType: string; categoryId?: string | null }
  MediaCenterAllCategories: undefined
  ScoutingPlayerTeamAssociationWizard: { userId: string }
  SearchGames: Title & {
    entityId: string
    entityType: FullTextUnifiedDataType
    phase?: 'past' | 'future'
    /** The key under which the picked game is handed back. */
    selectionId?: string
    fromUser?: NamedUser | null
  }
  ScoutingAddPlayerToShortlist: Title & { userId: string }
  /** `parameters` names what the activity is about. */
  ActivityCenter: { parameters?: { id?: string; type: ParameterType | EntityType } } | undefined
  ScoutingReports: undefined
  ScoutingNotes: undefined
  ScoutingNote: Title & {
    /** Absent for a new note. */
    noteId?: string
    viewType?: RouteViewType
    link?: NoteLink | null
    additionalLinks?: NoteLink[]
  }
  ScoutingNoteDocuments: { noteId: string; enabledEdition?: boolean }
  SharingEditor: Title & {
    entityId: string
    entityType: 'note' | 'shortlist-folder' | 'shortlist' | 'snapshot-scouting' | 'snapshot-hpt'
    hidePlayerSection?: boolean
  }
  AccountData: undefined
  Competition: Title & { competitionId: string; tournamentId?: string | null }
  CompetitionWizard: { competitionId?: string } | undefined
  CreateScoutingPlayers: {
    fromTeam: FromTeam
    defaultGender?: 'M' | 'F'
    gameId?: string
    status?: PlayerCompositionStatus | null
    numberOfPlayersToCreate?: number
    onDoneSideEffect?: (createdPlayers: object[]) => void
  }
  GameStatsDetails: Title & { statId: string; gameId: string; teamId?: string | null }
}

export type RouteName = keyof RouteParams
