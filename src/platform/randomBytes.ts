import { getRandomBytesAsync } from 'expo-crypto'

/** From the system's secure source. */
export const drawRandomBytes = (count: number): Promise<Uint8Array> => getRandomBytesAsync(count)
