/*
 * Stacks the notification settings in one scrolling column: the preferences, then the diagnosis of
 * the device's registration. The props are meant for the diagnosis alone and go through untouched,
 * while the preferences take none.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Heading } from '#/ui/components/Heading'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { NotificationPreferences } from './NotificationPreferences'
import { NotificationsDiagnosis, type NotificationsDiagnosisProps } from './NotificationsDiagnosis'

export const ProfileNotifications = (props: NotificationsDiagnosisProps) => {
  // For a player the preferences aren't mounted at all, heading included, so such a profile is
  // left with the diagnosis.
  const { profileUserType } = useSdk()
  return (
    <ViewWrapper hasScrollView>
      <View style={styles.content}>
        {profileUserType !== 'player' && (
          <Section title="notifications.preferences">
            <NotificationPreferences />
          </Section>
        )}
        <Section title="profile.diagnosis.title">
          <NotificationsDiagnosis {...props} />
        </Section>
      </View>
    </ViewWrapper>
  )
}

/**
 * Translates the title itself, so callers pass a translation key and not a finished text.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Heading color="primary">{translate(title)}</Heading>
    {children}
  </View>
)

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 16, paddingBottom: 16 },
  section: { gap: 8 },
})
