/** Every field that holds a text, a choice or a date has this box. */
export const INPUT_CONTAINER_HEIGHT = 44
/** The text inside it. */
export const INPUT_HEIGHT = 24
