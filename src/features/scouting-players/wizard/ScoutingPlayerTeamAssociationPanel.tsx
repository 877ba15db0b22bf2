/*
 * Settles which team a player joins, by search or by creation, and for which season. Both ways
 * lead to another screen, and their results return through shared state: a pick appears in the
 * search context under `selectionId`, a created team in the navigator context. Two effects watch
 * these places, pass the team to the parent and clear the place, so that each result is used once.
 * The chosen team and season belong to the parent; only the waiting and missing-season flags live
 * here.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSearch } from '#/club/search/SearchContext'
import { usePanelValidator } from '#/forms/usePanelValidator'
import { translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { Button } from '#/ui/components/Button'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import type { SelectedTeam } from './playerWizardStore'
import { ScoutingPlayerWizardSelectedTeamPanel } from './ScoutingPlayerWizardSelectedTeamPanel'

/**
 * For a club, `data` is the club itself and its teams are in `data.teams`; for a team, `data` is
 * the team.
 */
type CreatedTeam = { type: 'team' | 'club'; data: SelectedTeam & { teams?: SelectedTeam[] }; logoUrl?: string | null }

type Props = {
  /** Under which the search hands the team back. */
  selectionId: string
  wizardIndex: number
  selectedTeam: SelectedTeam | null
  selectedSeasonId: string | null
  /** The team was given with the wizard. */
  hasFixedTeam?: boolean
  onSelectTeam: (team: SelectedTeam | null) => void
  onSelectSeason: (seasonId: string | null) => void
}

/** Finds or creates the team whose squad a player joins. */
export const ScoutingPlayerTeamAssociationPanel = ({ selectionId, onSelectTeam, onSelectSeason, ...props }: Props) => {
  const { picked, onRemoveSelectionInMap } = useSearch((search) => ({
    picked: search.selectionMap[selectionId],
    onRemoveSelectionInMap: search.onRemoveSelectionInMap,
  }))
  const { createdTeamOrClubDatabase: created, onSetCreatedTeamOrClubDatabase } = useNavigatorContext()
  const [isWaiting, setIsWaiting] = useState(false)
  const [isSeasonMissing, setIsSeasonMissing] = useState(false)

  // A true result holds the wizard on this panel. Having no team passes, so the step can be
  // skipped, but a team without a season does not. The flag is stored as well, so that the season
  // field can show what is missing.
  usePanelValidator(props.wizardIndex, () => {
    const isMissing = Boolean(props.selectedTeam) && !props.selectedSeasonId
    setIsSeasonMissing(isMissing)
    return isMissing
  })

  // An effect event sees the latest `selectionId` and callback without being a dependency, so the
  // effect below keeps its empty list and does not run again when they change.
  const forgetOldPick = useEffectEvent(() => onRemoveSelectionInMap(selectionId))
  useEffect(() => {
    forgetOldPick()
  }, [])
  useEffect(() => {
    if (!picked) return
    const { id, label: name, teamData } = picked
    // `teamData` is spread first, so the id and label of the search result win over fields of the
    // same name in it.
    onSelectTeam({ ...teamData, id, name })
    // Clearing the entry makes `picked` empty, so the effect returns early on its next run and
    // does not select the team again.
    onRemoveSelectionInMap(selectionId)
  }, [picked, selectionId, onSelectTeam, onRemoveSelectionInMap])
  useEffect(() => {
    // Only a team asked for from this panel is taken. One that turns up while nobody is waiting
    // here is left alone.
    if (!isWaiting || !created) return
    const { type, data, logoUrl } = created as CreatedTeam
    // A club stands for its first team: teams 't1' and 't2' give 't1'. With no team in it, nothing
    // is selected and the waiting goes on.
    const team = type === 'club' ? data.teams?.[0] : data
    if (!team) return
    // The logo lies beside `data` in the created record, so it has to be merged in here.
    onSelectTeam({ ...team, logoUrl })
    onSetCreatedTeamOrClubDatabase(null)
    setIsWaiting(false)
  }, [isWaiting, created, onSelectTeam, onSetCreatedTeamOrClubDatabase])

  const search = () => {
    // Emptying the entry first means that whatever appears under `selectionId` afterwards comes
    // from this search.
    onRemoveSelectionInMap(selectionId)
    Navigation.onNavigate('ScoutingGlobalSearch', {
      selectionId: selectionId,
      forceAutoFocus: true,
      hideGameSelection: true,
      searchableEntityTypes: [FullTextUnifiedDataType.Team],
    })
  }
  const create = () => {
    // One that was created elsewhere may still be there.
    onSetCreatedTeamOrClubDatabase(null)
    setIsWaiting(true)
    Navigation.onNavigate('ScoutingTeamWizard')
  }
  // The three resets belong together. A season left behind would be applied to the next team, and
  // a flag left behind would show that team with an error before anyone pressed Next.
  const chooseAnother = () => {
    onSelectTeam(null)
    onSelectSeason(null)
    setIsSeasonMissing(false)
  }
  // A fixed team gets no delete handler, so the user can choose the season but cannot go back to
  // the choice of team.
  if (props.selectedTeam) {
    return (
      <ScoutingPlayerWizardSelectedTeamPanel
        selectedTeam={props.selectedTeam}
        selectedSeasonId={props.selectedSeasonId}
        isSeasonMissing={isSeasonMissing}
        onSelectSeason={onSelectSeason}
        onDeleteSelectedTeam={props.hasFixedTeam ? undefined : chooseAnother}
      />
    )
  }
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Typography textAlign="center">{translateScouting('player.team_player_association_description')}</Typography>
      <Button borderRadius="full" startIconName="magnify" onPress={search}>
        {translateScouting('search_a_team')}
      </Button>
      <Button borderRadius="full" variant="outlined" startIconName="plus" onPress={create}>
        {translateScouting('create_a_team')}
      </Button>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { ...FULLY_CENTER, flexGrow: 1, gap: THEME_SPACING_4, padding: THEME_SPACING_4 },
})
