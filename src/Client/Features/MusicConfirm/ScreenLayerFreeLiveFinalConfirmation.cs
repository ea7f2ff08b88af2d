namespace Velmo;

/// <summary>The last check before a free live: the song, the deck that plays it, and all that can still be changed.</summary>
public sealed partial class ScreenLayerFreeLiveFinalConfirmation : ScreenLayerDeckConfirmationBase
{
    private const int BoostFontSize = 38;

    [Part] private readonly CustomText consumedLiveBoostText = null!;

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        UserDataManager.Instance.OnUpdateUserInformation += UpdateConsumedLiveBoost;
        UpdateConsumedLiveBoost(UserDataManager.Instance.information);
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        UserDataManager.Instance.OnUpdateUserInformation -= UpdateConsumedLiveBoost;
    }

    /// <summary>A free live takes no boosts: its result compares with what is there now.</summary>
    private void UpdateConsumedLiveBoost(UserInformation? information)
    {
        UserDataManager user = UserDataManager.Instance;
        int count = Math.Min(ApplicationLocalSettings.LoadFromStorage().BoostConsumeCount, user.CurrentBoost);
        user.LiveBeforeBoost = user.CurrentBoost;
        consumedLiveBoostText.SetWordingText("MSG_CONSUME_SIZE_NUM_FORMAT", BoostFontSize, count);
    }
}
