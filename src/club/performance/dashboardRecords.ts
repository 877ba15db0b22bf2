import type {
  PerfDashboardContext,
  PerfDashboardMode,
  PerformanceDashboardType,
  PerformanceMethodology,
  Visibility,
} from '#/model/enums'

/** A page of figures that the account has put together. */
export type PerformanceDashboard = {
  id: string
  label?: string | null
  isFavorite?: boolean
  type?: PerformanceDashboardType | null
  mode?: PerfDashboardMode | null
  teamIds?: string[] | null
  /** Where it is offered. */
  contexts?: PerfDashboardContext[] | null
  methodology?: PerformanceMethodology | null
  visibility?: Visibility | null
  /** The layout of the page, as JSON text. */
  ui?: string | null
}

/** What reports need to know of their dashboard. */
export type LightDashboard = { label?: string; type?: string; mode?: string }
