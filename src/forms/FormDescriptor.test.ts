import { assertType, test } from 'vitest'
import type { FormDescriptors } from './FormDescriptor'

test('the type check refuses what an input does not take', () => {
  assertType<FormDescriptors>([
    { type: 'date', name: 'start', props: { minimumDate: new Date() } },
    // @ts-expect-error The system's picker takes no text.
    { type: 'date', name: 'start', props: { minimumDate: '2026-01-01' } },
    { type: 'text', name: 'link', props: { inputProps: { autoCorrect: false } } },
    // @ts-expect-error It would never reach the system's text field.
    { type: 'text', name: 'link', props: { autoCorrect: false } },
  ])
})
