import {
  SHORT_LINK_ACTION_PARAMS,
  SHORT_LINK_EXTRA_PARAMS,
  type ShortLinkActionId,
  type SHORT_LINK_ACTION_ROUTES,
} from './short-link-action';
import { decodeShortLinkPayload, shortLinkChecksum } from './short-link-codec';
import type { ShortLinkData, ShortLinkParam } from './short-link-data';
import { type ShortLinkFields, splitShortLinkString } from './split-short-link-string';

/** Reads the path of a link: "/", the version "1" and the scrambled payload. Fails with a message that says what is wrong. */
export function parseShortLinkPath(path: string, routes: typeof SHORT_LINK_ACTION_ROUTES): ShortLinkData {
  const [slash = '', version = ''] = path;
  const payload = path.slice(2);
  check(slash === '/', `Slash validation failed for "${slash}".`);
  check(version === '1', `Unsupported version "${version}".`);
  check(payload, `Incorrect path "${payload}".`);

  const { checksum, linkStringValue } = decodeShortLinkPayload(payload);
  check(checksum.length === 8, `Incorrect checksum "${checksum}".`);
  check(linkStringValue.split('/').length > 4, `Link string value have unsupported length "${linkStringValue}".`);
  check(checksum === shortLinkChecksum.hash(linkStringValue), 'Invalid checksum.');

  const fields = splitShortLinkString(linkStringValue);
  const { actionId, clubUUID, clubId, userId, memberId, originType, originTypeIdentifier } = fields;
  check(isActionId(actionId, routes), `Unknown action "${actionId}".`);

  return {
    clubUUID,
    clubId: Number(clubId),
    userId: userId ? Number(userId) : undefined,
    memberId: memberId ? Number(memberId) : undefined,
    action: {
      id: actionId,
      value: routes[actionId],
      params: [...bindParams(actionId, fields.params), ...extraParams(actionId, fields)],
    },
    origin: originType ? { type: originType, typeIdentifier: originTypeIdentifier || undefined } : undefined,
  };
}

function bindParams(actionId: ShortLinkActionId, values: readonly string[]): ShortLinkParam[] {
  const targets = SHORT_LINK_ACTION_PARAMS[actionId];
  check(values.length === targets.length, `Unexpected params count "${values.length}".`);
  return targets.map((target, position) => {
    check(values[position], `Unexpected empty param on position "${position}".`);
    return { ...target, value: values[position] };
  });
}

function extraParams(actionId: ShortLinkActionId, fields: ShortLinkFields): ShortLinkParam[] {
  return (SHORT_LINK_EXTRA_PARAMS[actionId] ?? []).map((name) => ({ parameterName: name, value: fields[name] }));
}

function isActionId(id: string, routes: typeof SHORT_LINK_ACTION_ROUTES): id is ShortLinkActionId {
  return Object.hasOwn(routes, id);
}

function check(condition: unknown, message: string): asserts condition {
  if (!condition) throw new Error(message);
}
