/*
 * Generates the demo calendar, one day at a time, over a window around a given date. createSeasons
 * walks through the days, createDay opens a diary for each, and the function for that weekday
 * writes its events into it through the diary's methods. The events of all days are then joined
 * into one flat list in order of days.
 */
import { basketballTeamId, firstTeamId, youthTeamId } from './club'
import { type ClubEvent, createDiary, type Diary, formerUserId, getUsersOfTeam } from './clubEvents'
import { players } from './players'

const coachId = 'u-100'
const doctorId = 'u-400'
const scoutId = 'u-300'
const secondScoutId = 'u-500'
const staffIds = [coachId, doctorId, secondScoutId]
const sponsoredIds = ['u-200', 'u-202', 'u-204']

const saturday = 6
/**
 * With daysAhead this makes 725 days. Index 0 is 455 days ago, index 455 is today, and the last
 * index, 724, is 269 days ahead.
 */
const daysBack = 455
const daysAhead = 270

/**
 * Looks only at a player's first team, so somebody who has the first team as a second entry is
 * left out.
 */
const firstTeam = players.filter(({ teams }) => teams[0].teamId === firstTeamId)

/** What happens every week, from Sunday on. */
const week: ((diary: Diary) => void)[] = [
  ({ week, play, train, invite }) => {
    train(firstTeamId, ['10:00', '11:00'], 'recovery', 'Recovery')
    play('game', youthTeamId, ['11:00', '12:45'], 'Under 19')
    // The number of the week spreads out the rarer events: this lunch comes every second week, the
    // training camp every fourth and the midweek game every third.
    if (week % 2 === 0) {
      const guests = [coachId, ...sponsoredIds]
      invite('Sponsor lunch', ['12:00', '14:30'], guests, { ownerId: coachId, location: 'Club house' })
    }
  },
  ({ week, train, invite }) => {
    invite('Staff meeting', ['09:00', '09:45'], [...staffIds, formerUserId], {
      ownerId: coachId,
      location: 'Meeting room',
    })
    train(firstTeamId, ['10:00', '11:15'], 'technical')
    train(youthTeamId, ['17:30', '19:00'], 'technical')
    train(basketballTeamId, ['19:00', '20:30'], 'technical', 'Shooting')
    if (week % 4 === 1) {
      invite('Training camp', ['14:00', '12:00', 2], [...getUsersOfTeam(firstTeamId), ...staffIds], {
        ownerId: coachId,
        location: 'Lakeside hotel',
        desc: 'Bring swimming things and two pairs of boots.',
      })
    }
  },
  ({ train }) => {
    train(firstTeamId, ['10:00', '11:45'], 'tactical')
    train(firstTeamId, ['15:00', '16:00'], 'strength', 'Gym')
  },
  ({ week, train, play, workOut }) => {
    // In two weeks out of three a training fills the Wednesday instead of the game.
    if (week % 3 === 0) play('gamev2', firstTeamId, ['19:30', '21:00'], 'First team')
    else train(firstTeamId, ['10:00', '11:30'], 'technical')
    // Two players a week, in a window that moves by one: indices 0 and 1 when week % 4 is 0, then
    // 1 and 2, up to 3 and 4. Then it starts again.
    for (const player of firstTeam.slice(week % 4, (week % 4) + 2)) workOut(player, ['16:00', '17:00'])
    train(youthTeamId, ['17:30', '19:00'], 'tactical')
  },
  ({ train, invite }) => {
    train(firstTeamId, ['10:00', '11:30'], 'tactical')
    train(basketballTeamId, ['19:00', '20:30'], 'tactical', 'Zone defence')
    invite('Medical round', ['11:00', '12:30'], [coachId, doctorId], { ownerId: doctorId, location: 'Medical room' })
  },
  ({ train, scout }) => {
    train(firstTeamId, ['10:30', '11:30'], 'tactical', 'Set pieces')
    train(youthTeamId, ['17:30', '18:45'], 'technical')
    scout(secondScoutId, false)
  },
  ({ play }) => {
    play('gamev2', firstTeamId, ['15:00', '16:30'], 'First team')
  },
]

/** Whoever opens the app finds something to do on any day of the year. */
const createDay = (date: Date, now: Date) => {
  const diary = createDiary(date, now)
  // Drops the year and its dash, so "2030-05-17" becomes "05-17" and matches a birth date of any
  // year.
  const dayOfYear = diary.day.slice(5)
  for (const player of players) if (player.birthDate.endsWith(dayOfYear)) diary.celebrate(player)
  diary.check(firstTeamId, ['07:30', '08:00'])
  diary.scout(scoutId, date.getDay() === saturday)
  // getDay counts from 0 for Sunday, which is why the week list has to start with Sunday and hold
  // seven entries.
  week[date.getDay()](diary)
  return diary.events
}

/** Last season and this one, around the given day. */
export const createSeasons = (now: Date): ClubEvent[] =>
  Array.from({ length: daysBack + daysAhead }, (_, index) =>
    createDay(new Date(now.getFullYear(), now.getMonth(), now.getDate() - daysBack + index), now),
  ).flat()
