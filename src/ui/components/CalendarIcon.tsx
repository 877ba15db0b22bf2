import { SvgIcon, type SvgIconProps } from './SvgIcon'

const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 59.65 55.75"><path fill-rule="evenodd" d="M7 5H52.65A7 7 0 0 1 59.65 12V48.75A7 7 0 0 1 52.65 55.75H7A7 7 0 0 1 0 48.75V12A7 7 0 0 1 7 5ZM4 20V48.75A3 3 0 0 0 7 51.75H52.65A3 3 0 0 0 55.65 48.75V20Z"/><path d="M12 0H17V9H12ZM42.65 0H47.65V9H42.65ZM11 26H19V33H11ZM25.8 26H33.8V33H25.8ZM40.65 26H48.65V33H40.65ZM11 39H19V46H11ZM25.8 39H33.8V46H25.8Z"/></svg>'

export const CalendarIcon = (props: Omit<SvgIconProps, 'xml'>) => <SvgIcon {...props} xml={drawing} />
