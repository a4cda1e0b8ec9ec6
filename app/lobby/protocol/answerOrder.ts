/**
 * For calls whose answers may overtake each other. Each call takes a ticket when it starts; its
 * answer counts only while no later call has been answered.
 */
export function createAnswerOrder(): () => () => boolean {
  let asked = 0;
  let answered = 0;
  return () => {
    asked += 1;
    const ticket = asked;
    return () => {
      answered = Math.max(answered, ticket);
      return answered === ticket;
    };
  };
}
