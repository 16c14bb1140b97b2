const RUN = String.raw`[^<>()[\]\\.,;:@"\s]+`;
const LOCAL_PART = String.raw`(?:${RUN}(?:\.${RUN})*|".+")`;
const ADDRESS = String.raw`\[\d{1,3}(?:\.\d{1,3}){3}\]`;
const DOMAIN = String.raw`(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,}`;

export const emailPattern = new RegExp(`^${LOCAL_PART}@(?:${ADDRESS}|${DOMAIN})$`);
