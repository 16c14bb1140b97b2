import { AppVersion } from './app-version';

it.each([
  ['24.50.0', 'app', '24.50', 'app@24.50.0'],
  ['24.50.1', '', '24.50.1', '24.50.1'],
])('version %s of "%s"', (full, name, text, namedFullVersion) => {
  const version = new AppVersion(full, name);
  expect([String(version), version.namedFullVersion]).toEqual([text, namedFullVersion]);
});
