/*
 * Holds the small icons for cards, substitutions, assists, line-ups and the whistle, together with
 * the default size that the other event icons import. Most are an SVG with a colour filled in,
 * while the substitution and the whistle need a view around them for their box or disc.
 */
import { StyleSheet, View } from 'react-native'
import { CardType } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { SvgIcon } from '#/ui/components/SvgIcon'
import { kvColor } from '#/ui/theme/kvColor'
import { retrieveCardColorFromType } from './gameEventColors'
import { Assist, Card, Lineup, Whistle } from './gameEventSvgs'

export const defaultSize = 18

/**
 * The lookup can answer null, which is turned into undefined here, as if no colour had been
 * passed.
 */
const CardIcon = ({ type }: { type: CardType }) => (
  <SvgIcon xml={Card} size={defaultSize} color={retrieveCardColorFromType(type) ?? undefined} />
)
export const RedCard = () => <CardIcon type={CardType.Red} />
export const YellowCard = () => <CardIcon type={CardType.Yellow} />

/**
 * The fixed square gives this icon the same 18 by 18 box as the SVG ones beside it.
 */
export const SubsitutionIcon = () => (
  <View style={styles.substitution}>
    <Icon name="swap-vertical-bold" />
  </View>
)

export const FootballAssistIcon = () => <SvgIcon xml={Assist} size={defaultSize} />

/** The own team's formation. */
export const OwnLineupDefinitionIcon = ({ size }: { size?: number }) => (
  <SvgIcon xml={Lineup} size={size || defaultSize} color={kvColor.blue.main} />
)

/**
 * With the defaults, a disc of 18 less a padding of 2 on both sides leaves 14, enough for the
 * drawing of 12. A smaller `size` needs a smaller `iconSize` too.
 */
export const WhistleIcon = ({ size = defaultSize, iconSize = 12 }: { size?: number; iconSize?: number }) => (
  <View style={[styles.whistle, { width: size, height: size, borderRadius: size / 2 }]}>
    <SvgIcon xml={Whistle} size={iconSize} color="#ffffff" />
  </View>
)

const styles = StyleSheet.create({
  substitution: { width: defaultSize, height: defaultSize, alignItems: 'center', justifyContent: 'center' },
  whistle: { alignItems: 'center', justifyContent: 'center', padding: 2, backgroundColor: kvColor.red.main },
})
