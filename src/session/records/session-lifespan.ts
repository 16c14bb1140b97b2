export enum SessionLifespan {
  long = 'long',
  short = 'short',
}
