/*
 * Lists a player's facts as titled rows with dividers between them. computeListItemsModel decides
 * which rows exist and what they say, from the record, the countries, the sport and the present
 * minute; Row only draws them and opens the full text of a row that asks for it.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Divider } from '#/ui/components/Divider'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { PlayerCardWrapper } from './PlayerCardWrapper'
import { computeListItemsModel, type PlayerRow } from './playerRows'

/** Contract, body and origin of a player. */
export const ScoutingPlayerGlobalInformation = ({ player }: { player: ScoutingPlayerRecord }) => {
  const { sportId } = useSdk()
  // The time is handed to the model, which needs it to tell the running contract from those that
  // are over or still to come.
  const now = usePresentMinute()
  const countriesMap = useScouting((scouting) => scouting.countriesMap)
  // The title is the key of its row, so two rows of the model must not share one. The divider
  // comes before each row but the first, which leaves none at the end.
  return (
    <PlayerCardWrapper title={translateScouting('informations')}>
      {computeListItemsModel(player, countriesMap, sportId, new Date(now)).map((row, index) => (
        <Fragment key={row.title}>
          {index > 0 && <Divider style={styles.divider} />}
          <Row row={row} />
        </Fragment>
      ))}
    </PlayerCardWrapper>
  )
}

/**
 * Only a row with seeMoreOptions can be pressed. noLimitOfLines wins over nbOfLines, and an empty
 * string gets the dash just like null.
 */
const Row = ({ row: { title, data, nbOfLines = 2, noLimitOfLines, seeMoreOptions } }: { row: PlayerRow }) => (
  <Touchable
    disabled={!seeMoreOptions}
    onPress={() => alert(title, data, [{ text: translate('ok'), style: 'cancel' }], { cancelable: true })}
    style={styles.row}
  >
    <Typography numberOfLines={2} style={styles.title}>
      {title}
    </Typography>
    <View style={styles.value}>
      <Typography bold textAlign="right" numberOfLines={noLimitOfLines ? undefined : nbOfLines}>
        {data || '-'}
      </Typography>
      {seeMoreOptions && (
        <Typography underline textAlign="right">
          {translateScouting('see_more')}
        </Typography>
      )}
    </View>
  </Touchable>
)

/**
 * Title and value may both shrink, so a long one wraps within the row and doesn't push the other
 * out.
 */
const styles = StyleSheet.create({
  row: { ...SB_ROW, gap: THEME_SPACING_2, paddingVertical: THEME_SPACING_2 },
  title: { flexShrink: 1 },
  value: { flexShrink: 1 },
  divider: { opacity: 0.5 },
})
