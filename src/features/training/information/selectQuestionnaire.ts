import type { PmeValue } from '../monitoring/PmeContext'
import type { TrainingValue } from '../TrainingContext'

/** What an open training or monitoring event knows of its questionnaire. */
export const selectQuestionnaire = ({ loadingMap, errorMap, ...store }: TrainingValue | PmeValue) => ({
  isCoach: store.isCoach,
  questionnaire: store.questionnaire,
  connectedEntityParticipation: store.connectedEntityParticipation,
  isLoading: Boolean(loadingMap.onGetQuestionnaire || loadingMap.onGetPlayerParticipation),
  hasFailed: Boolean(errorMap.onGetQuestionnaire || errorMap.onGetPlayerParticipation),
  onGetQuestionnaire: store.onGetQuestionnaire,
  onGetPlayerParticipation: store.onGetPlayerParticipation,
})
