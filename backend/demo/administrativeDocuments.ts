/*
 * Supplies the papers of one demo user: consents written in markdown and envelopes to be signed.
 * Both lists come from functions, so their dates count back from the moment of the call and do not
 * age with a running server.
 */
import type { Consent, SignatureProcedure } from '#/api/services/notes'
import { ESignatureProcedureStatus } from '#/model/enums'

/** Somebody's own document. */
export type ClubConsent = Consent & { userId: string }
/**
 * The userId is added to the service's own type so that a procedure can be matched to its person.
 */
export type Envelope = SignatureProcedure & { userId: string }

/** She works for two clubs, and one of them still waits for her papers. */
const userId = 'u-500'

const day = 24 * 60 * 60 * 1000
/**
 * Takes whole days of 24 hours from the present and gives an ISO string in UTC.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * day).toISOString()

/**
 * Contains a nested list, a table, a quote and links, so showing it properly takes more than
 * paragraphs and bold text. Line breaks and the indentation of the inner list are part of the
 * markdown.
 */
const pictures = `# Pictures and films

Harbour Town FC takes **pictures and films** at trainings and games. This page tells what happens to them.

## What we use them for

1. Analysis by the coaches
2. The club's own pages and its match programme
3. Reports of our partners:
   - the regional league
   - the local press

## How long we keep them

| Kind | Kept for |
| --- | --- |
| Films of games | 3 seasons |
| Films of trainings | 1 season |

> You can withdraw your consent at any time.

Write to [the club's office](mailto:office@demo.club), or read [the whole policy](https://club.example/privacy).`

const conduct = `The staff of Harbour Town FC

- treats players, parents and referees with respect
- keeps to itself what it learns about a player's health
- reports every incident to the office *on the same day*`

/**
 * The first consent has no acceptedAt and is still open, with two boxes to tick. The second was
 * accepted 200 days before the call and has none.
 */
export const createConsents = (): ClubConsent[] => [
  {
    id: 'consent-pictures',
    userId,
    title: 'Pictures and films',
    markdown: pictures,
    checkboxes: [
      { markdown: 'I have read how the club uses pictures and films.' },
      { markdown: 'I agree to be shown on **the club’s own pages**.' },
    ],
  },
  { id: 'consent-conduct', userId, title: 'Code of conduct', markdown: conduct, acceptedAt: daysAgo(200) },
]

/**
 * One envelope in each state: sent two days ago and not yet signed, and completed long before.
 */
export const createEnvelopes = (): Envelope[] => [
  {
    id: 'envelope-season',
    userId,
    subject: 'Employment contract, new season',
    createdAt: daysAgo(2),
    status: ESignatureProcedureStatus.Sent,
  },
  {
    id: 'envelope-equipment',
    userId,
    subject: 'Equipment on loan',
    createdAt: daysAgo(190),
    status: ESignatureProcedureStatus.Completed,
  },
]
