/*
 * Shows the chosen team and lets the user pick the season for its squad. The panel keeps no state
 * of its own: team, season and the missing-season flag come in as props, and choices go back
 * through the callbacks. Only the list of seasons is read here, from the scouting context,
 * together with its loading state and error.
 */
import { StyleSheet, View } from 'react-native'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { FormKeyboardAwareScrollView } from '#/forms/FormKeyboardAwareScrollView'
import { Select } from '#/forms/Select'
import { translateGender, translateScoutingAgeCategory, translateScoutingCompetition } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { Button } from '#/ui/components/Button'
import { Image } from '#/ui/components/Image'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import type { SelectedTeam } from './playerWizardStore'

type Props = {
  selectedTeam: SelectedTeam
  selectedSeasonId: string | null
  /** Somebody wanted to go on without one. */
  isSeasonMissing: boolean
  /**
   * Gets null, not undefined, when the select is cleared.
   */
  onSelectSeason: (seasonId: string | null) => void
  /** Absent when there is no other choice. */
  onDeleteSelectedTeam?: () => void
}

/** The chosen team, with the season for which the player joins it. */
export const ScoutingPlayerWizardSelectedTeamPanel = ({ selectedTeam, selectedSeasonId, ...props }: Props) => {
  const { name, logoUrl, ageCategory, competitionType, gender } = selectedTeam
  // Both map entries are keyed by the action's name. A retry calls the same action with true to
  // force a new load and leaves the failure to loadingError.
  const seasons = useScouting((scouting) => ({
    seasons: scouting.seasons,
    isLoading: Boolean(scouting.loadingMap.onLazyGetSeasons),
    loadingError: scouting.errorMap.onLazyGetSeasons,
    onLazyGetSeasons: scouting.onLazyGetSeasons,
  }))
  // A missing detail leaves no stray separator: labels A, null and B are joined as "A - B". A team
  // taken from the route has no category, competition or gender set.
  const details = [
    translateScoutingAgeCategory(ageCategory),
    translateScoutingCompetition(competitionType),
    gender && translateGender(gender),
  ]
  // The required error needs both the flag and an empty season, so it goes away as soon as a
  // season is chosen, even while the flag is still set.
  return (
    <FormKeyboardAwareScrollView>
      <View style={styles.content}>
        <View style={styles.team}>
          <Image
            source={{ uri: logoUrl }}
            style={styles.logo}
            contentFit="contain"
            fallbackIcon="image"
            iconSize={logoSize / 2}
          />
          <View style={FLEX1}>
            <Typography bold fontSize={18}>
              {name}
            </Typography>
            <Typography>{details.filter(Boolean).join(' - ')}</Typography>
          </View>
        </View>
        <Select<string>
          label={translate('season')}
          isRequired
          enabledSearch
          options={seasons.seasons.map((season) => ({ value: season.id, label: season.name }))}
          isLoading={seasons.isLoading}
          loadingError={seasons.loadingError}
          loadingErrorRetry={() => seasons.onLazyGetSeasons(true).catch(noOp)}
          value={selectedSeasonId}
          onChange={(seasonId) => props.onSelectSeason(seasonId ?? null)}
          error={
            props.isSeasonMissing && !selectedSeasonId ? { hasError: true, text: translate('required') } : undefined
          }
        />
        {props.onDeleteSelectedTeam && (
          <Button borderRadius="full" variant="outlined" onPress={props.onDeleteSelectedTeam}>
            {translateScouting('player.back_to_team_choice')}
          </Button>
        )}
      </View>
    </FormKeyboardAwareScrollView>
  )
}

/**
 * The fallback icon is half this size: 50.
 */
const logoSize = 100

const styles = StyleSheet.create({
  content: { padding: THEME_SPACING_4, gap: THEME_SPACING_4 },
  team: { ...CENTER_ROW, gap: THEME_SPACING_4 },
  logo: { width: logoSize, height: logoSize, borderRadius: 12 },
})
