export enum SecretariatRequestStatus {
  open = 'open',
  confirmed = 'confirmed',
  rejected = 'rejected',
}
