/*
 * Stacks a player's name, on two lines at most, above a rating with a star.
 */
import { View } from 'react-native'
import { shouldRenderNumber } from '#/model/linkedRecords'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { translateName } from '../translateName'

type Props = {
  player: { firstName?: string | null; lastName?: string | null }
  /**
   * Needs both isCoach and the consent of shouldRenderNumber to appear. Otherwise the name stands
   * alone, without an empty row beneath it.
   */
  rank?: number | null
  isCoach: boolean
}

/** A name with the rating that coaches see. */
export const PlayerRank = ({ player, rank, isCoach }: Props) => (
  <View style={FLEX1}>
    <Typography bold numberOfLines={2}>
      {translateName(player)}
    </Typography>
    {isCoach && shouldRenderNumber(rank) && (
      <View style={CENTER_ROW}>
        <Typography>{rank}</Typography>
        <Icon name="star" color={kvColor.yellow.main} />
      </View>
    )}
  </View>
)
