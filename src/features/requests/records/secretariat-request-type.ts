export enum SecretariatRequestType {
  memberRegistration = 'member_registration',
  memberUpdate = 'member_update',
  healthCheckup = 'health_checkup',
  memberInvitationRenewal = 'member_invitation_renewal',
  custom = 'custom',
  covidInfectivity = 'covid_infectivity',
}
