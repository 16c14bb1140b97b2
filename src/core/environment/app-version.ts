import { Version } from '@angular/core';

/** The version of the app, and the name under which it introduces itself to the gateway. */
export class AppVersion extends Version {
  constructor(
    full: string,
    readonly applicationName: string,
  ) {
    super(full);
  }

  get namedFullVersion(): string {
    return this.applicationName ? `${this.applicationName}@${this.full}` : this.full;
  }

  override toString(): string {
    return this.patch === '0' ? `${this.major}.${this.minor}` : this.full;
  }
}
