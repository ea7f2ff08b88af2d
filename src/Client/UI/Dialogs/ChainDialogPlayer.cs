namespace Velmo;

/// <summary>
/// Shows prepared dialogs one after another. Ask <see cref="ScreenManager.CreateChainDialogPlayer"/> for one, queue dialogs, fill them,
/// then <see cref="Play"/>.
/// </summary>
public sealed class ChainDialogPlayer(ScreenManager manager)
{
    private readonly List<DialogBase> queue = [];

    public enum PlayStatus
    {
        /// <summary>Free to be handed out.</summary>
        Ready = 0,

        /// <summary>Being filled.</summary>
        Initialize = 1,
        Play = 2,
    }

    public Action? OnFinished { get; private set; }

    /// <summary>Asked before each dialog; one that is refused goes unseen.</summary>
    public Func<DialogBase, bool>? OnChangeDialog { get; private set; }

    public PlayStatus Status { get; private set; }

    public DialogBase? CurrentDialog { get; set; }

    public void Initialize()
    {
        queue.Clear();
        Status = PlayStatus.Initialize;
    }

    /// <summary>Queues the dialog of this class with the texts of its template. None when it has none: the others play without it.</summary>
    public T? Chain1ButtonDialog<T>(Action? onClickOK = null, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Chain1ButtonDialog<T>(Dialogs.TypeOf<T>(), onClickOK, layerType);

    /// <summary>For a dialog whose class the caller does not know.</summary>
    public T? Chain1ButtonDialog<T>(DialogType dialogType, Action? onClickOK, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Chain1ButtonDialog<T>(dialogType, "", "", "", onClickOK, DialogSize.Manual, layerType);

    public T? Chain1ButtonDialog<T>(
        DialogType dialogType, string titleKey, string messageBodyKey, string okButtonLabelKey, Action? onClickOK, DialogSize dialogSize,
        DisplayLayerType layerType = DisplayLayerType.Layer_Dialog) where T : DialogBase
    {
        T? dialog = manager.InstantiateDialog<T>(dialogType, layerType);
        dialog?.Initialize(titleKey, messageBodyKey, okButtonLabelKey, onClickOK, dialogSize);
        return Enqueue(dialog);
    }

    /// <inheritdoc cref="Chain1ButtonDialog{T}(Action?, DisplayLayerType)"/>
    public T? Chain2ButtonDialog<T>(Action? onClickOK = null, Action? onClickCancel = null, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Chain2ButtonDialog<T>(Dialogs.TypeOf<T>(), onClickOK, onClickCancel, layerType);

    /// <inheritdoc cref="Chain1ButtonDialog{T}(DialogType, Action?, DisplayLayerType)"/>
    public T? Chain2ButtonDialog<T>(
        DialogType dialogType, Action? onClickOK, Action? onClickCancel, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase => Chain2ButtonDialog<T>(dialogType, "", "", "", "", onClickOK, onClickCancel, DialogSize.Manual, layerType);

    public T? Chain2ButtonDialog<T>(
        DialogType dialogType, string titleKey, string messageBodyKey, string okButtonLabelKey, string cancelButtonLabelKey,
        Action? onClickOK, Action? onClickCancel, DialogSize dialogSize, DisplayLayerType layerType = DisplayLayerType.Layer_Dialog)
        where T : DialogBase
    {
        T? dialog = manager.InstantiateDialog<T>(dialogType, layerType);
        dialog?.Initialize(titleKey, messageBodyKey, okButtonLabelKey, cancelButtonLabelKey, onClickOK, onClickCancel, dialogSize);
        return Enqueue(dialog);
    }

    public void Chain(Notice notice)
    {
        var dialog = Chain1ButtonDialog<DialogBase>(notice.Dialog, notice.TitleKey, "", "", notice.OnClickOK, DialogSize.Manual);
        (dialog as NoticeDialog)?.Setup(notice);
    }

    /// <param name="onChange">None shows every dialog.</param>
    public void Play(Func<DialogBase, bool>? onChange, Action? onFinish)
    {
        (OnChangeDialog, OnFinished) = (onChange, onFinish);
        Status = PlayStatus.Play;
        PlayNext();
    }

    /// <summary>Gives up what was queued and not shown, and is free again.</summary>
    public void Discard()
    {
        foreach (DialogBase dialog in queue) dialog.SceneObject.Destroy();
        queue.Clear();
        Status = PlayStatus.Ready;
    }

    private T? Enqueue<T>(T? dialog) where T : DialogBase
    {
        if (dialog is null) return null;
        queue.Add(dialog);
        dialog.OnClose += PlayNext;
        return dialog;
    }

    private void PlayNext()
    {
        while (queue.Count > 0)
        {
            DialogBase dialog = CurrentDialog = queue[0];
            queue.RemoveAt(0);
            if (IsWanted(dialog))
            {
                dialog.Open();
                return;
            }

            dialog.SceneObject.Destroy();
        }

        // Free before the call: what it starts may be the next chain of this player.
        CurrentDialog = null;
        Status = PlayStatus.Ready;
        OnFinished?.Invoke();
    }

    private bool IsWanted(DialogBase dialog) => Safely.Ask(() => OnChangeDialog is null || OnChangeDialog(dialog), true);
}
