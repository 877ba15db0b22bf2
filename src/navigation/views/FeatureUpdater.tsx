/*
 * Decides whether a feature may be used and puts a status card over it when it may not.
 * FeatureUpdater takes the feature's record and the app version from the session and the platform;
 * FeatureUpdaterView compares them and builds the cover. The cover offers either an update through
 * the store or a retry, and both forms can fetch the configuration again. A new record then flows
 * back down through the props, and the cover goes away once nothing in it blocks the feature.
 */
import type { ComponentProps, ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { AppProducts } from '#/model/enums'
import { AppIdentity } from '#/platform/appIdentity'
import { type FeatureStatus, useParseContext } from '#/session/ParseContext'
import {
  isApplicationMatchingVersion,
  isApplicationVersionUnderMinVersion,
} from '#/session/remoteConfiguration/versions'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { PullToRefresh } from '#/ui/components/PullToRefresh'
import { SafeArea } from '#/ui/components/SafeArea'
import { Typography } from '#/ui/components/Typography'
import { openStorePage, retriveProductStoreUrls } from '../editionProducts'
import { CenterView } from './CenterView'
import { CoveredContent } from './CoveredContent'
import { useRefreshControl } from './useRefreshControl'

type FrameProps = {
  children?: ReactNode
  /** Shown in bold above the status card. */
  featureTitle?: string
  /** For screens without a header of their own: adds a button that leaves. */
  onLeave?: () => void
  /**
   * Spread after isFullScreen, so it can switch that off.
   */
  safeAreaProps?: Partial<ComponentProps<typeof SafeArea>>
  cardProps?: Partial<ComponentProps<typeof Card>>
  /** Part of a longer page, as high as its content: nothing is kept behind the status card. */
  isPart?: boolean
}

/** Draws a feature unless the remote configuration asks for a newer app or has switched it off. */
export const FeatureUpdater = ({ featureId, ...frame }: FrameProps & { featureId: string }) => {
  // With no record for this id, find gives undefined and the feature is drawn as usual. If an id
  // occurs twice, the first record counts.
  const { appProduct, featureUpdater, onLazyGetFeatureUpdater, loadingMap } = useParseContext()
  return (
    <FeatureUpdaterView
      {...frame}
      appProduct={appProduct}
      appVersion={AppIdentity.getVersion()}
      featureStatus={featureUpdater.find((status) => status.featureId === featureId)}
      onLazyGetFeatureUpdater={onLazyGetFeatureUpdater}
      isLoading={Boolean(loadingMap.onLazyGetFeatureUpdater)}
    />
  )
}

/**
 * Whatever depends on the session comes in as a prop, so the view can be rendered without the
 * context.
 */
type ViewProps = FrameProps & {
  appProduct: AppProducts | null
  appVersion: string | null | undefined
  featureStatus: FeatureStatus | undefined
  onLazyGetFeatureUpdater: (force?: boolean) => Promise<unknown>
  isLoading: boolean
}

/**
 * Chooses between the content and the status card. As part of a page the card takes the place of
 * the children, which unmounts them and drops their state; otherwise CoveredContent gets both, and
 * what was entered is still there when the cover goes.
 */
export const FeatureUpdaterView = ({ children, appVersion, featureStatus, isPart, ...status }: ViewProps) => {
  // Without an app version or a record all three are undefined, so nothing is covered; isDisabled
  // too counts only when the version is known.
  const { minVersion, version, isDisabled } = (appVersion && featureStatus) || {}
  // Two separate reasons: the app is below the minimum, or it is exactly the named version. App
  // 1.10.0 is stopped by minVersion 1.11.0, and also by version 1.10.0 when the minimum is only
  // 1.9.0.
  const isUpdateNeeded =
    isApplicationVersionUnderMinVersion(appVersion, minVersion) || isApplicationMatchingVersion(appVersion, version)
  // An update outranks maintenance: when both apply, the flag passed on makes the card ask for the
  // update.
  const cover = (isUpdateNeeded || isDisabled) && <StatusView {...status} isUpdateNeeded={isUpdateNeeded} />
  if (isPart) return cover || children
  return <CoveredContent cover={cover}>{children}</CoveredContent>
}

type StatusProps = Omit<ViewProps, 'children' | 'appVersion' | 'featureStatus' | 'isPart'> & { isUpdateNeeded: boolean }

/**
 * The card for a blocked feature, with pull to refresh around it. Pulling, the maintenance button
 * and the reload link all run the same forced fetch.
 */
const StatusView = ({
  isUpdateNeeded,
  appProduct,
  onLazyGetFeatureUpdater,
  isLoading,
  safeAreaProps,
  ...details
}: StatusProps) => {
  const reload = () => onLazyGetFeatureUpdater(true)
  const [refreshing, onRefresh] = useRefreshControl(reload)
  // Covers a pull on this screen as well as a fetch started elsewhere, which shows up through
  // isLoading, so the buttons are held back in both cases.
  const isBusy = refreshing || isLoading
  // Without a store page the update button gets no title and is left out, which leaves the reload
  // link as the way on.
  const hasStorePage = retriveProductStoreUrls(appProduct) !== null
  return (
    <SafeArea isFullScreen {...safeAreaProps}>
      <ScrollView refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />}>
        <CenterView style={styles.content}>
          {isUpdateNeeded ? (
            <ViewDetails
              {...details}
              iconName="update"
              title={translate('feature_updater.update.title')}
              description={translate('feature_updater.update.description')}
              buttonTitle={hasStorePage ? translate('feature_updater.update.update') : undefined}
              onPress={() => openStorePage(appProduct)}
              disabledButton={isBusy}
              footer={
                <Button variant="underline" disabled={isBusy} onPress={() => reload()}>
                  {translate('reload_page')}
                </Button>
              }
            />
          ) : (
            <ViewDetails
              {...details}
              iconName="traffic-cone"
              title={translate('feature_updater.maintenance.title')}
              description={translate('feature_updater.maintenance.description')}
              buttonTitle={translate('feature_updater.maintenance.retry')}
              onPress={() => reload()}
              disabledButton={isBusy}
            />
          )}
        </CenterView>
      </ScrollView>
    </SafeArea>
  )
}

type DetailsProps = Pick<FrameProps, 'featureTitle' | 'onLeave' | 'cardProps'> & {
  iconName: ComponentProps<typeof Icon>['name']
  title: string
  description: string
  /**
   * Without it the main button isn't drawn, and onPress is never called.
   */
  buttonTitle?: string
  onPress: () => void
  /**
   * Handed to the button as its loading state; the leave button isn't affected and stays usable
   * during a fetch.
   */
  disabledButton: boolean
  footer?: ReactNode
}

/**
 * Lays out the title, the card and its buttons. The card's style is merged after the spread of
 * cardProps, since a style in there would otherwise replace the centring and the gaps instead of
 * adding to them.
 */
export const ViewDetails = ({
  iconName,
  title,
  description,
  featureTitle,
  buttonTitle,
  onPress,
  disabledButton,
  footer,
  cardProps,
  onLeave,
}: DetailsProps) => (
  <>
    {featureTitle && (
      <Typography bold width="100%">
        {featureTitle}
      </Typography>
    )}
    <Card {...cardProps} style={[styles.card, cardProps?.style]}>
      <View style={styles.title}>
        <Icon name={iconName} size={25} />
        <Typography bold fontSize="lg" style={styles.titleText}>
          {title}
        </Typography>
      </View>
      <Typography textAlign="center">{description}</Typography>
      {buttonTitle && (
        <Button borderRadius="full" loading={disabledButton} onPress={onPress}>
          {buttonTitle}
        </Button>
      )}
      {onLeave && (
        <Button variant="outlined" borderRadius="full" onPress={() => onLeave()}>
          {translate('leave')}
        </Button>
      )}
      {footer}
    </Card>
  </>
)

const styles = StyleSheet.create({
  content: { marginTop: 20, padding: 8, gap: 8 },
  card: { gap: 12, alignItems: 'center' },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  titleText: { flexShrink: 1 },
})
