/*
 * Hands ExtraMenuSection a fixed list of three entries under one title, and passes the disabled
 * ids and the press callback through unchanged.
 */
import { ExtraMenuSection } from './ExtraMenuSection'
import type { ExtraMenuId } from './extraMenus'

type Props = { disabledMenuItems: readonly ExtraMenuId[]; onNavigateExtraMenu: (id: ExtraMenuId) => void }

/** Help stays in reach in locker mode too. */
export const ProfileOtherView = ({ disabledMenuItems, onNavigateExtraMenu }: Props) => (
  <ExtraMenuSection
    title="profile.other"
    ids={['Analytics', 'Diagnosis', 'About']}
    disabledMenuItems={disabledMenuItems}
    onPress={onNavigateExtraMenu}
  />
)
