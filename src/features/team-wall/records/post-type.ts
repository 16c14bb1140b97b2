export enum PostType {
  none = '',
  survey = 'survey',
}
