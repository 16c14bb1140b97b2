export class TooFrequentEmissions extends Error {
  override name = 'TooFrequentEmissions';

  constructor(maxEmissionsCount: number, timeFrame: number) {
    super(`Emitted more than ${maxEmissionsCount} times in ${timeFrame}ms`);
  }
}
