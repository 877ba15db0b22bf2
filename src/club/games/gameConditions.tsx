/*
 * Supplies the choices for a game's pitch surface, side and weather, with translated labels.
 * Surfaces depend on the sport: one lookup feeds both the options and the default, and a sport
 * without its own list gets the general one. Labels are translated when the options are requested,
 * not when the module loads. Surfaces and weather are then sorted by label, while the sides keep
 * their written order.
 */
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { GameSide, PitchSurface, SportId, WeatherId } from '#/model/enums'
import { extractEnumValue } from '#/model/extractEnumValue'
import { Icon } from '#/ui/components/Icon'

type Sport = string | null | undefined

/**
 * Used when the sport is missing or has no list of its own. Its first entry then becomes the
 * default surface, so the order matters here too.
 */
const anySportSurfaces: PitchSurface[] = [
  PitchSurface.GenericGrass,
  PitchSurface.GenericAstroturf,
  PitchSurface.GenericClay,
  PitchSurface.GenericSand,
  PitchSurface.GenericHybridGrass,
  PitchSurface.GenericSynthetitc,
  PitchSurface.GenericConcrete,
  PitchSurface.GenericParquet,
  PitchSurface.GenericTaraflex,
]

/** The first one is the sport's usual surface. */
const sportSurfaces: Record<string, PitchSurface[] | undefined> = {
  [SportId.Football]: [
    PitchSurface.GenericGrass,
    PitchSurface.GenericAstroturf,
    PitchSurface.GenericClay,
    PitchSurface.GenericSand,
  ],
  [SportId.FieldHockey]: [
    PitchSurface.FieldHockeyGrass,
    PitchSurface.FieldHockeyAstroturfNaturalWatered,
    PitchSurface.FieldHockeyAstroturfMixedWatered,
    PitchSurface.FieldHockeyAstroturfMixed,
    PitchSurface.FieldHockeyAstroturfSand,
    PitchSurface.FieldHockeyBallGum,
    PitchSurface.FieldHockeyClay,
    PitchSurface.FieldHockeyIndoorParquet,
    PitchSurface.FieldHockeyIndoorPvc,
  ],
  [SportId.Volleyball]: [
    PitchSurface.VolleyballGrass,
    PitchSurface.VolleyballParquet,
    PitchSurface.VolleyballTaraflex,
    PitchSurface.VolleyballConcrete,
    PitchSurface.VolleyballHard,
    PitchSurface.VolleyballSand,
  ],
}

/**
 * Typed as a full Record, so a new WeatherId value without an icon name fails the type check
 * instead of reaching getGameWeatherOptions as undefined.
 */
export const weatherIconMap: Record<WeatherId, string> = {
  [WeatherId.Good]: 'white-balance-sunny',
  [WeatherId.Cold]: 'thermometer-minus',
  [WeatherId.Rain]: 'weather-rainy',
  [WeatherId.Heat]: 'thermometer-plus',
  [WeatherId.Wind]: 'weather-windy',
  [WeatherId.Snow]: 'weather-snowy',
}

export const translateWeather = (weatherId: WeatherId) => translate(`weather.${extractEnumValue(WeatherId, weatherId)}`)

/**
 * Returns the shared list itself, not a copy. A caller that sorted or changed it in place would
 * alter the default surface for later calls.
 */
export const getGameFieldTypeBySport = (sportId?: Sport): PitchSurface[] =>
  sportSurfaces[sportId ?? ''] ?? anySportSurfaces

/**
 * Reads the unsorted list, so the default need not be the first of the options that
 * getGamePitchSurfaceOptions returns.
 */
export const getDefaultPitchSurface = (sportId?: Sport): PitchSurface | null =>
  getGameFieldTypeBySport(sportId)[0] ?? null

/**
 * The map step creates a new array, so sorting by label leaves the shared list and its usual
 * surface first.
 */
export const getGamePitchSurfaceOptions = (sportId?: Sport): SelectOption<PitchSurface>[] =>
  getGameFieldTypeBySport(sportId)
    .map((value) => ({ value, label: translate(`pitch_surface.${value}`) }))
    .sort(compareLabels)

export const getGameSideOptions = (): SelectOption<GameSide>[] => [
  { value: GameSide.Home, label: translate('game.home') },
  { value: GameSide.Away, label: translate('game.away') },
]

export const getGameWeatherOptions = (): SelectOption<WeatherId>[] =>
  Object.values(WeatherId)
    .map((value) => ({ value, label: translateWeather(value), icon: <Icon name={weatherIconMap[value]} /> }))
    .sort(compareLabels)
