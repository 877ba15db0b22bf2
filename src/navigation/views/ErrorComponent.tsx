/*
 * Shows a failure as an alert card, with optional buttons to retry or to leave. ErrorComponent
 * settles the texts, the icon and the colours, has the title and message announced, and hands the
 * result to one of two layouts: a full card or a single row. A recent network failure, read from
 * ErrorContext, replaces the caller's texts unless the caller rules that out. The layouts take no
 * such decisions themselves; they only draw what they are given and call back on a press.
 */
import { useContext, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useAnnouncement } from '#/platform/useAnnouncement'
import { Button } from '#/ui/components/Button'
import { Card, type CardProps } from '#/ui/components/Card'
import { Icon, type IconSize } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'
import { ErrorContext } from '../ErrorContext'

export type ErrorComponentProps = {
  /**
   * Like the message and the icon, it gives way to the network texts when those apply, even if the
   * caller set it.
   */
  title?: string
  message?: string
  titleIcon?: string
  /** The colour of the title, the icon and the buttons. */
  titleColor?: string
  /** Without it there is no retry button. */
  onReload?: () => void
  /**
   * The visible text of the full card's button; in the small card, which has only an icon there,
   * it is the accessibility label.
   */
  retryLabel?: string
  /** Without it there is no leave button. */
  onExit?: () => void
  /** The failure has nothing to do with the network. */
  disabledNetworkError?: boolean
  /** One row. */
  isSmall?: boolean
  disabledBackground?: boolean
  /**
   * Applies to both layouts. In the small card the style inside cardProps comes after it and wins
   * where the two overlap.
   */
  style?: StyleProp<ViewStyle>
  /** For the small card only. */
  cardProps?: CardProps
}

const defaultTitleColor = '#e11d48'

/** Stands in place of content that failed to load. */
export const ErrorComponent = ({
  title = translate('errors.title'),
  message = translate('errors.generic'),
  titleIcon = 'alert-circle',
  titleColor,
  disabledNetworkError,
  isSmall,
  ...props
}: ErrorComponentProps) => {
  const { alert } = useTheme()
  const { networkErrorInLastMinute } = useContext(ErrorContext)
  // A card doesn't change its reason while it is read.
  const [hasNetworkFailed] = useState(networkErrorInLastMinute)
  // A given title colour is used for the buttons too. Without one the two part: the title takes
  // the fixed default and the buttons take the theme's alert colour.
  const colors = { titleColor: titleColor ?? defaultTitleColor, buttonColor: titleColor ?? alert.error }
  const texts =
    hasNetworkFailed && !disabledNetworkError
      ? {
          icon: 'signal-off',
          iconSize: 'xl' as const,
          title: translate('errors.network_title'),
          message: translate('errors.network_description'),
        }
      : { icon: titleIcon, iconSize: 'sm' as const, title, message }
  // Uses the texts chosen above, so what is announced matches what is drawn, including when the
  // network texts have replaced the caller's.
  useAnnouncement(`${texts.title}. ${texts.message}`)
  // Two separate component types: switching isSmall on a mounted error unmounts one layout and
  // mounts the other.
  const Variant = isSmall ? SmallError : FullError
  return <Variant {...props} {...texts} {...colors} />
}

type ErrorViewProps = Pick<
  ErrorComponentProps,
  'onReload' | 'retryLabel' | 'onExit' | 'disabledBackground' | 'style' | 'cardProps'
> & {
  icon: string
  iconSize: IconSize
  title: string
  message: string
  titleColor: string
  buttonColor: string
}

const FullError = ({ icon, iconSize, title, message, titleColor, buttonColor, ...props }: ErrorViewProps) => {
  const { onReload, retryLabel = translate('retry'), onExit, disabledBackground, style } = props
  return (
    <Card disabledBackground={disabledBackground} style={style} role="alert">
      <View style={styles.title}>
        <Icon name={icon} size={iconSize} color={titleColor} />
        <Typography bold fontSize="md" color={titleColor} style={styles.text}>
          {title}
        </Typography>
      </View>
      <Typography paddingVertical={4}>{message}</Typography>
      {(onReload || onExit) && (
        <View style={styles.buttons}>
          {onReload && (
            <Button color={buttonColor} buttonStyle={styles.button} onPress={() => onReload()}>
              {retryLabel}
            </Button>
          )}
          {onExit && (
            <Button variant="outlined" color={buttonColor} buttonStyle={styles.button} onPress={() => onExit()}>
              {translate('leave')}
            </Button>
          )}
        </View>
      )}
    </Card>
  )
}

/**
 * The row ignores the chosen icon size and draws the icon small, so the larger network icon
 * doesn't stretch it.
 */
const SmallError = ({ icon, title, message, titleColor, buttonColor, ...props }: ErrorViewProps) => {
  // Pressing the text retries only when there is onReload and no onExit; with both, only the two
  // icon buttons act, so a press on the text can't be taken for the wrong one. The cardProps are
  // spread after the background and the role and can override them, while the styles are merged so
  // that the row layout is kept.
  const { onReload, retryLabel = translate('retry'), onExit, disabledBackground, style, cardProps } = props
  return (
    <Card
      disabledBackground={disabledBackground}
      role="alert"
      {...cardProps}
      style={[styles.row, style, cardProps?.style]}
    >
      <Touchable style={styles.text} disabled={Boolean(onExit) || !onReload} onPress={() => onReload?.()}>
        <View style={styles.title}>
          <Icon name={icon} size="sm" color={titleColor} />
          <Typography color={titleColor} style={styles.text}>
            {title}
          </Typography>
        </View>
        <Typography fontSize="xs">{message}</Typography>
      </Touchable>
      {onReload && (
        <IconButton
          variant="ghost"
          iconName="sync"
          color={buttonColor}
          accessibilityLabel={retryLabel}
          onPress={() => onReload()}
        />
      )}
      {onExit && (
        <IconButton
          variant="ghost"
          iconName="location-exit"
          color={buttonColor}
          accessibilityLabel={translate('leave')}
          onPress={() => onExit()}
        />
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flex: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  button: { minWidth: 100 },
  row: { flexDirection: 'row', alignItems: 'center' },
})
