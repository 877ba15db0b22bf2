/** What people have set by using the app. */
export const preferences: { id: string; values: Record<string, unknown> }[] = [
  {
    id: 'u-300',
    values: {
      'web.gameV2.scouting.questionnaire.last_used_questionnaireId': 'q-scout-stadium',
      'common.scouting_event.questionnaire.last_used_questionnaireId': 'q-scout-video',
    },
  },
]
