/*
 * Turns the distribution of the answers into titles with their counts, joined by dashes, and
 * renders nothing if there is no distribution.
 */
import { Typography } from '#/ui/components/Typography'
import { retrieveConvocationStatusRepartition, retrieveStatusTitle } from './extraEventGuests'
import type { Guest } from './extraEventRecords'

/** How the guests have answered, in one line. */
export const ConvocationStatus = ({ invitedUsers }: { invitedUsers: Guest[] }) => {
  const repartition = retrieveConvocationStatusRepartition(invitedUsers)
  if (!repartition) return null
  const titles = [...repartition].map(([status, count]) => retrieveStatusTitle(status, count))
  // Empty titles are dropped first, so that no stray dash remains.
  return <Typography sub>{titles.filter(Boolean).join(' - ')}</Typography>
}
