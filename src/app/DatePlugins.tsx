/*
 * Extends dayjs with its plugins and loads the locale data when the module is imported, then keeps
 * the global locale in step with the prop.
 */
import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import duration from 'dayjs/plugin/duration'
import isBetween from 'dayjs/plugin/isBetween'
import isoWeek from 'dayjs/plugin/isoWeek'
import isSameOrAfter from 'dayjs/plugin/isSameOrAfter'
import isSameOrBefore from 'dayjs/plugin/isSameOrBefore'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import utc from 'dayjs/plugin/utc'
import weekOfYear from 'dayjs/plugin/weekOfYear'
import { useEffect } from 'react'
import 'dayjs/locale/ar'
import 'dayjs/locale/de'
import 'dayjs/locale/el'
import 'dayjs/locale/en-gb'
import 'dayjs/locale/es'
import 'dayjs/locale/fr'
import 'dayjs/locale/it'
import 'dayjs/locale/ja'
import 'dayjs/locale/ko'
import 'dayjs/locale/nl'
import 'dayjs/locale/pt'
import 'dayjs/locale/pt-br'
import 'dayjs/locale/zh-cn'

// Plugins change the one shared dayjs, so they are added at import, before a component can call
// their methods.
dayjs.extend(isSameOrBefore)
dayjs.extend(isSameOrAfter)
dayjs.extend(localizedFormat)
dayjs.extend(isBetween)
dayjs.extend(duration)
dayjs.extend(isoWeek)
dayjs.extend(weekOfYear)
dayjs.extend(customParseFormat)
dayjs.extend(utc)

/** Sets up the date library for the whole app; draws nothing. */
export const DatePlugins = ({ locale }: { locale: string }) => {
  // Runs after drawing and again when the locale changes. Date objects made earlier keep the
  // locale they had. Besides its built-in English, dayjs knows only locales whose data is imported
  // above.
  useEffect(() => {
    dayjs.locale(locale)
  }, [locale])
  return null
}
