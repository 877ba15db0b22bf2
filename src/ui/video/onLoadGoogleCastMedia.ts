import { type CastClient, casting } from '#/platform/casting'

const returnNull = () => null

/** Plays a video on the connected receiver, unless it is the one in use there. Never fails. */
export const onLoadGoogleCastMedia = async (
  client: CastClient | null | undefined,
  contentUrl: string | null | undefined,
  contentId: string | undefined,
  contentType: string | null | undefined,
) => {
  if (!client || !contentUrl || !contentType) return
  const status = await client.getMediaStatus().catch(returnNull)
  const state = await casting.getState().catch(returnNull)
  if (state !== 'connected') return
  const currentId = status?.mediaInfo?.contentId
  if (currentId && currentId === contentId && status.playerState !== 'idle') return
  await client.loadMedia({ mediaInfo: { contentId, contentUrl, contentType } }).catch(returnNull)
}
