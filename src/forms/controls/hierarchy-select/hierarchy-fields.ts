/** How the gateway names what places a record in its tree. */
export const HIERARCHY_FIELDS = {
  parent_id: 'parent_id',
  ancestors: 'ancestors',
  is_leaf: 'is_leaf',
  can_have_children: 'can_have_children',
  hierarchy_full_name: 'hierarchy_full_name',
} as const;
