/*
 * Shows one chosen user or group as a card, with a slide of actions for changing the role or
 * removing it. The card and the button on it open the same slide. Whatever is picked there goes to
 * `onSetRole` under the entity's id, and the role shown changes only when the owner passes a new
 * one.
 */
import { StyleSheet } from 'react-native'
import type { SharingEntity } from '#/club/sharing/sharingEntities'
import { translate } from '#/i18n/toolkit'
import { SharingRole } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { SlideActions } from '#/ui/components/SlideActions'
import { Typography } from '#/ui/components/Typography'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { SharingEntityIcon } from './SharingEntityIcon'

type Props = {
  entity: SharingEntity
  role: SharingRole
  /**
   * Null takes the access away; a role replaces the former one.
   */
  onSetRole: (id: string, role: SharingRole | null) => void
  disabled?: boolean
  /** Can only look. */
  disabledRoleEditor?: boolean
}

/** Somebody who is chosen, with what he may do. */
export const SharingEditorSelectedItem = ({ entity, role, onSetRole, disabled, disabledRoleEditor }: Props) => {
  const [isOpen, show, hide] = useShowHideModal()
  // Builds the choice for one role, marked when it is the present one. With the role `Viewer`, the
  // viewer's choice is selected and the editor's is not.
  const getOption = (id: SharingRole) => ({
    id,
    text: translate(`sharing_editor.role.${id}`),
    selected: role === id,
    action: () => onSetRole(entity.id, id),
  })
  return (
    <>
      <Card onPress={show} disabled={disabled} style={styles.card}>
        <SharingEntityIcon entity={entity} />
        <Typography flex={1}>{entity.label}</Typography>
        <Button variant="ghost" endIconName="menu-down" disabled={disabled} onPress={show}>
          {translate(`sharing_editor.role.${role}`)}
        </Button>
      </Card>
      <SlideActions
        isOpen={isOpen}
        onClose={hide}
        title={entity.label}
        options={[
          { ...getOption(SharingRole.Editor), hidden: disabledRoleEditor },
          getOption(SharingRole.Viewer),
          {
            id: 'remove',
            text: translate('sharing_editor.remove_access'),
            iconName: 'delete-outline',
            color: kvColor.red.main,
            // Only changes the owner's selection, like the role choices; nothing is saved from
            // here.
            action: () => onSetRole(entity.id, null),
          },
        ]}
      />
    </>
  )
}

const styles = StyleSheet.create({ card: { ...CENTER_ROW, gap: THEME_SPACING_2 } })
