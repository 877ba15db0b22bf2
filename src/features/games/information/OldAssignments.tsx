/*
 * Renders a card with a game's own scouts and its questionnaire, both read from the game record.
 * The scout editor is there for staff only, and the questionnaire shows only when the game has a
 * questionnaireId. A change in GameScouts goes to saveScouts, which puts the rest of the staff
 * back in front of the chosen scouts and hands the whole list to the game store. The store's
 * loading flag comes back as isSaving.
 */
import { StyleSheet } from 'react-native'
import type { GameStaffInput, GameV2 } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { GameStaffRole } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useGameV2 } from '../GameV2Context'
import { convertGameStaffsToGameStaffInput } from '../gameParticipants'
import { GameQuestionnaire } from './GameQuestionnaire'
import { GameScouts } from './GameScouts'
import { type getGameRoles, getScoutStaff } from './gameRoles'

type Props = { game: GameV2; isStaff: boolean; roles: ReturnType<typeof getGameRoles> }

/** Scouts who were sent to the game itself, before assignments were events of their own. */
export const OldAssignments = ({ game, isStaff, roles }: Props) => {
  const { connectedUserId } = useSdk()
  const { isSaving, onUpdateScoutsAssignation } = useGameV2((store) => ({
    isSaving: Boolean(store.loadingMap.onUpdateScoutsAssignation),
    onUpdateScoutsAssignation: store.onUpdateScoutsAssignation,
  }))
  // What is saved takes the place of the game's whole own staff.
  const saveScouts = (scouts: GameStaffInput[], isSilent?: boolean) => {
    // Staff in other roles have to go along with each save. With a coach C and scouts A and B,
    // choosing only A sends C and A; sending A alone would drop C from the game. An empty choice
    // sends C alone, which clears the scouts.
    const others = game.staffs?.staffs.filter(({ staffRole }) => staffRole !== GameStaffRole.Scout)
    onUpdateScoutsAssignation([...convertGameStaffsToGameStaffInput(others), ...scouts], isSilent)
  }
  return (
    <Card style={styles.card}>
      <TextWithIcon
        iconName="archive-alert-outline"
        text={translate('game.assignments.old_assignments')}
        typographyProps={{ bold: true }}
      />
      {isStaff && (
        <GameScouts
          canEditGame
          disabledCard
          disabledPadding
          staffs={getScoutStaff(game)}
          connectedUserId={connectedUserId}
          isSaving={isSaving}
          onUpdateScoutsAssignation={saveScouts}
        />
      )}
      {game.questionnaireId && <GameQuestionnaire disabledCard game={game} roles={roles} />}
    </Card>
  )
}

const styles = StyleSheet.create({ card: { gap: THEME_SPACING_2 } })
