/**
 * The remote configuration over plain HTTP:
 *
 *     GET {baseUri}/parse/{ClassName}?where={conditions as JSON}      x-application-id: {applicationId}
 *     200 {"results": [{"version": "4.12.0", ...}, ...]}
 *
 * A record matches when every condition holds. A condition is a value (equal, or in the record's list), `{$ne: value}`
 * or `{$exists: boolean}`; `$or` and `$and` hold lists of further conditions. Without `where` every record matches.
 */
type Condition = string | number | boolean | { $ne: string } | { $exists: boolean }
export type Where = { [field: string]: Condition | Where[] }

let connection: { applicationId: string; address: string } | null = null

export const onInitParseConnexion = async (applicationId: string, baseUri: string) => {
  if (!applicationId || !baseUri) throw new Error('Missing applicationId')
  connection = { applicationId, address: `${baseUri}/parse` }
}

/** `subject` names the records in the message of the failure. */
export const findRecords = async <Fields>(
  className: string,
  subject: string,
  where?: Where,
  signal?: AbortSignal,
): Promise<Fields[]> => {
  if (!connection) throw new Error(`[PARSE ERRORED] Couldn't process ${subject}`)
  const query = where ? `?where=${encodeURIComponent(JSON.stringify(where))}` : ''
  const answer = await fetch(`${connection.address}/${className}${query}`, {
    headers: { accept: 'application/json', 'x-application-id': connection.applicationId },
    signal,
  })
  if (!answer.ok) throw new Error(`Error HTTP ${answer.status} - ${className}`)
  const { results } = (await answer.json()) as { results: Fields[] }
  return results
}
