/*
 * Maps a locale to a function that loads its JSON texts: those of the app, those of the sign-in
 * and, where there are some, those for referees. The paths are written out in full because the
 * bundler resolves `require` at build time and can't follow a path put together at run time. A new
 * locale therefore needs its own entry.
 */
import type { TextTree } from './catalogue'

/**
 * `referee` is missing for zh-CN, ja-JP and ko-KR; `mergeTranslationFiles` then gives a referee
 * the plain texts.
 */
type AppFiles = { main: TextTree; signin: TextTree; referee?: TextTree }

/** Each locale is read when it is chosen, so the calls stay inside the functions. */
export const appFiles: { 'en-GB': () => AppFiles; [locale: string]: (() => AppFiles) | undefined } = {
  'en-GB': () => ({
    main: require('./en-GB/app.json'),
    signin: require('./en-GB/signin.json'),
    referee: require('./en-GB/app-referee.json'),
  }),
  'fr-FR': () => ({
    main: require('./fr-FR/app.json'),
    signin: require('./fr-FR/signin.json'),
    referee: require('./fr-FR/app-referee.json'),
  }),
  'es-ES': () => ({
    main: require('./es-ES/app.json'),
    signin: require('./es-ES/signin.json'),
    referee: require('./es-ES/app-referee.json'),
  }),
  'it-IT': () => ({
    main: require('./it-IT/app.json'),
    signin: require('./it-IT/signin.json'),
    referee: require('./it-IT/app-referee.json'),
  }),
  'de-DE': () => ({
    main: require('./de-DE/app.json'),
    signin: require('./de-DE/signin.json'),
    referee: require('./de-DE/app-referee.json'),
  }),
  'pt-PT': () => ({
    main: require('./pt-PT/app.json'),
    signin: require('./pt-PT/signin.json'),
    referee: require('./pt-PT/app-referee.json'),
  }),
  'pt-BR': () => ({
    main: require('./pt-BR/app.json'),
    signin: require('./pt-BR/signin.json'),
    referee: require('./pt-BR/app-referee.json'),
  }),
  'zh-CN': () => ({
    main: require('./zh-CN/app.json'),
    signin: require('./zh-CN/signin.json'),
  }),
  'ja-JP': () => ({
    main: require('./ja-JP/app.json'),
    signin: require('./ja-JP/signin.json'),
  }),
  'ko-KR': () => ({
    main: require('./ko-KR/app.json'),
    signin: require('./ko-KR/signin.json'),
  }),
}
