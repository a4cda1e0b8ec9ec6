import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Text } from '@kyc/base/ui/Text';
import type { Category } from '@kyc/engine/documents';
import { useKycState, useLandingConfig } from '@kyc/engine/kycState';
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

/** Properties that the landing screen passes to each card. */
export interface CardProps {
  optional: boolean;
  kycStatus: KYCStatus;
  expandedComponent: OpenCard;
  setExpandedComponent: (card: OpenCard) => void;
  /**
   * Mandatory documents on which the user's name differs from the one on the other documents. Their
   * cards show the name in red. While there are any, accepted documents (status "validated") show
   * no error text.
   */
  mandatoryCrossDocErrorList: readonly DocumentType[];
  flow: WorkflowType;
  /** Why this document was refused when all were submitted together. Otherwise empty. */
  externalError: string;
}

/**
 * Returns the document that the user has submitted for a card. Pass the same `isOwn` on every
 * render.
 */
export function useSentDocument(
  isOwn: (document: UserDocument) => boolean,
  externalError: string,
): SentDocument {
  const documents = useKycState().workflow?.workflowDetails.userDocuments;
  const config = useLandingConfig();
  const latest = useRef(NOTHING_SENT);
  return useMemo(() => {
    latest.current = documentStateOf(
      latest.current,
      documents?.filter(isOwn) ?? [],
      externalError,
      config,
    );
    return latest.current;
  }, [documents, externalError, isOwn, config]);
}

interface DocumentCardProps extends Omit<CardProps, 'expandedComponent' | 'setExpandedComponent'> {
  sent: SentDocument;
  title: string;
  iconUri: string;
  /** Renders the details of the document. If there is an `errorText`, it is shown with them. */
  renderDetails: (marks: { nameError: boolean; errorText?: string }) => ReactNode;
  ownTypes: readonly DocumentType[];
  /** The view in which a name that differs from the other documents is marked. */
  marksNameWhen: 'again' | 'verified';
  messages: InProgressMessages;
  verifyInfoText?: string;
  /** Whether another document must be verified first. Only applies to sequential workflows. */
  isLocked: boolean;
  /** Additional properties in the view "toSend". */
  toSend: Partial<AccordionProps>;
  /** Additional properties in the view "again". */
  again: Partial<AccordionProps>;
  /** Selection of the document to submit, shown at the bottom of an open card. */
  choice?: ReactNode;
}

/** Card of a document on the landing screen. `chooseView` selects one of four views. */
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
  isLocked: needsOtherDocumentFirst,
  toSend,
  again,
  choice,
}: DocumentCardProps) {
  const { view, hasError } = chooseView({
    ...sent,
    refusal: externalError,
    kycStatus,
    hasNameMismatch: mandatoryCrossDocErrorList.length > 0,
  });
  const isSequential = flow === SEQUENTIAL_FLOW;
  const isLocked = isSequential && needsOtherDocumentFirst;
  const nameError =
    view === marksNameWhen && ownTypes.some((type) => mandatoryCrossDocErrorList.includes(type));
  const commonProps = { title, iconUri, infoText: optional ? 'Optional' : undefined };
  // A document that was never submitted has no error text of its own.
  const errorText = sent.errorText || externalError;
  // While the user selects the next document, hide the error of the previous one.
  const showsError = hasError && !choice;
  const readOnlyProps = { ...commonProps, hideButton: true, showExternalComponent: true };

  switch (view) {
    case 'toSend':
      return (
        <View style={isLocked && styles.faded}>
          <Accordion
            {...commonProps}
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
          {...commonProps}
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
      // In a parallel workflow, the title of the screen shows that all documents are in review. So
      // the card only shows that a single document is still being processed.
      const showsStatus = isSequential || PROCESSING_STATUSES.includes(sent.status);
      return (
        <Accordion
          {...readOnlyProps}
          externalComponent={
            <>
              {renderDetails({ nameError: false })}
              {showsStatus && <WaitingLine status={sent.status} texts={messages} />}
            </>
          }
          tagComponent={showsStatus ? <InProgressTagComponent /> : undefined}
        />
      );
    }
    case 'verified': {
      const isSubmitted = kycStatus === KYCStatus.IN_PROGRESS || kycStatus === KYCStatus.COMPLETED;
      if (isSequential || isSubmitted) {
        return (
          <Accordion
            {...readOnlyProps}
            externalComponent={renderDetails({ nameError: nameError && isSequential })}
            infoText={isSequential ? undefined : commonProps.infoText}
            tagComponent={isSequential ? <VerifiedTagComponent /> : undefined}
          />
        );
      }
      return (
        <>
          <View style={styles.faded}>
            <Accordion {...readOnlyProps} externalComponent={renderDetails({ nameError })} />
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

const PROCESSING_STATUSES = [DocumentStatus.JUST_SUBMITTED, DocumentStatus.SUBMITTED];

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

/** Tells the user whose name the document must show. */
export function OwnerLine({ text, userName = '' }: { text: string; userName?: string }) {
  const { primaryText } = useTheme().colors;
  const { icons } = useLandingConfig().main_screen;
  return (
    <MessageComponent
      containerStyle={[styles.line, styles.neutral]}
      iconUri={icons.infoIcon}
      // biome-ignore lint/suspicious/noTemplateCurlyInString: placeholder in the configured text.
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
