/*
 * Marks a session that was created from a template with a small note in italics, and renders
 * nothing for the others.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'

export const SessionTemplateFlag = ({ fromTemplate }: { fromTemplate: boolean }) =>
  fromTemplate ? (
    <Typography fontSize="xs" style={styles.text}>
      {translate('created_from_template')}
    </Typography>
  ) : null

const styles = StyleSheet.create({ text: { fontStyle: 'italic' } })
