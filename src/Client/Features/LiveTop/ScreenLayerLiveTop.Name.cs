/*
 * Shows the player's name in an input field and sends an edited one to the server. OnEndEditName
 * trims and checks the text, then either restores the stored name or passes the new one to
 * SendName. While InitName's subscription lasts, each update of the user information writes the
 * stored name back into the field.
 */
namespace Velmo;

/// <summary>The player's name, which can be changed where it stands.</summary>
public sealed partial class ScreenLayerLiveTop
{
    [Part] private readonly CustomInputField nameField = null!;
    [Part] private readonly Text label = null!;
    [Part] private readonly RectTransform pencil = null!;

    private static string StoredName => UserDataManager.Instance.information?.userGamedata?.name ?? "";

    public void OnEndEditName(string name)
    {
        // Trimmed first, so that mere spaces count as empty and added ones as no change.
        name = name.Trim();
        if (name == StoredName || !CheckName(name)) ShowName();
        else SendName(name);
    }

    /// <summary>It follows the last letter.</summary>
    public void PlacePencil(string _)
    {
        float room = nameField.RectTransform.Size.X - pencil.Size.X;
        // With a room of 300, a text 100 wide puts the pencil at 136, and one 290 wide stops it at
        // 300, inside the field.
        pencil.AnchoredPosition = new Vector2(MathF.Min(label.PreferredWidth + 36, room), 0);
    }

    private static bool CheckName(string name)
    {
        if (name.Length > 0) return UserNameChecker.Check(name);
        Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_ERROR_NAME_INPUT_MIN", "WORD_OK");
        return false;
    }

    private void InitName()
    {
        ShowName();
        UserDataManager.Instance.OnUpdateUserInformation += ShowName;
    }

    /// <summary>
    /// UserDataManager would otherwise go on holding this screen and calling it.
    /// </summary>
    private void ForgetName() => UserDataManager.Instance.OnUpdateUserInformation -= ShowName;

    private void ShowName(UserInformation? _ = null)
    {
        nameField.Content = StoredName;
        PlacePencil(StoredName);
    }

    private void SendName(string name)
    {
        // Taps stay blocked until the callback, which frees them without looking at the outcome.
        Manager.DisableTapScreen(this);
        APIExecutor.Instance.Execute(
            new PatchUserNameAPI(new UserNameAPIRequest(name)),
            _ => Manager.EnableTapScreen(this), afterInterruptionType: AfterInterruptionType.Restart);
    }
}
