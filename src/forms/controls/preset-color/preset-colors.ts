/** The colours to choose from: groups of related ones, each from light to dark. */
export const presetColors: readonly (readonly string[])[] = [
  ['#cbd5e1', '#64748b', '#334155', '#a1a1aa', '#52525b', '#27272a', '#78716c', '#44403c', '#1c1917'],
  ['#fde047', '#eab308', '#a16207', '#fbbf24', '#d97706', '#92400e', '#f97316', '#c2410c', '#7c2d12'],
  ['#f9a8d4', '#ec4899', '#be185d', '#fb7185', '#e11d48', '#9f1239', '#ef4444', '#b91c1c', '#7f1d1d'],
  ['#bef264', '#84cc16', '#4d7c0f', '#4ade80', '#16a34a', '#166534', '#10b981', '#047857', '#064e3b'],
  ['#7dd3fc', '#0ea5e9', '#0369a1', '#60a5fa', '#2563eb', '#1e40af', '#6366f1', '#4338ca', '#312e81'],
  ['#c4b5fd', '#8b5cf6', '#6d28d9', '#c084fc', '#9333ea', '#6b21a8', '#d946ef', '#a21caf', '#701a75'],
];
