import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Text } from '@kyc/base/ui/Text';
import { useCheck, useLandingConfig } from '@kyc/engine/check';
import type { Category } from '@kyc/engine/documents';
import type { UserDocument, WorkflowType } from '@kyc/engine/types';
import { Accordion, type AccordionProps } from '@kyc/engine/ui/Accordion';
import {
  FailedTagComponent,
  InProgressTagComponent,
  MessageComponent,
  VerifiedTagComponent,
} from '@kyc/engine/ui/cardParts';
import type { InProgressMessages } from '@kyc/engine/uiConfig';
import {
  DocumentStatus,
  type DocumentType,
  KYCStatus,
  SEQUENTIAL_FLOW,
} from '@kyc/engine/vocabulary';
import { type ReactNode, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { chooseView, documentStateOf, NOTHING_SENT, type SentDocument } from './cardState';

export type OpenCard = Category | 'none';

/** What the landing screen tells each of its cards. */
export interface CardProps {
  optional: boolean;
  kycStatus: KYCStatus;
  expandedComponent: OpenCard;
  setExpandedComponent: (card: OpenCard) => void;
  /** Documents that must be there and whose name differs from that on the others. */
  mandatoryCrossDocErrorList: readonly DocumentType[];
  flow: WorkflowType;
  /** Why the check of all documents together has refused this one. */
  externalError: string;
}

/** `isOwn` is the same function at every draw. */
export function useSentDocument(
  isOwn: (document: UserDocument) => boolean,
  externalError: string,
): SentDocument {
  const documents = useCheck().workflow?.workflowDetails.userDocuments;
  const config = useLandingConfig();
  const last = useRef(NOTHING_SENT);
  return useMemo(() => {
    last.current = documentStateOf(
      last.current,
      documents?.filter(isOwn) ?? [],
      externalError,
      config,
    );
    return last.current;
  }, [documents, externalError, isOwn, config]);
}

interface DocumentCardProps extends Omit<CardProps, 'expandedComponent' | 'setExpandedComponent'> {
  sent: SentDocument;
  title: string;
  iconUri: string;
  /** What the document says; with an error of its own where that stands among the details. */
  renderDetails: (marks: { nameError: boolean; errorText?: string }) => ReactNode;
  ownTypes: readonly DocumentType[];
  /** In which view a name is marked that differs from that on the others. */
  marksNameWhen: 'again' | 'verified';
  messages: InProgressMessages;
  verifyInfoText?: string;
  /** Another document must be verified first. */
  isLocked: boolean;
  toSend: Partial<AccordionProps>;
  again: Partial<AccordionProps>;
  /** Below the title, or the details where there are some. */
  choice?: ReactNode;
}

/** One document on the landing screen, in the state that it is in. */
export function DocumentCard({
  optional,
  kycStatus,
  mandatoryCrossDocErrorList,
  flow,
  externalError,
  sent,
  title,
  iconUri,
  renderDetails,
  ownTypes,
  marksNameWhen,
  messages,
  verifyInfoText,
  isLocked: isWaiting,
  toSend,
  again,
  choice,
}: DocumentCardProps) {
  const { view, hasError } = chooseView({
    ...sent,
    refusal: externalError,
    kycStatus,
    hasOtherName: mandatoryCrossDocErrorList.length > 0,
  });
  const isSequential = flow === SEQUENTIAL_FLOW;
  const isLocked = isSequential && isWaiting;
  const nameError =
    view === marksNameWhen && ownTypes.some((type) => mandatoryCrossDocErrorList.includes(type));
  const head = { title, iconUri, infoText: optional ? 'Optional' : undefined };
  // A document that is missing says nothing itself.
  const errorText = sent.errorText || externalError;
  // An open card is about what to send next.
  const showsError = hasError && !choice;
  const checking = { ...head, hideButton: true, showExternalComponent: true };

  switch (view) {
    case 'toSend':
      return (
        <View style={isLocked && styles.faded}>
          <Accordion
            {...head}
            externalComponent={choice}
            showExternalComponent={choice !== undefined}
            {...toSend}
            buttonDisabled={isLocked || toSend.buttonDisabled}
          />
        </View>
      );
    case 'again':
      return (
        <Accordion
          {...head}
          buttonVariant={hasError ? 'secondaryButton' : 'tertiaryButton'}
          {...again}
          buttonDisabled={isLocked || again.buttonDisabled}
          error={showsError}
          externalComponent={
            <>
              {renderDetails({
                nameError,
                errorText: showsError && !isSequential ? errorText : undefined,
              })}
              {showsError && isSequential && <ErrorLine text={errorText} />}
              {choice}
            </>
          }
          showExternalComponent
          tagComponent={showsError && isSequential ? <FailedTagComponent /> : undefined}
        />
      );
    case 'checking': {
      // Where all are handed in together, only the page's title tells of it, and not before that.
      const tellsState = isSequential || JUST_SENT.includes(sent.status);
      return (
        <Accordion
          {...checking}
          externalComponent={
            <>
              {renderDetails({ nameError: false })}
              {tellsState && <WaitingLine status={sent.status} texts={messages} />}
            </>
          }
          tagComponent={tellsState ? <InProgressTagComponent /> : undefined}
        />
      );
    }
    case 'verified': {
      const isOver = kycStatus === KYCStatus.IN_PROGRESS || kycStatus === KYCStatus.COMPLETED;
      if (isSequential || isOver) {
        return (
          <Accordion
            {...checking}
            externalComponent={renderDetails({ nameError: nameError && isSequential })}
            infoText={isSequential ? undefined : head.infoText}
            tagComponent={isSequential ? <VerifiedTagComponent /> : undefined}
          />
        );
      }
      return (
        <>
          <View style={styles.faded}>
            <Accordion {...checking} externalComponent={renderDetails({ nameError })} />
          </View>
          <Text color="primary" style={styles.info} variant="h4Regular">
            {verifyInfoText}
          </Text>
        </>
      );
    }
  }
}

function ErrorLine({ text }: { text: string }) {
  const { errorRed } = useTheme().colors;
  const { icons } = useLandingConfig().main_screen;
  return (
    <MessageComponent
      containerStyle={[styles.line, styles.error]}
      iconUri={icons.errorTriangle}
      message={text}
      textStyle={{ color: errorRed }}
    />
  );
}

const JUST_SENT = [DocumentStatus.JUST_SUBMITTED, DocumentStatus.SUBMITTED];

const WAITING_TEXTS: Partial<Record<DocumentStatus, keyof InProgressMessages>> = {
  [DocumentStatus.JUST_SUBMITTED]: 'manualInProgressMessage',
  [DocumentStatus.SUBMITTED]: 'manualInProgressMessage',
  [DocumentStatus.MANUAL_REVIEW]: 'manualInProgressMessage',
  [DocumentStatus.ON_HOLD]: 'onHoldInProgressMessage',
  [DocumentStatus.PENDING_CROSS_DOC_MATCH]: 'pendingCrossDocInProgressMessage',
};

function WaitingLine({ status, texts }: { status: DocumentStatus; texts: InProgressMessages }) {
  const { icons } = useLandingConfig().main_screen;
  const text = WAITING_TEXTS[status];
  return (
    <MessageComponent
      containerStyle={styles.line}
      iconUri={icons.warningExclamation}
      message={text ? texts[text] : ''}
    />
  );
}

/** Whose document it must be. */
export function OwnerLine({ text, userName = '' }: { text: string; userName?: string }) {
  const { primaryText } = useTheme().colors;
  const { icons } = useLandingConfig().main_screen;
  return (
    <MessageComponent
      containerStyle={[styles.line, styles.neutral]}
      iconUri={icons.infoIcon}
      // biome-ignore lint/suspicious/noTemplateCurlyInString: it stands so in the text.
      message={text.replace('${userName}', () => userName)}
      textStyle={{ color: primaryText }}
    />
  );
}

const styles = StyleSheet.create({
  faded: { opacity: 0.5 },
  info: { marginTop: responsivePX(4) },
  line: { marginTop: responsivePX(8) },
  error: { backgroundColor: 'rgba(248, 100, 28, 0.1)' },
  neutral: { backgroundColor: 'rgba(208, 217, 231, 0.2)' },
});
