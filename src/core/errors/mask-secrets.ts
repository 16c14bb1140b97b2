import { isPlainRecord } from '@core/lib/is-plain-record';

const MASK = '[***]';
/** A short link holds the token that it leads to, only scrambled; the address of a file opens it to anybody. */
const SECRET_NAMES =
  /^(token|pin|pin_code|password|cookies?|authorization|(access|refresh)_token|(link|download|preview)_?(url|link))$/i;
const SECRETS_IN_TEXTS = [
  // Tokens stand in addresses: that of an invitation, together with its PIN, opens an account.
  /([?&](?:token|pin)=|\/(?:invitation|consent-verification|consent-statements\/token)\/)[^/?&#\s"']+/gi,
  // Whoever has the address of a file can read it: medical reports, proofs of payments.
  /((?:server\/files|file-previews)\/)[^?#:\s"]+/gi,
  // Whom somebody has looked for, and whose button was tapped.
  /([?&](?:search|suggest|filters)=)[^&#\s"]+/gi,
  /(\[(?:aria-label|title|alt)=")[^"]+/gi,
];

/** A copy that may leave the phone. Secrets keep their names, so that a report shows what there was. */
export function maskSecrets<T>(value: T): T {
  return mask(value) as T;
}

function mask(value: unknown): unknown {
  if (typeof value === 'string') {
    return SECRETS_IN_TEXTS.reduce((text, secret) => text.replace(secret, `$1${MASK}`), value);
  }
  if (Array.isArray(value)) return value.map(mask);
  if (!isPlainRecord(value)) return value;
  // The value of a link's parameter stands beside its name: { variableName: 'token', value: … }.
  const isNamedSecret = Object.values(value).some((item) => typeof item === 'string' && SECRET_NAMES.test(item));
  const isSecret = (name: string) => SECRET_NAMES.test(name) || (isNamedSecret && name === 'value');
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => [name, isSecret(name) ? hide(item) : mask(item)]),
  );
}

function hide(secret: unknown): unknown {
  if (isPlainRecord(secret)) return Object.fromEntries(Object.keys(secret).map((name) => [name, MASK]));
  return secret === null || secret === undefined ? secret : MASK;
}
