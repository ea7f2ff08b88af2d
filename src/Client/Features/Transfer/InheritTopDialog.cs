/*
 * Offers a move by the platform's account or by an id with a password, and picks the next step
 * from the mode that Setup was given. The platform button locks the screen, signs in through
 * SocialManager and comes back through FinishSignIn, which unlocks and branches: look for linked
 * data on arrival, otherwise remove the link or check the account before making one. Setup has to
 * come first, since it fills executeMode and platformViewMode, and RelreshView repeats it so that
 * the button follows a changed link.
 */
namespace Velmo;

/// <summary>The two ways to play on with another device: the platform's account, or an id with a password.</summary>
public sealed class InheritTopDialog : Common1ButtonDialog
{
    private const float LinkedTextY = 30, UnlinkedTextY = 4;

    [Part] private readonly CustomText platformButtonText = null!;
    [Part] private readonly SceneObject linkedMark = null!;
    private InheritMode executeMode;
    private PlatformViewMode platformViewMode;

    private enum PlatformViewMode
    {
        Register = 0,

        /// <summary>There is a link, and the button removes it.</summary>
        Unregister = 1,
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    public void Setup(InheritMode mode)
    {
        executeMode = mode;
        // The link is looked up in Setting mode alone. In Execute mode the && stops before asking,
        // so the button takes its unlinked look.
        bool isLinked = mode == InheritMode.Setting && UserDataManager.Instance.IsPlatformLinked();
        platformViewMode = isLinked ? PlatformViewMode.Unregister : PlatformViewMode.Register;
        linkedMark.SetActive(isLinked);
        RectTransform text = platformButtonText.RectTransform;
        text.AnchoredPosition = text.AnchoredPosition with { Y = isLinked ? LinkedTextY : UnlinkedTextY };
        platformButtonText.SetWordingText(isLinked ? "WORD_INHERIT_RELEASE_ANDROID" : "WORD_INHERIT_ANDROID");
    }

    public void OnClickInheritPlatform()
    {
        // Both locks are held in this dialog's name, and Release gives them back in the same name.
        // They stay on through a second sign-in, until FinishSignIn succeeds or ShowSignInNotice
        // lets go.
        Manager.ShowNetworkIndicatorScreen(this);
        Manager.DisableTapScreen(this);
        SocialManager social = SocialManager.Instance;

        // The proof of an earlier sign-in may have run out.
        if (social.Controller.IsLoginCompleted) social.GetSignature(isDone => FinishSignIn(isDone, SignInAnew));
        else social.Login(isDone => FinishSignIn(isDone, ShowSignInNotice));
    }

    public void OnClickInheritIdPass()
    {
        if (executeMode == InheritMode.Setting) Manager.Show2ButtonDialog<InheritInputPasswardDialog>();
        else Manager.Show2ButtonDialog<InheritIPassExecuteDialog>();
    }

    protected override void OnDestroyed() => Release();

    private void RelreshView() => Setup(executeMode);

    /// <summary>
    /// Follows a failed GetSignature. A failure in here leads to the notice and not back to this
    /// method, so there is no endless round of sign-ins.
    /// </summary>
    private void SignInAnew() => SocialManager.Instance.Logout(isOut =>
    {
        if (isOut) SocialManager.Instance.Login(isDone => FinishSignIn(isDone, ShowSignInNotice));
        else ShowSignInNotice();
    });

    private void FinishSignIn(bool isDone, Action onFailure)
    {
        // The answer can arrive after the dialog is gone. OnDestroyed has released the locks by
        // then, and no further dialog may open.
        if (!this.IsAlive()) return;
        if (!isDone)
        {
            onFailure();
            return;
        }

        Release();
        if (executeMode == InheritMode.Execute) FindLinkedData();
        else if (platformViewMode == PlatformViewMode.Unregister) AskToUnlink();
        else FindOtherLink();
    }

    private void Release()
    {
        // OnDestroyed can also run while the ScreenManager is gone, and then there is nothing to
        // give the locks back to.
        if (!ScreenManager.ExistsInstance) return;
        Manager.ReleaseNetworkIndicatorScreen(this);
        Manager.ReleaseTapScreen(this);
    }

    private void ShowSignInNotice()
    {
        Release();
        Manager.Show1ButtonDialog<Common1ButtonDialog>(
            "WORD_DATA_INHERIT", "MSG_PLATFORM_LOGIN_INDUCTION_ANDROID", "WORD_OK", null, DialogSize.Small, DisplayLayerType.Layer_Overlay);
    }

    private void AskToUnlink() => Manager.Show2ButtonDialog<Common2ButtonDialog>(
        "WORD_DATA_LINK_RELEASE", "MSG_DATA_LINK_RELEASE_CONFIRM", "WORD_RELEASE", "WORD_CANCEL",
        () => APIExecutor.Instance.Execute(new DeleteUserPlatformInheritAPI(), call =>
        {
            if (call.CurrentState != APIState.SuccessComplete) return;
            Manager.Show1ButtonDialog<Common1ButtonDialog>(
                "WORD_DATA_LINK_RELEASE", "MSG_DATA_LINK_RELEASE", "WORD_OK", RelreshView, DialogSize.Small, DisplayLayerType.Layer_Overlay);
        }),
        null, DialogSize.Small, DisplayLayerType.Layer_Overlay);

    /// <summary>The account may hold other data already, which a new link would leave without one.</summary>
    private void FindOtherLink() => APIExecutor.Instance.Execute(
        new GetPlatformGamedataAPI(),
        call =>
        {
            // A failure is an answer here: the status Unknown counts as a free account and leads
            // to New, while success means data was found and leads to Overwrite. After any other
            // failure no confirmation opens.
            bool isFree = call.HttpInfo.ResultInfo?.StatusCode == InheritFailures.Unknown;
            if (!isFree && call.CurrentState != APIState.SuccessComplete) return;
            Manager.Show2ButtonDialog<InheritConfirmDialog>(RelreshView)?.RegisterSetup(isFree ? InheritConfirmDialog.WriteMode.New : InheritConfirmDialog.WriteMode.Overwrite);
        },
        errorHandling: InheritFailures.Silent);

    private void FindLinkedData() => APIExecutor.Instance.Execute(
        new PostPlatformInheritAPI(isExecute: false),
        call =>
        {
            if (call.CurrentState != APIState.SuccessComplete) return;
            Manager.Show2ButtonDialog<InheritConfirmDialog>(RelreshView)?.InheritPlatformSetup(InheritConfirmDialog.WriteMode.Overwrite, call.Response!.afterUserGamedata);
        },
        errorDialogType: AfterErrorDetectionType.Ok, errorHandling: InheritFailures.Tell("MSG_DATA_LINK_NOT_FOUND"));
}
