import type { Maybe } from './Maybe'

/** One page of a search. The back end may leave out what is empty. */
export const readPage = <Item>(
  found: Maybe<Item[]>,
  pagination: Maybe<{ total?: Maybe<number> }>,
  pageSize: number,
) => {
  const items = found ?? []
  const total = pagination?.total ?? items.length
  return { items, total, totalPage: Math.ceil(total / pageSize) }
}
