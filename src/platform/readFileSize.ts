import { File } from 'expo-file-system'

/** Null when there is no such file. */
export const readFileSize = async (uri: string): Promise<number | null> => new File(uri).info().size ?? null
