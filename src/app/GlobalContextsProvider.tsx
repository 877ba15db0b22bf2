import type { ReactNode } from 'react'
import { AccountGenericStatusesProvider } from '#/features/account-statuses/AccountGenericStatusesProvider'
import { EventTypesContextProvider } from '#/features/calendar/EventTypesContextProvider'
import { PerfbiSnapshotContextProvider } from '#/features/dashboards/PerfbiSnapshotContextProvider'
import { PerformanceBiContextProvider } from '#/features/dashboards/PerformanceBiContextProvider'
import { AdministrativeDocumentsContextProvider } from '#/features/documents/administrative/AdministrativeDocumentsContextProvider'
import { DocumentsContextProvider } from '#/features/documents/DocumentsContextProvider'
import { MediaCenterContextProvider } from '#/features/documents/mediaCenter/MediaCenterContextProvider'
import { StorageUploadContextProvider } from '#/features/documents/storage/StorageUploadContextProvider'
import { TaxonomiesContextProvider } from '#/features/exercises/TaxonomiesContextProvider'
import { AccountContextProvider } from '#/features/games/AccountContextProvider'
import { CompetitionsContextProvider } from '#/features/games/CompetitionsContextProvider'
import { UserDataManagerContextProvider } from '#/features/games/UserDataManagerContextProvider'
import { MedicalContextProvider } from '#/features/medical/MedicalContextProvider'
import { NotesContextProvider } from '#/features/notes/NotesContextProvider'
import { PlayersContextProvider } from '#/features/players/PlayersContextProvider'
import { FormTypesContextProvider } from '#/features/players/status/FormTypesContextProvider'
import { FlowContextProvider } from '#/features/questionnaires/reportFlow/FlowContextProvider'
import { ScoutingContextProvider } from '#/features/scouting/ScoutingContextProvider'
import { SearchContextProvider } from '#/features/scouting/search/SearchContextProvider'
import { MenuConfigurationContextProvider } from '#/features/settings/MenuConfigurationContextProvider'
import { Products } from '#/model/enums'
import { ErrorContextProvider } from '#/navigation/ErrorContextProvider'
import type { EditionTheme } from '#/navigation/editionThemes'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { ToastContextProvider } from '#/navigation/ToastContextProvider'
import { useSdk } from '#/session/SdkContext'
import { StatusBarContextProvider } from '#/ui/components/StatusBarContextProvider'
import { ThemeContextProvider } from '#/ui/theme/ThemeContextProvider'
import { SharingContextAdapter } from './SharingContextAdapter'

type Props = {
  theme: EditionTheme
  onThemeParametersChange: (isDark: boolean) => EditionTheme
  children: ReactNode
}

/** The app-wide stores. The order counts: documents read uploads, players the reload signals, search the scouting data. */
export const GlobalContextsProvider = ({ theme, onThemeParametersChange, children }: Props) => {
  const { dao, accountStatus, profileTheme, locale, sportId, accountSubscriptionId, product } = useSdk()
  if (!dao) return null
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
