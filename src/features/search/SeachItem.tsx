/*
 * Chooses the card for one search result from its type and fills it from the data that belongs to
 * that type. Players get their own card, while teams, competitions and clubs share a generic one
 * with different details. Presses go back to the caller together with the whole entity, and the
 * caller decides what they mean.
 */
import { useScouting } from '#/club/scouting/ScoutingContext'
import type { ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import { ScoutingSearchGenericItem } from '#/club/search/ScoutingSearchGenericItem'
import type { SearchEntity } from '#/club/search/SearchContext'
import {
  translateCompetitionFormat,
  translateCompetitionType,
  translateGender,
  translateScoutingAgeCategory,
  translateScoutingCompetition,
} from '#/i18n/labels'
import { FullTextUnifiedDataType } from '#/model/enums'
import { CompetitionIcon } from '#/ui/components/CompetitionIcon'
import { ScoutingSearchPlayerItem } from './ScoutingSearchPlayerItem'
import { ScoutingSearchTeamMetadata } from './ScoutingSearchTeamMetadata'

/**
 * ScoutingGlobalSearchView builds its own props on this type, so a prop added here is asked of
 * that view's callers too.
 */
export type SearchItemProps = {
  entity: SearchEntity
  isDisplayDense: boolean
  isDisplayNickname: boolean
  /** Somebody is to be chosen for another screen. */
  isPicking?: boolean
  /** The tab is one of a player's page. */
  onPressEntity: (entity: SearchEntity, tab?: ScoutingPlayerTab) => void
  onLongPressEntity: (entity: SearchEntity) => void
}

/**
 * Defined outside the component, so every competition card gets the same function on each render.
 */
export const renderCompetitionIcon = (color: string) => <CompetitionIcon color={color} />

/** One result of a search, drawn by its kind. */
export const SeachItem = ({
  entity,
  isPicking = false,
  onPressEntity,
  onLongPressEntity,
  ...display
}: SearchItemProps) => {
  // Countries are loaded separately and may be missing. A lookup that finds no entry gives no
  // flag, and the card is drawn all the same.
  const countriesMap = useScouting((scouting) => scouting.countriesMap)
  const { type, label, teamData, competitionData, clubData } = entity
  // The wrappers take no arguments, so whatever the card passes on a press cannot end up as the
  // tab.
  const presses = { onPress: () => onPressEntity(entity), onLongPress: () => onLongPressEntity(entity) }
  // There is no default case: a kind that is not listed returns undefined and draws nothing, so a
  // new kind needs a case here.
  switch (type) {
    // The only kind that passes a tab on, because the player card has shortcuts to parts of the
    // player's page.
    case FullTextUnifiedDataType.Player:
      return (
        <ScoutingSearchPlayerItem
          entity={entity}
          {...display}
          isPicking={isPicking}
          onPress={(tab) => onPressEntity(entity, tab)}
          onLongPress={presses.onLongPress}
        />
      )
    // Details may contain undefined entries when teamData is incomplete. The gender is checked
    // first, so translateGender is called only with a value.
    case FullTextUnifiedDataType.Team:
      return (
        <ScoutingSearchGenericItem
          {...presses}
          title={label}
          details={[
            translateScoutingAgeCategory(teamData?.ageCategory),
            translateScoutingCompetition(teamData?.competitionType),
            teamData?.gender && translateGender(teamData.gender),
          ]}
          logoUrl={teamData?.logoUrl}
          isOfficial={teamData?.isOfficial}
          flag={countriesMap[teamData?.countryCode ?? '']?.emoji}
          extra={<ScoutingSearchTeamMetadata teamId={entity.id} />}
        />
      )
    // Both competition types are drawn alike. An empty name falls back to the label just as a
    // missing one does, and the country code is preferred to the country id when looking up the
    // flag.
    case FullTextUnifiedDataType.Competition:
    case FullTextUnifiedDataType.CompetitionV2:
      return (
        <ScoutingSearchGenericItem
          {...presses}
          title={competitionData?.name || label}
          details={[
            translateCompetitionFormat(competitionData?.format),
            translateCompetitionType(competitionData?.type),
          ]}
          logoUrl={competitionData?.logoUrl}
          renderFallback={renderCompetitionIcon}
          isOfficial={competitionData?.isOfficial}
          flag={countriesMap[competitionData?.countryCode || competitionData?.countryId || '']?.emoji}
        />
      )
    // A club names its country in words among the details and has no flag.
    case FullTextUnifiedDataType.Club:
      return (
        <ScoutingSearchGenericItem
          {...presses}
          title={clubData?.name || label}
          details={[clubData?.countryLabel]}
          logoUrl={clubData?.logoUrl}
          isOfficial={clubData?.isOfficial}
        />
      )
  }
}
