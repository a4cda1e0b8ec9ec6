import { post } from '@platform/core/http';
import { type Envelope, failureTextOf } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

interface IssueReport {
  /** Id of the game that the report is about. */
  id: number | string;
  /** Number by which the help desk knows this type of game. */
  idType: number;
  gamename: string;
  mail: string;
  description: string;
}

/**
 * Sends the report to the help desk. Returns undefined if it was accepted, otherwise the reason.
 * The server can also refuse a report in a reply with HTTP status 200.
 */
export async function reportIssue(report: IssueReport): Promise<string | undefined> {
  const result = await post<Envelope>({
    url: `${baseUrl()}api/rab/reportIssue`,
    data: JSON.stringify(report),
    headers: { 'Content-Type': 'application/json; charset=utf-8' },
  });
  const isReportAccepted = result.success && result.body?.status?.success !== false;
  return isReportAccepted ? undefined : failureTextOf(result);
}
