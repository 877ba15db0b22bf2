/*
 * Puts the content in a scroll view unless disabled; `flexGrowScrollView` lets that view fill
 * spare height.
 */
import type { ReactNode } from 'react'
import { ScrollView } from './ScrollView'

type Props = { disabledScrollView?: boolean; flexGrowScrollView?: boolean; children?: ReactNode }

export const ModalScrollView = ({ disabledScrollView, flexGrowScrollView, children }: Props) =>
  disabledScrollView ? (
    children
  ) : (
    <ScrollView style={{ flexGrow: flexGrowScrollView ? 1 : 0 }} keyboardDismissMode="interactive">
      {children}
    </ScrollView>
  )
