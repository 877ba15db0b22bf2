/**
 * Defines the body types, the sides of the figure, and the joints and muscles with their places on
 * it. The value of a part links it to the numericalValue of an answer option. The geometry turns
 * the places into points on the map, and the list uses the values to sort options that carry no
 * category.
 */
export const BodyType = { Muscle: 'MUSCULAIRE', Joint: 'ARTICULATION' } as const
export type BodyType = (typeof BodyType)[keyof typeof BodyType]

/**
 * The order is the one in which the figure turns, and it starts with the first.
 */
export const orientations = ['face', 'side', 'back'] as const
export type Orientation = (typeof orientations)[number]

/** Across and down the figure, which is 100 wide and 200 high. */
export type FigurePoint = [x: number, y: number]

type BodyPart = {
  /** What ties an answer to its place on the body. */
  value: number
  /**
   * The label on the map comes from the answer option, not from here.
   */
  name: string
  /** From each side on which the part can be seen. */
  places: Partial<Record<Orientation, FigurePoint>>
}

/**
 * Values must be unique across joints and muscles, since an option is matched by number alone. A
 * side left out means that the part is not drawn there: the neck shows only from the back. The
 * knee at [40, 136] in front ends up 25 + 40 * 0.5 = 45 percent across the area and 68 percent
 * down.
 */
export const joints: BodyPart[] = [
  { value: 1, name: 'Knee', places: { face: [40, 136], side: [51, 136], back: [60, 136] } },
  { value: 2, name: 'Ankle', places: { face: [60, 172], side: [44, 171], back: [40, 174] } },
  { value: 3, name: 'Hip', places: { face: [66, 92], side: [48, 96] } },
  { value: 4, name: 'Shoulder', places: { face: [71, 40], side: [48, 44], back: [71, 40] } },
  { value: 5, name: 'Elbow', places: { face: [23, 70], side: [47, 70], back: [23, 70] } },
  { value: 6, name: 'Wrist', places: { face: [84, 100], back: [84, 100] } },
  { value: 7, name: 'Neck', places: { back: [51, 30] } },
  { value: 8, name: 'Lower back', places: { back: [51, 74] } },
  { value: 9, name: 'Foot', places: { face: [38, 187], side: [60, 187] } },
  { value: 10, name: 'Fingers', places: { face: [15, 109] } },
  { value: 11, name: 'Groin', places: { face: [49, 104] } },
  { value: 12, name: 'Jaw', places: { face: [49, 21], side: [57, 21] } },
  { value: 13, name: 'Upper back', places: { back: [49, 52] } },
  { value: 14, name: 'Tailbone', places: { back: [49, 96] } },
  { value: 15, name: 'Heel', places: { back: [60, 186] } },
]

/**
 * Continues the numbering after the joints. Shoulders have a value of their own here, apart from
 * the shoulder joint.
 */
export const muscles: BodyPart[] = [
  { value: 16, name: 'Calf', places: { face: [39, 153], side: [45, 152], back: [60, 152] } },
  { value: 17, name: 'Hamstring', places: { side: [41, 126], back: [40, 118] } },
  { value: 18, name: 'Quadriceps', places: { face: [61, 120], side: [59, 109] } },
  { value: 19, name: 'Adductors', places: { face: [47, 105] } },
  { value: 20, name: 'Glutes', places: { side: [38, 95], back: [60, 96] } },
  { value: 21, name: 'Back', places: { back: [49, 60] } },
  { value: 22, name: 'Abdominals', places: { face: [49, 72] } },
  { value: 23, name: 'Shoulders', places: { face: [71, 42], side: [51, 44], back: [29, 42] } },
]

/**
 * Derived from the lists, so a part added there is sorted without a change here.
 */
export const anatimicalBodyTypes: Record<BodyType, number[]> = {
  [BodyType.Muscle]: muscles.map(({ value }) => value),
  [BodyType.Joint]: joints.map(({ value }) => value),
}
