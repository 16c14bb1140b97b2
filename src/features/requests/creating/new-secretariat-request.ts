import type { SecretariatRequest } from '../records/secretariat-request';
import type { CustomSecretariatRequestFields } from '../records/secretariat-request-payloads';

/** A request as somebody has written it: around it, and what it says. */
export interface NewSecretariatRequest {
  secretariatRequest: SecretariatRequest;
  payload: CustomSecretariatRequestFields;
}
