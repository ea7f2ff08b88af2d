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

    private void UpdateConsumedLiveBoost(UserInformation? information)
    {
        int count = Math.Min(ApplicationLocalSettings.LoadFromStorage().BoostConsumeCount, UserDataManager.Instance.CurrentBoost);
        consumedLiveBoostText.SetWordingText("MSG_CONSUME_SIZE_NUM_FORMAT", BoostFontSize, count);
    }
}
