/*
 * Checks in a browser which text the viewer leaves on the page for a piece of markdown, and which
 * links it lets a user open. The opener is mocked, so a click is recorded and leads nowhere.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { MardownViewer } from './MardownViewer'

vi.mock('#/ui/components/onPressExternalLink', () => ({ onPressExternalLink: vi.fn() }))

// Each row holds a name, the markdown and the text expected. Cells and items run together because
// only text is compared. Numbering starts at 1 even where the source says 3, and the last row
// splits a bold mark over two strings, which works only if they are joined before parsing.
test.each([
  ['a numbered list', '3. three\n4. four', '1 . three2 . four'],
  ['a list within a list', '- one\n  - two', '• one• two'],
  ['a code block, which belongs to what is agreed to', 'Terms:\n\n    no refunds', 'Terms:no refunds'],
  ['markup, as it was written', 'a <b>c</b>\n\n<script>alert(1)</script>', 'a <b>c</b><script>alert(1)</script>'],
  ['an escaped emoji', 'Well done \\ud83d\\ude00', 'Well done 😀'],
  ['a table', '| a | b |\n|---|---|\n| 1 | **2** |', 'ab12'],
  ['several texts', ['**bo', 'th**'], 'both'],
])('draws %s', async (_, content, text) => {
  const { container } = await render(<MardownViewer content={content} />)
  // Retries until the text is there, which the viewer's delayed drawing needs.
  await expect.element(container).toHaveTextContent(text)
})

test('opens only links that lead to a page or a mailbox', async () => {
  const screen = await render(
    <MardownViewer content="[page](https://club.example) office@club.example [trap](javascript:alert(1)) [app](tel:112)" />,
  )
  const links = screen.getByRole('link')
  await links.nth(0).click()
  await links.nth(1).click()
  expect(vi.mocked(onPressExternalLink).mock.calls).toEqual([['https://club.example'], ['mailto:office@club.example']])
  // Four addresses were given, but the script and the phone number don't become links.
  expect(links.elements()).toHaveLength(2)
  await expect.element(screen.getByText('trap')).toBeVisible()
})
