/** The member data that a club may use, require or leave alone. */
export enum MemberDataField {
  birth_date = 'birth_date',
  nationality = 'nationality',
  birth_number = 'birth_number',
  gender = 'gender',
  address = 'address',
  contact_address = 'contact_address',
  insurance_company = 'insurance_company',
  instagram_profile = 'instagram_profile',
  facebook_profile = 'facebook_profile',
  youtube_profile = 'youtube_profile',
  profile_bio = 'profile_bio',
  profile_web = 'profile_web',
  medical_records = 'medical_records',
  external_id = 'external_id',
}
