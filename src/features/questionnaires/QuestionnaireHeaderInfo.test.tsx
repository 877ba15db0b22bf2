/*
 * Renders the header for a scouting event and checks its title: the last name and first name if
 * the person has them, otherwise the label, for an empty entity as for null.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { QuestionnaireHeaderInfo } from './QuestionnaireHeaderInfo'

const observation = { type: 'scoutingevent', eventId: 'e', questionnaireEventId: 'e' } as const

test.each([
  [{ firstname: 'Amadou', lastname: 'Diallo' }, 'Diallo Amadou'],
  [{}, 'Watch no. 7'],
  [null, 'Watch no. 7'],
])('a scout sees by name whom he rates: %j gives "%s"', async (entity, title) => {
  const screen = await render(<QuestionnaireHeaderInfo eventInfo={observation} entity={entity} label="Watch no. 7" />)
  await expect.element(screen.getByText(title)).toBeVisible()
})
