/*
 * Shows tools for finding and solving problems: refreshing the user's rights, clearing the image
 * cache, reloading the application and copying device information. It holds no state; values and
 * actions come in through props, and a press calls an action whose progress returns in the loading
 * and error maps. The small components at the end give all sections and rows the same layout and
 * take translation keys, not finished texts.
 */
import dayjs from 'dayjs'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { decodeToken } from '#/api/decodeToken'
import { translate } from '#/i18n/toolkit'
import { onCopyToClipboard } from '#/platform/clipboard'
import { computeDeviceInformation } from '#/platform/deviceInformation'
import type { StoreView } from '#/store/useLocalStore'
import { Heading } from '#/ui/components/Heading'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { kvColor } from '#/ui/theme/kvColor'
import { ShareButton } from '../ShareButton'
import type { DiagnosisActions, DiagnosisState } from './diagnosisStore'

/**
 * The maps are keyed by the names of the actions, so loadingMap.onRefreshAccount follows
 * props.onRefreshAccount. Renaming an action means changing its map lookups too.
 */
type Props = DiagnosisState &
  DiagnosisActions &
  Pick<StoreView<DiagnosisState, DiagnosisActions>, 'loadingMap' | 'errorMap'> & {
    token: string | null
    onRelaodApplication: () => void
  }

const maxRefreshes = 3

/** Since when the user's rights are as they are. */
const formatTokenTime = (token: string | null) => {
  // A token that decodes to nothing yields an empty object, so reading nbf doesn't throw and the
  // dash is shown.
  const { nbf } = decodeToken(token) ?? {}
  // nbf is the time in seconds from which a token is valid, which is why the unix parser is used
  // and not the one for milliseconds. The type check lets 0 through as a real time. The 'llll'
  // format needs dayjs's localized format plugin.
  return typeof nbf === 'number' ? dayjs.unix(nbf).format('llll') : '-'
}

/**
 * An error from the last refresh takes the place of the token time, so the two are not shown
 * together. Once the image cache is cleared, its button is disabled and a note appears under the
 * title. The share button copies the device information to the clipboard as JSON.
 */
export const DiagnosisView = ({ token, loadingMap, errorMap, ...props }: Props) => (
  <ViewWrapper hasScrollView paperBackground>
    <View style={styles.sections}>
      <Section title="profile.diagnosis.autorizations">
        <Row
          title="profile.diagnosis.acls_sync"
          subtitle={
            errorMap.onRefreshAccount ? (
              <Typography sub color={kvColor.red.main}>
                {translate('profile.diagnosis.error_sync_all')}
              </Typography>
            ) : (
              <Typography sub>{formatTokenTime(token)}</Typography>
            )
          }
        >
          <SyncButton
            label="profile.diagnosis.acls_sync"
            loading={loadingMap.onRefreshAccount}
            disabled={props.tokenRefreshedCount > maxRefreshes}
            onPress={props.onRefreshAccount}
          />
        </Row>
      </Section>
      <Section title="profile.diagnosis.data">
        <Row
          title="profile.diagnosis.images_reset_cache"
          subtitle={
            props.imageCacheCleared && (
              <Typography sub>{translate('profile.diagnosis.images_cache_reseted')}</Typography>
            )
          }
        >
          <SyncButton
            label="profile.diagnosis.images_reset_cache"
            loading={loadingMap.onResetImageCache}
            disabled={props.imageCacheCleared}
            onPress={props.onResetImageCache}
          />
        </Row>
        <Row title="profile.diagnosis.reload_application">
          <SyncButton label="profile.diagnosis.reload_application" onPress={props.onRelaodApplication} />
        </Row>
      </Section>
      <Section title="profile.diagnosis.information">
        <Row title="profile.diagnosis.device_information">
          <ShareButton onShare={() => onCopyToClipboard(JSON.stringify(computeDeviceInformation()))} />
        </Row>
      </Section>
    </View>
  </ViewWrapper>
)

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <Heading color="primary">{translate(title)}</Heading>
    {children}
  </View>
)

/**
 * The title is a key and is translated here, whereas the subtitle is a finished node, because
 * callers choose its colour and whether it appears at all.
 */
const Row = ({ title, subtitle, children }: { title: string; subtitle?: ReactNode; children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Typography>{translate(title)}</Typography>
      {subtitle}
    </View>
    {children}
  </View>
)

type SyncProps = { label: string; loading?: boolean; disabled?: boolean; onPress: () => void }

/**
 * The label is only announced, since the button shows nothing but an icon. onPress is wrapped so
 * that the press event doesn't reach the action as an argument. Loading and disabled are passed on
 * through the rest.
 */
const SyncButton = ({ label, onPress, ...state }: SyncProps) => (
  <IconButton
    iconName="sync"
    variant="ghost"
    accessibilityLabel={translate(label)}
    onPress={() => onPress()}
    {...state}
  />
)

/**
 * The text column takes the free width, which pushes the buttons of all rows to the same edge.
 */
const styles = StyleSheet.create({
  sections: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 16, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1 },
})
