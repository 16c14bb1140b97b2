/** By what lists of members can be sorted. */
export enum MemberSorterColumn {
  id = 'id',
  firstName = 'first_name',
  lastName = 'last_name',
  birthdate = 'birthdate',
  birthnumber = 'birthnumber',
  gender = 'gender',
  dressNumber = 'dress_number',
  deletedAt = 'deleted_at',
  contractExpiresAt = 'contract_expires_at',
  lastLoginAt = 'last_login_at',
  healthCheckupTo = 'health_checkup_to',
  createdAt = 'created_at',
  personalDataLastCheckAt = 'last_check_at',
  clubRegistrationAt = 'club_registration_at',
  contactEmail = 'contact_email',
}
