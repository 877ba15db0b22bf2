import { getStatusOf } from '#/api/errors'
import { getSupportEmail, translate, translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { kvColor } from '#/ui/theme/kvColor'
import { useScoutingVideo } from './ScoutingVideoContext'

/** What an error card says in place of the lives: some accounts may not watch videos. */
export const useLivesError = () => {
  const { product, productVariant } = useSdk()
  const error = useScoutingVideo((video) => video.errorMap.onGetLiveList)
  if (!error) return null
  if (getStatusOf(error) !== 403) return {}
  return {
    titleIcon: 'shield-key',
    title: translate('warning'),
    titleColor: kvColor.blue.main,
    message: translateScouting('videos.not_authorize', { email: getSupportEmail(product, productVariant) }),
  }
}
