/*
 * Renders the form of one team, with a header when the team can be deleted. It keeps no state: the
 * data comes from the team entry, and changes and the validator go up to the owner.
 */
import { StyleSheet, View } from 'react-native'
import { FormGenerator, type FormValidator } from '#/forms/FormGenerator'
import { translateScouting } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { getTeamFormDescriptors } from './clubTeamFormDescriptors'
import type { TeamEntry } from './clubTeamRules'

type Props = {
  team: TeamEntry
  /** Absent for the only team. */
  onPressDelete?: () => void
  /**
   * Carries no team id, so the owner has to bind the change to the right team.
   */
  onTeamFormChange: (name: string, value: unknown) => void
  /**
   * The owner stores the validator and runs it when the whole panel is checked.
   */
  onSetFormValidator: (validator: FormValidator) => void
  disabledCard?: boolean
}

export const ScoutingClubTeamWizardTeamItem = (props: Props) => {
  // Without onPressDelete the title disappears along with the button. disabledCard removes the
  // background and padding, for a page that brings its own layout.
  const { team, onPressDelete, onTeamFormChange, onSetFormValidator, disabledCard } = props
  return (
    <Card disabledBackground={disabledCard} disabledPadding={disabledCard}>
      {onPressDelete && (
        <View style={styles.header}>
          <Typography bold>{translateScouting('club.new_team')}</Typography>
          <IconButton iconName="delete" variant="outlined" isSmall onPress={onPressDelete} />
        </View>
      )}
      <FormGenerator
        hideFooter
        disabledPadding
        disabledKeyboardAware
        descriptors={getTeamFormDescriptors()}
        data={team}
        onFormChange={onTeamFormChange}
        onSetFormValidator={onSetFormValidator}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
