/*
 * Connects the visuals of the wizard to the shared upload list, which shows local files and stored
 * ones together. The state stays with the parent: additions, new positions and removals go out
 * through the three actions, while upload progress only comes in. At most ten files are accepted.
 */
import type { OnNavigateVisuals } from '#/club/documents/documentRecords'
import type { UploadProgressMap } from '#/club/documents/storage/StorageUploadContext'
import { UploadFileList } from '#/features/documents/edition/UploadFileList'
import { getExerciseAllowedMimeTypes } from '#/forms/uploadRules'
import { useReportEdited } from '#/forms/useReportEdited'
import type { BoundActions } from '#/store/useLocalStore'
import type { ExerciseWizardState } from './exerciseWizardForm'
import type { ExerciseWizardActions } from './exerciseWizardStore'

type Props = Pick<ExerciseWizardState, 'visualsToUplaod' | 'visualsUploaded' | 'rawExercise'> &
  Pick<
    BoundActions<ExerciseWizardActions>,
    'onVisualToUploadChange' | 'onVisualUploadedChange' | 'onRemoveUploadedVisual'
  > & { uploadProgressMap: UploadProgressMap; isUploading: boolean; onNavigateVisuals: OnNavigateVisuals }

/** Pictures, videos and drawings, in the order in which they are shown. */
export const ExerciseWizardVisualPanel = (props: Props) => {
  const { visualsToUplaod, visualsUploaded, rawExercise } = props
  // Stored visuals are loaded without an order, so an order that is set means that one was moved.
  // A waiting local file or a count that differs from the loaded one is a change too; for a new
  // exercise that count is 0.
  useReportEdited(
    visualsToUplaod.length > 0 ||
      visualsUploaded.length !== (rawExercise?.visuals.length ?? 0) ||
      visualsUploaded.some(({ order }) => order !== undefined),
  )
  return (
    <UploadFileList
      maxFilesCount={10}
      documentsToUpload={visualsToUplaod}
      onDocumentsChange={props.onVisualToUploadChange}
      documentsUploaded={visualsUploaded}
      onDocumentUploadedChange={props.onVisualUploadedChange}
      onDeleteUploadedDocument={props.onRemoveUploadedVisual}
      onNavigateVisuals={props.onNavigateVisuals}
      uploadProgressMap={props.uploadProgressMap}
      isUploading={props.isUploading}
      hideCardFooter
      enabledChangeOrder
      allowedMimeTypes={getExerciseAllowedMimeTypes()}
    />
  )
}
