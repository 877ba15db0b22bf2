/*
 * Lists links and support contacts as rows that open when pressed. Each link gets its title from
 * the translations by id, or shows its address instead, and becomes pressable only if the address
 * is a web page. The support contacts come from the caller and have cards of their own, which are
 * left out when null. All rows share one component, which treats a missing handler as plain text.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { isWebAddress } from '#/model/isWebAddress'
import { openOutside } from '#/navigation/openOutside'
import type { AppLink } from '#/session/ParseContext'
import { Card } from '#/ui/components/Card'
import { IconBadge } from '#/ui/components/IconBadge'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'

type Link = Partial<AppLink>
type Props = { links: Link[]; supportEmail: string | null; supportUrl: string | null }

const getTextKey = ({ id }: Link) => `about.${id}`

/**
 * Relies on translate giving back the key itself when it has no text: 'about.privacy' turning into
 * a title means a translation exists, while 'about.unheardOf' coming back unchanged means none.
 * The id is checked first, since a link without one would ask for 'about.undefined'.
 */
export const doesLinkHasTranslation = (link: Link) =>
  Boolean(link.id) && translate(getTextKey(link)) !== getTextKey(link)

/**
 * Either part is enough to keep a link: { id: 'cgu' } stays as a row that can't be pressed, and {}
 * is dropped.
 */
export const isLinkIncomplete = ({ id, link }: Link) => !id && !link

export const AboutView = ({ links, supportEmail, supportUrl }: Props) => (
  <ViewWrapper hasScrollView>
    <View style={styles.cards}>
      {links.length > 0 && (
        <Card disabledPadding>
          {links
            .filter((link) => !isLinkIncomplete(link))
            .map((link) => {
              // Both fields are optional, so the row's key joins id and address to tell apart
              // links that share one of them.
              const { id, link: address, icon } = link
              return (
                <LinkRow
                  key={`${id} ${address}`}
                  icon={icon || 'link'}
                  title={doesLinkHasTranslation(link) ? translate(getTextKey(link)) : address}
                  address={address}
                  // The list comes from outside: it may open pages, not other apps.
                  onPress={isWebAddress(address) ? () => onPressExternalLink(address) : undefined}
                />
              )
            })}
        </Card>
      )}
      {supportEmail && (
        <Card disabledPadding>
          <LinkRow
            icon="at"
            title={translate('about.contact_support')}
            address={supportEmail}
            onPress={() => openOutside(encodeURI(`mailto:${supportEmail}`))}
          />
        </Card>
      )}
      {supportUrl && (
        <Card disabledPadding>
          <LinkRow
            icon="link"
            title={translate('about.contact_support')}
            address={supportUrl}
            onPress={() => onPressExternalLink(supportUrl, false, true)}
          />
        </Card>
      )}
    </View>
  </ViewWrapper>
)

type RowProps = { icon: string; title?: string; address?: string; onPress?: () => void }

/**
 * Without onPress the row is disabled and has no link role, so it isn't announced as something
 * that opens. The address line is left out when there is none.
 */
const LinkRow = ({ icon, title, address, onPress }: RowProps) => (
  <Touchable role={onPress && 'link'} disabled={!onPress} onPress={() => onPress?.()} style={styles.row}>
    <IconBadge icon={icon} />
    <View style={styles.texts}>
      <Typography>{title}</Typography>
      {address ? (
        <Typography sub isTruncated>
          {address}
        </Typography>
      ) : null}
    </View>
  </Touchable>
)

const styles = StyleSheet.create({
  cards: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 12, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, padding: 12 },
  texts: { flex: 1 },
})
