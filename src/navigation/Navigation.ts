import {
  CommonActions,
  type NavigationContainerRef,
  type NavigationState,
  StackActions,
  TabActions,
} from '@react-navigation/native'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { RouteName, RouteParams } from './routes'

type Container = NavigationContainerRef<RouteParams>
type Action = Parameters<Container['dispatch']>[0]
type Route = { name: string; params?: object }
type Params<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]]

/** The navigation object that a screen receives. */
type ScreenNavigation = {
  setOptions: (options: NativeStackNavigationOptions) => void
  getState: () => Pick<NavigationState, 'type' | 'routes'> | undefined
  getParent: () => ScreenNavigation | undefined
}

/** The native header takes its elements only once the screen has come in. */
const headerElementsDelay = 200

let container: Container | null = null

const dispatch = (action: Action) => {
  if (container?.isReady()) container.dispatch(action)
}

const isId = ([key, value]: [string, unknown]) =>
  (key.endsWith('Id') || key === 'id') && typeof value === 'string' && value !== ''

/** What tells two screens of one name apart: their ids. */
const generateScreenId = (name: string, params: object = {}) => {
  const ids = Object.entries(params)
    .filter(isId)
    .map(([key, value]) => ({ key, text: `${key}=${value}` }))
    .sort((one, other) => (one.key < other.key ? -1 : 1))
  return `${name}_${ids.map(({ text }) => text).join('_')}`
}

/** The screens of the root stack, bottom first. While the tab bar is on top, the last one is "Home". */
const getNavigationRouteHistory = (): Route[] => (container?.isReady() && container.getRootState()?.routes) || []
const getCurrentRoute = () => getNavigationRouteHistory().at(-1)
const getLastRoute = () => getNavigationRouteHistory().at(-2)

const push = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) =>
  dispatch(StackActions.push(name, params))
const replace = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) =>
  dispatch(StackActions.replace(name, params))
const navigate = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) =>
  dispatch(CommonActions.navigate(name, params))
const popTo = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) =>
  dispatch(StackActions.popTo(name, params))
const pop = (count?: number) => dispatch(StackActions.pop(count))
const goBack = () => {
  if (container?.isReady() && container.canGoBack()) container.goBack()
}
const jumpTo = (name: string, params?: object) => dispatch(TabActions.jumpTo(name, params))
const setParams = (params: object) => dispatch(CommonActions.setParams(params))

/** A wizard in which something was entered takes no swipe back either. */
const mayCurrentScreenGo = () => {
  const options: NativeStackNavigationOptions | undefined = container?.getCurrentOptions()
  return options?.gestureEnabled !== false
}

/** Opens a screen. One that is on top already, or just below, isn't stacked a second time. */
const onNavigate = <Name extends RouteName>(name: Name, ...params: Params<Name>) => {
  const target = generateScreenId(name, params[0])
  const isTarget = (route?: Route) => route?.name === name && generateScreenId(name, route.params) === target
  if (isTarget(getCurrentRoute())) navigate(name, ...params)
  else if (isTarget(getLastRoute()) && mayCurrentScreenGo()) pop()
  else push(name, ...params)
}

const onReplaceSameScreenOrPush = <Name extends RouteName>(name: Name, ...params: Params<Name>) =>
  getCurrentRoute()?.name === name ? replace(name, ...params) : push(name, ...params)

/** For a wizard that is done: back to the screen that opened it, or that screen in the wizard's place. */
const onPopToPreviousScreenOrReplace = <Name extends RouteName>(
  name: Name,
  params: RouteParams[Name],
  test: (route?: Route) => boolean = (route) => route?.name === name,
) => {
  const args = [params] as unknown as Params<Name>
  const isCurrent = test(getCurrentRoute())
  const isBelow = test(getLastRoute())
  if (isCurrent) navigate(name, ...args)
  else if (isBelow) popTo(name, ...args)
  else replace(name, ...args)
}

/** Hands parameters to the screen below, when it has that name. */
const onGoBackWithParams = <Name extends RouteName>(name: Name, params: Partial<RouteParams[Name]>) => {
  const below = getLastRoute()
  if (below?.name === name) dispatch(StackActions.popTo(name, { ...below.params, ...params }))
  else goBack()
}

/** Inside top tabs, the header is that of the screen around them. The tabs of "Home" have headers of their own. */
const findHeaderOwner = (navigation: ScreenNavigation) => {
  const parent = navigation.getState()?.type === 'tab' ? navigation.getParent() : undefined
  return parent && parent.getState()?.routes.at(-1)?.name !== 'Home' ? parent : navigation
}

const onSetOptions = (navigation: ScreenNavigation, options: NativeStackNavigationOptions) => {
  const given: NativeStackNavigationOptions = Object.fromEntries(
    Object.entries(options).filter(([, value]) => value !== undefined && value !== null),
  )
  const owner = findHeaderOwner(navigation)
  if (!given.headerRight && !given.headerTitle) {
    owner.setOptions(given)
    return
  }
  if (given.title !== undefined) owner.setOptions({ title: given.title })
  setTimeout(() => owner.setOptions(given), headerElementsDelay)
}

/** Moves between screens from anywhere. Nothing happens while there is no navigator. */
export const Navigation = {
  setNavigator: (reference: Container | null) => {
    container = reference
  },
  push,
  replace,
  navigate,
  goBack,
  pop,
  popTo,
  jumpTo,
  setParams,
  onNavigate,
  onReplaceSameScreenOrPush,
  onPopToPreviousScreenOrReplace,
  /** To a tab of the nearest tab navigator that has one of that name. */
  onJumpToTab: jumpTo,
  onReplace: replace,
  onPop: pop,
  onGoBack: goBack,
  onGoBackWithParams,
  onSetParams: setParams,
  onPopTo: popTo,
  onSetOptions,
  getNavigationRouteHistory,
  getLastRoute,
  getCurrentRoute,
  generateScreenId,
}
