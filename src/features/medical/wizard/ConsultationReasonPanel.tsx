/*
 * Lists the consultation reasons that the user's rights allow and moves the wizard on once one is
 * pressed. The chosen reason lives with the parent: a press reports it through
 * onSetConsultationReason, and it comes back as the `reason` prop that marks the card. With no
 * reason allowed, a message takes the place of the list.
 */
import { useContext } from 'react'
import { StyleSheet } from 'react-native'
import type { MedicalMap } from '#/club/medical/MedicalContext'
import { getAvailableConsultationReasonSorted } from '#/club/medical/medicalRules'
import { WizardContext } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  hasMedicalPermissions: boolean
  hasParamedicalPermissions: boolean
  /**
   * Null until a reason is chosen. It also picks the wording of the refusal: changing when set,
   * creating when null.
   */
  reason: string | null
  consultationReasonsMap: MedicalMap
  onSetConsultationReason: (reason: string) => void
}

/** Lets the choice be seen before the panel changes. */
const nextDelay = 50

export const ConsultationReasonPanel = ({ reason, consultationReasonsMap, ...props }: Props) => {
  const { onNext } = useContext(WizardContext)
  const { readable } = useTheme()
  // Depends on the two rights alone, so a current reason outside them has no card and nothing is
  // marked.
  const reasons = getAvailableConsultationReasonSorted(props.hasMedicalPermissions, props.hasParamedicalPermissions)
  if (reasons.length === 0) {
    return (
      <CenterView style={styles.center}>
        <EmptyComponent title={translate(reason ? 'medical.wizard.cant_edit' : 'medical.wizard.cant_create')} />
      </CenterView>
    )
  }
  // Reports the choice first and turns the page from a timer, which leaves room for a render with
  // the card marked.
  const choose = (chosen: string) => {
    props.onSetConsultationReason(chosen)
    setTimeout(() => onNext(), nextDelay)
  }
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <Typography textAlign="center">{translate('medical.wizard.reason.placeholder')}</Typography>
      {reasons.map((id) => {
        // An id without an entry in the map still gets a card, with the id as its text and no
        // icon. The same holds for the text when an entry has no label.
        const { icon, label = id } = consultationReasonsMap[id] ?? {}
        // Undefined leaves the colour of an unchosen card to the components' own default.
        const color = id === reason ? readable.primary : undefined
        return (
          <Card
            key={id}
            role="button"
            aria-selected={id === reason}
            style={[CENTER_ROW, styles.reason]}
            onPress={() => choose(id)}
          >
            {icon && <Icon name={icon} size={22} color={color} />}
            <Typography color={color} flex={1}>
              {label}
            </Typography>
            {id === reason && <Icon name="check-circle" size={22} color={color} />}
          </Card>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  center: { padding: VIEW_SPACING },
  list: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  reason: { gap: THEME_SPACING_2 },
})
