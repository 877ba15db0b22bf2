/*
 * Wraps the notes list in two nested feature markers and an unpadded view. The list is keyed by
 * the link's id, so a change to another entity mounts it anew with fresh filters, and the unmount
 * removes the former list's entry.
 */
import type { NoteLink } from '#/club/notes/noteRecords'
import { AppFeature, MinorAppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ScoutingNotes } from './ScoutingNotes'

type Props = { link?: NoteLink | null; additionalLinks?: NoteLink[] }

/** The tab "Notes" of whatever notes can be about. */
export const ScoutingNotesBase = ({ link, additionalLinks }: Props) => (
  <FeatureUpdater featureId={AppFeature.Scouting}>
    <FeatureUpdater featureId={MinorAppFeature.ScoutingNotes}>
      <ViewWrapper disabledPadding>
        <ScoutingNotes key={link?.id} link={link} additionalLinks={additionalLinks} />
      </ViewWrapper>
    </FeatureUpdater>
  </FeatureUpdater>
)
