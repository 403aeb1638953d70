import { startPlatform } from './server';

export async function serve(preview: string) {
  const port = Number(process.env.PORT || 3000);
  const { url } = await startPlatform({ port, preview }).catch((error: NodeJS.ErrnoException) => {
    throw error.code === 'EADDRINUSE' ? new Error(`Port ${port} is taken. Name another one in PORT.`) : error;
  });
  console.log(`Zorbik runs at ${url} (as on an iPhone: ${url}/ios)`);
}
