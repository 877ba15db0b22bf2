/*
 * Shows a period's duration as text beside a timer icon, leaving the wording to
 * `extractPeriodDurationTxt`.
 */
import { StyleSheet } from 'react-native'
import { extractPeriodDurationTxt } from '#/club/games/gameDurations'
import type { GamePeriod } from '#/club/games/gameRecords'
import { TextWithIcon } from '#/ui/components/TextWithIcon'

/**
 * Undefined is allowed because callers look the period up by id and may find none.
 */
type Props = { period: GamePeriod | undefined }

/** How long a period was, when that is known. */
export const PeriodDuration = ({ period }: Props) => (
  <TextWithIcon iconName="timer-outline" text={extractPeriodDurationTxt(period)} style={styles.centered} />
)

const styles = StyleSheet.create({ centered: { alignSelf: 'center' } })
