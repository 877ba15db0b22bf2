/*
 * Draws the parts of a session as boxes, with a skeleton while they load and a retry message after
 * a failure. Which periods appear, and in what order, is decided by getShownPeriods, and the view
 * works on that result instead of the raw list. Loading, failure and content exclude one another,
 * so a single one of them stands below the heading.
 */
import { StyleSheet, View } from 'react-native'
import type { TrainingPeriod } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Heading } from '#/ui/components/Heading'
import { Skeleton } from '#/ui/components/Skeleton'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { getPeriodTimeLabel, getShownPeriods } from './trainingPeriodRules'

type Props = { periods: TrainingPeriod[]; isLoading: boolean; haveError: boolean; onRetry: () => void }

/** The parts of a session. */
export const TrainingPeriodsView = ({ periods, isLoading, haveError, onRetry }: Props) => {
  const shownPeriods = getShownPeriods(periods)
  // Without an error an empty list hides the whole card, heading included, even during a first
  // load. A failure keeps the card, since the retry button sits in it.
  if (!haveError && shownPeriods.length === 0) return null
  return (
    <Card style={styles.list}>
      <Heading>{translate('period.session_breakdown')}</Heading>
      {isLoading && <Skeleton height={80} />}
      {haveError && !isLoading && <ErrorComponent isSmall onReload={onRetry} />}
      {!haveError && !isLoading && shownPeriods.map((period) => <PeriodBox key={period.id} period={period} />)}
    </Card>
  )
}

/**
 * One period with its time and its tag. The period's id serves as the key in the list above, so
 * ids have to be unique within a session.
 */
const PeriodBox = ({ period }: { period: TrainingPeriod }) => (
  <Card reverseBackground hideElevation style={styles.list}>
    <Typography bold>{period.title}</Typography>
    <Fact iconName="timer-outline" title={translate('period.period_duration')} value={getPeriodTimeLabel(period)} />
    <Fact iconName="tag-outline" title={translate('period.period_tag')} value={period.groupingKey} />
  </Card>
)

type FactProps = { iconName: string; title: string; value?: string | null }

/**
 * A row with a title on the left and its value in a chip. The title takes the free width through
 * flex, which pushes the chip to the right edge.
 */
const Fact = ({ iconName, title, value }: FactProps) => (
  <View style={[SB_ROW, styles.fact]}>
    <TextWithIcon iconName={iconName} text={title} style={styles.title} />
    <Chip size="xs" variant="outlined">
      {value}
    </Chip>
  </View>
)

const styles = StyleSheet.create({
  list: { gap: VIEW_SPACING },
  fact: { gap: VIEW_SPACING },
  // On narrow phones the title wraps, and the values stay in one column.
  title: { flex: 1, marginRight: 0 },
})
