/** The port of the host's web server, unless the environment names another. */
export const hostPort = 4410;
