import { expect, jest, test } from '@jest/globals'
import { Directory, File, Paths } from 'expo-file-system'
import { downloadFile } from '#/platform/downloadFile'
import { launchImageLibraryAsync } from '#/platform/mediaPickers'
import { saveFile } from '#/platform/saveFile'
import { openUploadSource } from '#/platform/uploadSource'

const isOnAndroid = process.env.PHONE === 'android'
const address = 'https://club.example/film'

const mockShared: { name: string; content: string }[] = []
jest.mock('expo-sharing', () => ({
  shareAsync: async (uri: string) => {
    const { File: SharedFile } = jest.requireActual<typeof import('expo-file-system')>('expo-file-system')
    const file = new SharedFile(uri)
    mockShared.push({ name: file.name, content: await file.text() })
  },
}))

const mockPicture = new File(Paths.document, 'drill.gif')
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async ({ base64 }: { base64: boolean }) => ({
    assets: [{ uri: mockPicture.uri, type: 'image', base64: base64 ? 'a JPEG' : null }],
  }),
}))

const listTransfers = () => new Directory(Paths.cache, 'Transfers').list()

test('a loaded file goes from disk to disk under its name, and nothing of it stays with the app', async () => {
  const folder = new Directory(Paths.document, 'chosen')
  folder.create()
  jest.spyOn(Directory, 'pickDirectoryAsync').mockResolvedValue(folder)
  const watch = { signal: new AbortController().signal, onProgress: jest.fn() }
  const content = await downloadFile(address, watch)
  expect(content).toBeInstanceOf(File)
  expect(watch.onProgress).toHaveBeenCalled()

  expect(await saveFile({ name: 'film.mp4', content, encoding: 'base64', mimeType: 'video/mp4' })).toBe(true)
  const saved = folder.list().map((file) => ({ name: file.name, content: (file as File).textSync() }))
  expect(isOnAndroid ? saved : mockShared).toEqual([{ name: 'film.mp4', content: `mock:${address}` }])
  expect(listTransfers()).toEqual([])
})

const testOnAndroid = isOnAndroid ? test : test.skip

testOnAndroid('a large file arrives whole, though a handle of the chosen folder is soon closed', async () => {
  const folder = new Directory(Paths.document, 'large')
  folder.create()
  jest.spyOn(Directory, 'pickDirectoryAsync').mockResolvedValue(folder)
  // The system's garbage collection closes it.
  const { open } = File.prototype
  jest.spyOn(File.prototype, 'open').mockImplementation(function (this: File, mode) {
    const handle = open.call(this, mode)
    if (this.uri.startsWith(folder.uri)) setTimeout(() => handle.close())
    return handle
  })

  const film = Buffer.from(Array.from({ length: 5 * 2 ** 20 }, (_, index) => index / 2 ** 16))
  const content = await downloadFile(address, { signal: new AbortController().signal, onProgress: jest.fn() })
  ;(content as File).write(film)
  await saveFile({ name: 'film.mp4', content, encoding: 'base64', mimeType: 'video/mp4' })
  expect(film.equals((folder.list()[0] as File).bytesSync())).toBe(true)
})

test('a file that cannot be saved whole leaves nothing behind', async () => {
  const folder = new Directory(Paths.document, 'full')
  folder.create()
  jest.spyOn(Directory, 'pickDirectoryAsync').mockResolvedValue(folder)
  const content = await downloadFile(address, { signal: new AbortController().signal, onProgress: jest.fn() })
  ;(content as File).delete()
  await expect(saveFile({ name: 'film.mp4', content, encoding: 'base64', mimeType: null })).rejects.toThrow()
  expect([...folder.list(), ...listTransfers()]).toHaveLength(0)
})

test('a file is sent in pieces, of which none is left', async () => {
  const film = new File(Paths.document, 'film.mp4')
  film.write('0123456789')
  const source = await openUploadSource(film.uri)
  const pieces = []
  for (const start of [0, 6]) {
    const { value, done } = await source.slice(start, Math.min(start + 6, source.size))
    pieces.push([new File(value.uri).textSync(), value.size, done])
  }
  source.close()
  expect(pieces).toEqual([
    ['012345', 6, false],
    ['6789', 4, true],
  ])
  expect(listTransfers()).toEqual([])
})

const testOnIphone = isOnAndroid ? test.skip : test

testOnIphone('a picture of the library keeps its format', async () => {
  mockPicture.write('moves')
  const { assets } = await launchImageLibraryAsync({ base64: true })
  expect(assets?.[0].base64).toBe(btoa('moves'))
})
