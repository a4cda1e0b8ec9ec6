/*
 * Builds the landing screen from the workflow that useWorkflow supplies and from the UI
 * configuration. The workflow's documents and its lists of mandatory and optional documents are
 * reduced to one overall status, and the title, subtitle, guidelines, cards and footer depend on
 * it. The cards share one state that names the open card, and a change of it scrolls to the
 * position recorded when that card was laid out. Errors of a joint submission come back through
 * verifyErrors and reach the title, the card concerned and the submit button.
 */
import { onAppState } from '@device/phone/appState';
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { TextVariant } from '@kyc/base/theme/theme';
import { Icon } from '@kyc/base/ui/Icon';
import { RootContainer } from '@kyc/base/ui/layout';
import { Loader } from '@kyc/base/ui/loaders';
import { Text } from '@kyc/base/ui/Text';
import type { Category } from '@kyc/engine/documents';
import { useKycState, useLandingConfig } from '@kyc/engine/kycState';
import { SCREENS } from '@kyc/engine/screens';
import type { MainScreenParams } from '@kyc/engine/sdkNavigation';
import {
  checkKycStatus,
  getInProgressSubtitleText,
  getListOfMandatoryCrossDocError,
  getMandatoryDocumentList,
  getNumberOfUserDocuments,
  getNumerOfValidatedDocs,
  getOptionalDocumentList,
  getTitleAndStyle,
  type RequiredDocuments,
  type UserDocuments,
} from '@kyc/engine/statusRules';
import { BulletPointComponent } from '@kyc/engine/ui/BulletPointComponent';
import { MessageComponent } from '@kyc/engine/ui/cardParts';
import type { LandingConfig, MainScreenConfig } from '@kyc/engine/uiConfig';
import { useScreenName } from '@kyc/engine/useScreenName';
import { KYCStatus, PARALLEL_FLOW, SEQUENTIAL_FLOW } from '@kyc/engine/vocabulary';
import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ExitDialog } from '../ui/ExitDialog';
import { AddressErrorDialog } from './AddressErrorDialog';
import { AddressProofComponent } from './AddressProofComponent';
import { BankAccountComponent } from './BankAccountComponent';
import type { CardProps, OpenCard } from './DocumentCard';
import { Footer } from './Footer';
import { PanComponent } from './PanComponent';
import { trackWithDocuments } from './trackWithDocuments';
import { useExit } from './useExit';
import { useWorkflow } from './useWorkflow';
import { VerifyButton } from './VerifyButton';
import { hasErrors } from './verifyErrors';

/**
 * The keys are the names by which the configuration lists the cards. Because the type is a Record
 * over Category, a new category doesn't compile until it has a card here. The optional
 * triggerOpenModal is part of the common type so that the screen can pass the same props to
 * whichever card it renders.
 */
const CARDS: Readonly<Record<Category, ComponentType<CardProps & { triggerOpenModal?: boolean }>>> =
  {
    poa: AddressProofComponent,
    poi: PanComponent,
    bank: BankAccountComponent,
  };

/**
 * The configured list may contain names that aren't cards, and these are skipped. Object.hasOwn
 * ignores inherited keys, so a name such as "toString" is not mistaken for a card, as it would be
 * with the `in` operator.
 */
const isCard = (name: string): name is Category => Object.hasOwn(CARDS, name);

/**
 * Landing screen of parallel and sequential workflows. Shows the status of the whole identity
 * check, a card for each document, and in parallel workflows the button that submits all documents
 * together.
 */
export function MainScreen({
  route: { params },
}: {
  /**
   * The screen can be opened without parameters, so every read of params has to allow for
   * undefined.
   */
  route: { params?: Partial<MainScreenParams> };
}) {
  const isInFront = useIsFocused();
  useScreenName(SCREENS.MAIN_SCREEN, isInFront);
  const { icons } = useTheme();
  const insets = useContext(SafeAreaInsetsContext);
  const [expandedCard, setExpandedCard] = useState<OpenCard>('none');
  const { workflow, fetching, verifyErrors, reload, refresh, verify } = useWorkflow(() =>
    setExpandedCard('none'),
  );
  const config = useLandingConfig();
  const landing = config.main_screen;
  // Until there is a workflow, these defaults give the hooks and status rules below a parallel
  // workflow without documents. They replace undefined only, not null.
  const {
    workflowType = PARALLEL_FLOW,
    mandatoryDocuments: mandatory = [],
    optionalDocuments: optional = [],
  } = workflow?.workflowConfigDetails.workflowConfigDetails ?? {};
  const documents = workflow?.workflowDetails.userDocuments ?? [];
  const kycStatus = checkKycStatus(mandatory, documents, landing);
  // Used in two ways: both lists go into the tracking events, and the mandatory list decides
  // whether a card is marked as optional.
  const categories = {
    mandatoryDocuments: getMandatoryDocumentList(mandatory),
    optionalDocuments: getOptionalDocumentList(optional),
  };
  // Any type other than the sequential one counts as parallel here, whereas hasUnfinished requires
  // exactly PARALLEL_FLOW.
  const isParallel = workflowType !== SEQUENTIAL_FLOW;
  // True if leaving would interrupt a started but unsubmitted check. For example, one uploaded
  // document with an overall status of VALIDATED_ALL gives true, while no documents, or the status
  // IN_PROGRESS after submission, gives false.
  const hasUnfinished =
    workflowType === PARALLEL_FLOW &&
    workflow !== undefined &&
    getNumberOfUserDocuments(workflow) > 0 &&
    kycStatus !== KYCStatus.COMPLETED &&
    kycStatus !== KYCStatus.IN_PROGRESS;
  const exit = useExit(hasUnfinished);

  const { reloadMainScreen } = useKycState();
  // An effect event calls the latest function without being a dependency. With `reload` itself in
  // the dependency list, the effect below would run again whenever a render produced a new
  // function.
  const reloadWorkflow = useEffectEvent(reload);
  const trackView = useEffectEvent(() =>
    trackWithDocuments('KYC_LANDING_SCREEN_LOADED', { kycStatus, expandedCard, ...categories }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies(reloadMainScreen): changes whenever `navigateToMainScreen` is called.
  useEffect(() => {
    // The parameter keeps its value between visits, so it alone can't start a second reload. The
    // change of reloadMainScreen runs the effect again, and this check then decides whether to
    // load.
    if (params?.reload) {
      void reloadWorkflow();
    }
  }, [params?.reload, reloadMainScreen]);
  // Documents may have been decided while the user was in another app.
  const refreshWorkflow = useEffectEvent(refresh);
  // Listens only while the screen is in front. The result of onAppState is returned as the
  // effect's cleanup, which React runs when the screen loses focus or unmounts.
  useEffect(() => {
    if (isInFront) {
      return onAppState((state) => {
        if (state === 'active') {
          void refreshWorkflow();
        }
      });
    }
  }, [isInFront]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: sent at every visit and whenever the documents change.
  useEffect(() => trackView(), [params?.reload, reloadMainScreen, workflow?.workflowDetails]);

  const scroller = useRef<ScrollView>(null);
  // Vertical offset of each card, kept in a ref because a new layout must not cause another
  // render.
  const positions = useRef<Partial<Record<OpenCard, number>>>({});
  // Only card names are ever stored in positions, so 'none' falls back to 0 and closing a card
  // scrolls to the top. The effect also runs after the first render, when expandedCard is 'none',
  // so the event is sent then too.
  useEffect(() => {
    scroller.current?.scrollTo({ y: positions.current[expandedCard] ?? 0, animated: true });
    if (expandedCard === 'none') {
      trackWithDocuments('COLLAPSE_CARD_LOADED');
    }
  }, [expandedCard]);

  // This return has to stay below all hooks, because React requires the same hooks in the same
  // order at each render.
  if (!workflow) {
    // The user has just signed out.
    return null;
  }
  // The errors of the joint submission are passed as well, since the title can depend on them and
  // not just on the status.
  const { title, color } = getTitleAndStyle(kycStatus, workflowType, verifyErrors, landing);
  return (
    <RootContainer style={{ paddingTop: insets?.top, paddingBottom: insets?.bottom }}>
      <KeyboardAvoidingView behavior="padding" style={styles.filling}>
        <ScrollView
          ref={scroller}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          <Icon
            accessibilityLabel="Back"
            hitSlopValue={12}
            onPress={() => {
              // The icon doesn't navigate by itself. It asks the same exit object that ExitDialog
              // receives and that the loader uses when it is closed.
              trackWithDocuments('BACK_BUTTON_CLICKED', { screen: 'mainScreen' });
              exit.request();
            }}
            src={icons.back}
            style={styles.back}
            variant="s"
          />
          <Image source={{ uri: landing.icons.mainIcon }} style={styles.picture} />
          <Text accessibilityRole="header" color={color} style={styles.title} variant="h1Bold">
            {title}
          </Text>
          {kycStatus !== KYCStatus.COMPLETED && (
            <Text color="secondaryText" style={styles.centred} variant="h4Medium">
              {landing.subTitle}
            </Text>
          )}
          {isParallel && kycStatus === KYCStatus.IN_PROGRESS && (
            <MessageComponent
              containerStyle={styles.band}
              iconUri={landing.icons.inProgressIcon}
              message={getInProgressSubtitleText(mandatory, documents, landing) ?? ''}
              textVariant="h4Regular"
            />
          )}
          {isParallel && (
            <NameMismatch documents={documents} mandatory={mandatory} texts={landing} />
          )}
          <View style={styles.space} />
          {landing.showComponents.filter(isCard).map((name) => {
            // JSX treats only a capitalised name or a member expression as a component, so the
            // looked-up card needs this variable. The cards appear in the configured order, and
            // since the name is also the React key, it may occur only once in the list.
            const Card = CARDS[name];
            return (
              <View
                key={name}
                style={styles.card}
                onLayout={({ nativeEvent }) => {
                  // The offset is relative to the parent. It can be given to scrollTo unchanged
                  // because this View is a direct child of the scrolled content; inside another
                  // wrapper the offset would be measured from that wrapper.
                  positions.current[name] = nativeEvent.layout.y;
                }}
              >
                <Card
                  expandedComponent={expandedCard}
                  externalError={verifyErrors[name]}
                  flow={workflowType}
                  kycStatus={kycStatus}
                  mandatoryCrossDocErrorList={getListOfMandatoryCrossDocError(
                    mandatory,
                    documents,
                    landing,
                  )}
                  optional={!categories.mandatoryDocuments.includes(name)}
                  setExpandedComponent={setExpandedCard}
                  triggerOpenModal={params?.triggerPanOpenModal}
                />
              </View>
            );
          })}
          {kycStatus !== KYCStatus.COMPLETED && <Guidelines config={config} />}
        </ScrollView>
        {fetching === 'failed' && (
          <Footer
            errorText="We could not load your documents."
            onPress={reload}
            title="Try again"
          />
        )}
        {fetching !== 'failed' && isParallel && (
          <VerifyButton
            details={categories}
            hasErrors={hasErrors(verifyErrors)}
            kycStatus={kycStatus}
            onPress={verify}
            title={landing.footer.primaryCTA}
          />
        )}
      </KeyboardAvoidingView>
      <ExitDialog exit={exit} texts={config.exitModalConfig} />
      <AddressErrorDialog isInFront={isInFront} landing={landing} />
      {/* The loader is a window above all screens, so hide it while another screen is in front. */}
      {isInFront && fetching === 'running' && <Loader onClose={exit.request} style={styles.veil} />}
    </RootContainer>
  );
}

interface NameMismatchProps {
  mandatory: RequiredDocuments;
  documents: UserDocuments;
  texts: MainScreenConfig;
}

/** One message for all documents, shown if different names are the only problem of each of them. */
function NameMismatch({ mandatory, documents, texts }: NameMismatchProps) {
  const types = getListOfMandatoryCrossDocError(mandatory, documents, texts);
  const validated = getNumerOfValidatedDocs(mandatory, documents);
  // All three counts must agree. Two documents, both validated and both with a different name,
  // give 2, 2 and 2, and the message appears. With a third document that isn't validated, the last
  // comparison is 2 against 3 and nothing is shown. The test for 0 keeps the message away before
  // anything is submitted.
  if (types.length === 0 || types.length !== validated || validated !== documents.length) {
    return null;
  }
  // Two types give "A and B", three give "A and B and C". The joined names replace each `{}` of
  // the message through a function, because in a plain replacement string characters such as `$&`
  // would have a special meaning.
  const names = types.map((type) => texts.documentText[type]).join(' and ');
  return (
    <View style={styles.names}>
      <Icon src={{ uri: texts.icons.errorExclamation }} variant="xs" />
      <Text color="errorRed" role="alert" style={styles.shrinking} variant="h4Medium">
        {texts.crossDocNameMessage.replaceAll('{}', () => names)}
      </Text>
    </View>
  );
}

function Guidelines({ config }: { config: LandingConfig }) {
  const { guideLinesHeading, guideLines, guideLinesBulletPointIcon } =
    config.main_screen.kycGuideLines;
  // The sizes are optional in the configuration, at each level of nesting. The casts below only
  // inform the compiler; a configured name reaches the text component unchanged.
  const { headingSize = 'h3Bold', pointsSize = 'h4Regular' } =
    config.componentConfigs?.kycGuideLines?.style ?? {};
  // Each guideline serves as its own key, so the configured texts must differ from each other.
  return (
    <View style={styles.guidelines}>
      <Text accessibilityRole="header" variant={headingSize as TextVariant}>
        {guideLinesHeading}
      </Text>
      {guideLines.map((guideline) => (
        <BulletPointComponent
          key={guideline}
          bulletPoint={guideline}
          icon={<Image source={{ uri: guideLinesBulletPointIcon }} style={styles.bullet} />}
          textVariant={pointsSize as TextVariant}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  content: { padding: responsivePX(16), paddingBottom: responsivePX(24) },
  back: { alignSelf: 'flex-start' },
  picture: {
    alignSelf: 'center',
    width: responsivePX(164),
    height: responsivePX(164),
    // Compensates for the empty margin of the image.
    marginTop: -responsivePX(24),
  },
  title: { fontSize: 20, textAlign: 'center' },
  centred: { textAlign: 'center' },
  band: { marginTop: responsivePX(12) },
  names: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: responsivePX(8),
    marginTop: responsivePX(12),
  },
  shrinking: { flexShrink: 1 },
  space: { height: responsivePX(16) },
  card: { marginBottom: responsivePX(10) },
  guidelines: { gap: responsivePX(8), marginTop: responsivePX(6) },
  bullet: { width: responsivePX(4.5), height: responsivePX(6) },
  // The documents remain visible while they are loading.
  veil: { backgroundColor: 'transparent' },
});
