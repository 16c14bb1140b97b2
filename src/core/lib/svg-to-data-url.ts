export function svgToDataUrl(svgText: string): string {
  return `data:image/svg+xml,${encodeURIComponent(svgText).replaceAll("'", '%27')}`;
}
