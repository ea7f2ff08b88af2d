namespace Velmo;

/// <summary>Makes dialogs.</summary>
public sealed partial class ScreenManager
{
    private const string DIALOG_PREFAB_PATH_BASE = "Dialog/";

    private readonly List<ChainDialogPlayer> dialogQueuePlayers = [];

    /// <summary>Makes a dialog that is not open yet, and so not seen. None when there is no such template, or it is no T.</summary>
    public T? InstantiateDialog<T>(DialogType dialogType, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog) where T : DialogBase
    {
        if (!ExistsDialog(dialogType) || GetLayerObject(layerType) is not { } layer) return null;
        Template template = Templates.Library.Get(DIALOG_PREFAB_PATH_BASE + dialogType);
        return template.Has<T>() ? template.Create(layer).GetComponent<T>() : null;
    }

    /// <summary>Whether somebody has written its template.</summary>
    public static bool ExistsDialog(DialogType dialogType) => Templates.Library.Contains(dialogType.ToString());

    /// <summary>Opens the dialog of this class with the texts of its template. It can be filled right afterwards.</summary>
    public T? Show1ButtonDialog<T>(Action? onClickOK = null, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Show1ButtonDialog<T>(Dialogs.TypeOf<T>(), onClickOK, layerType);

    public T? Show1ButtonDialog<T>(
        string titleKey, string messageBodyKey, string okButtonLabelKey, Action? onClickOK = null, DialogSize dialogSize = DialogSize.Small,
        DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Show1ButtonDialog<T>(Dialogs.TypeOf<T>(), titleKey, messageBodyKey, okButtonLabelKey, onClickOK, dialogSize, layerType);

    /// <summary>For a dialog whose class the caller does not know.</summary>
    public T? Show1ButtonDialog<T>(DialogType dialogType, Action? onClickOK, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Show1ButtonDialog<T>(dialogType, "", "", "", onClickOK, DialogSize.Manual, layerType);

    public T? Show1ButtonDialog<T>(
        DialogType dialogType, string titleKey, string messageBodyKey, string okButtonLabelKey, Action? onClickOK, DialogSize dialogSize,
        DisplayLayerType layerType = DisplayLayerType.Layer_Dialog) where T : DialogBase
    {
        T? dialog = InstantiateDialog<T>(dialogType, layerType);
        dialog?.Initialize(titleKey, messageBodyKey, okButtonLabelKey, onClickOK, dialogSize);
        dialog?.Open();
        return dialog;
    }

    /// <inheritdoc cref="Show1ButtonDialog{T}(Action?, DisplayLayerType)"/>
    public T? Show2ButtonDialog<T>(Action? onClickOK = null, Action? onClickCancel = null, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Show2ButtonDialog<T>(Dialogs.TypeOf<T>(), onClickOK, onClickCancel, layerType);

    public T? Show2ButtonDialog<T>(
        string titleKey, string messageBodyKey, string okButtonLabelKey, string cancelButtonLabelKey, Action? onClickOK = null,
        Action? onClickCancel = null, DialogSize dialogSize = DialogSize.Small, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Show2ButtonDialog<T>(
            Dialogs.TypeOf<T>(), titleKey, messageBodyKey, okButtonLabelKey, cancelButtonLabelKey, onClickOK, onClickCancel, dialogSize, layerType);

    /// <inheritdoc cref="Show1ButtonDialog{T}(DialogType, Action?, DisplayLayerType)"/>
    public T? Show2ButtonDialog<T>(
        DialogType dialogType, Action? onClickOK, Action? onClickCancel, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Show2ButtonDialog<T>(dialogType, "", "", "", "", onClickOK, onClickCancel, DialogSize.Manual, layerType);

    public T? Show2ButtonDialog<T>(
        DialogType dialogType, string titleKey, string messageBodyKey, string okButtonLabelKey, string cancelButtonLabelKey,
        Action? onClickOK, Action? onClickCancel, DialogSize dialogSize,
        DisplayLayerType layerType = DisplayLayerType.Layer_Dialog) where T : DialogBase
    {
        T? dialog = InstantiateDialog<T>(dialogType, layerType);
        dialog?.Initialize(titleKey, messageBodyKey, okButtonLabelKey, cancelButtonLabelKey, onClickOK, onClickCancel, dialogSize);
        dialog?.Open();
        return dialog;
    }

    /// <summary>Opens a page in the player's browser, or says where it lies.</summary>
    public static void OpenPage(string address)
    {
        if (Browser.Open(address)) return;
        Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_NO_BROWSER", "", "WORD_OK", layerType: DisplayLayerType.Layer_Overlay)
            ?.MessageBodyText?.SetWordingText("MSG_NO_BROWSER", TextMarkup.Escape(address.Split('?')[0]));
    }

    /// <summary>Whether the player is being asked or told something. Screens ask in every frame.</summary>
    public bool HasDialog(DialogBase? except = null)
    {
        for (int i = 0; i < SceneObject.Children.Count; i++)
        {
            SceneObject layer = SceneObject.Children[i];
            for (int n = 0; n < layer.Children.Count; n++)
                if (layer.Children[n] is { ActiveInHierarchy: true } shown && shown.GetComponent<DialogBase>() is { } dialog && dialog != except) return true;
        }

        return false;
    }

    /// <summary>A player of dialogs that follow each other, ready to be filled.</summary>
    public ChainDialogPlayer CreateChainDialogPlayer()
    {
        ChainDialogPlayer? player = dialogQueuePlayers.Find(static it => it.Status == ChainDialogPlayer.PlayStatus.Ready);
        if (player is null) dialogQueuePlayers.Add(player = new ChainDialogPlayer(this));
        player.Initialize();
        return player;
    }
}
