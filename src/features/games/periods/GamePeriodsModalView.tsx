/*
 * Lays out the periods screen: a title, a scrolling body and a close button that stays below it.
 * The body shows one of four things: a spinner, an error with reload, the periods, or a note that
 * there are none.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Button } from '#/ui/components/Button'
import { Heading } from '#/ui/components/Heading'
import { ScrollView } from '#/ui/components/ScrollView'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { FLEX1, FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_3, VIEW_SPACING } from '#/ui/theme/spacing'
import { PeriodsDetails } from './PeriodsDetails'
import type { PeriodsEditor } from './periodsEditor'

/**
 * The view takes the editor flattened into its props; whatever isn't one of these four is gathered
 * again into `editor` and passed down whole.
 */
type Props = PeriodsEditor & {
  isLoadingInit: boolean
  haveErrorInit: boolean
  isLoadingSave: boolean
  onClose: () => void
}

export const GamePeriodsModalView = ({ isLoadingInit, haveErrorInit, isLoadingSave, onClose, ...editor }: Props) => {
  // The order matters: loading comes before the error, so a reload shows the spinner even if the
  // old error is still set.
  const renderBody = () => {
    if (isLoadingInit) {
      return (
        <View style={[FULLY_CENTER, styles.loading]}>
          <Spinner />
        </View>
      )
    }
    if (haveErrorInit) return <ErrorComponent isSmall onReload={() => editor.onLazyGetSportGameDescription()} />
    // A missing list and an empty one both lead to the note below.
    if (editor.game.info.periods?.length) return <PeriodsDetails editor={editor} />
    return <Typography textAlign="center">{translate('game.periods_does_not_exist')}</Typography>
  }
  // Closing is blocked while a save or a resync runs. `keyboardShouldPersistTaps` lets a tap on a
  // button work at once while the keyboard is open, instead of just hiding the keyboard.
  return (
    <View style={FLEX1}>
      <Heading fontSize="lg" textAlign="center" style={styles.title}>
        {translate('game.periods_details')}
      </Heading>
      <ScrollView style={FLEX1} contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        {renderBody()}
      </ScrollView>
      <Button
        variant="half-contained"
        borderRadius="full"
        disabled={isLoadingSave || editor.isLoadingResync}
        onPress={onClose}
        style={styles.close}
      >
        {translate('close')}
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({
  title: { padding: THEME_SPACING_3 },
  body: { padding: THEME_SPACING_3, paddingTop: VIEW_SPACING },
  loading: { height: 100 },
  close: { margin: THEME_SPACING_3 },
})
