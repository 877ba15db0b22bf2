/** From the platform's cryptographically secure source. */
export { getRandomValues } from 'expo-crypto'
