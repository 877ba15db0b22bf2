import { type ReactNode, useState } from 'react'

type Props = { isOpen: boolean; renderSheet: () => ReactNode }

/** Draws a sheet from its first opening on: the home opens faster without those that nobody has asked for. */
export const SheetOnDemand = ({ isOpen, renderSheet }: Props) => {
  const [wasOpened, setWasOpened] = useState(isOpen)
  if (isOpen && !wasOpened) setWasOpened(true)
  return wasOpened ? renderSheet() : null
}
