/*
 * Shows one injury as seen from a given day: what it is, from when to when it lasts, and how the
 * day relates to it.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { InjuryOfDay } from './returnPlanRules'

/**
 * The label is used only if diagnosis and localization are both empty. An unknown return day
 * appears as "?".
 */
export const InjuryDetails = ({ info, offset }: InjuryOfDay) => (
  <View style={styles.lines}>
    <Typography fontSize="xs">{[info.diagnosis, info.localization].filter(Boolean).join(' ') || info.label}</Typography>
    <Typography fontSize="xs">{`${info.startDay} → ${info.returnDay ?? '?'}`}</Typography>
    <InjuryRange offset={offset} />
  </View>
)

/**
 * The sign of the offset decides: 3 shows a count of 3 days, 0 the injury itself in red, and -1
 * the return in green.
 */
const InjuryRange = ({ offset }: { offset: number }) => {
  if (offset > 0) {
    return (
      <Typography bold fontSize="xs">
        {translate('day_plus_count', { count: offset })}
      </Typography>
    )
  }
  const isReturn = offset < 0
  return (
    <Typography bold fontSize="xs" color={isReturn ? kvColor.green.main : kvColor.red.main}>
      {translate(isReturn ? 'go_back' : 'medical.label.injury')}
    </Typography>
  )
}

const styles = StyleSheet.create({ lines: { gap: THEME_SPACING, alignItems: 'flex-start' } })
