/** The key function for lists of records. */
export const extractListItemId = <Id extends string>(item: { id: Id } | null | undefined): Id => item?.id as Id
