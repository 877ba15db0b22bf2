import { translate } from '#/i18n/toolkit'

type Numeric = number | string | null | undefined

/** An empty or null value counts as 0, an absent one gives no workload. */
const readAmount = (value: Numeric) => {
  const amount = value === undefined ? Number.NaN : Number(value)
  return amount >= 0 ? amount : null
}

/** How hard a session was felt to be, times its minutes. */
export const computeWorkload = (rpe: Numeric, duration: Numeric): number | null => {
  const [effort, minutes] = [readAmount(rpe), readAmount(duration)]
  return effort === null || minutes === null ? null : effort * minutes
}

export const computeEstimatedRpeInputLabel = (workload: number | null | undefined): string => {
  const label = translate('session.estimated_rpe')
  return workload ? `${label} - ${translate('session.estimated_workload', { x: workload })}` : label
}
