/*
 * Draws a status as a coloured disc, with its label beside it on request and a button around it
 * when a press handler is given. The status id is looked up in the shared form types, and the
 * record found there supplies colour, picture and label. An id that finds no record gets the grey
 * disc with the help icon.
 */
import { StyleSheet, View } from 'react-native'
import type { FormType } from '#/api/services/players'
import { Icon } from '#/ui/components/Icon'
import { IconButton, type IconButtonProps } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW, FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useFormTypes } from './FormTypesContext'
import { FormTypesSvg } from './FormTypesSvg'

export type PlayerStatusBadgeProps = {
  /** The id of a form type. */
  status?: string | null
  /**
   * Diameter of the disc; the icon inside scales with it.
   */
  size?: number
  onPress?: (() => void) | null
  showLabel?: boolean
  textColor?: string
  iconButtonsProps?: Omit<IconButtonProps, 'children' | 'onPress'>
}

const unknownColor = '#808080'

/** The round badge of a player's status; grey with a question mark when the account doesn't know the status. */
export const PlayerStatusBadge = ({
  status,
  size = 18,
  onPress,
  showLabel,
  textColor,
  iconButtonsProps,
}: PlayerStatusBadgeProps) => {
  const formType = useFormTypes(({ formTypesMap }) => formTypesMap[status ?? ''])
  const badge = (
    <View style={[CENTER_ROW, styles.badge]}>
      <StatusDisc formType={formType} size={size} isNamed={!showLabel && !onPress} />
      {showLabel && (
        <Typography sub numberOfLines={1} color={textColor} style={styles.label}>
          {formType?.label ?? ''}
        </Typography>
      )}
    </View>
  )
  // Without a handler the badge stays a plain view, so it can stand inside other pressable things
  // such as the options of a select.
  if (!onPress) return badge
  // The spread comes after the label, so a caller can replace the accessibility label, as
  // PlayerStatusButton does. onPress comes last and can't be replaced that way; the wrapper keeps
  // the press event from reaching the handler.
  return (
    <IconButton variant="ghost" accessibilityLabel={formType?.label} {...iconButtonsProps} onPress={() => onPress()}>
      {badge}
    </IconButton>
  )
}

type DiscProps = {
  formType?: FormType
  size: number
  /** Nothing beside it says what it means. */
  isNamed: boolean
}

const StatusDisc = ({ formType, size, isNamed }: DiscProps) => {
  // The || also passes over an empty colour, so a known type without any colour ends up grey too,
  // but keeps its own picture.
  const backgroundColor = formType ? formType.color || formType.defaultColor || unknownColor : unknownColor
  // At the default size of 18 the icon measures 12, which leaves a rim of 3 on each side.
  const icon = { size: size / 1.5, color: getContrastColor(backgroundColor) }
  // With a visible label or a button around it, the disc stays unnamed, or screen readers would
  // meet the same label twice.
  const name = isNamed ? formType?.label : undefined
  return (
    <View
      role={name ? 'img' : undefined}
      aria-label={name}
      style={[FULLY_CENTER, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}
    >
      {formType ? <FormTypesSvg svg={formType.svg} {...icon} /> : <Icon name="help-circle-outline" {...icon} />}
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { gap: THEME_SPACING },
  label: { flexShrink: 1 },
})
