/*
 * Shows filters in a sheet that opens and closes by showFilter, so the parent holds that state.
 * The outer component keeps the heading and the buttons there whatever becomes of the content, and
 * passes its remaining props to the body, which picks a loading, error, empty or form view. The
 * buttons go through SlideFormFooter, which calls onHideFilter after a save or a reset.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent, type ErrorComponentProps } from '#/navigation/views/ErrorComponent'
import { EmptyComponent, type EmptyComponentProps } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { FormGenerator, type FormGeneratorProps } from './FormGenerator'
import { SlideFormFooter } from './SlideFormFooter'

export type SlideFormProps = Omit<FormGeneratorProps, 'isLoading' | 'hideFooter'> & {
  /** "Filters" when absent. */
  title?: string | null
  showFilter: boolean
  isLoading?: boolean
  renderLoading?: ReactNode
  showError?: boolean
  errorProps?: ErrorComponentProps
  renderError?: ReactNode
  isEmpty?: boolean
  emptyProps?: EmptyComponentProps
  renderEmpty?: ReactNode
  onSaveFilters: () => void
  onResetFilter: () => void
  onHideFilter: () => void
}

/** A sheet with a form of filters, which are applied or reset together. */
export const SlideForm = ({
  title,
  showFilter,
  onSaveFilters,
  onResetFilter,
  onHideFilter,
  ...props
}: SlideFormProps) => {
  // Null and undefined fall back to the translated word, an empty string doesn't. The same text
  // names the sheet for screen readers.
  const heading = title ?? translate('filters')
  return (
    <Slide
      isOpen={showFilter}
      onClose={onHideFilter}
      modalProps={{ 'aria-label': heading }}
      viewStyle={styles.body}
      renderFooter={
        <SlideFormFooter
          disabled={Boolean(props.isLoading || props.showError)}
          onReset={onResetFilter}
          onValidate={onSaveFilters}
          onClose={onHideFilter}
        />
      }
    >
      <Typography bold textAlign="center" role="heading">
        {heading}
      </Typography>
      <SlideFormBody {...props} />
    </Slide>
  )
}

type BodyProps = Omit<SlideFormProps, 'title' | 'showFilter' | 'onSaveFilters' | 'onResetFilter' | 'onHideFilter'>

const SlideFormBody = ({
  isLoading,
  renderLoading,
  showError,
  errorProps,
  renderError,
  isEmpty,
  emptyProps,
  renderEmpty,
  ...formProps
}: BodyProps) => {
  // The order decides when several flags are set: loading hides an error, and an error hides the
  // empty view. A null from renderLoading, renderError or renderEmpty brings the default view.
  if (isLoading) return renderLoading ?? <LoadingRows />
  if (showError) return renderError ?? <ErrorComponent {...errorProps} />
  if (isEmpty) return renderEmpty ?? <EmptyComponent {...emptyProps} />
  // hideFooter comes after the spread, since the sheet has its own buttons.
  return <FormGenerator {...formProps} hideFooter />
}

const LoadingRows = () => (
  <View style={styles.body}>
    <Skeleton />
    <Skeleton />
    <Skeleton />
  </View>
)

const styles = StyleSheet.create({ body: { gap: VIEW_SPACING } })
