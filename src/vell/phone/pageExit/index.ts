/** Only a browser's page goes away while its code still runs. */
export const watchPageExit = () => async () => undefined
