/*
 * Nests the app-wide context providers around the screens, with errors and theme outermost and
 * sharing and flows next to the children. A provider can read only the contexts of those around
 * it, so the nesting decides which store may use which. Session values come from useSdk, and a few
 * providers get them as props while the others take nothing but their children. The theme comes
 * from the caller, so this component decides on neither product nor mode.
 */
import type { ReactNode } from 'react'
import { AccountContextProvider } from '#/club/account/AccountContextProvider'
import { AccountGenericStatusesProvider } from '#/club/account/AccountGenericStatusesProvider'
import { AdministrativeDocumentsContextProvider } from '#/club/administrative-documents/AdministrativeDocumentsContextProvider'
import { CompetitionsContextProvider } from '#/club/competitions/CompetitionsContextProvider'
import { DocumentsContextProvider } from '#/club/documents/DocumentsContextProvider'
import { StorageUploadContextProvider } from '#/club/documents/storage/StorageUploadContextProvider'
import { EventTypesContextProvider } from '#/club/events/EventTypesContextProvider'
import { TaxonomiesContextProvider } from '#/club/exercises/TaxonomiesContextProvider'
import { MediaCenterContextProvider } from '#/club/media-center/MediaCenterContextProvider'
import { MedicalContextProvider } from '#/club/medical/MedicalContextProvider'
import { MenuConfigurationContextProvider } from '#/club/menu/MenuConfigurationContextProvider'
import { NotesContextProvider } from '#/club/notes/NotesContextProvider'
import { UserDataManagerContextProvider } from '#/club/people/UserDataManagerContextProvider'
import { PerfbiSnapshotContextProvider } from '#/club/performance/PerfbiSnapshotContextProvider'
import { PerformanceBiContextProvider } from '#/club/performance/PerformanceBiContextProvider'
import { FormTypesContextProvider } from '#/club/players/FormTypesContextProvider'
import { PlayersContextProvider } from '#/club/players/PlayersContextProvider'
import { FlowContextProvider } from '#/club/questionnaires/FlowContextProvider'
import { SearchContextProvider } from '#/club/search/SearchContextProvider'
import { Products } from '#/model/enums'
import { ErrorContextProvider } from '#/navigation/ErrorContextProvider'
import type { EditionTheme } from '#/navigation/editionThemes'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { ToastContextProvider } from '#/navigation/ToastContextProvider'
import { useSdk } from '#/session/SdkContext'
import { StatusBarContextProvider } from '#/ui/components/StatusBarContextProvider'
import { ThemeContextProvider } from '#/ui/theme/ThemeContextProvider'
import { ScoutingContextProvider } from './ScoutingContextProvider'
import { SharingContextAdapter } from './SharingContextAdapter'

/**
 * CommonContextProvider fills both theme props from one function, so the theme in use and those
 * asked for later agree on product, variant and day.
 */
type Props = {
  theme: EditionTheme
  /**
   * Returns a theme, though its name sounds like a mere notice: true asks for the dark one, false
   * for the light one.
   */
  onThemeParametersChange: (isDark: boolean) => EditionTheme
  children: ReactNode
}

/** The app-wide stores. The order counts: documents read uploads, players the reload signals, search the scouting data. */
export const GlobalContextsProvider = ({ theme, onThemeParametersChange, children }: Props) => {
  // The account status serves only to tell whether the user is connected, and every status other
  // than 'connected' counts as not connected. The product only decides fromPro. The profile's
  // theme goes to the theme provider next to the edition's theme and doesn't replace it here.
  const { dao, accountStatus, profileTheme, locale, sportId, accountSubscriptionId, product } = useSdk()
  // Without a dao none of the stores is mounted, nor are the screens. If the dao goes away later,
  // React unmounts them all and their state is lost, so they start afresh with the next one. The
  // check also narrows the type for the two providers that take the dao as a prop. It has to
  // follow useSdk, since a hook may not be skipped between drawings.
  if (!dao) return null
  // A provider moved outside one that it reads would get that context's default value, not the
  // store. So a new provider belongs inside everything it reads and outside everything that reads
  // it. Keep each level unconditional: when a level appears or disappears, React mounts all that
  // lies beneath it anew, and the stores and screens there lose their state. The taxonomies and
  // the generic statuses are given the same dao, locale and account subscription, so both follow a
  // change of session together.
  return (
    <ErrorContextProvider>
      <ThemeContextProvider
        theme={theme}
        onThemeParametersChange={onThemeParametersChange}
        profileTheme={profileTheme}
        isConnected={accountStatus === 'connected'}
      >
        <StatusBarContextProvider>
          <ToastContextProvider>
            <NavigatorContextProvider>
              <StorageUploadContextProvider>
                <AccountContextProvider>
                  <UserDataManagerContextProvider>
                    <TaxonomiesContextProvider
                      dao={dao}
                      localeFull={locale}
                      sportId={sportId}
                      accountSubscriptionId={accountSubscriptionId}
                      fromPro={product === Products.Pro}
                    >
                      <MenuConfigurationContextProvider>
                        <DocumentsContextProvider>
                          <PlayersContextProvider>
                            <EventTypesContextProvider>
                              <FormTypesContextProvider>
                                <CompetitionsContextProvider>
                                  <MedicalContextProvider>
                                    <ScoutingContextProvider>
                                      <SearchContextProvider>
                                        <PerformanceBiContextProvider>
                                          <PerfbiSnapshotContextProvider>
                                            <MediaCenterContextProvider>
                                              <AdministrativeDocumentsContextProvider>
                                                <NotesContextProvider>
                                                  <AccountGenericStatusesProvider
                                                    dao={dao}
                                                    accountSubscriptionId={accountSubscriptionId}
                                                    locale={locale}
                                                  >
                                                    <SharingContextAdapter>
                                                      <FlowContextProvider>{children}</FlowContextProvider>
                                                    </SharingContextAdapter>
                                                  </AccountGenericStatusesProvider>
                                                </NotesContextProvider>
                                              </AdministrativeDocumentsContextProvider>
                                            </MediaCenterContextProvider>
                                          </PerfbiSnapshotContextProvider>
                                        </PerformanceBiContextProvider>
                                      </SearchContextProvider>
                                    </ScoutingContextProvider>
                                  </MedicalContextProvider>
                                </CompetitionsContextProvider>
                              </FormTypesContextProvider>
                            </EventTypesContextProvider>
                          </PlayersContextProvider>
                        </DocumentsContextProvider>
                      </MenuConfigurationContextProvider>
                    </TaxonomiesContextProvider>
                  </UserDataManagerContextProvider>
                </AccountContextProvider>
              </StorageUploadContextProvider>
            </NavigatorContextProvider>
          </ToastContextProvider>
        </StatusBarContextProvider>
      </ThemeContextProvider>
    </ErrorContextProvider>
  )
}
