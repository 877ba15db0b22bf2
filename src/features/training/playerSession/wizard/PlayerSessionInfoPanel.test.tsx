/*
 * Renders the information panel in a real browser page with hand-made contexts, to check which
 * fields a template leaves to fill in. Both tests go through showPanel and differ only in the team
 * that the template provides.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { EventTypesContext } from '#/club/events/EventTypesContext'
import type { TrainingInformations } from '#/club/training/trainingRecords'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { PlayerSessionInfoPanel } from './PlayerSessionInfoPanel'

/**
 * The type has to be marked active, or the panel leaves it out of the options.
 */
const sessionTypesMap = { gym: { id: 'gym', label: 'Gym', activeInAccount: true } }
/**
 * The key 'A' must match the accountSubscriptionId given to the panel, which looks up its types by
 * account.
 */
const types = { playerSessionTypesAccountMap: { A: { defaultSessionType: null, sessionTypesMap } } }

/**
 * Only teamsMap exists in this SDK context, so a component that reads more of it needs an addition
 * here. Values passed in are spread last and win over the default duration.
 */
const showPanel = (informations: Omit<TrainingInformations, 'date'>) =>
  render(
    <SdkContext value={{ teamsMap: { first: { fullName: 'First team' } } } as unknown as SdkContextValue}>
      <StoreProvider context={EventTypesContext} value={types as never}>
        <PlayerSessionInfoPanel
          isFromTemplate
          isExisting={false}
          isLoadingTypes={false}
          isEdited={false}
          informations={{ date: new Date('2024-06-15T10:00'), duration: 45, ...informations }}
          rawTraining={null}
          rawTemplate={{ id: 't-1', theme: 'Strong legs' }}
          accountSubscriptionId="A"
          playerSessionTeamIds={['first']}
          playerSessionQuestionnaires={[]}
          hasQuestionnaireParticipation={false}
          onFormChange={() => undefined}
          onDone={() => undefined}
          onRefresh={async () => undefined}
          onNavigateTemplates={() => undefined}
        />
      </StoreProvider>
    </SdkContext>,
  )

// Team and type are both given, so the panel starts collapsed. query() looks once without waiting,
// which suits a field that should be absent.
test('a template leaves only date and duration open, until all fields are asked for', async () => {
  await showPanel({ teamId: 'first', type: 'gym' })
  await expect.element(page.getByText('Strong legs')).toBeVisible()
  await expect.element(page.getByLabelText('Duration')).toBeVisible()
  expect(page.getByLabelText('Theme').query()).toBeNull()
  await page.getByRole('button', { name: 'Show all fields' }).click()
  await expect.element(page.getByLabelText('Theme')).toBeVisible()
  await expect.element(page.getByText('First team')).toBeVisible()
})

// With teamId undefined the panel starts with all fields open, even though the type is known.
test("a template without one of the player's teams asks for it", async () => {
  await showPanel({ teamId: undefined, type: 'gym' })
  await expect.element(page.getByRole('button', { name: /^Team/ })).toBeVisible()
})
