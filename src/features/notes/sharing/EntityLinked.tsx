/*
 * Splits the links of a note into three groups and draws them in order: a player card, a pressable
 * chip for each link that has a screen, and a count of the rest. The split rests on
 * isPressableEntity, so a chip appears just for the types that the navigation can open. Presses on
 * chips go to onPressEntity with the whole link, and the player presses pass through untouched to
 * PlayerEntity.
 */
import { StyleSheet, View } from 'react-native'
import type { NoteLink } from '#/club/notes/noteRecords'
import { translate } from '#/i18n/toolkit'
import { NoteEntityType } from '#/model/enums'
import { Chip } from '#/ui/components/Chip'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { isNoteGameType, isPressableEntity } from '../noteNavigation'
import { PlayerEntity, type PlayerEntityProps } from './PlayerEntity'

const titles: Partial<Record<NoteEntityType, string>> = {
  [NoteEntityType.ScoutingEvent]: 'note.linked_event',
  [NoteEntityType.CompetitionV2]: 'note.linked_competition',
  [NoteEntityType.Team]: 'note.linked_team',
}

const EntityLabel = ({ link, onPress }: { link: NoteLink; onPress: (link: NoteLink) => void }) => {
  // All kinds of games share one title; the other types look theirs up, and a type without an
  // entry shows its chip with no heading.
  const title = isNoteGameType(link.type) ? 'note.linked_game' : titles[link.type]
  return (
    <Touchable onPress={() => onPress(link)} style={styles.label}>
      {title && <Typography bold>{translate(title)}</Typography>}
      <Chip style={styles.chip}>{link.label || '-'}</Chip>
    </Touchable>
  )
}

export type EntityLinkedProps = Omit<PlayerEntityProps, 'userId'> & {
  links?: NoteLink[] | null
  isScouting: boolean
  onPressEntity: (link: NoteLink) => void
}

/** What a note is about: one player with his card, then what can be opened, then how much else there is. */
export const EntityLinked = ({ links, isScouting, onPressEntity, ...playerPresses }: EntityLinkedProps) => {
  if (!links?.length) return null
  // Only the first player of a scouting note gets a card. In other contexts player stays
  // undefined, so players are merely counted below.
  const player = isScouting ? links.find(({ type }) => type === NoteEntityType.Player) : undefined
  // A scouting note linked to players A and B and one team shows the card of A, a chip for the
  // team, and a count of 1 for B.
  const others = links.filter((link) => !isPressableEntity(link) && link.id !== player?.id)
  return (
    <View style={styles.column}>
      {player && <PlayerEntity key={player.id} userId={player.id} {...playerPresses} />}
      {links.filter(isPressableEntity).map((link) => (
        <EntityLabel key={link.id} link={link} onPress={onPressEntity} />
      ))}
      {others.length > 0 && (
        <Typography>
          <Typography bold>{translate('note.other_linked_entities')}</Typography>
          {`: ${others.length}`}
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: THEME_SPACING_2 },
  label: { gap: 4 },
  chip: { alignSelf: 'flex-start' },
})
