/*
 * Shows the name of the current season as a button and lists the competition's seasons in a
 * slide-up menu. Only the open state lives here; the chosen season belongs to the parent, which
 * gets it through the callback and passes it back as a prop.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { AccountCompetition, Tournament } from '#/api/services/clubDatabase'
import { Icon } from '#/ui/components/Icon'
import { SlideActions } from '#/ui/components/SlideActions'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_4, VIEW_SPACING } from '#/ui/theme/spacing'

type Props = {
  competition: AccountCompetition
  tournament: Tournament | null
  onChangeTournament: (tournament: Tournament) => void
}

/** The season that is shown; a press offers the others. */
export const CompetitionTournamentSelect = ({ competition, tournament, onChangeTournament }: Props) => {
  // Closing is left to the menu's own onClose; choosing a season doesn't touch this state.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Touchable role="button" onPress={() => setIsOpen(true)} style={[CENTER_ROW, styles.button]}>
        <Typography sub numberOfLines={1}>
          {tournament?.name}
        </Typography>
        <Icon name="chevron-down" />
      </Touchable>
      <SlideActions
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        options={competition.tournaments?.map((option) => ({
          id: option.id,
          text: option.name,
          selected: option.id === tournament?.id,
          // Hands over the whole tournament, not its id, since the store keeps the object and
          // later reads its dates and links.
          action: () => onChangeTournament(option),
        }))}
      />
    </>
  )
}

const styles = StyleSheet.create({ button: { height: 30, marginLeft: THEME_SPACING_4, marginRight: VIEW_SPACING } })
