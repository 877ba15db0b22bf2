/*
 * Picks the icon for a type of search result and gives each of them the same colour and size
 * rules. Without a colour the theme's text colour is used, so the icon follows the theme.
 */
import { FullTextUnifiedDataType } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { ScoutingPlayerIcon } from '#/ui/components/ScoutingPlayerIcon'
import { SearchCompetitionsIcon } from '#/ui/components/SearchCompetitionsIcon'
import { useTheme } from '#/ui/theme/useTheme'

const defaultSize = 20

type Props = {
  type: FullTextUnifiedDataType
  color?: string
  size?: number
}

/** Stands for one kind of what a search finds. */
export const SectionIcon = ({ type, color, size = defaultSize }: Props) => {
  const { textColor } = useTheme()
  const look = { color: color ?? textColor, size }
  switch (type) {
    case FullTextUnifiedDataType.Player:
      return <ScoutingPlayerIcon {...look} />
    case FullTextUnifiedDataType.Team:
      return <Icon name="account-multiple" {...look} />
    case FullTextUnifiedDataType.Competition:
      return <SearchCompetitionsIcon {...look} />
    case FullTextUnifiedDataType.Club:
      return <Icon name="shield-account" {...look} />
    // A type without an icon of its own renders nothing, so callers can pass any type.
    default:
      return null
  }
}
