/** Hair around a face whose middle is 100/92 and whose half axes are 37 and 43. `back` lies behind the head. */
export interface Hair {
  back?: (color: string) => string;
  front: (color: string) => string;
}

const crop = (color: string): string =>
  `<path d="M62 88c-4-34 14-52 40-52 25 0 42 17 37 52-3-15-9-23-17-27-13 6-31 7-45 2-8 5-13 13-15 25z" fill="${color}"/>`;

export const SHORT_HAIR: Hair[] = [
  { front: crop },
  {
    front: (color) =>
      `<path d="M62 90c-7-30 8-56 42-56 24 0 40 20 35 56-3-12-6-20-12-25-20 2-38-3-46-13-1 14-13 20-19 38z" fill="${color}"/>`,
  },
  {
    front: (color) =>
      `<path d="M62 82c0-4-2-8 2-14-4-8 4-16 10-16 0-10 12-14 18-10 6-8 20-6 24 2 10-2 16 6 15 13 8 4 9 13 6 19 2 6 1 10-1 14-3-12-8-18-14-22-12 5-32 5-45 0-8 4-12 8-15 14z" fill="${color}"/>`,
  },
  {
    front: (color) =>
      `<path d="M63 78c2-26 17-38 38-38s35 12 37 38c-9-12-22-17-37-17s-29 5-38 17z" fill="${color}" opacity=".85"/>`,
  },
  {
    front: (color) =>
      `<path d="M62 88c-3-22 2-38 14-46l-2-10 12 5 6-11 8 9 11-8 3 11 13-2-3 11c12 8 17 22 14 41-4-14-9-21-16-25-14 5-30 5-44 0-8 4-13 12-16 25z" fill="${color}"/>`,
  },
];

export const LONG_HAIR: Hair[] = [
  {
    back: (color) => `<path d="M56 84c0-38 18-54 45-54s44 16 44 54l5 62c-16 8-83 8-99 0z" fill="${color}"/>`,
    front: (color) =>
      `<path d="M62 92c-4-34 14-54 40-54 25 0 41 20 37 54-4-16-14-30-38-36-16 8-34 16-39 36z" fill="${color}"/>`,
  },
  {
    back: (color) => `<path d="M55 88c-2-38 18-56 46-56s47 18 45 56l1 26c-14 12-78 12-93 0z" fill="${color}"/>`,
    front: (color) =>
      `<path d="M63 88c-2-30 14-48 38-48s39 18 37 48c-5-7-7-14-8-22-18 4-40 4-58 0-1 8-4 15-9 22z" fill="${color}"/>`,
  },
  {
    back: (color) => `<circle cx="101" cy="32" r="18" fill="${color}"/>`,
    front: (color) =>
      `<path d="M62 88c-4-32 14-50 39-50s43 18 38 50c-4-17-12-26-24-31-20 0-42 6-53 31z" fill="${color}"/>`,
  },
  {
    back: (color) => `<path d="M126 46c26-8 40 14 34 40-3 14-1 24 6 32-18 4-34-8-36-30z" fill="${color}"/>`,
    front: (color) =>
      `<path d="M62 88c-4-32 14-51 39-51s43 19 38 51c-4-19-16-30-34-32-20 1-36 10-43 32z" fill="${color}"/>`,
  },
  {
    back: (color) =>
      `<path d="M58 46c-10 2-14 14-10 22-10 6-10 20-3 26-6 10 0 22 9 24 2 10 14 14 22 10l50 0c8 4 20 0 22-10 9-2 15-14 9-24 7-6 7-20-3-26 4-8 0-20-10-22-4-16-18-20-26-16-8-6-26-6-34 0-8-4-22 0-26 16z" fill="${color}"/>`,
    front: (color) =>
      `<path d="M62 86c-2-10 0-16 4-20 0-12 10-18 18-16 6-8 24-8 30 0 10-2 18 6 18 16 5 4 7 12 5 20-4-8-9-13-15-15-14 4-32 4-45 0-7 3-11 8-15 15z" fill="${color}"/>`,
  },
];
