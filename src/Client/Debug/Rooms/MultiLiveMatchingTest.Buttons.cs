/*
 * Drives a multiplayer party by hand: nearly every button handler passes one request to `matching`
 * or `inGame`, and the answers come back through the callbacks that `Listen` sets. Both
 * controllers are null until `Begin` has run, so the buttons count on that. The handlers share
 * `generatedPrivateNumber`, `selectDifficulty` and `isReady` with the rest of the class, which
 * lets a later step send what an earlier one chose.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

public sealed partial class MultiLiveMatchingTest
{
    private const int CountDownSeconds = 10;

    private static readonly int[] Songs = [1, 2, 3, 4, 5];

    public void OnClickJoin()
    {
        // The private number is the last one `OnGeneratedPrivateNumber` stored, and 0 as long as
        // none has arrived.
        if (privateToggle.IsOn) matching.CreatePrivateRoom(generatedPrivateNumber, null);
        else matching.StartMatching(MatchingType.Random);
    }

    public void OnClickOpenRoom()
    {
        matching.OpenPrivateRoom();
        Write("ルームオープン");
    }

    public void OnClickGenerateNumber() => matching.RequirePrivateRoomNumber();

    public void OnClickPrivateJoin()
    {
        Write(numberField.Content);
        // Leading zeros do no harm: "00042" joins room 42. Text that isn't a whole number, or is
        // too big for an int, asks for room 0.
        matching.JoinPrivateRoom(int.TryParse(numberField.Content, CultureInfo.InvariantCulture, out int number) ? number : 0);
    }

    public void OnClickCancel() => matching.CancelMatching();

    public void OnClickFix() => matching.FixedParty();

    public void OnClickLeave() => matching.Exit();

    public void OnClickSelectMusic() => matching.SelectMusic(1, Songs);

    public void OnClickSelectRandomMusic() => matching.SelectMusic(0, Songs);

    public void OnClickCountDown() => matching.StartCountDownTimer(CountDownSeconds);

    public void OnClickShuffle() => matching.ExecuteShuffle();

    /// <summary>
    /// The assignment inside the argument keeps the choice for `OnClickReadyFinal`, which sends
    /// "easy" if no difficulty was ever pressed.
    /// </summary>
    public void OnClickDifficulty(string difficulty) => matching.SelectDifficulty(selectDifficulty = difficulty);

    public void OnClickReadyFinal()
    {
        if (isReady) matching.CancelReadyFinal();
        else matching.ReadyFinal(selectDifficulty);
        // Flipped at once, without waiting for the room's answer, so the next press does the
        // opposite.
        isReady = !isReady;
    }

    public void OnClickSendProgress() => matching.SendLoadingProgress(progressSlider.Value);

    public void OnClickLiveReady() => inGame.Ready();

    public void OnClickLiveResult()
    {
        RandomNumbers dice = RandomNumbers.General;
        var score = new LiveScore { totalScore = dice.Range(100, 100000), perfectCount = Count(), greatCount = Count(), goodCount = Count(), badCount = Count(), missCount = Count(), maxCombo = Count() };
        var request = new UserMultiLiveClearScoreRequest
        {
            userId = long.TryParse(Manager.MyPlayer.UserId, out long id) ? id : 0, score = score.totalScore,
            perfectCount = score.perfectCount, greatCount = score.greatCount, goodCount = score.goodCount, badCount = score.badCount, missCount = score.missCount, maxCombo = score.maxCombo,
        };
        Write("リザルト送信");
        Write(JsonSerializer.ToJson(request));
        // The player's own score is kept locally before it is sent. The array gets one slot for
        // each member the party has at this moment, and its slots are not filled here.
        UserDataManager.Instance.MultiLiveResultData = new MultiLiveResultData(score, false, new LiveScore[matching.GetPartyInfo().MemberCount]);
        matching.ReadyResult(request);

        // Rolls anew at each call, so the counts match neither one another nor the total score.
        int Count() => dice.Range(0, 100);
    }

    public void OnClickContinue()
    {
        // Without this, the first press of ready in the next round would send a cancel.
        isReady = false;
        matching.ContinueMatching();
    }

    public void OnClickStamp() => matching.SendStamp(RandomNumbers.General.Range(1, 100));
}
