/** Where the phones are. The gateway writes local time, so it has to live there too, wherever the machine stands. */
export const TIME_ZONE = 'Europe/Prague';

process.env['TZ'] = TIME_ZONE;
