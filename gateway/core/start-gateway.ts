import { Gateway, type GatewayOptions } from './gateway.ts';
import { serve } from './serve.ts';

export const startGateway = (options: GatewayOptions): Promise<Gateway> => Gateway.start(options, serve);
