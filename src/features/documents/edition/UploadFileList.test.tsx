/*
 * Checks that picked files are added to the list as it is when the picker answers, not as it was
 * when the picker opened. The picker's promise is held open while the test deletes a file.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import type { LocalFile } from '#/club/documents/documentRecords'
import * as pickers from '#/forms/filePickers'
import { SdkContext } from '#/session/SdkContext'
import { UploadFileList } from './UploadFileList'

// With spy the module keeps its real functions, and the test replaces just the one that it has to
// control.
vi.mock('#/forms/filePickers', { spy: true })

const pick = (name: string) => ({ id: name, name, uri: `file:///${name}`, size: 1, mimeType: 'application/pdf' })

/**
 * The list keeps no files itself, so the test needs an owner that stores each new list and passes
 * it back in.
 */
const Documents = () => {
  const [files, setFiles] = useState<LocalFile[]>([{ id: 'a', name: 'Scan', file: pick('scan.pdf') }])
  return <UploadFileList documentsToUpload={files} onDocumentsChange={setFiles} />
}

test('pictures that the phone prepares for a while bring back no file that was taken away meanwhile', async () => {
  const { promise, resolve } = Promise.withResolvers<ReturnType<typeof pick>[]>()
  vi.mocked(pickers.onRequestGallery).mockReturnValue(promise)
  const screen = await render(
    <SdkContext value={{ dao: new APIClient('https://club.example', []) } as never}>
      <View style={{ height: 600 }}>
        <Documents />
      </View>
    </SdkContext>,
  )
  await screen.getByRole('button', { name: 'Open gallery' }).click()
  await screen.getByRole('button', { name: 'Delete' }).click()
  await expect.element(screen.getByText('Scan')).not.toBeInTheDocument()
  resolve([pick('knee.pdf')])
  // Waiting for the new file first makes sure that the picks have been added; only then does the
  // absence of the old one prove anything.
  await expect.element(screen.getByText('knee.pdf')).toBeVisible()
  expect(screen.getByText('Scan').elements()).toEqual([])
})
