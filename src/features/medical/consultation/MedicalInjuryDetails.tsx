/*
 * Describes an injury or infection in a card. The type, the cause and the diagnosis come first, at
 * full width, and the remaining facts follow in a grid. Ids on the consultation are turned into
 * labels through the maps of the medical data, and for the localisation and the diagnosis the
 * ORCHARD labels on the consultation step in.
 */
import type { MedicalDataMap } from '#/club/medical/MedicalContext'
import { ConsultationReasons, type Injury } from '#/club/medical/medicalRecords'
import { translateMedicalPosition } from '#/club/medical/medicalRules'
import { translateLaterality } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Grid } from '#/ui/components/Grid'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { TitledCard } from '../TitledCard'

/**
 * A fact without text is left out of the grid, so callers may push one before knowing whether it
 * has a value. The title doubles as the React key and has to be unique in the list.
 */
type Fact = { title: string; text: string | null | undefined }

/** What an injury or infection is, and where. */
export const MedicalInjuryDetails = ({
  consultation,
  medicalDataMap,
}: {
  consultation: Injury
  medicalDataMap: MedicalDataMap
}) => {
  const { injuryTypesMap, actionOcurrencesMap, diagnosisMap, localizationsMap } = medicalDataMap
  const { orchardType, orchardRegion, orchardOsiics, surface, injuryGravity } = consultation
  // Shown in parentheses after the diagnosis, whichever source its label came from.
  const code = orchardOsiics?.orchardOsiicsId
  // The order of this list is the order on screen. A label found for localisationId wins over the
  // one of orchardRegion.
  const facts: Fact[] = [
    { title: translate('medical.label.orchard_type'), text: orchardType?.label },
    {
      title: translate('medical.label.localisation_short'),
      text: localizationsMap[consultation.localisationId ?? '']?.label ?? orchardRegion?.label,
    },
  ]
  // An infection gets none of these. For an injury, relapse is shown either way, since a missing
  // value reads as 'no', whereas a missing surface drops out.
  if (consultation.consultationReasonId === ConsultationReasons.Injury) {
    facts.push(
      { title: translate('medical.label.laterality'), text: translateLaterality(consultation.laterality) },
      { title: translate('medical.label.position'), text: translateMedicalPosition(consultation.position) },
      { title: translate('medical.label.surface_type'), text: surface && translate(`pitch_surface.${surface}`) },
      { title: translate('medical.label.relapse'), text: translate(consultation.relapse ? 'yes' : 'no') },
    )
  }
  // Pushed after the injury's own facts so that it stays last. A gravity of 0 or none gives null
  // and isn't shown.
  facts.push({ title: translate('medical.label.seriourness'), text: injuryGravity ? String(injuryGravity) : null })
  return (
    <TitledCard title={translate('medical.wizard.information.injury_description')}>
      <TextWithTitle
        title={translate('medical.label.injury_type')}
        text={injuryTypesMap[consultation.injuryTypeId ?? '']?.label}
      />
      <TextWithTitle
        title={translate('medical.label.action_occurence')}
        text={actionOcurrencesMap[consultation.injuryCauseId ?? '']?.label}
      />
      <TextWithTitle
        title={translate('medical.label.diagnostic')}
        text={diagnosisMap[consultation.diagnosticId ?? '']?.label ?? orchardOsiics?.label}
        notice={code && `(${code})`}
      />
      <Grid container spacing={THEME_SPACING}>
        {facts
          .filter(({ text }) => text)
          .map(({ title, text }) => (
            <Grid item lg={6} key={title}>
              <TextWithTitle title={title} text={text} />
            </Grid>
          ))}
      </Grid>
    </TitledCard>
  )
}
