/*
 * Turns the values that occur in a set of templates into options for the filter selects. Each
 * function takes the distinct ids from getTemplatesMaps and adds a label, so an id shared by
 * several templates gives one option.
 */
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import type { EventTypeMap } from '#/club/events/eventRecords'
import type { SelectOption } from '#/forms/SelectOption'
import { translateUserName } from '#/i18n/labels'
import type { ProcessedProfile } from '#/session/profile/processProfile'
import { getTemplatesMaps, type SessionTemplateRecord } from './templateRules'

type Options = SelectOption<string>[]

export const getTemplateTypeOptions = (templates: SessionTemplateRecord[], sessionTypesMap: EventTypeMap): Options =>
  Object.keys(getTemplatesMaps(templates).typesMap).map((type) => {
    // A type that the map doesn't know is labelled with its id and has no icon.
    const { label, svg } = sessionTypesMap[type] ?? {}
    return { value: type, label: label ?? type, icon: svg ? <EventTypesSvg svg={svg} /> : undefined }
  })

export const getTemplateTeamOptions = (
  templates: SessionTemplateRecord[],
  teamsMap: ProcessedProfile['teamsMap'],
): Options =>
  Object.keys(getTemplatesMaps(templates).teamsMap).map((teamId) => ({
    value: teamId,
    label: teamsMap[teamId]?.fullName ?? '',
  }))

/**
 * Two templates by the same author give one option, named after the later template's record.
 */
export const getTemplateAuthorOptions = (templates: SessionTemplateRecord[]): Options =>
  Object.entries(getTemplatesMaps(templates).authorsMap).map(([id, author]) => ({
    value: id,
    label: translateUserName(author),
  }))
