/*
 * Asks for a message to go with an item and hands it to OnSendMessage, with an empty text when the
 * player sends the item alone. Opening and closing are guarded by isOpen, and the buttons work
 * only between the two fades. Cancelling closes the dialog without calling the listener.
 */
namespace Velmo;

/// <summary>Lets the player say something with what they use.</summary>
public sealed class VirtualLiveItemMessageDialog : Component
{
    private const float FadeTime = 0.2f;

    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly CustomInputField inputField = null!;
    [Part] private readonly CustomButton cancelButton = null!, itemSendButton = null!, messageSendButton = null!;
    private bool isOpen;

    public Action<string>? OnSendMessage { get; set; }

    public void OpenDialog()
    {
        if (isOpen)
        {
            LogUtility.LogError("既に開いているDialogを開こうとしています.");
            return;
        }

        canvasGroup.SceneObject.SetActive(true);
        (isOpen, inputField.Content) = (true, "");
        // Input waits for the end of the fade, so a button cannot be pressed while the dialog is
        // still appearing.
        canvasGroup.FadeTo(1, FadeTime).OnFinish(() => canvasGroup.Interactable = true);
    }

    public void CloseDialog()
    {
        if (!isOpen)
        {
            LogUtility.LogError("開いていないDialogを閉じようとしています.");
            return;
        }

        // Input stops at once, so a second press cannot send again during the fade. isOpen falls
        // at its end, so OpenDialog is refused for those 0.2 seconds.
        canvasGroup.Interactable = false;
        canvasGroup.FadeTo(0, FadeTime).OnFinish(() =>
        {
            isOpen = false;
            canvasGroup.SceneObject.SetActive(false);
        });
    }

    public void OnNotSendMessage()
    {
        SendMessageItem("");
        CloseDialog();
    }

    public void OnSendInputMessage()
    {
        // Guards direct calls as well; the button itself is disabled by OnUpdate while the field
        // is empty.
        if (inputField.Content.Length == 0)
        {
            LogUtility.LogError("未入力でメッセージを送信することはできません.");
            return;
        }

        SendMessageItem(inputField.Content);
        CloseDialog();
    }

    public void SendMessageItem(string text) => OnSendMessage?.Invoke(text);

    protected override void OnFirstFrame()
    {
        (canvasGroup.Alpha, canvasGroup.Interactable) = (0, false);
        inputField.CharacterLimit = VisitorText.LongestLine;
        cancelButton.OnClick.Replace(CloseDialog);
        itemSendButton.OnClick.Replace(OnNotSendMessage);
        messageSendButton.OnClick.Replace(OnSendInputMessage);
    }

    protected override void OnUpdate() => messageSendButton.Interactable = inputField.Content.Length > 0;
}
