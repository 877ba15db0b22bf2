/*
 * Supplies the preferences screen with the account, sport and locale changes of the app context
 * and with its ways out to other screens. Each arrow passes on just the argument it names.
 */
import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { Preferences } from './Preferences'

/**
 * Pops all routes but one: with three in the history it pops two. The history is read at the time
 * of the call, so it counts the routes open then.
 */
const popToFirstScreen = () => Navigation.onPop(Navigation.getNavigationRouteHistory().length - 1)

export const PreferencesRoot = () => {
  const { onChangeAccount, onChangeSport, onChangeLocale, loadingMap } = useAppContext()
  return (
    <ScreenWrapper havePaperBottom>
      <Preferences
        onPressChangeAccount={() => onChangeAccount()}
        onSelectSport={(sportId) => onChangeSport(sportId)}
        onChangeLocale={(locale) => onChangeLocale(locale)}
        loadingLocale={Boolean(loadingMap.onChangeLocale)}
        onNavigateMenuConfiguration={() => Navigation.onNavigate('MenuConfiguration')}
        onPopView={popToFirstScreen}
      />
    </ScreenWrapper>
  )
}
