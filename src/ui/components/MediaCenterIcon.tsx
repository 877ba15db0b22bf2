import { SvgIcon, type SvgIconProps } from './SvgIcon'

const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60.18 47.6"><path fill-rule="evenodd" d="M6 0H54.18A6 6 0 0 1 60.18 6V36.68A6 6 0 0 1 54.18 42.68H6A6 6 0 0 1 0 36.68V6A6 6 0 0 1 6 0ZM6 3A3 3 0 0 0 3 6V36.68A3 3 0 0 0 6 39.68H54.18A3 3 0 0 0 57.18 36.68V6A3 3 0 0 0 54.18 3ZM23 10.5L41 21.34L23 32.18ZM26 15.8V26.88L35.2 21.34ZM21.5 44.6H38.7A1.5 1.5 0 0 1 38.7 47.6H21.5A1.5 1.5 0 0 1 21.5 44.6Z"/></svg>'

export const MediaCenterIcon = (props: Omit<SvgIconProps, 'xml'>) => <SvgIcon {...props} xml={drawing} />
