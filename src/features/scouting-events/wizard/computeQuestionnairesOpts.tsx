/*
 * Turns questionnaires into select options sorted by name, and splits them into two groups as soon
 * as one of them has a flow id.
 */
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { Icon } from '#/ui/components/Icon'

export type ScoutQuestionnaire = Pick<AccountQuestionnaire, 'id' | 'name' | 'flow'>

/** Those that end in a dashboard come first. */
export const computeQuestionnairesOpts = (questionnaires: ScoutQuestionnaire[]): SelectOption<string>[] => {
  // The copy matters, since sort would otherwise reorder the caller's array.
  const sorted = [...questionnaires].sort(compareBy(({ name }) => name))
  const toOption = ({ id, name }: ScoutQuestionnaire) => ({ value: id, label: name ?? '' })
  const linked = sorted.filter(({ flow }) => flow?.id)
  // Without a linked questionnaire the options carry no group, so a plain list isn't put under a
  // lone "other" group.
  if (linked.length === 0) return sorted.map(toOption)
  return [
    ...linked.map((questionnaire) => ({
      ...toOption(questionnaire),
      icon: <Icon name="transit-connection-variant" />,
      groupId: translate('perfbi.snapshots.linked_to_dashboard_template'),
      groupOrder: 0,
    })),
    ...sorted
      .filter(({ flow }) => !flow?.id)
      .map((questionnaire) => ({
        ...toOption(questionnaire),
        groupId: translate('others.other'),
        groupOrder: 1,
      })),
  ]
}
