/*
 * Shows the price of going on beside what the player owns, and lets the positive click of the base
 * dialog through only once the server has accepted the request. Setup picks the id of the live by
 * play mode and OnClickOK picks the request by the same mode, so Setup has to run before a click.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Asks for crystals to go on with a live that was lost.</summary>
public sealed class LiveContinueDialog : Common2ButtonDialog
{
    [Part] private readonly CustomText useNum = null!;
    [Part] private readonly CustomText amountNum = null!;
    private string liveId = "";
    private bool isChallenge;

    public static int Cost => MasterDataManager.Instance.GetMasterConfigToInt("continue_cost");

    public void Setup(LivePlayMode liveMode)
    {
        isChallenge = liveMode == LivePlayMode.Challenge;
        LiveBootDataBase? live = isChallenge ? UserDataManager.Instance.ChallengeLiveBootData : UserDataManager.Instance.FreeLiveBootData;
        // Without boot data the id is empty, and OnClickOK then goes on without a request.
        if (isChallenge || liveMode == LivePlayMode.Free) liveId = live?.UserLiveId ?? "";
        else LogUtility.LogError("コンテニューが存在しないプレイモードです {0}", liveMode);

        // Missing user data counts as owning 0; owning exactly the price is enough.
        int owned = UserDataManager.Instance.information?.userGamedata?.chargedCurrency?.Total ?? 0;
        positiveButton.Enabled = owned >= Cost;
        if (MessageBodyText is { } body)
            body.Content = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_LIVE_CONTINUE"), Cost);
        (useNum.Content, amountNum.Content) = ($"{Cost:N0}", $"{owned:N0}");
    }

    /// <summary>Goes on when the server has taken the price. It knows nothing of a live that a developer began.</summary>
    public override void OnClickOK()
    {
        if (liveId.Length == 0) base.OnClickOK();
        else if (isChallenge) APIExecutor.Instance.Execute(new PostUserChallengeLiveContinueAPI(liveId), call => GoOn(call.CurrentState));
        else APIExecutor.Instance.Execute(new PostUserLiveContinueAPI(liveId), call => GoOn(call.CurrentState));
    }

    private void GoOn(APIState answer)
    {
        // After another answer the base click does not run from here.
        if (answer == APIState.SuccessComplete) base.OnClickOK();
    }
}
