/*
 * Shows a button that opens the menu of a game, and reports the chosen action to the caller
 * together with the game's id, label and kind of video. Navigation is left to
 * `onPressFixtureAction`.
 */
import { type PressFixtureAction, ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { translate, translateScouting } from '#/i18n/toolkit'
import { EventVideoType } from '#/model/enums'
import { IconButton } from '#/ui/components/IconButton'
import { SlideActions } from '#/ui/components/SlideActions'
import { useShowHideModal } from '#/ui/components/useShowHideModal'

type Props = {
  fixture: { id?: string | null; label?: string | null; videoType?: EventVideoType | null }
  onPressFixtureAction: PressFixtureAction
  hiddenActions?: ScoutingFixtureAction[]
}

/** The menu of an official game. */
export const FixtureItemAction = ({ fixture, onPressFixtureAction, hiddenActions = [] }: Props) => {
  const [isOpen, open, close] = useShowHideModal()
  const { id: fixtureId, videoType } = fixture
  const label = fixture.label ?? ''
  const { Game, Video } = ScoutingFixtureAction
  // Returns a handler for later, so each option carries its own action but the same details of the
  // game.
  const report = (action: ScoutingFixtureAction) => () => onPressFixtureAction(action, { fixtureId, label, videoType })
  // The video option is missing without a `videoType`, and greyed out for any type but a recording
  // or a live one.
  const options = [
    { id: Game, text: translate('see_detail'), iconName: 'eye-outline', action: report(Game) },
    {
      id: Video,
      text: translateScouting('view_game_videos'),
      iconName: 'play-circle-outline',
      disabled: videoType !== EventVideoType.Recording && videoType !== EventVideoType.Live,
      hidden: !videoType,
      action: report(Video),
    },
  ].filter(({ id, hidden }) => !hidden && !hiddenActions.includes(id))
  // No button without options: a game without video whose `Game` action is hidden by the caller
  // shows nothing. If only the id is missing, the button stays but is disabled.
  if (options.length === 0) return null
  return (
    <>
      <IconButton
        isSmall
        variant="ghost"
        iconName="dots-vertical"
        accessibilityLabel={`${translate('actions')}, ${label}`}
        disabled={!fixtureId}
        onPress={open}
      />
      {isOpen && <SlideActions isOpen onClose={close} options={options} />}
    </>
  )
}
