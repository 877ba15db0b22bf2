/*
 * Lays out the full card of a scouted player: optional coloured bar, identity, portrait, shortcuts
 * at the side and actions at the foot. What the record holds comes in through the player prop,
 * while counts and the team can be completed from the shared store of scouting data. Presses go up
 * through callbacks: the card itself and the shortcuts share onPressPlayer, the footer's actions
 * go through onPressFixtureAction. Without the scouting feature the coloured bar, status,
 * shortcuts and footer are left out.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { getBirthDateLabel } from '#/club/people/personLabels'
import { type PressFixtureAction, ScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { formatShortDate, translatePlayer, translateScoutingLaterality, translateScoutingPosition } from '#/i18n/labels'
import { useSdk } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { CARD_BORDER_RADIUS, Card, type CardProps } from '#/ui/components/Card'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { CARD_PADDING, THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { type ScoutingUserData, useScoutingUserData } from '../ScoutingUserDataManagerContext'
import type { ScoutingPlayerTab } from '../scoutingPlayerTabs'
import { ScoutingPlayerStatus } from '../status/ScoutingPlayerStatus'
import { FootIcon } from './FootIcon'
import { PlayerBottomBarActions } from './PlayerBottomBarActions'
import { PlayerPortrait } from './PlayerPortrait'
import { PlayerSideBarActions } from './PlayerSideBarActions'
import { ScoutingPlayerTeam } from './ScoutingPlayerTeam'

/**
 * The shape that other player records are converted to before they reach the card. Only the id is
 * required; lines without a value pass an empty text on to their row.
 */
export type CardPlayer = {
  korvelUserId: string
  firstName?: string | null
  lastName?: string | null
  nickName?: string | null
  pictureUrl?: string | null
  nationalityCountryCode?: string | null
  shirtNumber?: number | string | null
  position?: string | null
  birthDate?: string | null
  contractEndDate?: string | null
  laterality?: string | null
  /** Absent where the record doesn't tell it. */
  team?: { name?: string | null; logoUrl?: string | null } | null
}

/**
 * With no options given, the shortcuts and the actions are shown, provided that the account has
 * scouting, and the left bar isn't.
 */
export type CardDisplayOptions = {
  hideActions?: boolean
  hideShortcut?: boolean
  showLeftBar?: boolean
  /**
   * Affects the portrait only, which goes from 100 to 75.
   */
  isSmall?: boolean
  /**
   * Changes the name written on the card, not the label handed to the press callbacks.
   */
  useNickname?: boolean
}

export type ScoutingPlayerCardProps = {
  player: CardPlayer
  /** The game at which he is seen. */
  fixture?: { id?: string | null; label?: string | null }
  displayOptions?: CardDisplayOptions
  disabledMargin?: boolean
  /**
   * Replaces the counts from the store as a whole; the two aren't merged, so a count missing here
   * stays missing.
   */
  linkedDataCounts?: ScoutingUserData
  renderExtraInformations?: (player: CardPlayer) => ReactNode
  backgroundColor?: string
  /**
   * Seen only with showLeftBar; without a colour the bar keeps its width but is transparent.
   */
  leftBackgroundColor?: string | null
  cardProps?: CardProps
  /** With a tab when a shortcut was pressed. */
  onPressPlayer?: (userId: string, label: string, tab?: ScoutingPlayerTab) => void
  /**
   * If absent, the touchable gets no long press handler at all, rather than one that does nothing.
   */
  onLongPressUser?: (userId: string, label: string) => void
  onPressFixtureAction?: PressFixtureAction
}

/** One scouted player wherever scouts see a list of them. */
export const ScoutingPlayerCard = ({ player, displayOptions = {}, ...props }: ScoutingPlayerCardProps) => {
  const { featureAccess, sportId } = useSdk()
  const theme = useTheme()
  // The reference day for the label made from the birth date.
  const today = useToday()
  const { korvelUserId: userId, firstName, lastName, birthDate, position, laterality } = player
  // Undefined until this player's data has been loaded; the card only reads it here and doesn't
  // start a request.
  const known = useScoutingUserData((store) => store.entityAdditionalDataMap.userData[userId])
  const hasScouting = featureAccess.feature.scouting
  const backgroundColor = props.backgroundColor ?? theme.background.paper
  // Label for the press callbacks, made without the nickname option.
  const name = translatePlayer(player)

  // Sends a footer action up with the player and, if given, the fixture. The default object covers
  // an undefined fixture: adding to a shortlist passes none, so fixtureId is null even on a card
  // that has a fixture.
  const act = (action: ScoutingFixtureAction, fixture: ScoutingPlayerCardProps['fixture'] = {}) => {
    // Empty parts are dropped before joining, so the dash appears only between two texts: a name
    // with the fixture label 'Final' ends in ' - Final', and without a fixture the name stands
    // alone.
    const label = [translatePlayer({ firstName, lastName }), fixture.label].filter(Boolean).join(' - ')
    props.onPressFixtureAction?.(action, {
      fixtureId: fixture.id ?? null,
      label,
      user: { id: userId, firstName, lastName },
    })
  }
  // The style is set after cardProps is spread, and takes in the style from there, so that a
  // caller's style adds to the margin instead of removing it. Other cardProps, the background
  // included, override the values above them.
  return (
    <Card
      disabledPadding
      backgroundColor={backgroundColor}
      {...props.cardProps}
      style={[!props.disabledMargin && styles.margin, props.cardProps?.style]}
    >
      <View style={styles.row}>
        {displayOptions.showLeftBar && hasScouting && (
          <View style={[styles.leftBar, { backgroundColor: props.leftBackgroundColor ?? undefined }]} />
        )}
        <Touchable
          style={styles.player}
          onPress={() => props.onPressPlayer?.(userId, name)}
          onLongPress={props.onLongPressUser && (() => props.onLongPressUser?.(userId, name))}
        >
          <View style={styles.identity}>
            <Typography bold fontSize="md" numberOfLines={5}>
              {translatePlayer(player, displayOptions.useNickname)}
            </Typography>
            <ScoutingPlayerTeam userId={userId} team={player.team} shouldHaveTeam={player.team !== undefined} />
            <TextWithIcon iconName="soccer-field" text={position && translateScoutingPosition(position, sportId)} />
            <TextWithIcon
              iconName="cake-variant-outline"
              text={birthDate && `${getBirthDateLabel(birthDate, today)} - ${formatShortDate(birthDate)}`}
            />
            <TextWithIcon iconName="file-sign" text={formatShortDate(player.contractEndDate)} />
            <TextWithIcon
              CustomIcon={<FootIcon size={18} color={getContrastColor(backgroundColor)} />}
              text={laterality && translateScoutingLaterality(laterality)}
            />
            {props.renderExtraInformations?.(player)}
            {hasScouting && <ScoutingPlayerStatus userId={userId} />}
          </View>
          <PlayerPortrait {...player} userId={userId} isSmall={displayOptions.isSmall} />
        </Touchable>
        {!displayOptions.hideShortcut && hasScouting && (
          <PlayerSideBarActions
            backgroundColor={backgroundColor}
            linkedDataCounts={props.linkedDataCounts ?? known}
            onPressPlayerTab={(tab) => props.onPressPlayer?.(userId, name, tab)}
          />
        )}
      </View>
      {!displayOptions.hideActions && hasScouting && (
        <PlayerBottomBarActions
          backgroundColor={backgroundColor}
          onAssignScout={(isReport) =>
            act(isReport ? ScoutingFixtureAction.PlayerReport : ScoutingFixtureAction.AssignScout, props.fixture)
          }
          onAddToShortlist={() => act(ScoutingFixtureAction.AddToShortlist)}
        />
      )}
    </Card>
  )
}

/**
 * The touchable part takes the width that the left bar and the shortcuts leave over.
 */
const styles = StyleSheet.create({
  margin: { marginBottom: VIEW_SPACING },
  row: { flexDirection: 'row' },
  leftBar: { width: 8, borderTopLeftRadius: CARD_BORDER_RADIUS },
  player: { flex: 1, flexDirection: 'row', padding: CARD_PADDING, gap: THEME_SPACING },
  identity: { flex: 2, gap: THEME_SPACING },
})
