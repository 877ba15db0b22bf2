let finish: (() => void) | null = null

/** The field that is typed in holds back an unfinished text for a moment. */
export const holdTyping = (report: () => void) => {
  finish = report
}

export const releaseTyping = (report: () => void) => {
  if (finish === report) finish = null
}

/** Has the held-back text reported now. To be called before the data is read: a press need not take the focus away. */
export const finishTyping = () => finish?.()
