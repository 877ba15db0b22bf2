/*
 * Offers the two ways to add to a game's assignments, a report or a planned assignment, and
 * stresses the one that fits the moment. `NoAssignments` wraps the same buttons in a card for an
 * empty list and passes its props straight on.
 */
import { StyleSheet, View } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  /** The user is sent to the game already. */
  hasOwn?: boolean
  /**
   * Moves the emphasis. Not started and no own assignment: planning is filled. Started and no own
   * assignment: the report is filled. With an own assignment both are outlined, whether the game
   * has started or not, so at most one button is ever filled.
   */
  hasStarted: boolean
  /**
   * Both buttons end here: true from the report button, false from the one that adds an
   * assignment.
   */
  onAdd: (isReport: boolean) => void
}

/** Before the game one plans, then one reports. */
export const AddAssignmentButtons = ({ hasOwn = false, hasStarted, onAdd }: Props) => (
  <View style={styles.buttons}>
    <Button
      borderRadius="full"
      variant={hasStarted && !hasOwn ? 'contained' : 'outlined'}
      startIconName="file-document-edit-outline"
      onPress={() => onAdd(true)}
    >
      {translateScouting(hasOwn ? 'start_new_report' : 'start_report')}
    </Button>
    <Button
      borderRadius="full"
      variant={hasStarted || hasOwn ? 'outlined' : 'contained'}
      startIconName="clipboard-account"
      onPress={() => onAdd(false)}
    >
      {translate('game.assignments.add_assignment')}
    </Button>
  </View>
)

export const NoAssignments = (props: Props) => (
  <Card style={styles.empty}>
    <Typography bold textAlign="center">
      {translate('game.assignments.no_assignment')}
    </Typography>
    <AddAssignmentButtons {...props} />
  </Card>
)

const styles = StyleSheet.create({
  buttons: { alignSelf: 'center', width: '100%', maxWidth: 400, gap: THEME_SPACING_2 },
  empty: { gap: THEME_SPACING_2 },
})
