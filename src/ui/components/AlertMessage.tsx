/*
 * Maps a status to a colour and an icon name, and draws a banner in that look. The exported
 * getters read the same table as the banner, so whatever else uses them matches it. The background
 * is settled first, and the contrasting colour derived from it serves the text and both icons.
 * Whether the banner shows is its own state: the close button clears it and the parent isn't told.
 */
import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { Card } from './Card'
import { Icon } from './Icon'
import { TouchableButton } from './TouchableButton'
import { Typography, type TypographyProps } from './Typography'

export type AlertStatus = 'error' | 'warning' | 'info' | 'success'

const looks: Record<AlertStatus, { color: string; icon: string }> = {
  error: { color: kvColor.red.light, icon: 'alert-circle-outline' },
  warning: { color: kvColor.orange.main, icon: 'alert-outline' },
  info: { color: kvColor.blue.main, icon: 'information-outline' },
  success: { color: kvColor.green.main, icon: 'check-circle-outline' },
}
/**
 * Takes a plain string, so a missing status or an unlisted one such as 'notice' falls back to the
 * info look.
 */
const getLook = (status?: string) => looks[status as AlertStatus] ?? looks.info

export const getAlertColor = (status?: string) => getLook(status).color
export const getAlertIcon = (status?: string) => getLook(status).icon

export type AlertMessageProps = {
  status?: AlertStatus
  children?: ReactNode
  displayIcon?: boolean
  dismissable?: boolean
  style?: StyleProp<ViewStyle>
  childrenContainerStyle?: StyleProp<ViewStyle>
  typographyProps?: TypographyProps
}

/** A coloured banner about the screen. Once closed it stays away until it is mounted anew. */
export const AlertMessage = ({
  status,
  children,
  displayIcon,
  dismissable,
  style,
  childrenContainerStyle,
  typographyProps,
}: AlertMessageProps) => {
  // A new status or new children don't reset this, so a caller that wants a closed banner back has
  // to change its key.
  const [isShown, setIsShown] = useState(true)
  if (!isShown) return null
  const backgroundColor = getAlertColor(status)
  const color = getContrastColor(backgroundColor)
  // Only a plain string gets the contrasting colour and typographyProps. Other children are
  // centred and must bring their own readable colours.
  const isText = typeof children === 'string'
  return (
    <Card
      role={status === 'error' || status === 'warning' ? 'alert' : 'status'}
      backgroundColor={backgroundColor}
      style={[styles.banner, style]}
    >
      {displayIcon && <Icon name={getAlertIcon(status)} color={color} style={styles.statusIcon} />}
      <View style={[styles.message, !isText && styles.centered, childrenContainerStyle]}>
        {isText ? (
          <Typography color={color} textAlign="center" {...typographyProps}>
            {children}
          </Typography>
        ) : (
          children
        )}
      </View>
      {dismissable && (
        <TouchableButton aria-label={translate('close')} hitSlop={14} onPress={() => setIsShown(false)}>
          <Icon name="close" color={color} style={styles.closeIcon} />
        </TouchableButton>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  message: { flex: 1, overflow: 'hidden' },
  centered: { alignItems: 'center', justifyContent: 'center' },
  statusIcon: { marginRight: THEME_SPACING },
  closeIcon: { marginLeft: THEME_SPACING },
})
