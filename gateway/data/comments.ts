/** A comment below a post, an event or a request; each kind adds the field that names what it belongs to. */
export interface Comment {
  id: number;
  /** Answers name the comment that they belong to. */
  parent_id: number | null;
  member_id: number;
  /** As it was typed. */
  content: string;
  is_visible: boolean;
  created_at: string;
  content_updated_at: string | null;
  [field: string]: unknown;
}
