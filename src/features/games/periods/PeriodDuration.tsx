import { StyleSheet } from 'react-native'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { extractPeriodDurationTxt } from '../gameDurations'
import type { GamePeriod } from '../gameRecords'

type Props = { period: GamePeriod | undefined }

/** How long a period was, when that is known. */
export const PeriodDuration = ({ period }: Props) => (
  <TextWithIcon iconName="timer-outline" text={extractPeriodDurationTxt(period)} style={styles.centered} />
)

const styles = StyleSheet.create({ centered: { alignSelf: 'center' } })
