/*
 * Serves two linked stores: the prescriptions of players and the library of medications that their
 * items point to. Rights to a prescription are worked out per player, from the signed-in user and
 * the person it is prescribed to, whereas the library asks whether the user looks after at least
 * one player of the squad. Reading a prescription goes through a lookup, a rights check and a
 * description that drops medical comments for non-medical readers. Changing one also requires
 * having written it.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { Medication, MedicationInput, PrescriptionInput } from '#/api/services/medical'
import type { Prescription, Treatment } from '#/features/medical/prescriptions/prescriptionRecords'
import { MedicationVisibility } from '#/model/enums'
import { players } from './demo/players'
import { medications, prescriptions } from './demo/prescriptions'
import { createMedicalRights } from './medicalRights'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

const account = '/medical/account-subscriptions/:account'

/**
 * Copies the entry without its medical comment and leaves the stored record as it is.
 */
const withoutMedicalComment = <Entry extends { medicalComment?: string | null }>({
  medicalComment: _comment,
  ...entry
}: Entry) => entry

/**
 * There are three outcomes: an attachment becomes a new data URL, an image without an attachment
 * keeps the former one, and no image at all clears it.
 */
const readImage = ({ image }: MedicationInput, former?: Medication) => {
  if (image && 'attachment' in image) {
    const { mimeType, content } = image.attachment
    // The type goes into the data URL as it stands, so it may hold no semicolon, comma or space:
    // 'image/png' passes, 'text/html' is refused.
    if (!/^image\/[a-z+.-]+$/.test(mimeType)) throw refuse(400, 'INVALID_IMAGE')
    return `data:${mimeType};base64,${content}`
  }
  return image ? former?.image : null
}

/** What players take: medical staff prescribe it, other staff read what is meant for them. */
export const prescriptionRoutes = (open: OpenCollection) => {
  const written = open('prescriptions', prescriptions)
  const library = open('medications', medications)
  const squad = open('players', players)
  const members = createMembers(open)
  const getMedicalRights = createMedicalRights(open)

  const requireMedical = (c: Context<SignedIn>, userId: string | undefined) => {
    if (!getMedicalRights(c.var.userId, userId).isMedical) throw refuse(403, 'FORBIDDEN')
  }
  /** The library belongs to all who look after some player's health. */
  const requireStaff = (c: Context<SignedIn>, canWrite = false) => {
    // One player is enough. With `canWrite`, paramedical rights no longer count and the user must
    // be medical for someone.
    const isStaff = squad.all().some(({ userId }) => {
      const { isMedical, isParamedical } = getMedicalRights(c.var.userId, userId)
      return isMedical || (!canWrite && isParamedical)
    })
    if (!isStaff) throw refuse(403, 'FORBIDDEN')
  }

  // Paramedical staff need the prescription itself to be marked as visible to them; medical staff
  // of the player do not.
  const mayRead = (c: Context<SignedIn>, { prescribedTo, visibility }: Prescription) => {
    const { isMedical, isParamedical } = getMedicalRights(c.var.userId, prescribedTo?.id)
    return isMedical || (isParamedical && visibility?.includes(MedicationVisibility.Paramedical))
  }
  const describe = (c: Context<SignedIn>, prescription: Prescription) => {
    // The library's present entry replaces the copy kept in the prescription, so a renamed
    // medication shows its new name. The copy serves when the library has no such id.
    const items = prescription.items?.map(({ treatment, medication }) => ({
      treatment,
      medication: medication && (library.get(medication.id) ?? medication),
    }))
    // Comments sit at two levels, on the prescription and on the treatment of each item, and both
    // must go for a reader who is not medical.
    if (getMedicalRights(c.var.userId, prescription.prescribedTo?.id).isMedical) return { ...prescription, items }
    return {
      ...withoutMedicalComment(prescription),
      items: items?.map((item) => ({ ...item, treatment: item.treatment && withoutMedicalComment(item.treatment) })),
    }
  }
  const find = (c: Context<SignedIn>) => {
    const prescription = written.get(c.req.param('treatment') ?? '')
    if (!prescription) throw refuse(404, 'TREATMENT_NOT_FOUND')
    if (!mayRead(c, prescription)) throw refuse(403, 'FORBIDDEN')
    return prescription
  }
  // Guards both update and removal: the user must be able to read the prescription, be medical for
  // its player and be its author.
  const findOwn = (c: Context<SignedIn>) => {
    const prescription = find(c)
    requireMedical(c, prescription.prescribedTo?.id)
    if (prescription.createdBy?.id !== c.var.userId) throw refuse(403, 'FORBIDDEN')
    return prescription
  }

  const save = async (c: Context<SignedIn>, former?: Prescription) => {
    const { items = [], ...input } = await readBody<PrescriptionInput>(c, ['prescriptionDate', 'prescribedTo'])
    // On an update the former player wins over the one in the body, so a prescription cannot move
    // to someone else, and the rights are checked against its real owner.
    const userId = former?.prescribedTo?.id ?? input.prescribedTo
    requireMedical(c, userId)
    const player = squad.all().find((candidate) => candidate.userId === userId)
    const { firstName, lastName } = members.get(c.var.userId) ?? {}
    // The fields set here come after `...input` and so override fields of the same name in the
    // body. On an update, id and author stay those of the former prescription.
    return written.put({
      ...input,
      id: former?.id ?? randomUUID(),
      prescribedTo: { id: userId ?? '', firstName: player?.firstName, lastName: player?.lastName },
      createdBy: former?.createdBy ?? { id: c.var.userId, firstName, lastName },
      items: items.map(({ treatment, medicationId }) => {
        // Null means the item names no medication, which is allowed; undefined means its id is not
        // in the library. The refusal comes before `put` runs, so nothing is stored.
        const medication = medicationId ? library.get(medicationId) : null
        if (medication === undefined) throw refuse(400, 'MEDICATION_NOT_FOUND')
        return { treatment: treatment as Treatment, medication }
      }),
    })
  }

  const findMedication = (c: Context<SignedIn>) => {
    const medication = library.get(c.req.param('medication') ?? '')
    if (!medication) throw refuse(404, 'MEDICATION_NOT_FOUND')
    return medication
  }
  const saveMedication = async (c: Context<SignedIn>, former?: Medication) => {
    // Rights are checked before the body is read or anything is written.
    requireStaff(c, true)
    const input = await readBody<MedicationInput & { name: string }>(c, ['name', 'category', 'visibility'])
    return library.put({ ...input, id: former?.id ?? randomUUID(), image: readImage(input, former) })
  }

  return new Hono<SignedIn>()
    .use(`${account}/treatments/*`, refuseStrangers(open))
    .use(`${account}/treatment/*`, refuseStrangers(open))
    .use(`${account}/medication/*`, refuseStrangers(open))
    .get(`${account}/treatments/list/:user`, (c) => {
      const userId = c.req.param('user')
      const { isMedical, isParamedical } = getMedicalRights(c.var.userId, userId)
      if (!isMedical && !isParamedical) throw refuse(403, 'FORBIDDEN')
      // Someone with paramedical rights gets a shorter list here, not a refusal, when some
      // prescriptions are not meant for him.
      const ofUser = written.all().filter((one) => one.prescribedTo?.id === userId && mayRead(c, one))
      return c.json({ treatments: ofUser.map((one) => describe(c, one)) })
    })
    .post(`${account}/treatment`, async (c) => c.json(await save(c), 201))
    .get(`${account}/treatment/:treatment`, (c) => c.json(describe(c, find(c))))
    .put(`${account}/treatment/:treatment`, async (c) => c.json(await save(c, findOwn(c))))
    .delete(`${account}/treatment/:treatment`, (c) => {
      written.remove(findOwn(c).id)
      return c.body(null, 204)
    })

    .post(`${account}/medication/list`, async (c) => {
      requireStaff(c)
      type Search = { name?: string; pagination?: { offset: number; limit: number } }
      // The body may be empty: the blank name then matches every medication, and the first 30 by
      // name are returned.
      const { name = '', pagination: { offset, limit } = { offset: 0, limit: 30 } } = await readBody<Search>(c, [])
      const found = library.all().filter((one) => one.name.toLowerCase().includes(name.trim().toLowerCase()))
      // Sorting in place is fine, since `filter` has made a new array.
      found.sort((one, other) => one.name.localeCompare(other.name))
      return c.json({ medications: found.slice(offset, offset + limit) })
    })
    .post(`${account}/medication`, async (c) => c.json(await saveMedication(c), 201))
    .get(`${account}/medication/:medication`, (c) => {
      requireStaff(c)
      return c.json(findMedication(c))
    })
    .put(`${account}/medication/:medication`, async (c) => c.json(await saveMedication(c, findMedication(c))))
}
