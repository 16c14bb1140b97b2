/** The dashboard of the web version; this app registers no such page, so that callers take their fallback. */
export const GENERAL_PAGE_IDS = { dashboard: 'tarnfold.segments.general.pages/dashboard.val' } as const;
