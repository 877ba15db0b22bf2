export { EventQuestionnaire, type EventQuestionnaireProps } from '#/features/questionnaires/card/EventQuestionnaire'
