// Fixed ids of the back end's catalogue of statistics, besides "playTime".

const rank = (ids: string[]): Record<string, number | undefined> =>
  Object.fromEntries(ids.map((id, index) => [id, index]))

/** The place of a statistic among those of its type. */
export const MAIN_STAT_IDS_ORDER = rank([
  'playTime',
  '640df7fa-144e-4dbd-9252-28536641c09c',
  '41183e77-8020-4b32-bec1-f56884f6b631',
  '9ac720a6-d23f-40f0-a46c-a0eb7cd7288c',
  '269df765-ffcb-4aaf-afbf-5de28df1926a',
  '21025f17-b716-42d6-a176-0ffa6fe80aea',
  'ae098444-3328-4175-aee5-77f9a30363b0',
  'd06f6aab-0efd-457e-9b36-134a65e7d02a',
  '62430cf4-2a29-46fc-a8be-0525a7769b5b',
  'a1b01498-03b0-4a02-9d44-61b5810b6d89',
  '045e111e-8aec-47df-bb81-c2ec42b070fb',
  '95c052af-04aa-466e-8730-509bff0bb05d',
  'ef9c15fd-3194-4ba0-81dc-a51be7e98fa5',
  'a72f0fda-7080-49f9-a3ff-713ae11069a0',
  '3bc60f35-bad7-4f93-a439-d3dbb3c0dab4',
  '6e6c12e3-e01a-4791-914d-c60d645e7a13',
  '0fd02067-923f-48e1-9c31-a652d7eaed8a',
  '7814b56f-4cc7-4655-8186-fae582da22ae',
  '17e076aa-457e-4eac-925c-148e0775d010',
  'd21c6c3b-e2b8-416f-86d2-e98ce670075b',
  'e169963b-9f5d-4bcb-9a8c-a664e8e2734b',
  '47173fab-edba-41af-90a9-c0d9fde2609f',
  '97ef0b36-f1b8-406d-876b-86acdcd2b423',
  'e7f190c4-b495-4ba5-8251-6d71252c8e40',
  '772c984a-fd47-4a18-83a6-1a6a89e860d3',
  '25146175-447d-4a7e-b196-1b14da1d931f',
  '1645c09e-6aa5-485f-b4cc-ed32a45bb787',
  'bee4d5af-f444-47c6-aa74-ebe921dfc147',
  '447de529-38f7-447c-907a-9a649b4a5a86',
  '1becd1a0-5e74-4fb9-a1a5-7d160098c2bd',
  '8827d800-5e12-4154-92c5-6b15bef91c4e',
  '2a44b091-8941-472a-96a5-0e0b2261f15d',
  'c4c51159-ed4b-416e-aaeb-c88a2cb4c507',
  '809689bf-84b4-42b7-99eb-0e4831d9d6bf',
  '08413b96-be03-4d51-85ab-1bfb9f191603',
  'fe01b131-83d6-44e1-9270-0378d4686673',
  '5913419c-252c-4031-a9ad-b91ada05798a',
  '3cd5352a-2b79-4bd5-981b-56ddbea7bf92',
  'eca9d1cd-cdc1-4983-a7ad-f1ac1417e5cc',
  '064aeb91-95ed-4c62-97c7-bce689e70e54',
  'a28c28fb-61fc-4317-a45b-416b2f8a708f',
  '28e0f205-0709-4f92-89b1-caa80a3bcd93',
])

/**
 * The order counts, as the set and the ranks below are both made from this list. playTime takes 0
 * on a goalkeeper's card, the first id here 1 and the last of the eight 8. An id added here is
 * also hidden from players of other positions. None of these ids stands in MAIN_STAT_IDS_ORDER, so
 * in the list of all statistics they get LAST_RANK and follow the ranked ones of their type,
 * sorted by label.
 */
const goalkeeperStatistics = [
  '6a4ec1e2-7db9-42ac-aae8-1ff799c8fd8d',
  'dca28382-50c3-4563-afa8-fd399a2086d5',
  'e57d848f-68bf-422b-8dec-1a1b3b127d76',
  'fdd5013c-2b23-414a-8932-9b2e62fcf591',
  'f5035ef5-cc7d-4860-bbf8-a958e2edbbec',
  '19498f05-2f51-4bb4-82e1-62238e1a740f',
  '31a1d4a5-f0b9-431e-852c-0827a0b23610',
  '0939a09f-4840-49f1-b51b-80efe5ad8fba',
]

/** Only goalkeepers have them. */
export const GOALKEEPER_STAT_IDS: ReadonlySet<string> = new Set(goalkeeperStatistics)

/** On a goalkeeper's card they come before all others. */
export const GOALKEEPER_STATS_ORDER = rank(['playTime', ...goalkeeperStatistics])

/**
 * The keys are values of secondaryType. Types are compared before single ranks, so a game_stats
 * entry precedes a fitness one, 0 - 1 = -1, whatever their places in the main table. Any other
 * type falls back to LAST_RANK, which has to stay above every index in use, at present 41 at most,
 * or unlisted entries would slip in among the ranked ones.
 */
export const SECONDARY_TYPES_ORDER: Record<string, number | undefined> = { game_stats: 0, fitness: 1 }

/** Of whatever has no place in a table. */
export const LAST_RANK = 1000
