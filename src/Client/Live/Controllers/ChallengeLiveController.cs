namespace Velmo;

/// <summary>A live with the cards of one character. It is played like any other.</summary>
public sealed class ChallengeLiveController : SoloLiveController
{
    protected override LivePlayMode Mode => LivePlayMode.Challenge;

    protected override LiveBootDataBase? ChosenLive => UserDataManager.Instance.ChallengeLiveBootData;

    protected override MenuScreenType ResultScreen => MenuScreenType.ChallengeLiveResult;

    protected override MenuScreenType LostScreen => MenuScreenType.Home;

    /// <summary>The server does not ask for taps.</summary>
    protected override void KeepResult(int tapCount) => UserDataManager.Instance.ChallengeLiveResultData = new ChallengeLiveResultData(Logic.Score);
}
