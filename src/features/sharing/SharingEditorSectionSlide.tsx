/*
 * Lists search results in sections and turns a tap into a change of role. It holds no selection
 * itself: the role maps come in as props, a tap calls the setter for users or for groups, and the
 * new maps come back with the next render to mark the row.
 */
import { SectionList, StyleSheet } from 'react-native'
import type { SharingEntity, SharingRoles, SharingSection } from '#/club/sharing/sharingEntities'
import { translate } from '#/i18n/toolkit'
import { SharingRole } from '#/model/enums'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { SharingEntityIcon } from './SharingEntityIcon'

type Props = {
  /**
   * Already searched and filtered by the owner; an empty array shows the message that nothing was
   * found.
   */
  sections: SharingSection[]
  /**
   * Roles by id, kept apart from those of groups, so a user and a group with equal ids don't get
   * mixed up.
   */
  selectedUserIds: SharingRoles
  selectedGroupIds: SharingRoles
  onSetUserRole: (id: string, role: SharingRole | null) => void
  onSetGroupRole: (id: string, role: SharingRole | null) => void
}

/** What the search has found; a tap chooses or lets go. */
export const SharingEditorSectionSlide = ({ sections, ...selection }: Props) => {
  const { background } = useTheme()
  // Any role counts as selected, so an editor is marked just like a viewer.
  const isSelected = ({ type, id }: SharingEntity) =>
    Boolean((type === 'user' ? selection.selectedUserIds : selection.selectedGroupIds)[id])
  // A tap on someone without a role makes him a viewer, and a tap on a viewer or an editor passes
  // null, which takes the role away. An editor tapped twice therefore comes back as a viewer.
  const toggle = (entity: SharingEntity) => {
    const setRole = entity.type === 'user' ? selection.onSetUserRole : selection.onSetGroupRole
    setRole(entity.id, isSelected(entity) ? null : SharingRole.Viewer)
  }
  // `extraData` makes the list draw its rows again when only the selection has changed. Handled
  // taps let a row react while the keyboard is still up, and the headers need a background because
  // rows scroll beneath them.
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ id }, index) => `${id}-${index}`}
      extraData={selection}
      stickySectionHeadersEnabled
      keyboardShouldPersistTaps="handled"
      renderSectionHeader={({ section }) => (
        <Typography bold color="primary" style={[styles.title, { backgroundColor: background.paper }]}>
          {translate(section.title)}
        </Typography>
      )}
      renderItem={({ item }) => <ResultRow entity={item} isSelected={isSelected(item)} onPress={() => toggle(item)} />}
      ListEmptyComponent={<EmptyComponent title={translate('sharing_editor.no_search_result')} />}
    />
  )
}

type RowProps = { entity: SharingEntity; isSelected: boolean; onPress: () => void }

/**
 * The row is announced as a checkbox, so its state reaches a screen reader and doesn't rest on the
 * highlight and icon alone.
 */
const ResultRow = ({ entity, isSelected, onPress }: RowProps) => {
  const { isDark } = useTheme()
  const highlight = { backgroundColor: isDark ? kvColor.grey.darker : kvColor.grey.lighter }
  return (
    <Touchable
      role="checkbox"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.row, isSelected && highlight]}
    >
      <SharingEntityIcon entity={entity} />
      <Typography flex={1}>{entity.label}</Typography>
      {isSelected && <Icon name="check-circle" size="md" />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 12, paddingVertical: 4 },
  row: { ...CENTER_ROW, gap: THEME_SPACING_2, minHeight: 44, paddingHorizontal: 12, paddingVertical: 4 },
})
