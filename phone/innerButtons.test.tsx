import { expect, jest, test } from '@jest/globals'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'

const isOnIos = !process.env.PHONE || process.env.PHONE === 'ios'

test('a screen reader can press the buttons inside a card', () => {
  const pressed = jest.fn()
  const card = (isMarked: boolean) => (
    <Card testID="outer" onPress={() => pressed('card')}>
      <Touchable onPress={() => pressed('row')}>
        <Typography>See more</Typography>
        <IconButton iconName={isMarked ? 'star' : 'star-outline'} onPress={() => pressed(isMarked)} />
      </Touchable>
      <Chip>Ready</Chip>
      <IconButton isDecoration iconName="pin" onPress={() => pressed('pin')} />
      <IconButton iconName="delete" disabled onPress={() => pressed('delete')} />
    </Card>
  )
  render(card(false))
  screen.rerender(card(true))
  const { accessibilityActions } = screen.getByTestId('outer').props
  if (!isOnIos) return expect(accessibilityActions).toBeUndefined()
  expect(accessibilityActions.map(({ label }: { label: string }) => label)).toEqual(['Favorites', 'See more'])
  for (const { name } of accessibilityActions)
    fireEvent(screen.getByTestId('outer'), 'accessibilityAction', { nativeEvent: { actionName: name } })
  expect(pressed.mock.calls).toEqual([[true], ['row']])
})
