/*
 * Lets the user pick a season and a team of the club in a slide and applies both together. The
 * choice starts from the store's current season and team and is changed in a working copy, so
 * pressing a chip alone loads nothing. Picking a season may also move the team, since the current
 * one may not belong to that season. Only the footer button passes the pair to the store's
 * onChangeOptions and closes the slide.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Chip } from '#/ui/components/Chip'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { SCOUTING_NO_SEASON_ID } from './clubRecords'
import { findDefaultTeamForSeason } from './clubSeasons'
import { type ScoutingTeamValue, useScoutingTeam } from './ScoutingTeamContext'

/**
 * The map travels with the two ids, so that the lists below are read from the same copy as the
 * choice. isDirty is absent until a chip is pressed, which keeps the button disabled.
 */
type Choice = Pick<ScoutingTeamValue, 'seasonId' | 'clubTeamId' | 'seasonClubMap'> & { isDirty?: boolean }
type ChipsProps = { isLoading: boolean }

/**
 * While loading, each chip is disabled but only the chosen one shows the progress.
 */
const ChoiceChip = ({
  isChosen,
  isLoading,
  ...props
}: ChipsProps & { isChosen: boolean; onPress: () => void; startIconName?: string; children: string }) => (
  <Chip
    {...props}
    size="md"
    variant={isChosen ? 'contained' : 'outlined'}
    isSelected={isChosen}
    disabled={isLoading}
    loading={isLoading && isChosen}
    style={styles.chip}
  />
)

type SeasonProps = ChipsProps & {
  seasons: { id: string; name: string }[]
  hasTeamsWithoutSeason: boolean
  /**
   * A season id, SCOUTING_NO_SEASON_ID for the teams without one, or null when nothing can be
   * marked.
   */
  seasonKey: string | null
  onChange: (seasonKey: string) => void
}

const ScoutingSeasonOptions = ({ seasons, hasTeamsWithoutSeason, seasonKey, onChange, isLoading }: SeasonProps) => (
  <View style={styles.group}>
    <Typography bold>{translateScouting('team.change_season')}</Typography>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {seasons.map(({ id, name }) => (
        <ChoiceChip key={id} isChosen={id === seasonKey} isLoading={isLoading} onPress={() => onChange(id)}>
          {name}
        </ChoiceChip>
      ))}
      {seasons.length === 0 && !hasTeamsWithoutSeason && <Typography>N/A</Typography>}
    </ScrollView>
    {hasTeamsWithoutSeason && (
      <ChoiceChip
        startIconName="calendar-remove"
        isChosen={seasonKey === SCOUTING_NO_SEASON_ID}
        isLoading={isLoading}
        onPress={() => onChange(SCOUTING_NO_SEASON_ID)}
      >
        {translateScouting('team.teams_without_seasons')}
      </ChoiceChip>
    )}
  </View>
)

type TeamProps = ChipsProps & {
  teams: { id: string; name: string }[]
  clubTeamId: string
  onChange: (clubTeamId: string) => void
}

const ScoutingClubTeam = ({ teams, clubTeamId, onChange, isLoading }: TeamProps) => (
  <View style={styles.group}>
    <Typography bold>{translateScouting('team.change_team')}</Typography>
    {teams.map(({ id, name }) => (
      <ChoiceChip key={id} isChosen={id === clubTeamId} isLoading={isLoading} onPress={() => onChange(id)}>
        {name}
      </ChoiceChip>
    ))}
    {teams.length === 0 && <Typography>N/A</Typography>}
  </View>
)

/** Shows another season or another team of the club. */
export const ScoutingClubOptions = ({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) => {
  const selection = useScoutingTeam(({ seasonId, clubTeamId, seasonClubMap }) => ({
    seasonId,
    clubTeamId,
    seasonClubMap,
  }))
  const { club, clubTeamsMap, isLoading, onChangeOptions } = useScoutingTeam(({ loadingMap, ...store }) => ({
    club: store.rawClub,
    clubTeamsMap: store.clubTeamsMap,
    onChangeOptions: store.onChangeOptions,
    isLoading: Boolean(
      loadingMap.onGetTeam ||
        loadingMap.onGetClub ||
        loadingMap.onLazyGetTeamCalendar ||
        loadingMap.onLazyGetTeamLeagueRanking ||
        loadingMap.onLazyGetTeamPlayers,
    ),
  }))
  // From here on the ids are the chosen ones, which may differ from those of the page until the
  // button is pressed.
  const [{ seasonId, clubTeamId, seasonClubMap, isDirty }, change] = useWorkingCopy<Choice>(selection)

  const hasTeamsWithoutSeason = Boolean(seasonClubMap.get(SCOUTING_NO_SEASON_ID)?.clubTeamIds.length)
  // The store says null for no season, but the map needs a key. Null becomes SCOUTING_NO_SEASON_ID
  // only if such teams exist; otherwise no chip is marked and the list of teams is empty.
  const seasonKey = seasonId ?? (hasTeamsWithoutSeason ? SCOUTING_NO_SEASON_ID : null)
  // Ids without a record in clubTeamsMap drop out, since flatMap flattens the empty array away.
  const teams = (seasonClubMap.get(seasonKey ?? '')?.clubTeamIds ?? []).flatMap((id) => clubTeamsMap[id] ?? [])

  // Keeps the team if the new season lists it, else takes that season's default. With team 2
  // chosen, a season listing only 1 and 4 moves the choice to its default; if none is found, team
  // 2 stays.
  const chooseSeason = (key: string) => {
    const isListed = seasonClubMap.get(key)?.clubTeamIds.includes(clubTeamId)
    const team = isListed ? null : findDefaultTeamForSeason(seasonClubMap, clubTeamsMap, key)
    change({
      seasonId: key === SCOUTING_NO_SEASON_ID ? null : key,
      clubTeamId: team?.id ?? clubTeamId,
      isDirty: true,
    })
  }
  // Closes at once, without waiting for what onChangeOptions starts.
  const validate = () => {
    onChangeOptions(seasonId, clubTeamId)
    onClose()
  }
  return (
    <Slide
      isOpen={isOpen}
      onClose={onClose}
      renderFooter={
        <Button borderRadius="full" disabled={!isDirty} loading={isLoading} onPress={validate}>
          {translateScouting('validate')}
        </Button>
      }
    >
      <ScoutingSeasonOptions
        seasons={club?.seasons ?? []}
        {...{ hasTeamsWithoutSeason, seasonKey, isLoading }}
        onChange={chooseSeason}
      />
      <ScoutingClubTeam
        {...{ teams, clubTeamId, isLoading }}
        onChange={(id) => change({ clubTeamId: id, isDirty: true })}
      />
    </Slide>
  )
}

const styles = StyleSheet.create({
  group: { gap: THEME_SPACING_2, paddingBottom: THEME_SPACING_2 },
  row: { gap: THEME_SPACING_2 },
  chip: { alignSelf: 'flex-start' },
})
