/*
 * Shows developers the state of the session and lets them switch environment, copy tokens, sign in
 * with a typed token and set off a crash or a delayed logout. DebugView joins its props, the local
 * store and the push token, and passes them all to DebugViewView, which shares them out among the
 * sections. Two sources of tokens stand side by side: the claims are decoded from the token that
 * the SDK uses, while the token rows show what the store read from the device. The sign-in form
 * and the test buttons are not mounted until the advanced settings are opened.
 */
import dayjs from 'dayjs'
import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { decodeToken } from '#/api/decodeToken'
import { Input } from '#/forms/Input'
import { alert } from '#/platform/alert'
import { AppIdentity } from '#/platform/appIdentity'
import { onCopyToClipboard } from '#/platform/clipboard'
import { useAppContext } from '#/session/AppContext'
import { useSdk } from '#/session/SdkContext'
import { getNotifTokensFromLocalStorage } from '#/session/storage/pushTokens'
import { type BoundActions, useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { type DebugViewActions, type DebugViewState, debugViewStore } from './debugViewStore'

export type DebugViewProps = {
  isQA: boolean
  isImpersonnated: boolean
  /**
   * Gets the environment to go to, not the current one: with isQA true, the switch calls it with
   * false.
   */
  onSwitchEnv: (isQA: boolean) => unknown
  onConnectMe: (token: string, refreshToken: string) => unknown
  onSetIsImpersonnated: (isImpersonnated: boolean) => unknown
}

/**
 * Reads the push token once, after the first render. It is null until the read ends and also when
 * no record is stored, and a token saved later is not seen before the next mount.
 */
const usePushToken = () => {
  const [pushToken, setPushToken] = useState<string | null>(null)
  useEffect(() => {
    getNotifTokensFromLocalStorage().then((record) => setPushToken(record?.pushToken ?? null))
  }, [])
  return pushToken
}

/** What developers see of the session and may change of it. */
export const DebugView = (props: DebugViewProps) => {
  // The store needs only onConnectMe from the props; the others go straight to the view.
  const { state, actions } = useLocalStore(debugViewStore, { onConnectMe: props.onConnectMe })
  return <DebugViewView {...props} {...state} {...actions} pushToken={usePushToken()} />
}

type ViewProps = DebugViewProps & DebugViewState & BoundActions<DebugViewActions> & { pushToken: string | null }

export const DebugViewView = (props: ViewProps) => {
  const { isQA, isImpersonnated, onSwitchEnv, onSetIsImpersonnated } = props
  // Closing the advanced part unmounts its fields, yet the typed tokens stay, since they live in
  // the store that DebugView holds.
  const [isAdvanced, setIsAdvanced] = useState(false)
  // Without claims the Dev Toggle section is left out and the expiry is undefined, which
  // Information shows as 'No token'.
  const claims = decodeToken(useSdk().dao.token)
  return (
    <View style={styles.sections}>
      <Section title="Environnement">
        <Switch secondaryLabel="Prod" label="QA" value={isQA} onPress={() => onSwitchEnv(!isQA)} />
      </Section>
      <StoredTokens {...props} />
      <Information {...props} expiry={claims?.exp} />
      {claims && (
        <Section title="Dev Toggle">
          <Switch
            label="Is impersonnated"
            value={isImpersonnated}
            onPress={() => onSetIsImpersonnated(!isImpersonnated)}
          />
          <Typography fontSize="xs">{claims.qlUserName || claims.qlUsername}</Typography>
        </Section>
      )}
      <Button
        variant="outlined"
        borderRadius="full"
        endIconName={isAdvanced ? 'chevron-up' : 'chevron-down'}
        onPress={() => setIsAdvanced(!isAdvanced)}
      >
        {isAdvanced ? 'Hide advanced settings' : 'Show advanced settings'}
      </Button>
      {isAdvanced && (
        <>
          <TokenForm {...props} />
          <TestButtons />
        </>
      )}
    </View>
  )
}

const Section = ({ title, button, children }: { title: string; button?: ReactNode; children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.row}>
      <Typography bold color="primary" role="heading">
        {title}
      </Typography>
      {button}
    </View>
    {children}
  </View>
)

/**
 * The value is what gets copied, and shown is the text that follows the label. They differ for
 * tokens, which are displayed masked but copied whole. A null or empty value disables the button.
 */
type CopyRowProps = { label: string; value: string | null; shown?: string; color?: string }

const CopyRow = ({ label, value, shown, color }: CopyRowProps) => (
  <View style={styles.row}>
    <Typography isTruncated fontSize="xs" flex={1} color={color}>
      {label}
      {shown}
    </Typography>
    <IconButton
      iconName="content-copy"
      accessibilityLabel={`Copy ${label}`}
      variant="ghost"
      isSmall
      disabled={!value}
      onPress={() => onCopyToClipboard(value)}
    />
  </View>
)

/** Enough to tell two tokens apart. */
const mask = (secret: string) => `••••••••${secret.slice(-4)}`

const StoredTokens = ({ storageTokens, onGetStorageTokens }: ViewProps) => {
  // Null cannot be destructured, hence the empty object. Null storageTokens gives the text 'No
  // token', while a loaded record with a null token gives a '-' row whose copy button is disabled.
  // The refresh rows appear only for tokens that exist: red for the one in the plain store, green
  // for the one in the secure store.
  const { token, refreshToken, secureRefreshToken } = storageTokens ?? {}
  return (
    <Section
      title="Storage Tokens"
      button={<IconButton iconName="sync" variant="ghost" isSmall onPress={() => onGetStorageTokens()} />}
    >
      {storageTokens ? (
        <CopyRow label="Token: " value={token ?? null} shown={token ? mask(token) : '-'} />
      ) : (
        <Typography fontSize="xs">No token</Typography>
      )}
      {refreshToken && (
        <CopyRow label="Refresh token: " value={refreshToken} shown={mask(refreshToken)} color={kvColor.red.main} />
      )}
      {secureRefreshToken && (
        <CopyRow
          label="Secure Refresh: "
          value={secureRefreshToken}
          shown={mask(secureRefreshToken)}
          color={kvColor.green.dark}
        />
      )}
    </Section>
  )
}

const Information = ({ isQA, pushToken, expiry }: ViewProps & { expiry: number | undefined }) => {
  const { platform, product, sportId } = useSdk()
  // The expiry is in seconds since 1970, as dayjs.unix expects. The filter drops parts without a
  // value, so a missing sportId leaves no trailing separator. Absent app identifiers become empty
  // arrays, which flatMap flattens to nothing. Each text doubles as a React key, so the texts have
  // to differ from one another.
  const facts = [
    `Token expiration: ${expiry ? dayjs.unix(expiry).format('HH:mm - DD/MM') : 'No token'}`,
    [isQA ? 'qa' : 'prod', platform, product, sportId].filter(Boolean).join(' | '),
    ...Object.entries({
      RuntimeVersion: AppIdentity.getRuntimeVersion(),
      Channel: AppIdentity.getChannel(),
      UpdateId: AppIdentity.getUpdateId(),
    }).flatMap(([name, value]) => (value ? `${name}: ${value}` : [])),
  ]
  return (
    <Section title="Information">
      {facts.map((fact) => (
        <Typography key={fact} fontSize="xs">
          {fact}
        </Typography>
      ))}
      <CopyRow label={pushToken ?? '[No push token]'} value={pushToken} />
    </Section>
  )
}

const shortestToken = 10

/**
 * Both fields write to the store on every change, and signIn passes no token along:
 * onLoginWithToken takes the two from the state.
 */
const TokenForm = ({ currentToken, currentRefreshToken, ...actions }: ViewProps) => {
  const signIn = () => {
    // Submitting a field gets here without passing through the button, so the length is tested
    // here as well: a token of 11 characters goes through, one of 5 does nothing.
    if (currentToken.length > shortestToken) actions.onLoginWithToken()
  }
  return (
    <Section title="Connect Me">
      <Typography fontSize="xs">You can now put token directly in the login input</Typography>
      <Input
        label="Token"
        value={currentToken}
        inputProps={{ multiline: true, numberOfLines: 2, blurOnSubmit: true }}
        onChangeText={(text) => actions.onSetToken(text ?? '')}
        onSubmit={signIn}
      />
      <Input
        label="Refresh Token"
        value={currentRefreshToken}
        onChangeText={(text) => actions.onSetRefreshToken(text ?? '')}
        onSubmit={signIn}
      />
      <Button isSmall disabled={currentToken.length < shortestToken} onPress={signIn}>
        Login with token
      </Button>
    </Section>
  )
}

/**
 * Thrown from a press handler and not during rendering, so React error boundaries do not catch it.
 */
const crash = () => {
  throw new Error('Error generated')
}
const offerCrash = () =>
  alert(
    'Sentry debug',
    'Do you want to generate a crash ?',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Crash it !', onPress: crash },
    ],
    { cancelable: true },
  )

const logoutDelay = 10_000

/**
 * The timer is not tied to this component: once pressed, the logout follows after 10 seconds even
 * if the panel has been closed, which leaves time to move to another screen first.
 */
const TestButtons = () => {
  const { onLogout } = useAppContext()
  return (
    <Section title="Test Buttons">
      <Button variant="outlined" borderRadius="full" onPress={offerCrash}>
        Generate crash
      </Button>
      <Button variant="outlined" borderRadius="full" onPress={() => setTimeout(() => onLogout(), logoutDelay)}>
        Logout in 10sec
      </Button>
    </Section>
  )
}

const styles = StyleSheet.create({
  sections: { gap: 16 },
  section: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
