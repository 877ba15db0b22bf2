/*
 * Renders the event icons in a real browser and looks at the resulting elements. One test goes
 * through the football definitions to find one without an icon, the other compares the computed
 * fill of the drawn path with the expected colour.
 */
import { View } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { GameEventType, SportId } from '#/model/enums'
import { AvailableEventsBySports } from '#/model/gameEventDefinitions'
import { GameEventIcon, type GameEventIconProps } from './GameEventIcon'
import { GameEventsDefinitionIcon } from './GameEventsDefinitionIcon'

test('every event that can be added has an icon', async () => {
  const definitions = AvailableEventsBySports[SportId.Football] ?? []
  const screen = await render(
    definitions.map((def) => (
      <View key={def} testID="icon">
        <GameEventsDefinitionIcon def={def} />
      </View>
    )),
  )
  const icons = screen.getByTestId('icon').elements()
  // An icon leaves one child in its wrapper, while a definition that renders null leaves none and
  // shows up as a 0 in this list.
  expect(icons.map((icon) => icon.childElementCount)).toEqual(definitions.map(() => 1))
})

/**
 * Written as rgb because that is how `getComputedStyle` reports a colour. These must follow the
 * theme's main green and red if those change.
 */
const green = 'rgb(34, 197, 94)'
const red = 'rgb(220, 38, 38)'
const black = 'rgb(0, 0, 0)'
test.each<[string, Partial<GameEventIconProps['event']>, string | undefined, string | null]>([
  ['a goal of the own side', { type: GameEventType.GOALS, teamId: 'own' }, 'own', green],
  ['a shot of the others', { type: GameEventType.SHOTS, teamId: 'others' }, 'own', red],
  ['a goal seen by nobody', { type: GameEventType.GOALS, teamId: 'own' }, undefined, black],
  ['a card', { type: GameEventType.CARDS, cardColorId: '2' }, 'own', red],
  ['a card without colour', { type: GameEventType.CARDS }, 'own', black],
  ['a try', { type: GameEventType.TRIES }, 'own', null],
])('the colour of %s', async (_name, event, teamId, color) => {
  const { container } = await render(
    <GameEventIcon event={{ typeDefinition: null, ...event } as GameEventIconProps['event']} teamId={teamId} />,
  )
  const path = container.querySelector('path')
  // A try draws no path, so `path` is null and is itself compared with the expected null.
  expect(path && getComputedStyle(path).fill).toBe(color)
})
