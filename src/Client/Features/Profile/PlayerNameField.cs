namespace Velmo;

/// <summary>The player's name, which can be changed where it stands.</summary>
public sealed class PlayerNameField : Component
{
    [Part] private readonly PencilField nameField = null!;

    /// <summary>Who tells of new names, while it listens.</summary>
    private UserDataManager? source;
    private bool isForeign;

    private static string StoredName => UserDataManager.Instance.information?.userGamedata?.name ?? "";

    public string Content => nameField.Content;

    public void OnEndEditName(string name)
    {
        name = name.Trim();
        if (name == StoredName || !CheckName(name)) ShowName();
        else SendName(name);
    }

    public void EndEdit() => nameField.EndEdit();

    /// <summary>The name of somebody else, as it is.</summary>
    public void ShowForeign(string name)
    {
        isForeign = true;
        nameField.IsWritable = false;
        StopListening();
        nameField.Content = name;
    }

    protected override void OnEnabled()
    {
        if (isForeign) return;
        ShowName();
        source = UserDataManager.Instance;
        source.OnUpdateUserInformation += ShowName;
    }

    protected override void OnDisabled() => StopListening();

    private static bool CheckName(string name)
    {
        if (name.Length > 0) return UserNameChecker.Check(name);
        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_ERROR_NAME_INPUT_MIN", "WORD_OK");
        return false;
    }

    private void StopListening()
    {
        source?.OnUpdateUserInformation -= ShowName;
        source = null;
    }

    private void ShowName(UserInformation? _ = null) => nameField.Content = StoredName;

    /// <summary>Taps wait meanwhile. Refused, the old name stands there again.</summary>
    private void SendName(string name) => APIExecutor.Instance.Execute(new PatchUserNameAPI(new UserNameAPIRequest(name)), _ =>
    {
        if (this.IsAlive()) ShowName();
    });
}
