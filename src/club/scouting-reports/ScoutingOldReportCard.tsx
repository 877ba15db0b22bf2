/*
 * Draws one old report: its type, name and origin on top, and below them chips for its game, its
 * player and its files. The card keeps no state; each press goes to a handler from the props. What
 * lacks its id, its address or its handler is left out, except the XML chip, which stays in place
 * and is disabled.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { LegacyReportType } from '#/model/scoutingEnums'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { ScoutingBallIcon } from '#/ui/components/ScoutingBallIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { FLEX1, ROW_FLOW } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { OldReportsNavigation } from './ScoutingOldReports'
import type { LegacyReport } from './scoutingOldReportsStore'

type Props = Pick<OldReportsNavigation, 'onNavigateToFixture' | 'onNavigateToPlayer'> & {
  report: LegacyReport
  /**
   * True while any XML file is being downloaded, not just this report's.
   */
  isXMLDisabled: boolean
  onDownloadXML: (report: LegacyReport) => void
  onShowPDF: (url: string, label: string) => void
}

const iconSize = 20

/**
 * Built once and shared by the cards. A report without a type gets no icon.
 */
const typeIcons = {
  [LegacyReportType.Player]: <Icon name="account" size={iconSize} />,
  [LegacyReportType.Match]: <ScoutingBallIcon size={iconSize} />,
}

/**
 * The navigation handlers are optional, so a chip for the game or the player needs both the
 * report's id and the handler.
 */
export const ScoutingOldReportCard = ({ report, isXMLDisabled, onDownloadXML, onShowPDF, ...navigation }: Props) => {
  const { type, name, author, creationDate, templateName, pdfUrl, xmlUrl, groupingId, player } = report
  const { onNavigateToFixture, onNavigateToPlayer } = navigation
  // One value decides for the whole card: undefined disables both press areas and removes the PDF
  // chip. An empty address counts as none, and a report without a name is opened with an empty
  // label.
  const showPDF = pdfUrl ? () => onShowPDF(pdfUrl, name ?? '') : undefined
  // Joins what is there: date and template give "date - template", one of them stands alone
  // without the dash, and with neither the line isn't drawn.
  const origin = [creationDate && dayjs(creationDate).format('LL'), templateName].filter(Boolean).join(' - ')
  return (
    <Card disabledPadding>
      <Touchable disabled={!showPDF} onPress={showPDF} style={styles.report}>
        {type && typeIcons[type]}
        <View style={FLEX1}>
          <Typography bold>{name}</Typography>
          {author ? <Typography>{author}</Typography> : null}
          {origin ? <Typography sub>{origin}</Typography> : null}
        </View>
      </Touchable>
      <View style={styles.bottom}>
        {groupingId && onNavigateToFixture && (
          <Chip variant="underline" startIconName="calendar" onPress={() => onNavigateToFixture(groupingId)}>
            {translate('event_types.event')}
          </Chip>
        )}
        {player && onNavigateToPlayer && (
          <Chip
            variant="underline"
            startIconName="account"
            onPress={() => onNavigateToPlayer(player.id, translatePlayer(player))}
          >
            {translate('player.title')}
          </Chip>
        )}
        <Chip
          variant="underline"
          startIconName="xml"
          disabled={!xmlUrl || isXMLDisabled}
          onPress={() => onDownloadXML(report)}
        >
          XML
        </Chip>
        {/* The rest of the card opens the file, too; around the chips it would be a press area with others inside. */}
        <Touchable aria-hidden focusable={false} disabled={!showPDF} onPress={showPDF} style={styles.rest} />
        {showPDF && (
          <Chip variant="half-contained" startIconName="file-pdf-box" onPress={showPDF}>
            PDF
          </Chip>
        )}
      </View>
    </Card>
  )
}

/**
 * The rest area grows to fill what the chips leave of the bottom row and stretches to its height,
 * so the gap between them can be pressed too.
 */
const styles = StyleSheet.create({
  report: { flexDirection: 'row', gap: THEME_SPACING_2, padding: CARD_PADDING, paddingBottom: THEME_SPACING },
  bottom: { ...ROW_FLOW, gap: THEME_SPACING, padding: THEME_SPACING_2, paddingTop: 0 },
  rest: { flex: 1, alignSelf: 'stretch' },
})
