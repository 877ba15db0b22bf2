type Texts = { en: string; fr: string }

const category = (id: string, label: Texts, isTeamBased: boolean, description?: Texts) => ({
  id,
  label,
  description,
  isTeamBased,
})

const modules = [
  {
    id: 'calendar',
    label: { en: 'Calendar', fr: 'Calendrier' },
    description: { en: 'Trainings, games and other events', fr: 'Entraînements, matchs et autres événements' },
    categories: [
      category('training_updated', { en: 'Training changed', fr: 'Entraînement modifié' }, true, {
        en: 'Date, place or players',
        fr: 'Date, lieu ou joueurs',
      }),
      category('event_created', { en: 'New event', fr: 'Nouvel événement' }, false),
      category('event_deleted', { en: 'Event cancelled', fr: 'Événement annulé' }, false),
    ],
  },
  {
    id: 'questionnaire',
    label: { en: 'Questionnaires', fr: 'Questionnaires' },
    description: { en: 'Answers of your players', fr: 'Réponses de vos joueurs' },
    categories: [category('answers', { en: 'New answers', fr: 'Nouvelles réponses' }, true)],
  },
  { id: 'documents', label: { en: 'Documents', fr: 'Documents' }, categories: [] },
]

/** What people can be notified of, in their language. */
export const notificationModulesIn = (locale = '') => {
  const language = locale.startsWith('fr') ? 'fr' : 'en'
  const translated = <Entry extends { label: Texts; description?: Texts }>(entry: Entry) => ({
    ...entry,
    label: entry.label[language],
    description: entry.description?.[language],
  })
  return modules.map((module) => ({ ...translated(module), categories: module.categories.map(translated) }))
}
