import { useState } from 'react'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { AnatomicalView } from './AnatomicalView'
import type { AnatomicalProps } from './anatomicalProps'

const LIST_PREFERENCE = 'mobile.app.questionnaire.display_anatomical_as_list'

/** Parts of the body, picked on a figure or from a list, whichever was used last. */
export const Anatomical = (props: AnatomicalProps) => {
  const [isBody, setIsBody] = useState(() => userPreferences.get(LIST_PREFERENCE) !== true)
  const toggle = () => {
    setIsBody(!isBody)
    userPreferences.set(LIST_PREFERENCE, isBody).catch(noOp)
  }
  return <AnatomicalView {...props} isBody={isBody} onToggleDisplay={toggle} />
}
