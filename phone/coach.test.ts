import { test } from '@jest/globals'
import { openEverything } from './openEverything'

// Half of all screens are his: in a file of his own, he opens them beside the others.
test('the coach opens every tab and screen', () => openEverything('coach'))
