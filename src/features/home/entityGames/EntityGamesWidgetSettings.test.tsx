/*
 * Checks in a browser that a double tap on a delete button removes one followed team and leaves
 * its neighbour alone.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { holdClock } from '#/testClock'
import { EntityGamesWidgetSettings } from './EntityGamesWidgetSettings'

initTranslator('en-GB')

const ignore = () => undefined

/**
 * Holds the list in state, so that a removal really takes the row away and the second tap meets
 * the shortened list.
 */
const Settings = () => {
  const [names, setNames] = useState(['Riverside', 'Greenfield', 'Old Mill'])
  return (
    <EntityGamesWidgetSettings
      isOpen
      onClose={ignore}
      entities={names.map((name) => ({ id: name, label: name, type: FullTextUnifiedDataType.Team }))}
      futureCount={3}
      onSetFutureCount={ignore}
      onChangeEntity={ignore}
      onRemoveEntity={(id) => setNames((current) => current.filter((name) => name !== id))}
      onPressAdd={ignore}
    />
  )
}

test('the second of two quick taps does not remove the next team, too', async () => {
  await render(<Settings />)
  holdClock()
  await userEvent.dblClick(page.getByRole('button', { name: 'Delete Old Mill' }))
  await expect.element(page.getByRole('button', { name: 'Delete Old Mill' })).not.toBeInTheDocument()
  // Of three names two must be left. Had the second tap counted for the neighbour, Greenfield
  // would be missing here.
  await expect.element(page.getByRole('button', { name: 'Delete Greenfield' })).toBeVisible()
})
