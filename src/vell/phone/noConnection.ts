/** What the user reads where the network has let something down. */
export const NO_CONNECTION = '网络拥堵，请检查网络连接'
