export {
  EventQuestionnaireInformations,
  type EventQuestionnaireInformationsProps,
} from '#/features/questionnaires/card/EventQuestionnaireInformations'
