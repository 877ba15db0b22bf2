import type { Broadcaster } from '#/api/services/scouting'

export const getBroadcasterLabel = ({ name, countryName }: Broadcaster) =>
  [name, countryName].filter(Boolean).join(' - ')

/** What a receiver has to know: a file, or a stream in pieces. */
export const getVideoContentType = (videoUrl: string) =>
  videoUrl.includes('.mp4') ? 'video/mp4' : 'application/x-mpegURL'
