/** The colours of a chart's parts, in this order. */
export const KovChartColors = {
  DEFAULT_COLORS: ['#4BAABC', '#2260AA', '#ab5c9b', '#00e5b8', '#ff8264', '#6f93b7', '#ffdeed', '#862b22'],
};
