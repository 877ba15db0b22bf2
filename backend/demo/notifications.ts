/*
 * Lists the kinds of notifications by module and gives them out in the reader's language. The
 * table is written in English and never changed: notificationModulesIn copies each module and
 * category and translates the label and description of the copy.
 */
import { translateText } from './translations'

const category = (id: string, label: string, isTeamBased: boolean, description?: string) => ({
  id,
  label,
  description,
  isTeamBased,
})

const modules = [
  {
    id: 'calendar',
    label: 'Calendar',
    description: 'Trainings, games and other events',
    categories: [
      category('training_updated', 'Training changed', true, 'Date, place or players'),
      category('event_created', 'New event', false),
      category('event_deleted', 'Event cancelled', false),
    ],
  },
  {
    id: 'questionnaire',
    label: 'Questionnaires',
    description: 'Answers of your players',
    categories: [category('answers', 'New answers', true)],
  },
  { id: 'documents', label: 'Documents', categories: [] },
]

/** What people can be notified of, in their language. */
export const notificationModulesIn = (locale?: string) => {
  // Serves modules and categories alike. A missing description stays undefined and isn't sent to
  // translateText.
  const translated = <Entry extends { label: string; description?: string }>(entry: Entry) => ({
    ...entry,
    label: translateText(entry.label, locale),
    description: entry.description && translateText(entry.description, locale),
  })
  // The categories must follow the spread, which still carries the untranslated ones.
  return modules.map((module) => ({ ...translated(module), categories: module.categories.map(translated) }))
}
