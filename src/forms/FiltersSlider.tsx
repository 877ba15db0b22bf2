/*
 * Shows a sheet with the visible sections in their given order, followed by any children. A
 * section's title is drawn above its content and also handed down as a context, from which fields
 * without a label can take their name.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { FieldTitleContext } from './useFieldName'

export type FiltersSection = {
  /**
   * Also the React key, so visible sections need different titles. An untitled one is keyed by its
   * place among the visible sections.
   */
  title?: string | null
  render?: ReactNode
  /**
   * Takes the section out of the tree, along with any state its content holds.
   */
  hide?: boolean
  disableMargin?: boolean
}

export type FiltersSliderProps = {
  isOpen: boolean
  onClose: () => void
  title?: string | null
  sections?: readonly FiltersSection[]
  renderFooter?: ReactNode
  children?: ReactNode
}

/** The sheet in which a screen lays out its filters. */
export const FiltersSlider = ({ sections = [], children, ...slide }: FiltersSliderProps) => (
  <Slide modalProps={{ 'aria-label': slide.title ?? translate('filters') }} {...slide}>
    {sections
      .filter(({ hide }) => !hide)
      .map(({ title, render, disableMargin }, index) => (
        <View key={title || index} style={{ marginBottom: disableMargin ? 0 : VIEW_SPACING }}>
          {title ? <Typography color="primary">{title}</Typography> : null}
          <FieldTitleContext value={title ?? null}>{render}</FieldTitleContext>
        </View>
      ))}
    {children}
  </Slide>
)
