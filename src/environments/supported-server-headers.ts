/** How the platform's gateways sign their answers, wherever they run. */
export const supportedServerHeaders: readonly string[] = [
  'nginx, qor-tarnfold-backend',
  'qor-tarnfold-backend, nginx',
  'qor-tarnfold-backend',
];
