/** Keys of the gateway environments table. */
export enum ApiEnvironmentType {
  development = 'development',
  staging = 'staging',
  production = 'production',
}
