/*
 * Draws the information card of a competition: one row for its logo, title and details, then one
 * for the country and one for the confederation when these are given. It takes all of its data as
 * props and loads nothing. The three rows share one layout, which keeps their texts aligned under
 * each other.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AccountCompetition } from '#/api/services/clubDatabase'
import type { Country } from '#/api/services/scouting'
import { ConfederationsLogo } from '#/club/competitions/ConfederationsLogo'
import { getCompetitionDetails, getCompetitionTitle } from '#/club/competitions/competitionLabels'
import type { ScoutingConfederation } from '#/club/scouting/ScoutingContext'
import { translateScouting } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { Heading } from '#/ui/components/Heading'
import { Icon } from '#/ui/components/Icon'
import { Image } from '#/ui/components/Image'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * The picture column has a fixed width and the texts take the rest, so a logo, an emoji and a
 * confederation logo all leave the text at the same left edge.
 */
const Row = ({ picture, children }: { picture: ReactNode; children: ReactNode }) => (
  <View style={[CENTER_ROW, styles.row]}>
    <View style={styles.picture}>{picture}</View>
    <View style={styles.texts}>{children}</View>
  </View>
)

/**
 * Country and confederation are optional because they are separate objects from the competition;
 * without one, its row is left out.
 */
type Props = { competition: AccountCompetition; country?: Country; confederation?: ScoutingConfederation }

/**
 * The badge before the details appears when there is at least one official link. The test ends in
 * an explicit null, as a bare length of 0 would be rendered as a number, which React Native
 * doesn't accept outside a text.
 */
export const ScoutingCompetitionInformationsView = ({ competition, country, confederation }: Props) => {
  const { textColor } = useTheme()
  return (
    <Card style={styles.card}>
      <Heading marginBottom={THEME_SPACING}>{translateScouting('informations')}</Heading>
      <Row
        picture={
          <Image
            source={{ uri: competition.logoUrl }}
            style={styles.logo}
            contentFit="contain"
            fallbackImage={<CompetitionIcon size={16} color={textColor} />}
          />
        }
      >
        <Typography numberOfLines={2}>{getCompetitionTitle(competition)}</Typography>
        <View style={CENTER_ROW}>
          {competition.officialLinks?.length ? <Icon name="check-decagram" size={12} style={styles.official} /> : null}
          <Typography sub style={styles.details}>
            {getCompetitionDetails(competition).join(' - ')}
          </Typography>
        </View>
      </Row>
      {country && (
        <Row picture={<Typography textAlign="center">{country.emoji}</Typography>}>
          <Typography>{country.name}</Typography>
        </Row>
      )}
      {confederation && (
        <Row picture={<ConfederationsLogo confederation={confederation} size={25} />}>
          <Typography>{confederation.name}</Typography>
        </Row>
      )}
    </Card>
  )
}

/**
 * Shared by the picture column and the logo, so the logo fills the column exactly; change both
 * through this value.
 */
const pictureSize = 30

/**
 * The details may shrink, so a long line gives way beside the badge instead of running out of the
 * row.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING },
  row: { gap: THEME_SPACING_2 },
  picture: { width: pictureSize, alignItems: 'center' },
  logo: { width: pictureSize, height: pictureSize, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
  official: { marginRight: THEME_SPACING },
  details: { flexShrink: 1 },
})
