/*
 * Gives, for a locale code, a function that reads that locale's JSON texts and hands them over in
 * named parts. mergeTranslationFiles in toolkit.ts picks the function, or the 'en-GB' one for a
 * code without an entry, and calls it. It lays validation, positions and main side by side at the
 * top of one tree, hangs exercise and scouting below keys of their own, then merges extra and, for
 * referee accounts, referee.
 */
import type { TextTree } from './catalogue'

/**
 * The part a text stands in decides its key: one in main is found by its bare name, one in
 * exercise needs the prefix 'exercise.'.
 */
type ToolkitFiles = {
  validation: TextTree
  positions: TextTree
  /**
   * Spread after validation and positions, so where a top-level key occurs in more than one of
   * them the text from here wins.
   */
  main: TextTree
  exercise: TextTree
  /**
   * Stays a subtree under 'scouting', which is why translateScouting puts 'scouting.' before its
   * key.
   */
  scouting: TextTree
  /** Labels of stored values that came after the others were agreed. */
  extra: TextTree
  /**
   * Absent for zh-CN, ko-KR and ja-JP. mergeTranslationFiles then returns the usual texts, so a
   * referee account in Japanese reads the same words as other accounts.
   */
  referee?: TextTree
}

/** Each locale is read when it is chosen, so the calls stay inside the functions. */
export const toolkitFiles: { 'en-GB': () => ToolkitFiles; [locale: string]: (() => ToolkitFiles) | undefined } = {
  'en-GB': () => ({
    validation: require('./en-GB/validation.json'),
    positions: require('./en-GB/positions.json'),
    main: require('./en-GB/main.json'),
    exercise: require('./en-GB/exercise.json'),
    scouting: require('./en-GB/scouting.json'),
    extra: require('./en-GB/extra.json'),
    referee: require('./en-GB/referee.json'),
  }),
  'fr-FR': () => ({
    validation: require('./fr-FR/validation.json'),
    positions: require('./fr-FR/positions.json'),
    main: require('./fr-FR/main.json'),
    exercise: require('./fr-FR/exercise.json'),
    scouting: require('./fr-FR/scouting.json'),
    extra: require('./fr-FR/extra.json'),
    referee: require('./fr-FR/referee.json'),
  }),
  'es-ES': () => ({
    validation: require('./es-ES/validation.json'),
    positions: require('./es-ES/positions.json'),
    main: require('./es-ES/main.json'),
    exercise: require('./es-ES/exercise.json'),
    scouting: require('./es-ES/scouting.json'),
    extra: require('./es-ES/extra.json'),
    referee: require('./es-ES/referee.json'),
  }),
  'pt-PT': () => ({
    validation: require('./pt-PT/validation.json'),
    positions: require('./pt-PT/positions.json'),
    main: require('./pt-PT/main.json'),
    exercise: require('./pt-PT/exercise.json'),
    scouting: require('./pt-PT/scouting.json'),
    extra: require('./pt-PT/extra.json'),
    referee: require('./pt-PT/referee.json'),
  }),
  'pt-BR': () => ({
    validation: require('./pt-BR/validation.json'),
    positions: require('./pt-BR/positions.json'),
    main: require('./pt-BR/main.json'),
    exercise: require('./pt-BR/exercise.json'),
    scouting: require('./pt-BR/scouting.json'),
    extra: require('./pt-BR/extra.json'),
    referee: require('./pt-BR/referee.json'),
  }),
  'de-DE': () => ({
    validation: require('./de-DE/validation.json'),
    positions: require('./de-DE/positions.json'),
    main: require('./de-DE/main.json'),
    exercise: require('./de-DE/exercise.json'),
    scouting: require('./de-DE/scouting.json'),
    extra: require('./de-DE/extra.json'),
    referee: require('./de-DE/referee.json'),
  }),
  'it-IT': () => ({
    validation: require('./it-IT/validation.json'),
    positions: require('./it-IT/positions.json'),
    main: require('./it-IT/main.json'),
    exercise: require('./it-IT/exercise.json'),
    scouting: require('./it-IT/scouting.json'),
    extra: require('./it-IT/extra.json'),
    referee: require('./it-IT/referee.json'),
  }),
  'zh-CN': () => ({
    validation: require('./zh-CN/validation.json'),
    positions: require('./zh-CN/positions.json'),
    main: require('./zh-CN/main.json'),
    exercise: require('./zh-CN/exercise.json'),
    scouting: require('./zh-CN/scouting.json'),
    extra: require('./zh-CN/extra.json'),
  }),
  'ko-KR': () => ({
    validation: require('./ko-KR/validation.json'),
    positions: require('./ko-KR/positions.json'),
    main: require('./ko-KR/main.json'),
    exercise: require('./ko-KR/exercise.json'),
    scouting: require('./ko-KR/scouting.json'),
    extra: require('./ko-KR/extra.json'),
  }),
  'ja-JP': () => ({
    validation: require('./ja-JP/validation.json'),
    positions: require('./ja-JP/positions.json'),
    main: require('./ja-JP/main.json'),
    exercise: require('./ja-JP/exercise.json'),
    scouting: require('./ja-JP/scouting.json'),
    extra: require('./ja-JP/extra.json'),
  }),
}
