/*
 * Lays out the treatments of a prescription in a grid, one card each, and binds the list's
 * callbacks to each card's position.
 */
import { Grid } from '#/ui/components/Grid'
import { useTheme } from '#/ui/theme/useTheme'
import type { PrescriptionItem } from './prescriptionRecords'
import { TreatmentItem } from './TreatmentItem'

type Props = {
  items: PrescriptionItem[]
  hasMedicalPermissions: boolean
  /** On paper, cards have the screen's colour. */
  disabledCardBackground?: boolean
  /** Without them the list is only read. */
  onEditTreatment?: (item: PrescriptionItem, index: number) => void
  onDeleteTreatment?: (index: number) => void
}

export const TreatmentList = ({ items, hasMedicalPermissions, disabledCardBackground, ...actions }: Props) => {
  const { onEditTreatment, onDeleteTreatment } = actions
  const { background } = useTheme()
  // The position serves as key and is also what the callbacks receive, so deleting the second card
  // calls onDeleteTreatment(1). A callback that was not given stays undefined instead of being
  // wrapped, because TreatmentItem takes any onEdit as a sign that the card can be edited.
  return (
    <Grid container spacing={8}>
      {[...items.entries()].map(([index, item]) => (
        <Grid item key={index} xs={12} lg={6}>
          <TreatmentItem
            item={item}
            hasMedicalPermissions={hasMedicalPermissions}
            background={disabledCardBackground ? background.default : background.paper}
            onEdit={onEditTreatment && (() => onEditTreatment(item, index))}
            onDelete={onDeleteTreatment && (() => onDeleteTreatment(index))}
          />
        </Grid>
      ))}
    </Grid>
  )
}
