/*
 * Makes the sample data, picks one list component by the address and runs it as a React Native app
 * in the root element. It also puts two measuring functions on the window, where lists.bench.ts
 * calls them by name: drawPlainRows gives the reference time, and watchFrames collects the delay
 * of each frame while the list is used. Data and columns are built once, outside the components,
 * so rendering again doesn't make them anew.
 */
import { AppRegistry, StyleSheet, View } from 'react-native'
import { Select } from '#/forms/Select'
import { Avatar } from '#/ui/components/Avatar'
import { Card } from '#/ui/components/Card'
import { extractListItemId } from '#/ui/components/extractListItemId'
import { GroupedList } from '#/ui/components/GroupedList'
import { HStack } from '#/ui/components/HStack'
import { Icon } from '#/ui/components/Icon'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { Table } from '#/ui/components/Table'
import { Typography } from '#/ui/components/Typography'
import { VirtualList } from '#/ui/components/VirtualList'
import { ThemeContextProvider } from '#/ui/theme/ThemeContextProvider'
import { Agenda } from './Agenda'
import { Exercises } from './Exercises'

// The page of `lists.bench.ts`: the part after "#" names the list that it shows.

const players = Array.from({ length: 5000 }, (_, index) => ({ id: `${index}`, name: `Player ${index}` }))
/**
 * The 200 teams of 25 use up all 5000 players, each in exactly one team: Team 1 holds the players
 * 25 to 49.
 */
const teams = Array.from({ length: 200 }, (_, index) => ({
  title: `Team ${index}`,
  data: players.slice(index * 25, index * 25 + 25),
}))

type Player = (typeof players)[number]

const PlayerRow = ({ name }: Player) => (
  <Card style={styles.row}>
    <HStack spacing={2}>
      <Avatar>{name[0]}</Avatar>
      <View>
        <Typography bold>{name}</Typography>
        <Typography sub>Midfielder</Typography>
      </View>
      <Icon name="chevron-right" />
    </HStack>
  </Card>
)

const renderPlayer = ({ item }: { item: Player }) => <PlayerRow {...item} />

const options = players.slice(0, 2000).map(({ id, name }) => ({ value: id, label: name }))

const columns = Array.from({ length: 60 }, (_, column) => ({
  headerTitle: column === 0 ? 'Player' : `Game ${column}`,
  // Gives cells differing but repeatable numbers below 100: player 7 in column 15 shows 105 % 100,
  // which is 5.
  getValue: ({ id, name }: Player) => (column === 0 ? name : (Number(id) * column) % 100),
}))

/**
 * The keys have to match the list names in the benchmark's cases, as they arrive through the
 * address.
 */
const lists = {
  Agenda,
  Exercises,
  VirtualList: () => <VirtualList data={players} keyExtractor={extractListItemId} renderItem={renderPlayer} />,
  GroupedList: () => (
    <GroupedList
      sections={teams}
      keyExtractor={extractListItemId}
      renderItem={renderPlayer}
      renderSectionHeader={({ section }) => <Typography bold>{section.title}</Typography>}
    />
  ),
  RecyclerList: () => <RecyclerList data={players} keyExtractor={extractListItemId} renderItem={renderPlayer} />,
  // The value 1 puts the label Player 1 on the closed field, which the benchmark waits for and
  // then presses.
  Select: () => <Select label="Captain" value="1" options={options} enabledSearch onChange={() => undefined} />,
  Table: () => <Table data={players.slice(0, 500)} columns={columns} defaultCellWidth={100} />,
}

/**
 * Read once, when the page loads. A name that isn't in lists gives undefined, and rendering then
 * fails.
 */
const List = lists[location.hash.slice(1) as keyof typeof lists]

/**
 * Must be set before the app is run below, since the rows and the page read it while they render.
 */
const styles = StyleSheet.create({ page: { flex: 1 }, row: { height: 64, margin: 4 } })

AppRegistry.registerComponent('lists', () => () => (
  <ThemeContextProvider>
    <View style={styles.page}>
      <List />
    </View>
  </ThemeContextProvider>
))
// Works only after the registration above, under the same name.
AppRegistry.runApplication('lists', { rootTag: document.getElementById('root') })

/** How long after the moment at which it was due each frame was ready, from the call on. */
const watchFrames = () => {
  // Returned at once while still empty and filled from then on, so the caller has to keep the
  // array and read it later.
  const delays: number[] = []
  const { port1, port2 } = new MessageChannel()
  // The message arrives when the frame that sent it is drawn.
  port1.onmessage = ({ data: dueAt }) => delays.push(performance.now() - dueAt)
  // The browser passes the time at which the frame began: if that is 1000 and the message arrives
  // at 1030, the delay is 30 ms. Each call asks for the next frame, so the watch lasts until the
  // page is closed.
  const note = (dueAt: number) => {
    port2.postMessage(dueAt)
    requestAnimationFrame(note)
  }
  requestAnimationFrame(note)
  return delays
}

/** How long this machine takes to lay out 3000 rows without any list: some 50 ms where nothing else runs. */
const drawPlainRows = () => {
  const start = performance.now()
  const page = document.createElement('div')
  page.innerHTML = '<div style="display: flex"><b>Player</b><i>Midfielder</i></div>'.repeat(3000)
  document.body.append(page)
  // Asking for the size forces the layout right away. Without it, the rows would be gone again
  // before the browser had laid them out, and hardly more than the parsing would be timed.
  page.getBoundingClientRect()
  page.remove()
  return performance.now() - start
}
// Functions of a module aren't global, so the benchmark couldn't call them by name otherwise.
Object.assign(window, { watchFrames, drawPlainRows })
