/*
 * Shows up to two titled texts on a card. Staff instructions are dropped for readers who are not
 * staff before anything is drawn, and TitledText leaves out a title that has no text.
 */
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'

type Text = string | null | undefined
export type GameHptCommentsProps = { isStaff: boolean; staffInstructions?: Text; playerInstructions?: Text }

/** What staff write for themselves and for the players. */
export const GameHptComments = ({ isStaff, staffInstructions, playerInstructions }: GameHptCommentsProps) => {
  // The emptiness check below must use this filtered value: with staffInstructions itself, a
  // player would get an empty card when only staff have a text.
  const forStaff = isStaff ? staffInstructions : null
  if (!forStaff && !playerInstructions) return null
  return (
    <Card>
      <TitledText title={translate('coach_comment')} text={forStaff} />
      <TitledText title={translate('session.playerInstructions')} text={playerInstructions} />
    </Card>
  )
}

export const TitledText = ({ title, text }: { title: string; text: Text }) =>
  text ? (
    <>
      <Typography bold>{title}</Typography>
      <Typography>{text}</Typography>
    </>
  ) : null
