import type { Maybe } from '#/model/Maybe'

type Entry = { participant?: { userInfo?: unknown } | null }
/** Of a team or of the game itself. */
type Sheet = { players?: Maybe<{ players?: Maybe<Entry[]> }>; staffs?: Maybe<{ staffs?: Maybe<Entry[]> }> }
type Sides = { home?: Maybe<Sheet>; away?: Maybe<Sheet> }

const keepKnown = (people: Maybe<Entry[]>) => (people ?? []).filter(({ participant }) => participant?.userInfo)

const cleanSheet = <Given extends Sheet>(sheet: Maybe<Given>) =>
  sheet && {
    ...sheet,
    ...(sheet.players && { players: { players: keepKnown(sheet.players.players) } }),
    ...(sheet.staffs && { staffs: { staffs: keepKnown(sheet.staffs.staffs) } }),
  }

const cleanSides = <Given extends Sides>(sides: Maybe<Given>) =>
  sides && { ...sides, home: cleanSheet(sides.home), away: cleanSheet(sides.away) }

// Whoever's account was deleted has neither a name to show nor an id to save.

export const keepKnownPeopleOfGame = <Game>(game: Game) => {
  const { teams, info } = (game ?? {}) as { teams?: Maybe<Sides>; info?: Maybe<object> }
  // The screens count on both records, though there may be nothing in them.
  return game && ({ ...cleanSheet(game), teams: cleanSides(teams) ?? {}, info: info ?? {} } as Game)
}

export const keepKnownParticipants = <Participants>(participants: Participants) =>
  cleanSides(cleanSheet(participants as Maybe<Sheet & Sides>)) as Participants
