/*
 * Turns the wizard's state into the settings of the game form and renders that form. Account
 * rights come from the SDK context, the game's data from the wizard store, and both meet in
 * `getGameFormDescriptors`. Changes go back through the store's `onFormChange`, after which the
 * settings are worked out again.
 */
import { useContext, useEffect } from 'react'
import { confirmReload } from '#/forms/confirmReload'
import { FormEditedContext } from '#/forms/formData'
import { WizardContext } from '#/forms/WizardContext'
import { WizardForm } from '#/forms/WizardForm'
import { translateGameContext } from '#/i18n/labels'
import { GameContext } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useGameWizard } from './GameWizardContext'
import { getGameFormDescriptors } from './gameFormDescriptors'

export const GameInfoPanel = () => {
  const { sportId, featureAccess, allTeamsPermissionsMap } = useSdk()
  const { onDone } = useContext(WizardContext)
  const onEdited = useContext(FormEditedContext)
  const wizard = useGameWizard((store) => ({
    gameId: store.gameId,
    injectedContext: store.injectedContext,
    informations: store.informations,
    isEdited: store.isEdited,
    hasBooking: Boolean(store.rawGame?.booking?.bookingId),
    targetTeamId: store.targetTeamId,
    teamsStatus: store.teamsStatus,
    questionnairesStatus: store.questionnairesStatus,
    onFormChange: store.onFormChange,
    onRefresh: store.onRefresh,
  }))
  const { informations, isEdited, targetTeamId, teamsStatus } = wizard
  const { context, homeTeamId, awayTeamId } = informations

  // Teams and competitions are picked on other screens, not in a field of the form.
  useEffect(() => {
    // Reports edits in one direction: nothing is sent when `isEdited` turns false again. The
    // callback is optional, as the context may not provide one.
    if (isEdited) onEdited?.()
  }, [isEdited, onEdited])

  // With own teams A, B and C, a game of A against C gives two options, so both sides are own. A
  // against an outside team gives one.
  const playingOptions = teamsStatus.options.filter(({ value }) => value === homeTeamId || value === awayTeamId)
  const areBothOwn = playingOptions.length === 2
  // In Performance a single own team leaves nothing to choose, so the owner is asked for just when
  // both sides are own. Analysis asks in either case.
  const needsOwner = context === GameContext.Analysis || (context === GameContext.Performance && areBothOwn)
  const { crudAvailableCtx } = featureAccess.game
  // A target team without an entry in the permissions map counts as not permitted.
  const canHaveQuestionnaire =
    context !== GameContext.Scouting &&
    Boolean(homeTeamId || awayTeamId) &&
    Boolean(targetTeamId && allTeamsPermissionsMap[targetTeamId]?.performance)

  const refresh = async () => {
    // Reloading would drop edits, so an edited form asks first and a declined question leaves it
    // untouched.
    if (!isEdited || (await confirmReload())) await wizard.onRefresh()
  }
  return (
    <WizardForm
      descriptors={getGameFormDescriptors({
        sportId,
        context,
        isReadOnly: Boolean(wizard.gameId),
        contextOptions:
          wizard.injectedContext || crudAvailableCtx.length < 2
            ? []
            : crudAvailableCtx.map((value) => ({ value, label: translateGameContext(value, true) })),
        questionnairesStatus: wizard.questionnairesStatus,
        teamsStatus: areBothOwn ? { ...teamsStatus, options: playingOptions } : teamsStatus,
        needsOwner,
        canHaveQuestionnaire,
        hasAddress: !wizard.hasBooking,
      })}
      data={informations}
      onFormChange={wizard.onFormChange}
      onRefresh={refresh}
      onDone={() => onDone?.()}
    />
  )
}
