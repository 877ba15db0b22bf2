/*
 * Lays out up to two comments of a record as summaries in a grid. The medical one needs the
 * permission, the additional one is shown to whoever sees the record.
 */
import { translate } from '#/i18n/toolkit'
import { Grid } from '#/ui/components/Grid'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { MedicalComment } from './MedicalComment'

type Props = {
  record: { medicalComment?: string | null; additionalComment?: string | null }
  hasMedicalPermissions: boolean
  /** Of the comment that everybody reads. */
  sharedTitle: string
}

/** What staff have written about a record, side by side where there is room. */
export const CommentSummaries = ({ record, hasMedicalPermissions, sharedTitle }: Props) => {
  // Dropped before the widths are worked out, so that a reader without the permission sees neither
  // the comment nor a gap where it would be.
  const medicalComment = hasMedicalPermissions ? record.medicalComment : null
  const { additionalComment } = record
  // On large screens two comments take 6 columns each, and a single one takes 12.
  const span = { lg: medicalComment && additionalComment ? 6 : 12 }
  return (
    <Grid container spacing={THEME_SPACING}>
      {medicalComment && (
        <Grid item {...span}>
          <MedicalComment
            isSummary
            iconName="text-account"
            title={translate('medical.label.medical_comment')}
            text={medicalComment}
          />
        </Grid>
      )}
      {additionalComment && (
        <Grid item {...span}>
          <MedicalComment isSummary iconName="text" title={sharedTitle} text={additionalComment} />
        </Grid>
      )}
    </Grid>
  )
}
