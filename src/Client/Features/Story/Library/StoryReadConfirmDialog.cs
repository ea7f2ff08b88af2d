using System.Globalization;

namespace Velmo;

/// <summary>Asks whether to read a story with voices or without, and tells how much each has to fetch.</summary>
public sealed class StoryReadConfirmDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText noneVoiceSizeText = null!;
    [Part] private readonly CustomText existVoiceSizeText = null!;
    private Action? onClickNoneVoiceRead;
    private Action? onClickExistVoiceRead;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>It opens once the sizes are known.</summary>
    /// <param name="onRead">Told whether to play the voices.</param>
    /// <param name="justUnlocked">The player has paid for it a moment ago.</param>
    public static void Ask(string scenarioId, string scenarioBundleName, string voiceBundleName, Action<bool> onRead, bool justUnlocked = false)
    {
        StoryReadConfirmDialog? dialog = Manager.InstantiateDialog<StoryReadConfirmDialog>(DialogType.StoryReadConfirmDialog);
        dialog?.Initialize(
            justUnlocked ? "WORD_EPISODE_UNLOCK" : "WORD_EPISODE_READ", justUnlocked ? "MSG_EPISODE_UNLOCK_N_READ_CONFIRM" : "MSG_EPISODE_READ_CONFIRM",
            "WORD_CANCEL", null, DialogSize.Manual);
        dialog?.Setup(scenarioId, scenarioBundleName, voiceBundleName, () => onRead(false), () => onRead(true)).Forget();
    }

    /// <summary>Whatever has to be fetched is at least a tenth.</summary>
    internal static double MegabytesOf(long bytes) => Math.Round(Math.Ceiling(bytes * 10 / 1024.0 / 1024.0) / 10, 1, MidpointRounding.AwayFromZero);

    /// <summary>Opens as soon as it knows what to say. Until then no tap reaches what lies behind it.</summary>
    public async Task Setup(
        string scenarioId, string scenarioBundleName, string voiceBundleName, Action? onClickNoneVoiceRead, Action? onClickExistVoiceRead)
    {
        MenuScreenType askedOn = Manager.GetCurrentUIScreenType();
        Manager.DisableTapScreen(this);
        long? quiet = await Measure(existsVoice: false), voiced = quiet is null ? null : await Measure(existsVoice: true);
        if (ScreenManager.ExistsInstance) Manager.ReleaseTapScreen(this);
        if (!this.IsAlive()) return;
        if (Manager.IsUILayerWorking || Manager.GetCurrentUIScreenType() != askedOn)
        {
            SceneObject.Destroy();
        }
        else if (quiet is { } small && voiced is { } large)
        {
            Setup(small, large, onClickNoneVoiceRead, onClickExistVoiceRead);
            Open();
        }
        else
        {
            SceneObject.Destroy();
            Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_STORY_NOT_THERE", "WORD_OK");
        }

        async Task<long?> Measure(bool existsVoice)
        {
            try
            {
                return await ScenarioUtility.GetDownloadInfo(scenarioId, scenarioBundleName, voiceBundleName, existsVoice);
            }
            catch (Exception exception)
            {
                LogUtility.LogException(exception);
                return null;
            }
        }
    }

    /// <param name="noneVoiceSize">In bytes, as is the other.</param>
    public void Setup(long noneVoiceSize, long existVoiceSize, Action? onClickNoneVoiceRead, Action? onClickExistVoiceRead)
    {
        (this.onClickNoneVoiceRead, this.onClickExistVoiceRead) = (onClickNoneVoiceRead, onClickExistVoiceRead);
        noneVoiceSizeText.Content = TellSize(noneVoiceSize);
        existVoiceSizeText.Content = TellSize(existVoiceSize);
    }

    public void OnClickNoneVoiceRead() => CloseAndCall(onClickNoneVoiceRead);

    public void OnClickExistVoiceRead() => CloseAndCall(onClickExistVoiceRead);

    private static string TellSize(long bytes) => bytes == 0
        ? WordingManager.Get("MSG_NONE_DOWNLOAD")
        : string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_AROUND_MB"), MegabytesOf(bytes));

    private void CloseAndCall(Action? callback)
    {
        if (IsLeaving) return;
        Close();
        Safely.Run(callback);
    }
}
