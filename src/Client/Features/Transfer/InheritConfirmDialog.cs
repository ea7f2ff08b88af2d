namespace Velmo;

/// <summary>Shows whose data are about to move, and carries the move out. How it ended is told once, whatever was tried in between.</summary>
public sealed class InheritConfirmDialog : Common2ButtonDialog
{
    private const float Width = 1120, OverwriteHeight = 720, NewHeight = 650;

    [Part] private readonly CustomText descriptionText = null!;
    [Part] private readonly CustomText warningText = null!;
    [Part] private readonly CustomText playerNameText = null!;
    [Part] private readonly CustomText rankText = null!;
    private Action execute = null!;

    public enum WriteMode
    {
        New = 0,

        /// <summary>Other data lose their place.</summary>
        Overwrite = 1,
    }

    /// <summary>Links this player to the platform's account.</summary>
    public void RegisterSetup(WriteMode writeMode)
    {
        Show(
            writeMode, writeMode == WriteMode.New ? "MSG_CONFIRM_DATA_LINK" : "MSG_CONFIRM_OVERWRITE_DATA_LINK_ANDROID",
            "MSG_DATA_LINK_WARNING_OVERWRITE", UserDataManager.Instance.information?.userGamedata);
        execute = () => Execute(new PutUserPlatformInheritAPI(), AfterErrorDetectionType.RetryCancel, static _ => true);
    }

    /// <summary>Takes over the player who is linked to the platform's account.</summary>
    public void InheritPlatformSetup(WriteMode writeMode, UserGamedata? player)
    {
        ShowArriving(writeMode, player);
        execute = () => Execute(new PostPlatformInheritAPI(isExecute: true), AfterErrorDetectionType.RetryCancel, PlaysHere);
    }

    /// <summary>Takes over the player whose id and password were typed.</summary>
    public void InheritIDPassSetup(string inheritId, string password, UserGamedata? player)
    {
        ShowArriving(WriteMode.Overwrite, player);
        execute = () => Execute(new PostUserInheritAPI(inheritId, password, isExecute: true), AfterErrorDetectionType.Ok, PlaysHere);
    }

    public override void OnClickOK() => execute();

    /// <summary>The server has done its part. The account must also have found its place on this device.</summary>
    private static bool PlaysHere(PlatformInheritResponse response) => UserAccountManager.Instance.Data.Credential == response.credential;

    private void ShowArriving(WriteMode writeMode, UserGamedata? player) => Show(
        writeMode, writeMode == WriteMode.New ? "MSG_INHERIT_CONFIRM" : "MSG_INHERIT_OVERWRITE_CONFIRM", "MSG_INHERIT_OVERWRITE_WARNING", player);

    private void Show(WriteMode writeMode, string description, string warning, UserGamedata? player)
    {
        bool isOverwrite = writeMode == WriteMode.Overwrite;
        ChangeWindowSize(Width, isOverwrite ? OverwriteHeight : NewHeight, 0, 0);
        descriptionText.SetWordingText(description);
        warningText.SetWordingText(warning);
        warningText.SceneObject.SetActive(isOverwrite);
        playerNameText.Content = player?.name ?? "";
        rankText.Content = $"{WordingManager.Get("WORD_RANK")}{player?.rank}";
    }

    private void Execute<TRequest, TResponse>(IAPICaller<TRequest, TResponse> caller, AfterErrorDetectionType errorType, Predicate<TResponse> isDone)
        where TRequest : class where TResponse : class =>
        APIExecutor.Instance.Execute(
            caller,
            call =>
            {
                if (call.CurrentState == APIState.SuccessComplete) ShowResult(isDone(call.Response!));
            },
            () => ShowResult(false), errorType);

    private void ShowResult(bool isDone) => ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_DATA_LINK_RESULT", isDone ? "MSG_DATA_LINK_OK" : "MSG_DATA_LINK_NG", "WORD_OK", base.OnClickOK, DialogSize.Small,
        DisplayLayerType.Layer_Overlay);
}
