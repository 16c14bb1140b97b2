/** The request header that names the club; its value is a `clubPath`. */
export const CLUB_HEADER_NAME = 'Club';
