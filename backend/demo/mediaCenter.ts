/*
 * Holds the content of two media centers: the trees of categories and the documents that hang in
 * them. The trees don't contain their documents; each document names its category in categoryId,
 * which can be a leaf or a category with children, as the season plan shows. The categories are
 * one shared array, while the documents are made anew by each call, with dates counted back from
 * that moment.
 */
import type { MediaCategory, MediaDocument } from '#/api/services/notes'

/** Files and pictures are names in the folder beside this file; links are whole addresses. */
export type ClubMediaDocument = MediaDocument & { categoryId: string; isImportant?: boolean }

const day = 24 * 60 * 60 * 1000
/**
 * Goes back in steps of 24 hours and keeps the time of day in UTC: daysAgo(3) is 259,200,000 ms
 * before now.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * day).toISOString()

/** Each tree has the id of its media center. */
export const mediaCategories: MediaCategory[] = [
  {
    id: 'mc-1',
    label: 'Club media center',
    children: [
      {
        id: 'mc-training',
        label: 'Training',
        image: 'warm-up.svg',
        children: [
          { id: 'mc-warm-up', label: 'Warm-up' },
          { id: 'mc-passing', label: 'Passing', image: 'passing-square.svg' },
        ],
      },
      { id: 'mc-recovery', label: 'Recovery and nutrition', image: 'recovery.svg' },
      { id: 'mc-club', label: 'Club life', image: 'club.svg' },
    ],
  },
  { id: 'mc-2', label: 'Academy', children: [{ id: 'mc-academy', label: 'First steps', image: 'club.svg' }] },
]

/**
 * Each categoryId has to match an id in mediaCategories, at whatever depth. The fileMimeType tells
 * how to read file: with application/link it is a whole address, otherwise a name in the folder.
 * Two documents may share one file, as both about drinks do, so file can't serve as a key; id can.
 * Documents without an author, a description or an illustration leave the field out.
 */
export const createMediaDocuments = (): ClubMediaDocument[] => [
  {
    id: 'media-passing-square',
    categoryId: 'mc-passing',
    isImportant: true,
    title: 'The passing square',
    file: 'passing-square.mp4',
    fileMimeType: 'video/mp4',
    illustration: 'passing-square.svg',
    desc: 'Four players pass around the square with two touches, one in the middle hunts the ball. Change after a minute.',
    createdAt: daysAgo(12),
    author: 'Ana Lopez',
    views: 31,
    duration: '8 s',
  },
  {
    id: 'media-season-plan',
    categoryId: 'mc-training',
    title: 'Season plan',
    file: 'season-plan.pdf',
    fileMimeType: 'application/pdf',
    createdAt: daysAgo(80),
    author: 'Ana Lopez',
    views: 54,
  },
  {
    id: 'media-warm-up',
    categoryId: 'mc-warm-up',
    title: 'Warm-up between cones',
    file: 'warm-up.svg',
    fileMimeType: 'image/svg+xml',
    desc: 'Three rounds: easy, with high knees, then a sprint.',
    createdAt: daysAgo(40),
    author: 'Ana Lopez',
    views: 18,
  },
  {
    id: 'media-drinks',
    categoryId: 'mc-recovery',
    isImportant: true,
    title: 'What to drink, and when',
    file: 'drinks.svg',
    fileMimeType: 'image/svg+xml',
    desc: 'Water before, juice with water during, and milk after a game.',
    createdAt: daysAgo(3),
    author: 'Samuel Okafor',
    views: 9,
  },
  {
    id: 'media-sleep',
    categoryId: 'mc-recovery',
    isImportant: true,
    title: 'Sleep before a game',
    file: 'sleep.pdf',
    fileMimeType: 'application/pdf',
    illustration: 'recovery.svg',
    createdAt: daysAgo(25),
    author: 'Samuel Okafor',
    views: 22,
  },
  {
    id: 'media-laws',
    categoryId: 'mc-club',
    title: 'Laws of the game',
    file: 'https://club.example/laws-of-the-game',
    fileMimeType: 'application/link',
    createdAt: daysAgo(60),
    views: 0,
  },
  {
    id: 'media-academy-drinks',
    categoryId: 'mc-academy',
    title: 'Your first bottle',
    file: 'drinks.svg',
    fileMimeType: 'image/svg+xml',
    createdAt: daysAgo(30),
    views: 4,
  },
]
