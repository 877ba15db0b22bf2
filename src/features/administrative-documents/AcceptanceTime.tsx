/*
 * Shows when a consent was accepted; the 'LLLL' format relies on dayjs's localizedFormat plugin
 * being loaded.
 */
import dayjs from 'dayjs'
import { TextWithIcon } from '#/ui/components/TextWithIcon'

export const AcceptanceTime = ({ acceptedAt }: { acceptedAt: string }) => (
  <TextWithIcon
    iconName="checkbox-marked-circle"
    text={dayjs(acceptedAt).format('LLLL')}
    typographyProps={{ color: 'sub' }}
  />
)
