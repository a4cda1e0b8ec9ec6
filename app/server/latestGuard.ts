/**
 * For calls whose answers may overtake each other. Each call takes a ticket when it starts; what it
 * brings counts unless a later call has brought something before. A failure brings nothing.
 */
export function createLatestGuard(): () => (hasAnswer: boolean) => boolean {
  let asked = 0;
  let answered = 0;
  return () => {
    asked += 1;
    const ticket = asked;
    return (hasAnswer) => {
      const isNewest = ticket > answered;
      if (isNewest && hasAnswer) {
        answered = ticket;
      }
      return isNewest;
    };
  };
}
