/*
 * Lists the event definitions of one sport in a slide, as pressable rows with an icon and a
 * translated name. The sport's id picks the list from AvailableEventsBySports, and a press hands
 * the definition to the caller. No state is kept here: the parent decides whether the slide is
 * open.
 */
import { StyleSheet } from 'react-native'
import { translateGameEventDefinition } from '#/api/helpers/gameEvents'
import { GameEventsDefinitionIcon } from '#/club/games/icons/GameEventsDefinitionIcon'
import { translate } from '#/i18n/toolkit'
import type { GameEventTypeDefinition } from '#/model/enums'
import { AvailableEventsBySports } from '#/model/gameEventDefinitions'
import { Slide } from '#/ui/components/Slide'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_3 } from '#/ui/theme/spacing'

type Props = {
  isOpen: boolean
  /**
   * A sport without an entry in the table gives a slide with its title and no rows.
   */
  sportId: string | null
  /**
   * A press calls this and not onClose, so the receiver decides what becomes of the slide.
   */
  onSelectEvent: (definition: GameEventTypeDefinition) => void
  onClose: () => void
}

/** The kinds of events that can be added. */
export const AddEventSlide = ({ isOpen, sportId, onSelectEvent, onClose }: Props) => (
  <Slide isOpen={isOpen} onClose={onClose} title={translate('game.add_game_event')}>
    {AvailableEventsBySports[sportId ?? '']?.map((definition) => (
      <Touchable
        key={definition}
        useNativeFeedback
        onPress={() => onSelectEvent(definition)}
        style={[CENTER_ROW, styles.row]}
      >
        <GameEventsDefinitionIcon def={definition} />
        <Typography>{translateGameEventDefinition(definition)}</Typography>
      </Touchable>
    ))}
  </Slide>
)

const styles = StyleSheet.create({ row: { gap: THEME_SPACING_3, minHeight: 48, paddingHorizontal: THEME_SPACING_3 } })
