/*
 * Small pieces that assignment cards are put together from: the buttons to delete and edit, the
 * button to the reports, the chip with the report type and a note for something absent. None keeps
 * state; the card passes in data and handlers, and a piece that doesn't apply renders null.
 */
import { getAssignationReportTypeIcon } from '#/club/scouting-events/reportIcons'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import type { AssignmentCardProps } from './GameScoutAssignmentCard'

/**
 * Picked from the card's own props, so a change of type there reaches the buttons without a second
 * declaration.
 */
type ActionsProps = Pick<
  AssignmentCardProps,
  'canAdminEvent' | 'hideDeleteEdit' | 'loadingDelete' | 'onEdit' | 'onDelete'
>

/**
 * Needs the right to administer the event and a card that doesn't hide the buttons; leaving
 * `hideDeleteEdit` out counts as not hidden. While a deletion runs, only the delete button shows
 * it as loading.
 */
export const DeleteEditButtons = ({ canAdminEvent, hideDeleteEdit, loadingDelete, onEdit, onDelete }: ActionsProps) =>
  canAdminEvent && !hideDeleteEdit ? (
    <>
      <IconButton
        size="sm"
        variant="ghost"
        iconName="delete-outline"
        loading={loadingDelete}
        accessibilityLabel={translate('delete')}
        onPress={onDelete}
      />
      <IconButton size="sm" variant="ghost" iconName="pencil" accessibilityLabel={translate('edit')} onPress={onEdit} />
    </>
  ) : null

/**
 * `onPress` is declared here and not picked from the card, so each user of the button decides
 * where it leads.
 */
type ReportsProps = Pick<AssignmentCardProps, 'snapshotCount'> & { disabled?: boolean; onPress: () => void }

export const ReportsButton = ({ snapshotCount, disabled, onPress }: ReportsProps) => (
  <IconButton
    size="sm"
    variant="ghost"
    iconName="file-chart-outline"
    disabled={disabled}
    displayNumberBackground
    displayedNumber={snapshotCount}
    accessibilityLabel={translate('menu_configuration.labels.perfbi-snapshots')}
    onPress={onPress}
  />
)

/**
 * The icon lookup can come back empty; `?? undefined` turns a null into the absent value that
 * `startIcon` takes. The label is looked up by the type itself, so a new report type needs its own
 * translation key.
 */
export const ReportTypeChip = ({ reportType }: Pick<ScoutEvent, 'reportType'>) =>
  reportType ? (
    <Chip size="xs" startIcon={getAssignationReportTypeIcon(reportType) ?? undefined}>
      {translateScouting(`assignation.reportType.${reportType}`)}
    </Chip>
  ) : null

/** Something that there isn't. */
export const MissingNote = ({ textKey, count }: { textKey: string; count?: number }) => (
  <Typography sub italic>
    {translate(textKey, count === undefined ? undefined : { count })}
  </Typography>
)
