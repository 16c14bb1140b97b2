/** What tables of members load besides their columns. */
export enum MemberExtraDataProperty {
  image_id = 'image_id',
}
