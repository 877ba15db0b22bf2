/*
 * Shows children under a header that folds and unfolds them on a press. The fold state is local,
 * but it is set again whenever the owner changes `isCollapsed`. Folding only hides the children by
 * style, so they stay mounted.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { Chip } from './Chip'
import { Heading } from './Heading'
import { Icon } from './Icon'
import { Touchable } from './Touchable'
import { Typography } from './Typography'

type Props = {
  /** Without it there is no header, and the section follows its owner alone. */
  title?: string
  /** Beside the title. */
  count?: number
  isCollapsed?: boolean
  children?: ReactNode
}

/** A section that folds away. Its children keep their state meanwhile. */
export const Collapse = ({ title, count, isCollapsed = false, children }: Props) => {
  // The last `isCollapsed` taken over from the owner. If the user folds a section whose prop stays
  // false, it remains folded through later renders; only a change of the prop overrules the user.
  const [followed, setFollowed] = useState(isCollapsed)
  const [isFolded, setIsFolded] = useState(isCollapsed)
  if (followed !== isCollapsed) {
    // Setting state while rendering makes React render again before it goes on to the children, so
    // the outdated fold never shows. Storing the new value here is what ends the repetition.
    setFollowed(isCollapsed)
    setIsFolded(isCollapsed)
  }
  return (
    <View>
      {title ? (
        <Touchable
          role="button"
          aria-expanded={!isFolded}
          onPress={() => setIsFolded(!isFolded)}
          style={[CENTER_ROW, styles.header]}
        >
          <View style={styles.texts}>
            <View style={[CENTER_ROW, styles.title]}>
              <Heading fontSize="sm" style={styles.shrink}>
                {title}
              </Heading>
              {count ? <Chip size="xs">{String(count)}</Chip> : null}
            </View>
            {isFolded && <Typography sub>{translate('form.press_to_open_section')}</Typography>}
          </View>
          <Icon name={isFolded ? 'chevron-right' : 'chevron-up'} size="md" />
        </Touchable>
      ) : null}
      <View style={isFolded && styles.folded}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { gap: THEME_SPACING_2, paddingVertical: THEME_SPACING_2 },
  texts: { flex: 1 },
  title: { gap: THEME_SPACING },
  shrink: { flexShrink: 1 },
  folded: { display: 'none' },
})
