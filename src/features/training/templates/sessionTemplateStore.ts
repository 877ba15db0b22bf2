/*
 * Configures the store that loads one session template. It starts with null, requests the template
 * on mount and again when the template or subscription id changes, and replaces the state with the
 * answer. The questionnaires are requested alongside, and neither request waits for the other.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetSessionTemplate } from '#/api/services/trainings'
import type { AccountValue } from '#/club/account/AccountContext'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

type State = { template: SessionTemplateRecord | null }
type Props = Pick<AccountValue, 'onLazyGetQuestionnaires'> & {
  dao: APIClient
  accountSubscriptionId?: string | null
  templateId: string
}
type Actions = { onGetTemplate: () => SessionTemplateRecord }

export const SessionTemplateActions: StoreConfig<State, Props, Actions> = {
  name: 'SessionTemplate',
  getInitialState: () => ({ template: null }),
  initialActionsMarkedLoading: ['onGetTemplate'],
  onPropsChange: {
    // These are the two ids the request is built from; a new dao alone doesn't load again.
    getDeps: ({ templateId, accountSubscriptionId }) => [templateId, accountSubscriptionId],
    onMount: true,
    sideEffects: ({ a, p }) => {
      a.onGetTemplate()
      // Only the questionnaire's name hangs on them.
      p.onLazyGetQuestionnaires(true, p.accountSubscriptionId).catch(noOp)
    },
  },
  actions: {
    onGetTemplate: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // With KEEP_LAST, a late answer for the previous template can't overwrite the newer one.
      getPromise: ({ p }) => onGetSessionTemplate<SessionTemplateRecord>(p.dao, p.accountSubscriptionId, p.templateId),
      effects: ({ res }) => ({ template: res }),
    },
  },
}
