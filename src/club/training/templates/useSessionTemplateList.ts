/*
 * Connects the template list store to the session and adds what a screen derives from it: the
 * filtered templates, the loading and error flags, and whether filters can be offered or are in
 * use.
 */
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { actionsSessionTemplateList, type TemplateKind } from './sessionTemplateListStore'
import { filterTemplates, shouldDisplayDotFilter, shouldDisplayTemplateFilter } from './templateRules'

/** The templates that the user may use, and those of them that pass his filters. */
export const useSessionTemplateList = (type?: TemplateKind) => {
  const { dao, accountSubscriptionId, allTeamsPermissionsMap, teamsMap } = useSdk()
  const { state, actions, loadingMap, errorMap } = useLocalStore(actionsSessionTemplateList, {
    dao,
    accountSubscriptionId,
    allTeamsPermissionsMap,
    teamsMap,
    type,
  })
  const { sessionTemplates, filters } = state
  // The spread state still holds sessionTemplates unfiltered, next to shownTemplates. canFilter is
  // worked out from the unfiltered list, so a narrow choice can't take the filters away.
  return {
    ...state,
    ...actions,
    shownTemplates: filterTemplates(sessionTemplates, filters),
    isLoading: Boolean(loadingMap.onGetSessionTemplates),
    hasFailed: Boolean(errorMap.onGetSessionTemplates),
    canFilter: shouldDisplayTemplateFilter(sessionTemplates),
    isFiltered: shouldDisplayDotFilter(filters),
  }
}
