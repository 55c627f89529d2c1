import { startServer } from '@/dev-server/server';

/** The stand-in server alone. */
void startServer({ port: Number(process.env.PORT) });
