/** Phones draw the focus of a hardware keyboard themselves. */
export {}
