const years = [2027, 2028, 2029];

const everyYear = (...monthDays: string[]) => years.flatMap(year => monthDays.map(monthDay => `${year}-${monthDay}`));

/** The days of these festivals are announced each year, so the platform's label files contain them. */
const announcedEachYear: string[] = [];

/** The days, as "YYYY-MM-DD", on which the dashboard shows a celebration's title instead of the greeting. */
export const celebrationDays = {
  newYear: everyYear('01-01'),
  chineseNewYear: ['2027-02-06', '2027-02-07', '2028-01-26', '2028-01-27'],
  hariRayaAidilfitri: announcedEachYear,
  labourDay: everyYear('05-01'),
  harvestFestival: everyYear('05-30', '05-31', '06-01', '06-02'),
  hariRayaHaji: announcedEachYear,
  merdekaDay: everyYear('08-31'),
  malaysiaDay: everyYear('09-16'),
  deepavali: announcedEachYear,
  christmas: everyYear('12-25'),
};

/** A place for an event with its own pictures. Its dates are in the past until a label file changes them. */
export const pastEvent = {
  name: 'harvest',
  startDateTime: Date.parse('2023-05-30T00:00:00+08:00'),
  endDateTime: Date.parse('2023-06-02T23:59:59+08:00'),
  isNewMode: true,
};
