export enum OutputFormat {
  html = 'html',
  markdown = 'md',
  simpleHtml = 'simple_html',
}
