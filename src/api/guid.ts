const group = () =>
  Math.floor((1 + Math.random()) * 0x10000)
    .toString(16)
    .slice(1)

/** A random identifier for keys and unsaved records; never a secret. */
export const guid = (): string => `${group()}${group()}-${group()}-${group()}-${group()}-${group()}${group()}${group()}`
