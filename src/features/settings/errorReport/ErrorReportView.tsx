/*
 * Lists the recorded errors, opens one on press and offers to share or clear them all. The list
 * comes in through the props and no copy is kept, so a clearing shows only when the parent passes
 * the emptied list. Sharing sits in the navigation header, outside this component's own tree, and
 * is therefore renewed by an effect when the list changes.
 */
import dayjs from 'dayjs'
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ShareButton } from '../ShareButton'
import { onConfirmFlush } from './alerts'
import type { ErrorReportProps } from './ErrorReport'
import { ErrorStackLabel } from './ErrorStackLabel'
import { type ErrorRecord, getShortErrorMessage, retrieveAllStackMessages } from './errorStack'
import { onShare } from './onShare'

type Props = ErrorReportProps & {
  lastErrors: ErrorRecord[]
  connectedUserId: string | null
  onClearErrors: () => void
}

export const ErrorReportView = ({
  lastErrors,
  connectedUserId,
  onClearErrors,
  onNavigateDetails,
  setHeaderOptions,
}: Props) => {
  // Sets the header even for an empty list, since the wrapper without a button is what replaces a
  // share button left from a longer list. As an effect event it sees the current user id and
  // setter when it runs, while only a new list makes it run.
  const showHeader = useEffectEvent((errors: ErrorRecord[]) => {
    // The time is read on press, so the title tells when the report was sent. With no further
    // arguments the product details are included, and a failed share ends with its alert, without
    // leaving the list.
    const share = () =>
      onShare(`HPT - Report sent at ${dayjs().toISOString()} from ${connectedUserId}`, retrieveAllStackMessages(errors))
    setHeaderOptions({
      headerRight: () => (
        <NavigationHeaderWrapper>{errors.length > 0 && <ShareButton onShare={share} />}</NavigationHeaderWrapper>
      ),
    })
  })
  // The list is compared by identity: an array changed in place would not bring the header up to
  // date.
  useEffect(() => showHeader(lastErrors), [lastErrors])

  return (
    <ViewWrapper hasScrollView>
      <View style={styles.list}>
        {lastErrors.length === 0 ? (
          <EmptyComponent title={translate('profile.error_report.no_analytics')} />
        ) : (
          <>
            {lastErrors.map((error, index) => (
              // Several requests may fail within one millisecond.
              <ErrorRow key={`${error.timestamp} ${index}`} error={error} onPress={() => onNavigateDetails(error)} />
            ))}
            <Button borderRadius="full" style={styles.flush} onPress={() => onConfirmFlush(onClearErrors)}>
              {translate('profile.error_report.flush')}
            </Button>
          </>
        )}
      </View>
    </ViewWrapper>
  )
}

/**
 * The right-hand text stays empty for notifications and untyped records, whose short message is
 * undefined. For "Error HTTP 404 - [GET] /games" of type network it reads "Error HTTP 404".
 */
const ErrorRow = ({ error, onPress }: { error: ErrorRecord; onPress: () => void }) => (
  <Card role="button" onPress={onPress}>
    <View style={styles.row}>
      <View style={styles.label}>
        <ErrorStackLabel error={error} />
        <Typography sub>{dayjs(error.timestamp).format('lll')}</Typography>
      </View>
      <Typography fontSize="xs" isTruncated textAlign="right" style={styles.message}>
        {getShortErrorMessage(error)}
      </Typography>
      <Icon name="chevron-right" size="md" />
    </View>
  </Card>
)

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 8, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexGrow: 1 },
  message: { flexShrink: 1 },
  flush: { marginTop: 8 },
})
