/*
 * Frames a linked game in a titled card and shows a skeleton, an error with a reload, or the game.
 * Loading wins over failure, and failure over the game, so a reload after an error shows the
 * skeleton again.
 */
import type { ReactNode } from 'react'
import { translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Skeleton } from '#/ui/components/Skeleton'
import { Stack } from '#/ui/components/Stack'

type Props = { isLoading: boolean; hasFailed: boolean; onReload: () => void; children?: ReactNode }

/** A game that the event is about. Nothing where there is none. */
export const LinkedGameCard = ({ isLoading, hasFailed, onReload, children }: Props) => {
  // Callers may pass a falsy child for a missing game; the card then stays only as long as
  // something loads or has failed.
  if (!children && !isLoading && !hasFailed) return null
  return (
    <Card>
      <Heading>{translateScouting('assignation.linked_fixture')}</Heading>
      {isLoading && (
        <Stack spacing={1}>
          <Skeleton height={20} />
          <Skeleton height={20} />
        </Stack>
      )}
      {hasFailed && !isLoading && (
        <ErrorComponent isSmall message={translateScouting('assignation.e_fixture_details')} onReload={onReload} />
      )}
      {!isLoading && !hasFailed && children}
    </Card>
  )
}
