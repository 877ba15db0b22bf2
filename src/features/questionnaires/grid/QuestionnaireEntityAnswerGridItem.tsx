/*
 * Draws one person's card: the avatar, the name and whatever details the display options let
 * through. A press reports the person together with whether they have answered, and the parent
 * decides what opens. An answered card gets a coloured overlay, and may be disabled. The scouting
 * options open by a long press or by the button with dots, which share one handler.
 */
import { StyleSheet, View } from 'react-native'
import type { Respondent } from '#/api/helpers/questionnaireAnswers'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { ScoutingPlayerStatus } from '#/club/scouting-players/status/ScoutingPlayerStatus'
import { translatePlayer, translatePlayerCompositionStatusWithPlaytime, translatePositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useToday } from '#/session/useToday'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { getContrastColor } from '#/ui/theme/colors'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'
import { buildUserSubtitleInfo, type GridEntity } from './gridEntities'
import type { GridDisplayOptions } from './gridOptions'

/**
 * The mosaic takes these same props without the entity and passes them on, so a required prop
 * added here must also be given to the mosaic.
 */
export type GridItemProps = {
  entity: GridEntity
  teamId?: string | null
  accountSubscriptionId: string | null
  displayOptions: GridDisplayOptions
  /** On a locked phone, answers can't be changed. */
  isLocked: boolean
  /**
   * The second value lets the parent tell a first answer from an existing one without looking the
   * person up again.
   */
  onPress: (person: Respondent, hasAnswer: boolean) => void
  /** Only where people are scouted. */
  onShowScoutingOptions?: (person: Respondent) => void
}

/**
 * Half of this, 48, is the corner radius of the overlay.
 */
const avatarSize = 96
/**
 * Kept outside the component, so the fallback is the same object on each render.
 */
const noCountries = {}

/** Somebody for whom the phase can be answered, or was. */
export const QuestionnaireEntityAnswerGridItem = ({
  entity,
  teamId,
  accountSubscriptionId,
  displayOptions,
  isLocked,
  onPress,
  onShowScoutingOptions,
}: GridItemProps) => {
  const { userId, gameData, additionalData, hasAnswer } = entity
  const today = useToday()
  // The selector accepts an absent scouting context; the card then works with an empty map of
  // countries.
  const countries = useScouting((scouting) => scouting?.countriesMap) ?? noCountries
  // True during either load for many users, or during a load for this user alone. A single load
  // for somebody else doesn't affect this card.
  const isLoading = useUserDataManager(({ loadingMap, loadingParallelMap }) =>
    Boolean(
      loadingMap.onLazyGetUsersAdditionnalData ||
        loadingMap.onGetUsersAdditionnalData ||
        loadingParallelMap.onGetUserAdditionalData[userId],
    ),
  )
  // The lock matters only once there is an answer. On a locked phone, hasAnswer false gives an
  // enabled card, so a first answer can still be given, while hasAnswer true gives a disabled one
  // even if canBeEdited is true.
  const isDisabled = hasAnswer && (!entity.canBeEdited || isLocked)
  // The nickname is taken from the additional data and replaces one on the entity, even with
  // undefined while that data is absent.
  const name = translatePlayer(
    { ...entity, nickName: additionalData?.nickName },
    displayOptions.showNickname,
    false,
    true,
  )
  // False when the option is off. A false or empty subtitle takes no line at all; the skeleton
  // stands in only for a subtitle that has text.
  const subtitle =
    displayOptions.showAdditionalData && buildUserSubtitleInfo(additionalData, gameData, countries, today)
  // Stays undefined when the parent gives no handler, which removes both the long press and the
  // button with dots.
  const showScoutingOptions = onShowScoutingOptions && (() => onShowScoutingOptions(entity))
  return (
    <View>
      <Card
        style={styles.card}
        disabled={isDisabled}
        onPress={() => onPress(entity, hasAnswer)}
        onLongPress={showScoutingOptions}
      >
        <View>
          <UserAvatar
            userId={userId}
            playerId={entity.playerId}
            teamId={teamId}
            accountSubscriptionId={accountSubscriptionId}
            name={name}
            avatarSize={200}
            avatarProps={{ size: 'xl' }}
          />
          {hasAnswer && <EntityOverlay />}
        </View>
        {displayOptions.showPosition && (
          <Typography sub>{getPositionName(gameData?.positionGroupId || additionalData?.positionGroupId)}</Typography>
        )}
        <Typography bold textAlign="center" numberOfLines={2}>
          {name}
        </Typography>
        {subtitle ? (
          isLoading ? (
            <Skeleton height={15} width="80%" />
          ) : (
            <Typography sub textAlign="center" numberOfLines={2}>
              {subtitle}
            </Typography>
          )
        ) : null}
        {gameData?.status && (
          <Chip size="xs">
            {translatePlayerCompositionStatusWithPlaytime(gameData.status, Boolean(gameData.computedPlayTime))}
          </Chip>
        )}
      </Card>
      {/* Beside the card, since these also work on a disabled one. */}
      {displayOptions.showScoutingStatus && (
        <View style={styles.status}>
          <ScoutingPlayerStatus isSmall userId={userId} />
        </View>
      )}
      {showScoutingOptions && (
        <IconButton
          iconName="dots-vertical"
          variant="ghost"
          size="xs"
          iconSize={18}
          buttonProps={{ hitSlop: 10 }}
          onPress={showScoutingOptions}
          style={styles.options}
        />
      )}
    </View>
  )
}

/**
 * The card passes the group from the game first and the person's own one second; with neither, a
 * dash keeps the line in place.
 */
const getPositionName = (groupId: string | null | undefined) => (groupId ? translatePositionGroup(groupId) : '-')

/**
 * Covers the avatar of somebody who has answered. It ignores pointer events, so a press on it
 * still reaches the card below, and its label tells screen readers what the icon shows. The icon's
 * colour is derived from the primary colour to stay legible on any theme.
 */
const EntityOverlay = () => {
  const { primary } = useTheme()
  return (
    <View
      role="img"
      aria-label={translate('done')}
      style={[StyleSheet.absoluteFill, FULLY_CENTER, styles.overlay, { backgroundColor: primary }]}
    >
      <Icon name="check-all" size={45} color={getContrastColor(primary)} />
    </View>
  )
}

/**
 * The status and the options button are placed absolutely in opposite top corners, so they take no
 * room from the card and don't cover each other.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 4 },
  overlay: { opacity: 0.7, borderRadius: avatarSize / 2, pointerEvents: 'none' },
  status: { position: 'absolute', top: 8, left: 8 },
  options: { position: 'absolute', top: 8, right: 8 },
})
