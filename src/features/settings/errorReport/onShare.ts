import { getProductInfos } from '#/api/APIClient'
import { shareText } from '#/platform/shareText'
import { onShareFailed } from './alerts'

/** Shares a report that support can read, headed by the build and device that it comes from. */
export const onShare = async (title: string, text?: string, omitProductInfos?: boolean, onFailed?: () => void) => {
  const head = omitProductInfos ? [title] : [title, getProductInfos()]
  try {
    await shareText(title, [...head, text ?? ''].join('\n'))
  } catch {
    onShareFailed(onFailed)
  }
}
