export type Level = 'access' | 'indirect' | 'read' | 'write';
export interface Rights {
  modules: Record<string, Level>;
  basic: { 'access-management': boolean; 'manage-teams': boolean };
}
