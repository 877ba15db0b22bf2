/*
 * Serves players' consultations and allergies, the catalogues used to fill them in, and the sync
 * with an outside provider. A request for a player's records passes the account check, then
 * getRights, which compares the viewer's modules with the player's teams. Entries are then looked
 * up or saved in the opened collections and leave through the describe functions, which take out
 * medical comments for non-medical staff and add file counts. The force-sync route has no player
 * in its path and checks the rights itself.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { AllergyInput, ConsultationInput } from '#/api/services/medical'
import { FileType, MedicalProviders } from '#/model/enums'
import type { ClubEvent } from './demo/clubEvents'
import type { ClubDocument } from './demo/documents'
import {
  allergies,
  type Consultation,
  consultations,
  diagnostics,
  findOsiicsCode,
  injuryCauses,
  localizations,
  osiics,
  playersOfProvider,
  type StoredAllergy,
} from './demo/medical'
import { createMedicalRights } from './medicalRights'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

/**
 * The helpers below read the player from the :user parameter by name, so both paths must keep it.
 */
const consultationsOfUser = '/product/account-subscriptions/:account/users/:user/injuries-v2'
const allergiesOfUser = '/medical/account-subscriptions/:account/seasons/:season/users/:user/allergies'

/** An outside service that keeps medical records, too. */
const provider = `/product/medical/account-subscriptions/:account/providers/${MedicalProviders.Askamon}`

type WithComment = { medicalComment?: string | null }

/**
 * Regions and types carry their nested lists; sending id and label alone lets the client fetch one
 * level at a time.
 */
const withoutLists = <Entry extends { id: string; label: string }>({ id, label }: Entry) => ({ id, label })

/** The players' consultations and allergies, for those who look after their health. */
export const medicalRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const seen = open('consultations', consultations)
  const known = open('allergies', allergies)
  const events = open('events', season)
  const members = createMembers(open)
  const forAccount = refuseStrangers(open)
  const getMedicalRights = createMedicalRights(open)

  // Rights are worked out anew for the player in the path, so the same viewer may pass for one
  // player and get 403 for another.
  const getRights = (c: Context<SignedIn>) => {
    const rights = getMedicalRights(c.var.userId, c.req.param('user'))
    if (!rights.isMedical && !rights.isParamedical) throw refuse(403, 'FORBIDDEN')
    return rights
  }
  /** Medical comments are for medical staff alone; what others save leaves them as they are. */
  const describe = <Entry extends WithComment>(c: Context<SignedIn>, { medicalComment, ...entry }: Entry) =>
    getRights(c).isMedical ? { ...entry, medicalComment } : entry
  // For medical staff the input decides, so leaving the comment out clears it. For others the
  // former comment stands, and on a new entry there is none: a comment they send is dropped.
  const keepComment = (c: Context<SignedIn>, input: WithComment, former?: WithComment) =>
    getRights(c).isMedical ? input.medicalComment : former?.medicalComment

  /** The document routes fill the collection. */
  const countFiles = (type: FileType, entityId: string) => {
    // The type only names the key of the result: three documents linked to the entry give an
    // object with that one key and the value 3.
    const files = open<ClubDocument>('documents').all()
    return { [type]: files.filter(({ linkedEntityId }) => linkedEntityId === entityId).length }
  }
  const describeConsultation = (c: Context<SignedIn>, consultation: Consultation) => ({
    ...describe(c, consultation),
    medicalFiles: countFiles(FileType.Medical, consultation.id),
  })
  const describeAllergy = (c: Context<SignedIn>, allergy: StoredAllergy) => ({
    ...describe(c, allergy),
    files: countFiles(FileType.Allergy, allergy.id),
  })

  const findConsultation = (c: Context<SignedIn>) => {
    // Rights come before the lookup, so somebody without them gets 403 whether or not the entry
    // exists.
    getRights(c)
    const consultation = seen.get(c.req.param('consultation') ?? '')
    // This covers an unknown id and an entry of another player alike. Without the comparison,
    // rights over one player would open any consultation by its id.
    if (consultation?.userId !== c.req.param('user')) throw refuse(404, 'CONSULTATION_NOT_FOUND')
    return consultation as Consultation
  }
  const saveConsultation = async (c: Context<SignedIn>, former?: Consultation) => {
    getRights(c)
    const input = await readBody<ConsultationInput>(c, ['consultationReasonId', 'startDate'])
    // These fields are converted below or, like the user, taken from elsewhere. The rest is stored
    // as sent.
    const { orchardOsiicsId, trainingId, gameId, surface, userId: _userId, ...details } = input
    // The label is copied from the calendar. If the event is no longer there, the label saved
    // earlier is used, that of the game before that of the training.
    const findEvent = (id: string | null | undefined) =>
      id ? { id, label: events.get(id)?.label ?? former?.game?.label ?? former?.training?.label } : null
    // The details are spread first so that the values after them win: an id, comment or sync state
    // in the body has no effect by itself. The former entry is not spread, so an optional field
    // missing from the input is not carried over, while the id and the sync state are. When both a
    // training and a game are given, the target is 'training'.
    const consultation = seen.put({
      ...details,
      id: former?.id ?? randomUUID(),
      userId: c.req.param('user') ?? '',
      surface: typeof surface === 'string' ? surface : null,
      ...findOsiicsCode(orchardOsiicsId),
      training: findEvent(trainingId),
      game: findEvent(gameId),
      eventTarget: trainingId ? 'training' : gameId ? 'game' : 'other',
      medicalComment: keepComment(c, input, former),
      providerSync: former?.providerSync,
    })
    return describeConsultation(c, consultation)
  }

  const findAllergy = (c: Context<SignedIn>) => {
    getRights(c)
    const allergy = known.get(c.req.param('allergy') ?? '')
    if (allergy?.userId !== c.req.param('user')) throw refuse(404, 'ALLERGY_NOT_FOUND')
    return allergy as StoredAllergy
  }

  return new Hono<SignedIn>()
    .use(`${consultationsOfUser}/*`, forAccount)
    .use(`${allergiesOfUser}/*`, forAccount)
    .get('/product/health-diagnostics-v2', (c) => c.json({ diagnostics }))
    .get('/product/injury-localizations-v2', (c) => c.json({ localizations }))
    .get('/product/injury-causes', (c) => c.json({ types: injuryCauses }))
    .get('/product/orchard/regions', (c) => c.json({ regions: osiics.map(withoutLists) }))
    .get('/product/orchard/regions/:region/types', (c) => {
      // An unknown region gives an empty list, not a 404.
      const region = osiics.find(({ id }) => id === c.req.param('region'))
      return c.json({ types: (region?.types ?? []).map(withoutLists) })
    })
    .get('/product/orchard/regions/:region/types/:type/osiics', (c) => {
      const region = osiics.find(({ id }) => id === c.req.param('region'))
      return c.json({ osiics: region?.types.find(({ id }) => id === c.req.param('type'))?.codes ?? [] })
    })

    .get(consultationsOfUser, (c) => {
      // This check can't be left to describeConsultation: for a player without consultations it
      // would never run, and anybody in the account would get 200 and an empty list.
      getRights(c)
      const ofUser = seen.all().filter(({ userId }) => userId === c.req.param('user'))
      return c.json(ofUser.map((consultation) => describeConsultation(c, consultation)))
    })
    .post(consultationsOfUser, async (c) => c.json(await saveConsultation(c), 201))
    .get(`${consultationsOfUser}/:consultation`, (c) => c.json(describeConsultation(c, findConsultation(c))))
    .put(`${consultationsOfUser}/:consultation`, async (c) => c.json(await saveConsultation(c, findConsultation(c))))
    .delete(`${consultationsOfUser}/:consultation`, (c) => {
      // The lookup also checks the rights and the player, and throws before anything is removed.
      seen.remove(findConsultation(c).id)
      return c.body(null, 204)
    })

    .use(`${provider}/*`, forAccount)
    .get(`${provider}/status`, (c) => c.body(null, 204))
    .get(`${provider}/mapped-users`, (c) => c.json({ mappedUsers: playersOfProvider }))
    .post(`${provider}/injury/:consultation/force-sync`, (c) => {
      // The path names no player, so the consultation must be found first to know whose rights
      // count. Hence 404 comes before 403 here, and paramedical staff are refused.
      const consultation = seen.get(c.req.param('consultation'))
      if (!consultation) throw refuse(404, 'CONSULTATION_NOT_FOUND')
      if (!getMedicalRights(c.var.userId, consultation.userId).isMedical) throw refuse(403, 'FORBIDDEN')
      const { firstName, lastName } = members.get(c.var.userId) ?? {}
      // No outside service is called: the sync is recorded as successful at once, with the time
      // and the name of whoever asked for it.
      const providerSync = {
        provider: MedicalProviders.Askamon,
        timestamp: new Date().toISOString(),
        success: true,
        syncer: { firstName, lastName },
      }
      seen.put({ ...consultation, providerSync })
      return c.body(null, 204)
    })

    .get(allergiesOfUser, (c) => {
      // As with consultations, an empty list would otherwise be answered without any check.
      getRights(c)
      const { user, season: seasonId } = c.req.param()
      const ofUser = known.all().filter((allergy) => allergy.userId === user && allergy.seasonId === seasonId)
      return c.json({ allergies: ofUser.map((allergy) => describeAllergy(c, allergy)) })
    })
    .post(allergiesOfUser, async (c) => {
      getRights(c)
      const input = await readBody<AllergyInput>(c, ['name', 'type', 'severity'])
      const { firstName, lastName } = members.get(c.var.userId) ?? {}
      // The server's own values follow the input, so the body can't choose the id, the player, the
      // season or the creator.
      const allergy = known.put({
        ...input,
        id: randomUUID(),
        userId: c.req.param('user'),
        seasonId: c.req.param('season'),
        createdAt: new Date().toISOString(),
        createdBy: { id: c.var.userId, firstName, lastName },
        medicalComment: keepComment(c, input),
      })
      return c.json(describeAllergy(c, allergy), 201)
    })
    .get(`${allergiesOfUser}/:allergy`, (c) => c.json(describeAllergy(c, findAllergy(c))))
    .put(`${allergiesOfUser}/:allergy`, async (c) => {
      const former = findAllergy(c)
      const input = await readBody<AllergyInput>(c, ['name', 'type', 'severity'])
      const { id, userId } = former
      // Unlike a consultation, an allergy keeps the former value of a field that the input leaves
      // out. The medical comment is the exception, as keepComment settles it.
      known.put({ ...former, ...input, id, userId, medicalComment: keepComment(c, input, former) })
      return c.body(null, 204)
    })
    .delete(`${allergiesOfUser}/:allergy`, (c) => {
      known.remove(findAllergy(c).id)
      return c.body(null, 204)
    })
}
