import { expect, jest, test } from '@jest/globals'
import { render, waitFor } from '@testing-library/react-native'
import { NativeModules } from 'react-native'
import { DateDialog } from '#/forms/DateDialog'

const testOnAndroid = process.env.PHONE === 'android' ? test : test.skip

testOnAndroid('a date dialog that a second tap has closed at once opens again', async () => {
  const dismissed = { action: 'dismissedAction' }
  const open = jest.spyOn(NativeModules.RNCDatePicker, 'open').mockResolvedValueOnce(dismissed as never)
  const onAnswer = jest.fn()
  render(<DateDialog mode="date" startDate={new Date(2026, 0, 2)} onAnswer={onAnswer} />)
  await waitFor(() => expect(onAnswer).toHaveBeenCalledWith(new Date(2026, 0, 2)))
  expect(open).toHaveBeenCalledTimes(2)
})
