/*
 * Keeps the staff selection in a local store and spreads its state and actions into the view.
 */
import { translate } from '#/i18n/toolkit'
import { useLocalStore } from '#/store/useLocalStore'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ConvocationStaffView } from './ConvocationStaffView'
import { type ConvocationStaffProps, cvStaffConfig } from './staffSelectionStore'

/** The staff of an event, chosen one by one. */
export const ConvocationStaff = (props: ConvocationStaffProps) => {
  const { state, actions } = useLocalStore(cvStaffConfig, props)
  // This check stands after the store hook, because React needs the same hooks to run on every
  // render.
  if (props.availableStaffs.length === 0) return <EmptyComponent title={translate('no_available_staffs')} />
  return <ConvocationStaffView {...state} {...actions} availableStaffs={props.availableStaffs} />
}
