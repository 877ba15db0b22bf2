/*
 * Shows the button for choosing a template, with the name of the template below it. Once a
 * template is applied, the button becomes small, takes the text colour and offers to change the
 * template instead of importing one.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  /** A template was applied. */
  hasTemplate: boolean
  /**
   * Shown whenever it has text, whatever `hasTemplate` says; null and an empty text leave the line
   * out.
   */
  templateName?: string | null
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** Leads to the templates from which a session can be filled in. */
export const SessionTemplateImportButton = ({ hasTemplate, templateName, onPress, style }: Props) => {
  const { textColor } = useTheme()
  return (
    <View style={[styles.column, style]}>
      <Button
        variant="outlined"
        borderRadius="full"
        startIconName="book-arrow-down-outline"
        isSmall={hasTemplate}
        color={hasTemplate ? textColor : 'primary'}
        onPress={onPress}
      >
        {translate(hasTemplate ? 'template.change_template' : 'template.import_from_template')}
      </Button>
      {templateName ? <Typography sub>{templateName}</Typography> : null}
    </View>
  )
}

const styles = StyleSheet.create({ column: { alignItems: 'center' } })
