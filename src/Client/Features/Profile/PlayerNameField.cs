namespace Velmo;

/// <summary>The player's name, which can be changed where it stands.</summary>
public sealed class PlayerNameField : Component
{
    private const float Smallest = 36, GapToPencil = 36;

    [Part] private readonly CustomInputField nameField = null!;
    [Part] private readonly Text label = null!;
    [Part] private readonly RectTransform pencil = null!;
    private float letterSize;

    /// <summary>Who tells of new names, while it listens.</summary>
    private UserDataManager? source;

    private static string StoredName => UserDataManager.Instance.information?.userGamedata?.name ?? "";

    public string Content => nameField.Content;

    public void OnEndEditName(string name)
    {
        name = name.Trim();
        if (name == StoredName || !CheckName(name)) ShowName();
        else SendName(name);
    }

    /// <summary>Long names are written smaller; the pencil follows the last letter.</summary>
    public void PlacePencil(string _)
    {
        float room = nameField.RectTransform.Size.X - pencil.Size.X - GapToPencil;
        label.FontSize = letterSize;
        if (label.PreferredWidth > room) label.FontSize = MathF.Max(Smallest, letterSize * room / label.PreferredWidth);
        pencil.AnchoredPosition = new Vector2(MathF.Min(label.PreferredWidth + GapToPencil, nameField.RectTransform.Size.X - pencil.Size.X), 0);
    }

    public void EndEdit() => nameField.EndEdit();

    /// <summary>The name of somebody else, as it is.</summary>
    public void ShowForeign(string name)
    {
        nameField.Enabled = false;
        pencil.SceneObject.SetActive(false);
        StopListening();
        Show(name);
    }

    protected override void OnCreated() => letterSize = label.FontSize;

    protected override void OnEnabled()
    {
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

    private void ShowName(UserInformation? _ = null) => Show(StoredName);

    private void Show(string name)
    {
        nameField.Content = name;
        PlacePencil(name);
    }

    /// <summary>Taps wait meanwhile. Refused, the old name stands there again.</summary>
    private void SendName(string name) => APIExecutor.Instance.Execute(new PatchUserNameAPI(new UserNameAPIRequest(name)), _ =>
    {
        if (this.IsAlive()) ShowName();
    });
}
