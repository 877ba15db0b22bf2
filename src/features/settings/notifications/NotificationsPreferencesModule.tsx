/*
 * Shows one notification module as a bold switch, with a card of its categories below. Category
 * preferences are nested in the module's preference under the category id, and each category
 * receives just its own entry. Toggles travel up to the caller with the ids filled in on the way,
 * so nothing is stored here.
 */
import { StyleSheet, View } from 'react-native'
import type { ModulePreference, NotificationModule } from '#/api/services/account'
import { Card } from '#/ui/components/Card'
import { NotificationsPreferencesCategory } from './NotificationsPreferencesCategory'
import type { UserTeam } from './NotificationsPreferencesTeams'
import { SwitchRow } from './SwitchRow'

type Props = {
  module: NotificationModule
  preference?: ModulePreference | null
  teams: UserTeam[]
  onToggleModule: (moduleId: string) => void
  onToggleCategory: (moduleId: string, categoryId: string) => void
  /**
   * A category's preference sits inside its module's, so both ids are needed to reach it, plus the
   * team's.
   */
  onToggleCategoryTeam: (moduleId: string, categoryId: string, teamId: string) => void
}

export const NotificationsPreferencesModule = ({ module, preference, teams, ...props }: Props) => {
  // The categories may be missing or empty, and in both cases the card is left out.
  const { id, label, description, categories } = module
  // Without a preference the module counts as on. When it is off, its categories stay listed but
  // locked, and their own settings show again once it is back on.
  const isDisabled = Boolean(preference?.disabled)
  return (
    <View style={styles.module}>
      <SwitchRow
        title={label}
        description={description}
        bold
        isOn={!isDisabled}
        onToggle={() => props.onToggleModule(id)}
      />
      {categories && categories.length > 0 && (
        <Card disabledPadding>
          <View style={styles.categories}>
            {categories.map((category) => (
              <NotificationsPreferencesCategory
                key={category.id}
                category={category}
                preference={preference?.categoryPreferences?.[category.id]}
                isModuleDisabled={isDisabled}
                teams={teams}
                onToggle={() => props.onToggleCategory(id, category.id)}
                onToggleTeam={(teamId) => props.onToggleCategoryTeam(id, category.id, teamId)}
              />
            ))}
          </View>
        </Card>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  module: { gap: 4 },
  categories: { gap: 4, paddingVertical: 4, paddingHorizontal: 12 },
})
