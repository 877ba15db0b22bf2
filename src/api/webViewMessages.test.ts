/*
 * Checks which posted messages are accepted for a given page, and what sending reports and puts on
 * the wire.
 */
import { expect, test, vi } from 'vitest'
import { sendMessageToWebView, transformWebViewMessage } from './webViewMessages'

/**
 * Only scheme, host and port are compared with the sender's, so a message from /other on the same
 * host is accepted.
 */
const page = 'https://pages.club.example/note-editor?theme=dark'
const message = { type: 'getPerfbCtx', ref: 1 }

// The cases from "another site" to "no address" fail on the origin, before the data is parsed; the
// last three come from the right page and fail on their content.
test.each([
  ['the page', JSON.stringify(message), 'https://pages.club.example/other', message],
  ['another site', JSON.stringify(message), 'https://pages.club.example.evil.test/', null],
  ['the same host without encryption', JSON.stringify(message), 'http://pages.club.example/', null],
  ['no address', JSON.stringify(message), 'about:blank', null],
  ['an unknown word', '{"type":"sendGenericSelectBool"}', page, null],
  ['no record', 'null', page, null],
  ['no JSON', '{', page, null],
])('a message from %s', (_sender, data, url, expected) => {
  expect(transformWebViewMessage({ data, url }, page)).toEqual(expected)
})

test('sending tells whether a view took the message', () => {
  const post = vi.fn()
  expect(sendMessageToWebView(null, { type: 'theme' })).toBe(false)
  expect(sendMessageToWebView({ post, reload: post }, { type: 'sendRichTextClear' })).toBe(true)
  expect(sendMessageToWebView({ post, reload: post }, { type: 'sendRichTextBackgroundColor', data: null })).toBe(true)
  // Data that is null stays in the text, while data that was left out leaves no key.
  expect(post.mock.calls.flat()).toEqual([
    '{"type":"sendRichTextClear"}',
    '{"type":"sendRichTextBackgroundColor","data":null}',
  ])
})
