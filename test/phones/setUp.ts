// The application stays mounted from one test of a walk to the next.
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true';
