import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { getTemplateAuthorOptions, getTemplateTeamOptions, getTemplateTypeOptions } from './templateOptions'
import type { SessionTemplateRecord, TemplateFilters } from './templateRules'

type Props = {
  isOpen: boolean
  onClose: () => void
  /** Also those that the filters hide. */
  templates: SessionTemplateRecord[]
  filters: TemplateFilters
  onChange: (filters: TemplateFilters) => void
}

/** Begins with the filters at each opening, so that closing the sheet drops what wasn't validated. */
const useDraft = (filters: TemplateFilters, isOpen: boolean) => {
  const [followed, setFollowed] = useState({ filters, isOpen })
  const [draft, setDraft] = useState(filters)
  if (followed.filters !== filters || followed.isOpen !== isOpen) {
    setFollowed({ filters, isOpen })
    setDraft(filters)
  }
  return [draft, (part: Partial<TemplateFilters>) => setDraft((current) => ({ ...current, ...part }))] as const
}

export const SessionTemplateFilters = ({ isOpen, onClose, templates, filters, onChange }: Props) => {
  const { teamsMap } = useSdk()
  const sessionTypesMap = useEventTypes((types) => types.sessionTypesMap)
  const [draft, change] = useDraft(filters, isOpen)
  const choices: ChoiceProps[] = [
    {
      label: translate('sessionType'),
      emptyInputMessage: translate('template.filters.all_session_types'),
      options: getTemplateTypeOptions(templates, sessionTypesMap),
      value: draft.types,
      onChange: (types) => change({ types }),
    },
    {
      label: translate('team'),
      emptyInputMessage: translate('template.filters.all_teams'),
      options: getTemplateTeamOptions(templates, teamsMap),
      value: draft.teamIds,
      onChange: (teamIds) => change({ teamIds }),
    },
    {
      label: translate('author'),
      emptyInputMessage: translate('template.filters.all_authors'),
      options: getTemplateAuthorOptions(templates),
      value: draft.authorIds,
      onChange: (authorIds) => change({ authorIds }),
    },
  ]
  const offered = choices.filter(({ options }) => options.length > 1)
  const validate = () => {
    onChange(draft)
    onClose()
  }
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('dashboard.widgets.session_template')}
      renderFooter={
        <Button borderRadius="full" onPress={offered.length > 0 ? validate : onClose}>
          {translate(offered.length > 0 ? 'validate' : 'close')}
        </Button>
      }
    >
      <View style={styles.fields}>
        {offered.map((choice) => (
          <Select key={choice.label} multiple {...choice} />
        ))}
        {offered.length === 0 && (
          <Typography italic textAlign="center">
            {translate('template.filters.no_filter')}
          </Typography>
        )}
      </View>
    </FiltersSlider>
  )
}

type ChoiceProps = {
  label: string
  emptyInputMessage: string
  options: SelectOption<string>[]
  value: string[]
  onChange: (ids: string[]) => void
}

const styles = StyleSheet.create({ fields: { gap: VIEW_SPACING } })
