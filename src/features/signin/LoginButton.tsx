import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { INPUT_CONTAINER_HEIGHT } from '#/forms/inputSizes'
import { Button } from '#/ui/components/Button'

/** A button as wide and as high as the fields of the sign-in forms. */
export const LoginButton = (props: ComponentProps<typeof Button>) => (
  <Button borderRadius={INPUT_CONTAINER_HEIGHT / 2} style={styles.wide} buttonStyle={styles.high} {...props} />
)

const styles = StyleSheet.create({
  wide: { width: '100%' },
  high: { minHeight: INPUT_CONTAINER_HEIGHT },
})
