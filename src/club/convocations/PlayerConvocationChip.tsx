/*
 * Draws a labelled pill with icon and text for a convocation answer, either filled or outlined.
 * The generic variant resolves a raw string to a player status first and then passes `outlined` on
 * unchanged.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { PlayerConvocationStatus } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { convocationIconAndColor, genericToPlayerConvocationStatus } from './convocationPresentation'

type Props = { status: PlayerConvocationStatus; outlined?: boolean }

/** How somebody answered a convocation. */
export const PlayerConvocationChip = ({ status, outlined }: Props) => {
  const { icon, color } = convocationIconAndColor(status)
  // Without a fill, the icon and text take the status colour themselves. On a fill of that same
  // colour they would vanish, so there they take its contrast colour.
  const contentColor = outlined ? color : getContrastColor(color)
  return (
    <View style={[styles.chip, { borderColor: color, backgroundColor: outlined ? undefined : color }]}>
      <Icon name={icon} size="sm" color={contentColor} />
      <Typography fontSize="xs" color={contentColor}>
        {translate(`convocation.${status}`)}
      </Typography>
    </View>
  )
}

/** Draws nothing for an unknown status. */
export const GenericPlayerConvocationChip = ({
  genericStatus,
  outlined,
}: {
  genericStatus?: string | null
  outlined?: boolean
}) => {
  // Resolving comes first because the chip builds its translation key from the status, so a raw
  // value such as `accepted` must not reach it.
  const status = genericToPlayerConvocationStatus(genericStatus)
  return status && <PlayerConvocationChip status={status} outlined={outlined} />
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 20,
  },
})
