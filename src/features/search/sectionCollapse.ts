/*
 * Computes which sections are collapsed, as plain functions that return a list and leave their
 * input unchanged.
 */
import { FullTextUnifiedDataType } from '#/model/enums'

type Types = readonly FullTextUnifiedDataType[]

const all: Types = Object.values(FullTextUnifiedDataType)

const isAnyCollapsed = (collapsed: Types, shown: Types) => shown.some((type) => collapsed.includes(type))

export const toggleSection = (collapsed: Types, type: FullTextUnifiedDataType): Types =>
  collapsed.includes(type) ? collapsed.filter((other) => other !== type) : [...collapsed, type]

/** While everything is open, it leaves the one section alone. */
export const chooseSection = (collapsed: Types, shown: Types, type: FullTextUnifiedDataType): Types =>
  isAnyCollapsed(collapsed, shown) ? toggleSection(collapsed, type) : all.filter((other) => other !== type)

/**
 * One collapsed section among those shown opens everything; otherwise all types collapse,
 * including those not shown.
 */
export const toggleAllSections = (collapsed: Types, shown: Types): Types =>
  isAnyCollapsed(collapsed, shown) ? [] : all
