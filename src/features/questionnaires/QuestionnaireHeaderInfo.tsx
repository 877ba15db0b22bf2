import dayjs from 'dayjs'
import { useWindowDimensions, View } from 'react-native'
import { type PersonNames, translatePlayer } from '#/i18n/labels'
import { CalendarEventTypes, type QuestionnairePhase } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'
import { HeaderTexts } from '#/navigation/views/HeaderTexts'

type Props = {
  eventInfo?: EventInfo | null
  /** The person answered for. */
  entity?: PersonNames | null
  phase?: QuestionnairePhase | null
  label?: string | null
}

/** Leaves room for the buttons beside it. */
const widthShare = 1 / 1.4

/** The title of a questionnaire's screens: what it belongs to, and when that is. */
export const QuestionnaireHeaderInfo = ({ eventInfo, entity, phase, label }: Props) => {
  const { width } = useWindowDimensions()
  if (!eventInfo) return null
  const personName = eventInfo.type === CalendarEventTypes.ScoutingEvent && entity ? translatePlayer(entity) : ''
  const subtitle = [phase, eventInfo.date && dayjs(eventInfo.date).format('LLL')].filter(Boolean).join(' - ')
  return (
    <View style={{ width: width * widthShare }}>
      <HeaderTexts title={personName || label} subtitle={subtitle} />
    </View>
  )
}
