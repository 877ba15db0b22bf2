/*
 * Renders the card that lets the user create an event, either after the event cards, where
 * `isInStrip` adds the strip's gap and margins, or alone on an empty day, where the surrounding
 * view does the spacing.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ActionCard } from '../ActionCard'
import { CARD_GAP } from '../CardStrip'
import { CARD_MARGIN } from './todayStripHeight'

type Props = {
  onPressCreate: () => void
  /** It follows the cards of the events. */
  isInStrip?: boolean
}

export const TodayEventAdd = ({ onPressCreate, isInStrip }: Props) => (
  <ActionCard
    text={translate('dashboard.today_events.add_event')}
    label={translate('create')}
    endIconName="plus"
    onPress={onPressCreate}
    style={isInStrip && styles.inStrip}
  />
)

const styles = StyleSheet.create({ inStrip: { marginRight: CARD_GAP, marginVertical: CARD_MARGIN } })
