/*
 * Reads system and model once, on loading; unknown facts become empty texts.
 */
import { modelName, osName, osVersion } from 'expo-device'

export const deviceFacts = { os: (osName ?? '').toLowerCase(), osVersion: osVersion ?? '', modelName: modelName ?? '' }
