/** The pages of a league's screen, in their order. */
export const SectionType = { Details: 'Details', LeaderBoardStandings: 'Leaderboard' } as const;
export type SectionType = (typeof SectionType)[keyof typeof SectionType];
