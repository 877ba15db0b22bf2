/*
 * Runs the club's backend with a physiotherapist in it and checks over requests who may read and
 * change health records. Each test opens its own club and signs in four people. Every sign-in
 * yields a function that takes a method, a path and perhaps a body, and both tests go through
 * these functions from refusals to permitted changes. The temporary folder is shared by the tests
 * and removed after the last one.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, test } from 'vitest'
import type { Injury } from '#/club/medical/medicalRecords'
import { AclModule } from '#/model/enums'
import { firstTeamId, footballAccount, people, seasonId } from './demo/club'
import { openClub } from './testClub'

const folder = mkdtempSync(join(tmpdir(), 'medical-'))
afterAll(() => rmSync(folder, { recursive: true }))

/** The demo club with a physiotherapist in place of the coach. */
const openMedicalClub = () => {
  // The first person's id is kept and only the rights are replaced, so signing in as 'coach' below
  // yields the physiotherapist.
  const [coach] = people
  const teams = [{ teamId: firstTeamId, modules: [AclModule.Player, AclModule.Paramedical] }]
  const physio = { ...coach, acls: [{ accountSubscriptionId: footballAccount, teams }] }
  const file = join(folder, 'club.json')
  writeFileSync(file, JSON.stringify({ people: { [physio.id]: physio } }))
  return openClub({ file })
}

test("a player's health is known to his medical staff alone, and medical comments to those with the medical right", async () => {
  const signIn = openMedicalClub()
  const [doctor, physio, player, scout] = await Promise.all(['doctor', 'coach', 'player', 'scout'].map(signIn))
  const consultations = `/product/account-subscriptions/${footballAccount}/users/u-203/injuries-v2`
  const allergies = `/medical/account-subscriptions/${footballAccount}/seasons/${seasonId}/users/u-203/allergies`
  for (const stranger of [player, scout]) {
    // Lists and single entries are both tried, because a list could answer 200 with nothing in it
    // where an entry is refused.
    for (const path of [consultations, `${consultations}/consultation-1`, allergies, `${allergies}/allergy-1`]) {
      expect((await stranger('GET', path)).status).toBe(403)
    }
  }
  // A player of the other team only
  expect((await physio('GET', consultations.replace('u-203', 'u-222'))).status).toBe(403)

  const read = async (reader: typeof doctor): Promise<Injury> =>
    (await reader('GET', `${consultations}/consultation-1`)).json()
  // What remains after taking out the comment is exactly what the physiotherapist must get. Both
  // sides come from JSON, so a comment that slipped through would make toEqual fail.
  const { medicalComment, ...shared } = await read(doctor)
  // Without a comment in the demo data the comparisons that follow would prove nothing.
  expect(medicalComment).toBeTruthy()
  expect(await read(physio)).toEqual(shared)
  // The empty medical comment tries to wipe the doctor's. The save succeeds, yet the doctor must
  // still read the former text.
  const changed = {
    consultationReasonId: 'injury',
    startDate: shared.startDate,
    comment: 'Runs again',
    medicalComment: '',
  }
  expect((await physio('PUT', `${consultations}/consultation-1`, changed)).status).toBe(200)
  expect(await read(doctor)).toMatchObject({ comment: 'Runs again', medicalComment })
})

test('prescriptions are read by those they are meant for and changed by their author alone', async () => {
  const signIn = openMedicalClub()
  const [doctor, physio, player, scout] = await Promise.all(['doctor', 'coach', 'player', 'scout'].map(signIn))
  const account = `/medical/account-subscriptions/${footballAccount}`
  const treatment = {
    dosage: { strength: 400, unit: 'milligram' },
    schedule: { type: 'interval', doses: [{ dose: 2, hours: 6 }], startDate: '2026-03-01T00:00:00.000Z' },
    medicalComment: 'Stomach ulcer in 2024',
  }
  const input = {
    prescriptionDate: '2026-03-01T08:30:00.000Z',
    prescribedTo: 'u-203',
    visibility: ['medical'],
    medicalComment: 'Check the liver values',
    items: [{ treatment, medicationId: 'medication-2' }],
  }
  for (const other of [physio, player, scout]) {
    expect((await other('POST', `${account}/treatment`, input)).status).toBe(403)
  }
  const { id } = await (await doctor('POST', `${account}/treatment`, input)).json()
  const path = `${account}/treatment/${id}`
  expect(await (await doctor('GET', path)).json()).toMatchObject({
    prescriptionDate: input.prescriptionDate,
    prescribedTo: { id: 'u-203' },
    items: [{ treatment, medication: { name: 'Ibuprofen' } }],
  })
  for (const other of [physio, player, scout]) expect((await other('GET', path)).status).toBe(403)

  // The update names another player as well as a wider visibility. Only the visibility may take
  // effect: the prescription read next still belongs to u-203.
  const shared = { ...input, prescribedTo: 'u-222', visibility: ['medical', 'paramedical'] }
  expect((await doctor('PUT', path, shared)).status).toBe(200)
  const seen = await (await physio('GET', path)).json()
  expect(seen).toMatchObject({ prescribedTo: { id: 'u-203' }, items: [{ treatment: { dosage: treatment.dosage } }] })
  // Searching the serialized answer covers both comments, the one of the prescription and the one
  // nested in its treatment.
  expect(JSON.stringify(seen)).not.toContain('medicalComment')
  // Being able to read the prescription gives no right to change it, so the same body that the
  // doctor just saved is refused here.
  expect((await physio('PUT', path, shared)).status).toBe(403)
  expect((await physio('DELETE', path)).status).toBe(403)
  expect((await doctor('DELETE', path)).status).toBe(204)
  expect((await doctor('GET', path)).status).toBe(404)
})
