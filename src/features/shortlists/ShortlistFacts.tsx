/*
 * Renders small icon-and-text facts for shortlists and folders. IconFact draws one pair, FactLine
 * puts several in a row after the shared label, and ShortlistFacts fills that row with player and
 * category counts. FactLine uses the icon name as the React key, so one line must not hold the
 * same icon twice.
 */
import { StyleSheet, View } from 'react-native'
import { ScoutingShortlistFoldersSharedLabel } from '#/club/sharing/ScoutingShortlistFoldersSharedLabel'
import { type EntitySharing, isShared } from '#/club/shortlists/shortlistRecords'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * Also used alone, for instance for the date of the last update, which stands on its own line.
 */
export const IconFact = ({ iconName, text }: { iconName: string; text: string }) => {
  const { disabled } = useTheme()
  return (
    <View style={styles.fact}>
      <Icon name={iconName} size={16} color={disabled} />
      <Typography sub>{text}</Typography>
    </View>
  )
}

/** With whom, how many, in how many groups: one line below the name of a shortlist or folder. */
export const FactLine = ({ sharing, facts }: { sharing?: EntitySharing | null; facts: [string, string][] }) => (
  <View style={styles.line}>
    {isShared(sharing) && <ScoutingShortlistFoldersSharedLabel />}
    {facts.map(([iconName, text]) => (
      <IconFact key={iconName} iconName={iconName} text={text} />
    ))}
  </View>
)

type Props = { sharing?: EntitySharing | null; playerCount?: number | null; categoryCount?: number }

/**
 * Unknown counts are shown as zero: a null or missing playerCount through the fallback below, a
 * missing categoryCount through the default value. The default does not catch null, which the type
 * rules out.
 */
export const ShortlistFacts = ({ sharing, playerCount, categoryCount = 0 }: Props) => (
  <FactLine
    sharing={sharing}
    facts={[
      ['account-group', translate('x_players', { count: playerCount ?? 0 })],
      ['format-list-numbered', translateScouting('shortlist.x_categories', { count: categoryCount })],
    ]}
  />
)

const styles = StyleSheet.create({
  line: { ...ROW_FLOW, gap: THEME_SPACING_2 },
  fact: { ...CENTER_ROW, gap: THEME_SPACING },
})
