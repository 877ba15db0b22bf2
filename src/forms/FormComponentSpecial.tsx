/*
 * Draws the entries of a form that are there to be read or pressed: headings, buttons, error lines
 * and ready-made components. The type of the description picks the drawing, and an unknown type
 * gives an empty view. The position matters only to the two kinds of heading, which go without a
 * top margin when they open the form.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { FormControlWrapperError } from './FieldFrame'
import type { FieldError, FormDescriptor, SpecialType } from './FormDescriptor'
import { SearchFormInput, type SearchFormInputProps } from './SearchFormInput'

type Props = { desc: FormDescriptor; error: FieldError; index: number }

/** Draws the entries that hold no value. */
export const FormComponentSpecial = ({ desc, error, index }: Props) => {
  const { label, onPress } = desc
  switch (desc.type) {
    case 'title':
      return <Title desc={desc} isFirst={index === 0} />
    case 'title-icon-button':
      return <TitleIconButton desc={desc} isFirst={index === 0} />
    case 'custom-info':
      return desc.component
    // Without a handler the button gets undefined rather than an empty function; with one, the
    // press event is not passed on.
    case 'button':
      return (
        <Button {...desc.props} onPress={onPress && (() => onPress())}>
          {label}
        </Button>
      )
    // Only the error line, without a frame. Nothing is drawn while `hasError` is false.
    case 'validation':
      return <FormControlWrapperError error={error} />
    // `label` and `info` follow the description's props and so win over them.
    case 'search-info':
      return <SearchFormInput {...(desc.props as SearchFormInputProps)} label={label} info />
    default:
      return <View />
  }
}

type TitleProps<Type extends SpecialType> = { desc: FormDescriptor<Type>; isFirst: boolean }

/**
 * `style` is split off so that it joins the top margin instead of replacing it, and it comes last
 * to have the final say. The other props may override the size and weight.
 */
const Title = ({ desc: { label, isSubTitle, props }, isFirst }: TitleProps<'title'>) => {
  const { style, ...typographyProps } = props ?? {}
  return (
    <Typography
      bold
      role="heading"
      fontSize={isSubTitle ? 'sm' : 'lg'}
      {...typographyProps}
      style={[!isFirst && styles.spaced, style]}
    >
      {label}
    </Typography>
  )
}

/**
 * Either the whole row takes the press or only the icon does, depending on `allPressable`. Both
 * lead to the same `press`, which does nothing without a handler. `buttonProps` are applied last
 * and can replace what the icon gets here, its press included.
 */
const TitleIconButton = ({ desc, isFirst }: TitleProps<'title-icon-button'>) => {
  const { label, subLabel, typographyProps, buttonIconName, buttonProps, allPressable = false, onPress } = desc
  const press = () => onPress?.()
  return (
    <Touchable disabled={!allPressable} onPress={press} style={[styles.row, !isFirst && styles.spaced]}>
      <View style={styles.texts}>
        <Typography bold fontSize="lg" {...typographyProps}>
          {label}
        </Typography>
        {subLabel ? <Typography sub>{subLabel}</Typography> : null}
      </View>
      {/* In a row that is pressed as a whole, the icon leaves the press to it. */}
      <IconButton
        isSmall
        variant="ghost"
        iconName={buttonIconName}
        accessibilityLabel={buttonProps?.accessibilityLabel}
        disabledPressable={allPressable}
        isDecoration={allPressable}
        onPress={press}
        {...buttonProps}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  spaced: { marginTop: 12 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
})
