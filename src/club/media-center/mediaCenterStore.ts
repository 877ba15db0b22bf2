/*
 * Holds the documents and categories of one chosen media center. Small request functions each
 * fetch one part of the state, and load and refresh turn each of them into an action that drops
 * its answer if another center was chosen meanwhile. The documents of single categories are kept
 * by category id, and are fetched in parallel. Choosing a center saves the choice in the
 * preferences and then starts all five loads, which read the new id from the state.
 */
import type { APIClient } from '#/api/APIClient'
import {
  type MediaDocuments,
  onGetCategoryDocument,
  onGetCategoryDocuments,
  onGetCategoryImportantDocuments,
  onGetCategoryLastAddedDocuments,
  onGetCategoryLastViewedDocuments,
  onGetCategoryMostViewedDocuments,
  onGetMainDocumentsCategories,
  onPostViewDocument,
} from '#/api/services/notes'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { MediaCenter } from '#/session/profile/processProfile'
import { type ConfigActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { MediaCenterActions, MediaCenterState } from './MediaCenterContext'

/**
 * The saved choice is found by this key alone, so after a renaming users would start with their
 * first media center again.
 */
export const MEDIA_CENTER_PREFERENCE = 'mobile.app.media_center.id'

export type MediaCenterProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  mediaCenters: MediaCenter[]
  connectedUserId: string | null
}

/**
 * Each request gives only the part of the state that it fills, which can then be merged as it is.
 */
type Request = (dao: APIClient, mediaCenterId: string | null) => Promise<Partial<MediaCenterState>>
type Actions = ConfigActions<MediaCenterState, MediaCenterProps, MediaCenterActions>

/** The stored choice, as long as the account has that media center. */
export const validateMediaCenterFromPreferences = (
  storedId: string | null | undefined,
  mediaCenters: MediaCenter[],
): string | null => (mediaCenters.find(({ id }) => id === storedId) ?? mediaCenters[0])?.id ?? null

/**
 * Reads the preference at each call, so a choice saved earlier counts as soon as the store starts
 * or the list of centers changes.
 */
const chooseMediaCenter = ({ mediaCenters }: MediaCenterProps) =>
  validateMediaCenterFromPreferences(userPreferences.get<string>(MEDIA_CENTER_PREFERENCE), mediaCenters)

/**
 * An answer that is null or has no documents becomes an empty list, so readers needn't check for
 * one.
 */
const complete = (answer: Partial<MediaDocuments> | null): MediaDocuments => ({ documents: answer?.documents ?? [] })

const requestImportant: Request = async (dao, id) => ({
  documentsImportant: complete(await onGetCategoryImportantDocuments(dao, id)),
})
const requestMostViewed: Request = async (dao, id) => ({
  documentsMostViewed: complete(await onGetCategoryMostViewedDocuments(dao, id)),
})
const requestLastAdded: Request = async (dao, id) => ({
  documentsLastAdded: complete(await onGetCategoryLastAddedDocuments(dao, id)),
})
const requestLastViewed: Request = async (dao, id) => ({
  documentsLastViewed: complete(await onGetCategoryLastViewedDocuments(dao, id)),
})
const requestMainCategories: Request = async (dao, id) => ({
  mainCategories: await onGetMainDocumentsCategories(dao, id),
})

const load = (request: Request) =>
  ({
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    // The id from the start of the request travels with the answer. If mc-1 was asked for and mc-2
    // is chosen before the answer comes, the two ids differ and nothing is written.
    getPromise: async ({ s: { mediaCenterId }, p }) => ({ mediaCenterId, ...(await request(p.dao, mediaCenterId)) }),
    // Meanwhile the user may have chosen another media center.
    effects: ({ s, res }) => (res.mediaCenterId === s.mediaCenterId ? res : null),
  }) satisfies Actions['getMainCategories']

/** Once it has succeeded, the failure of the load is out of date. */
const refresh = (request: Request, loadName: keyof MediaCenterActions) =>
  ({
    ...load(request),
    // A refresh is an action of its own with its own error, so the load's error would stay on the
    // screen if it weren't cleared by name.
    sideEffects: ({ clearError }) => clearError(loadName),
  }) satisfies Actions['getMainCategories']

const keepDocuments = {
  conflictPolicy: ConflictPolicy.PARALLEL,
  // Calls are told apart by category, so opening a second one doesn't cancel the first, and each
  // has its own error.
  getPromiseId: (categoryId) => categoryId,
  // Copies the map from the current state, which keeps categories that arrived while this one was
  // on its way.
  effects: ({ s, res, args: [categoryId] }) => ({
    categoriesDocumentsMap: { ...s.categoriesDocumentsMap, [categoryId]: complete(res) },
  }),
} satisfies Actions['setCategoriesDocuments']

/**
 * Four fields start with this same object, so it must never be changed in place.
 */
const noDocuments = { documents: [] }

export const MediaCenterConfig: StoreConfig<MediaCenterState, MediaCenterProps, MediaCenterActions> = {
  name: 'MediaCenter',
  // The screens show their own error.
  isErrorManaged: true,
  getInitialState: (props) => ({
    documentsImportant: noDocuments,
    documentsMostViewed: noDocuments,
    documentsLastAdded: noDocuments,
    documentsLastViewed: noDocuments,
    mainCategories: null,
    categoriesDocumentsMap: {},
    categoriesMap: {},
    mediaCenterId: chooseMediaCenter(props),
    currentDocument: null,
  }),
  initialActionsMarkedLoading: [
    'getCategoryDocumentDetails',
    'getCategoryImportantDocuments',
    'getCategoryMostViewedDocuments',
    'getCategoryLastAddedDocuments',
    'getCategoryLastViewedDocuments',
    'getMainCategories',
  ],
  getOwner: ({ connectedUserId, accountSubscriptionId }) => [connectedUserId, accountSubscriptionId],
  onPropsChange: {
    getDeps: ({ mediaCenters }) => [mediaCenters],
    // With mc-2 saved and a new list that holds only mc-1, the choice becomes mc-1. The preference
    // itself isn't touched.
    effects: ({ p }) => ({ mediaCenterId: chooseMediaCenter(p) }),
  },
  actions: {
    getCategoryImportantDocuments: load(requestImportant),
    getCategoryMostViewedDocuments: load(requestMostViewed),
    getCategoryLastAddedDocuments: load(requestLastAdded),
    getCategoryLastViewedDocuments: load(requestLastViewed),
    getMainCategories: load(requestMainCategories),
    onRefreshGetCategoryImportantDocuments: refresh(requestImportant, 'getCategoryImportantDocuments'),
    onRefreshGetCategoryMostViewedDocuments: refresh(requestMostViewed, 'getCategoryMostViewedDocuments'),
    onRefreshGetCategoryLastAddedDocuments: refresh(requestLastAdded, 'getCategoryLastAddedDocuments'),
    onRefreshGetCategoryLastViewedDocuments: refresh(requestLastViewed, 'getCategoryLastViewedDocuments'),
    onRefreshGetMainCategories: refresh(requestMainCategories, 'getMainCategories'),
    onRefresh: {
      // The five refreshes start together, and the promise is fulfilled once the last of them is.
      getPromise: ({ a }) =>
        Promise.all([
          a.onRefreshGetCategoryImportantDocuments(),
          a.onRefreshGetCategoryLastAddedDocuments(),
          a.onRefreshGetCategoryLastViewedDocuments(),
          a.onRefreshGetCategoryMostViewedDocuments(),
          a.onRefreshGetMainCategories(),
        ]),
    },

    setCategoriesDocuments: {
      ...keepDocuments,
      // An entry with no documents counts as present too. A failed request leaves no entry, so the
      // next call asks again.
      getPromise: ({ s, p, args: [categoryId] }) =>
        s.categoriesDocumentsMap[categoryId] ? null : onGetCategoryDocuments(p.dao, categoryId),
    },
    onRefreshSetCategoriesDocuments: {
      ...keepDocuments,
      // Asks even if there is an entry, which stays in place until the answer replaces it.
      getPromise: ({ p, args: [categoryId] }) => onGetCategoryDocuments(p.dao, categoryId),
    },
    setCategoriesMap: ({ s, args: [category] }) => ({
      categoriesMap: { ...s.categoriesMap, [category.id]: category },
    }),

    getCategoryDocumentDetails: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // When two documents are opened in quick succession, the one asked for last becomes the
      // current one.
      getPromise: ({ p, args: [documentId] }) => onGetCategoryDocument(p.dao, documentId),
      effects: ({ res: currentDocument }) => ({ currentDocument }),
    },
    postDocumentView: {
      // Changes nothing in the state, so the lists of viewed documents show the view only after
      // they are fetched again.
      getPromise: ({ p, args: [documentId] }) => onPostViewDocument(p.dao, documentId, p.connectedUserId),
    },

    onMediaCenterChange: {
      // The id has to be in the state before the loads below start, because they take it from
      // there and not from an argument.
      effects: ({ args: [mediaCenterId] }) => ({ mediaCenterId }),
      sideEffects: ({ a, args: [mediaCenterId] }) => {
        // Nobody waits for the saving, and its failure doesn't stop the loads. The choice then
        // still holds in the state.
        userPreferences.set(MEDIA_CENTER_PREFERENCE, mediaCenterId).catch(noOp)
        a.getCategoryImportantDocuments()
        a.getCategoryLastAddedDocuments()
        a.getCategoryLastViewedDocuments()
        a.getCategoryMostViewedDocuments()
        a.getMainCategories()
      },
    },
  },
}
