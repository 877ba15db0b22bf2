/*
 * Lays out the profile screen: header, account switches, a card with names, menus and footer, and
 * the avatar drawn over the card's upper edge. Profile gets its callbacks from its parent and
 * hands all its props to ProfileMenus and ProfileFooter, while the smaller parts read user and
 * theme from contexts. The most used menus are state of ProfileMenus, renewed whenever a menu is
 * opened or the preference is deleted. The avatar's position and the space kept free for it rest
 * on the shared sizes near the end.
 */
import { useContext, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AdministrativeDocumentsContext } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import { MenuConfigurationContext } from '#/club/menu/MenuConfigurationContext'
import { AppVersion } from '#/features/debug/AppVersion'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { MinorAppFeature, type SportId } from '#/model/enums'
import { MenuConfigMenu } from '#/navigation/menu'
import { alert } from '#/platform/alert'
import { useClubNames } from '#/session/accountHooks'
import { useParseContext } from '#/session/ParseContext'
import { useSdk } from '#/session/SdkContext'
import { askToDelete } from '#/ui/components/askToDelete'
import { Button } from '#/ui/components/Button'
import { CARD_BORDER_RADIUS, Card } from '#/ui/components/Card'
import { getAvatarSize } from '#/ui/components/getAvatarSize'
import { Image } from '#/ui/components/Image'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { ProductIcon } from '#/ui/logos/ProductIcon'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import type { ExtraMenuId } from './extraMenus'
import { getProfileBackgroundColors } from './getProfileBackgroundColors'
import { LockerModeSwitch } from './LockerModeSwitch'
import { getMostUsedMenus, onDeleteMostUsedMenuPref, onUpdateMostUsedMenus } from './mostUsedMenus'
import { openMenu } from './openMenu'
import { ProfileCustomizationView } from './ProfileCustomizationView'
import { ProfileGeneralView } from './ProfileGeneralView'
import { ProfileAccountSwitches, ProfileHeader } from './ProfileHeader'
import { ProfileMostUsed } from './ProfileMostUsed'
import { ProfileOtherView } from './ProfileOtherView'
import { SoftUpdateAlert } from './SoftUpdateAlert'

type ProfileProps = {
  onLogout: () => void
  loading: boolean
  /**
   * The button for changing the account isn't shown when this is missing.
   */
  onPressChangeAccount?: () => void
  onSelectSport: (sportId: SportId) => void
  /** Entries that are left out. */
  disabledMenuItems?: readonly ExtraMenuId[]
  onNavigateMenuConfiguration: () => void
  onNavigateExtraMenu: (id: ExtraMenuId) => void
  lockerModeEnabled: boolean
  /**
   * Without this callback the switch for the locker mode is left out, even if displayLockerMode is
   * true.
   */
  onLockerModeChange?: (isEnabled: boolean) => void
  displayLockerMode: boolean
}

/**
 * One shared array as the default, so that the children get the same reference on each render; a
 * literal [] in the parameter list would be a new one every time.
 */
const noItems: ExtraMenuId[] = []

/** The signed-in user's card with everything that isn't a tab. */
export const Profile = (props: ProfileProps) => {
  const theme = useTheme()
  const { backgroundColor, textColor } = getProfileBackgroundColors(theme)
  // Meant for what lies directly on the coloured background, such as the account switches; the
  // avatar's border uses textColor instead.
  const contrastColor = getContrastColor(backgroundColor)
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <AccountBanner />
      <ProfileHeader textColor={textColor} contrastColor={contrastColor} />
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.switches}>
          <ProfileAccountSwitches
            color={contrastColor}
            disabled={props.lockerModeEnabled}
            onSelectSport={props.onSelectSport}
            onPressChangeAccount={props.onPressChangeAccount}
          />
        </View>
        <Card style={styles.card}>
          <UserNames />
          <ProfileMenus {...props} />
          <ProfileFooter {...props} />
        </Card>
        <ProfileAvatar color={textColor} backgroundColor={theme.isDark ? textColor : backgroundColor} />
      </ScrollView>
    </View>
  )
}

const AccountBanner = () => {
  const { usingProfileTheme, profileTheme } = useTheme()
  // Nothing is drawn unless the club's theme is in use and has a banner. The image is positioned
  // absolutely and comes first in the screen, so the header and the card are painted over it and
  // it takes no room in the layout.
  if (!usingProfileTheme || !profileTheme?.bannerUrl) return null
  return <Image source={{ uri: profileTheme.bannerUrl }} contentFit="cover" hideImageOnError style={styles.banner} />
}

/**
 * Has to stay after the card in the scroll view: it is absolutely positioned, and later siblings
 * are painted on top. Being inside the scroll view, it also moves along with the card.
 */
const ProfileAvatar = ({ color, backgroundColor }: { color: string; backgroundColor: string }) => {
  const { connectedUser, connectedUserId, connectedPlayerId } = useSdk()
  return (
    <View style={styles.avatar}>
      <UserAvatar
        name={translateUserName(connectedUser)}
        userId={connectedUserId}
        playerId={connectedPlayerId}
        avatarSize={200}
        borderWidth={2}
        borderColor={color}
        allowGalleryClick
        avatarProps={{ size: 'xl', bgColor: backgroundColor }}
      />
    </View>
  )
}

const UserNames = () => {
  const { connectedUser } = useSdk()
  return (
    <View style={styles.names}>
      <Typography bold isTruncated>
        {translateUserName(connectedUser)}
      </Typography>
      {connectedUser?.principal ? (
        <Typography sub isTruncated>
          {connectedUser.principal}
        </Typography>
      ) : null}
    </View>
  )
}

/**
 * While the locker mode is on, the most used, general and customization entries are disabled.
 * ProfileOtherView gets no such flag, and neither does LockerModeSwitch, since otherwise the mode
 * couldn't be left from here.
 */
const ProfileMenus = ({ lockerModeEnabled, disabledMenuItems = noItems, ...props }: ProfileProps) => {
  const { menuConfiguration } = useContext(MenuConfigurationContext)
  const { consentsToSign } = useContext(AdministrativeDocumentsContext)
  const { featureUpdaterMap } = useParseContext()
  // The function itself is passed, not its result, so the stored preference is read when the
  // component mounts and not on every render.
  const [mostUsedPref, setMostUsedPref] = useState(getMostUsedMenus)
  const { onLockerModeChange } = props

  // Keyed by menu id and shared by both lists, so the dot for documents waiting for consent
  // appears wherever that entry is shown.
  const dotsMap = { [MenuConfigMenu.MyAdministrativeDocuments]: consentsToSign.count > 0 }
  // A feature missing from the map counts as available, because undefined?.isDisabled is falsy. If
  // it is disabled while the mode is already on, the result is still true, so the user can turn
  // the mode off; once it is off, the switch disappears.
  const isLockerModeOffered = !featureUpdaterMap[MinorAppFeature.LockerMode]?.isDisabled || lockerModeEnabled
  const onNavigateMenu = (id: string) => {
    // The update returns the new preference, which goes into state so that the most used list
    // follows without reading it again. Both lists navigate through this function, so an entry
    // opened from either of them counts.
    setMostUsedPref(onUpdateMostUsedMenus(id))
    openMenu(id)
  }
  const confirmDeletion = () =>
    askToDelete({
      title: '',
      message: translate('profile.most_used_menus_delete_confirmation'),
      // The value returned by the deletion replaces the state; without this, the list would keep
      // showing the old menus until the next mount.
      onDelete: () => setMostUsedPref(onDeleteMostUsedMenuPref()),
    })

  return (
    <View style={styles.sections}>
      <SoftUpdateAlert style={styles.update} />
      <ProfileMostUsed
        menuConfiguration={menuConfiguration}
        dotsMap={dotsMap}
        mostUsedPref={mostUsedPref}
        onDeleteMostUsedMenus={confirmDeletion}
        onNavigateMenu={onNavigateMenu}
        disabled={lockerModeEnabled}
      />
      <ProfileGeneralView
        menuConfiguration={menuConfiguration}
        dotsMap={dotsMap}
        onNavigateMenu={onNavigateMenu}
        onNavigateMenuConfiguration={props.onNavigateMenuConfiguration}
        disabled={lockerModeEnabled}
      />
      <View style={styles.customization}>
        {onLockerModeChange && props.displayLockerMode && isLockerModeOffered && (
          <LockerModeSwitch isEnabled={lockerModeEnabled} onChange={onLockerModeChange} />
        )}
        <ProfileCustomizationView
          disabledMenuItems={disabledMenuItems}
          onNavigateExtraMenu={props.onNavigateExtraMenu}
          disabled={lockerModeEnabled}
        />
      </View>
      <ProfileOtherView disabledMenuItems={disabledMenuItems} onNavigateExtraMenu={props.onNavigateExtraMenu} />
    </View>
  )
}

/**
 * The session ends only after the second button of the alert; cancelling or dismissing it calls
 * nothing. The logout button depends on loading and not on the locker mode, so signing out stays
 * possible while that mode is on.
 */
const ProfileFooter = ({ onLogout, loading }: ProfileProps) => {
  const { product, productVariant } = useSdk()
  const { readable } = useTheme()
  // Without a club name the product's logo is left out, but the logout button and the version
  // remain.
  const hasClub = useClubNames().length > 0
  const confirmSignOut = () =>
    alert(
      translate('logout'),
      translate('profile.logout_message'),
      [
        { text: translate('cancel'), style: 'cancel' },
        { text: translate('logout'), onPress: () => onLogout() },
      ],
      { cancelable: true },
    )
  return (
    <View style={styles.footer}>
      <Button variant="ghost" disabled={loading} onPress={confirmSignOut}>
        {translate('logout')}
      </Button>
      {hasClub && (
        <ProductIcon
          product={product}
          productVariant={productVariant}
          width={180}
          height={20}
          color={readable.primary}
        />
      )}
      <AppVersion />
    </View>
  )
}

/**
 * The vertical distance between the parts of the card, and again between the menu sections inside
 * it.
 */
const gap = 24
/**
 * Must be asked for with the same size name that ProfileAvatar passes in avatarProps, as the
 * paddings below are computed from it.
 */
const avatarSize = getAvatarSize('xl')
/** How much of the avatar stands above the card. */
const avatarOverhang = 44
/**
 * The avatar's distance from the left edge, also used as the space between it and what stands
 * beside it.
 */
const margin = 12

/**
 * The row of switches is as high as the overhang, so the card starts 44 below the top while the
 * avatar starts at 0. For an avatar of 100, 56 of it would reach into the card; the names then
 * take at least 100 - 44 - 12 = 44 in height, which keeps the menus below it. The switches start
 * at 100 + 2 * 12 = 124, one margin to the right of the avatar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  banner: { position: 'absolute', top: 0, width: '100%', height: 130, opacity: 0.1 },
  content: { flexGrow: 1 },
  switches: {
    height: avatarOverhang,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingRight: margin,
    paddingLeft: avatarSize + 2 * margin,
  },
  card: { flexGrow: 1, borderBottomLeftRadius: 0, borderBottomRightRadius: 0, gap },
  avatar: { position: 'absolute', top: 0, left: margin },
  names: { minHeight: avatarSize - avatarOverhang - margin, paddingLeft: avatarSize + margin },
  sections: { gap },
  customization: { gap: 8 },
  update: { borderRadius: CARD_BORDER_RADIUS },
  footer: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 12, paddingBottom: 12 },
})
