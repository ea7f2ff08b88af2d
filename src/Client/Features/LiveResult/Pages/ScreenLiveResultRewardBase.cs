/*
 * Builds the reward boxes and counts coins and player experience up to their final values. Setup
 * only stores the data; StartScreen makes the boxes and shows the amounts before the boost, so
 * Setup has to precede it. Reveal then plays the boxes one by one, lets Multiply raise the amounts
 * if there is a boost, and fills the player's gauge. SetFinalDisplay jumps to the end of all this,
 * and a shared flag keeps the rank dialogs from coming twice when both paths run.
 */
using System.Collections;

namespace Velmo;

/// <summary>
/// Hands out what a live has earned: a parcel for each thing, coins, experience of the player. A boost multiplies it before the player's eyes.
/// </summary>
public abstract class ScreenLiveResultRewardBase : ScreenLiveResultBase
{
    private const string SuperFever = "superFever";
    private const float FirstPause = 0.1f, ShortPause = 0.2f, LongPause = 0.5f;

    [Part] private readonly TweenScale scaleTweenReference = null!;
    [Part] private readonly SceneObject title = null!;
    [Part] private readonly SceneObject rewardRoot = null!;
    [Part] private readonly LiveResultBoost boost = null!;
    [Part] private readonly LiveResultPlayerRankExp playerRankExp = null!;
    [Part] private readonly CustomText playerRankTotalExpText = null!;
    [Part] private readonly CustomText coinText = null!;

    private readonly List<LiveResultRewardBox> rewardBoxes = [];
    /// <summary>
    /// Held in a field so that SetFinalDisplay can remove an announcement whose routine was cut
    /// short.
    /// </summary>
    private LiveResultBoostScreen? boostScreen;
    private int playerRankTotalExp;
    /// <summary>
    /// Sum of all coin rewards with the boost already in it.
    /// </summary>
    private int dispTextCoin;
    private bool endedShowRankUpCheck;
    private SetupData setupData;

    /// <summary>Seconds in which the player's gauge fills.</summary>
    public float PlayerRankExpCountupSec { get; set; } = 0.6f;

    /// <summary>
    /// Gives 0 both without a boost and for a boost without data; Unboosted tells these two apart
    /// by IsBoost.
    /// </summary>
    private int RewardRate => setupData.IsBoost ? setupData.Boost?.rewardRate ?? 0 : 0;

    private int ExpRate => setupData.IsBoost ? setupData.Boost?.expRate ?? 0 : 0;

    public void Setup(SetupData setupData) => this.setupData = setupData;

    public override void StartScreen()
    {
        title.SetActive(false);
        boost.SceneObject.SetActive(false);
        if (setupData.IsBoost) boost.Setup(RewardRate);
        dispTextCoin = 0;
        foreach (UserResource reward in setupData.Rewards ?? [])
        {
            // Coins get no box: their quantities are added up for the one coin text.
            if (reward.resourceType == UserResource.RESOURCE_TYPE_COIN) dispTextCoin += reward.quantity;
            else AddBox(reward, setupData.ScoreRank);
        }

        // These go to AddBox whatever their type, with their own art in place of the score rank.
        foreach (UserResource reward in setupData.ExtendedRewards ?? []) AddBox(reward, SuperFever);
        // Needs all boxes in place, because the scale follows from their total length.
        FitBoxes();
        playerRankExp.Setup(setupData.UserExpResult);
        playerRankTotalExp = LiveResultExpCounter.GainOf(setupData.UserExpResult);
        // Done before the page comes in, so that it never appears with the boosted amounts.
        ShowQuantities(0);
        base.StartScreen();
    }

    public override void SetFinalDisplay()
    {
        // Stops the reveal first, or a running count would write over the values set below.
        base.SetFinalDisplay();
        title.SetActive(true);
        boost.SceneObject.SetActive(setupData.IsBoost);
        // A tap during Multiply stops the routine before its own Destroy, which would leave the
        // announcement over the screen.
        boostScreen.OrNone()?.SceneObject.Destroy();
        scaleTweenReference.ToTween(1);
        foreach (LiveResultRewardBox box in rewardBoxes) box.Play(skip: true);
        ShowQuantities(1);
        // Must follow ShowQuantities: both write the experience text, and the gained amount with
        // its plus sign is to stay.
        CountupPlayerRank(1);
        ShowUserRankUpCheck();
    }

    protected override IEnumerator Reveal()
    {
        yield return SystemUtility.WaitForSeconds(FirstPause);
        title.SetActive(true);
        yield return SystemUtility.WaitForSeconds(ShortPause);
        foreach (LiveResultRewardBox box in rewardBoxes)
        {
            box.Play(skip: false);
            yield return SystemUtility.WaitForSeconds(ShortPause);
        }

        yield return SystemUtility.WaitForSeconds(ShortPause);
        // Without a boost nothing has to grow, as progress 0 already shows the full amounts.
        if (setupData.IsBoost) yield return Multiply();
        yield return SystemUtility.WaitForSeconds(LongPause);
        yield return Countup(PlayerRankExpCountupSec, SoundDefine.SE_GAUGE_UP, CountupPlayerRank);
        ShowUserRankUpCheck();
        setupData.ScreenLayerLiveResult?.ActiveProgressButton(true, forceFinishedAnim: false);
    }

    /// <summary>The announcement covers the whole result, not this page alone.</summary>
    private IEnumerator Multiply()
    {
        // Two levels up from the page, so the page needs a parent when the boost is announced.
        boostScreen = Templates.Create<LiveResultBoostScreen>(SceneObject.Parent!.Parent);
        boostScreen.Setup(RewardRate);
        yield return boostScreen.Play();
        boostScreen.SceneObject.Destroy();
        boost.SceneObject.SetActive(true);
        yield return SystemUtility.WaitForSeconds(ShortPause);
        scaleTweenReference.Play(TweenBase.PlayDirection.Forward);
        // Takes the tween's duration, so that numbers and scaling end together.
        yield return Countup(scaleTweenReference.Duration, SoundDefine.SE_COUNT_UP, ShowQuantities);
    }

    /// <param name="progress">0 is without the boost, 1 with it.</param>
    private void ShowQuantities(float progress)
    {
        foreach (LiveResultRewardBox box in rewardBoxes) box.SetQuantity(Between(box.StartQuantity, box.EndQuantity, progress));
        // The stored amount is the boosted one, so the start is worked out backwards: 3000 coins
        // at rate 3 begin at 1000, pass 2000 at 0.5 and end at 3000.
        coinText.Content = $"{Between(Unboosted(dispTextCoin, RewardRate), dispTextCoin, progress):N0}";
        // Experience has a rate of its own, which can differ from that of the rewards.
        playerRankTotalExpText.Content = $"{Between(Unboosted(playerRankTotalExp, ExpRate), playerRankTotalExp, progress):N0}";
    }

    /// <summary>What is shown as gained goes into the gauge.</summary>
    private void CountupPlayerRank(float progress)
    {
        playerRankExp.UpdateExpNormalize(progress);
        playerRankTotalExpText.Content = LiveResultExpCounter.TextOf(playerRankTotalExp, progress);
    }

    /// <summary>
    /// Whole-number division drops the rest: 10 at rate 3 starts from 3. A boost with rate 0 starts
    /// from 0 instead of dividing by it.
    /// </summary>
    private int Unboosted(int value, int rate) => !setupData.IsBoost ? value : rate == 0 ? 0 : value / rate;

    /// <summary>
    /// The cast cuts off the fraction: from 3 to 10 at 0.5 gives 3 + 3 = 6.
    /// </summary>
    private static int Between(int from, int to, float progress) => from + (int)((to - from) * progress);

    private void AddBox(UserResource reward, string art)
    {
        LiveResultRewardBox box = Templates.Create<LiveResultRewardBox>(rewardRoot);
        // A box whose Setup returns false is removed and never listed, so it takes no part in
        // fitting, playing or counting.
        if (box.Setup(reward, RewardRate, scaleTweenReference, art)) rewardBoxes.Add(box);
        else box.SceneObject.Destroy();
    }

    /// <summary>Many parcels are smaller, so that the row has room for all.</summary>
    private void FitBoxes()
    {
        var row = (RectTransform)rewardRoot.Transform;
        float spacing = rewardRoot.GetComponent<HorizontalLayout>()!.Spacing;
        // Each box brings one spacing, and the last one is taken off again: five boxes of 240 with
        // spacing 20 make 1280.
        float length = rewardBoxes.Sum(box => ((RectTransform)box.Transform).Size.X + spacing) - spacing;
        // A row of 1000 then shrinks to about 0.78. If the boxes fit, or there are none, the
        // larger value is the row itself and the scale stays 1.
        row.LocalScale = new Vector3(row.Size.X / MathF.Max(row.Size.X, length));
    }

    /// <summary>A higher rank of the player, what it brings, and what it opens. Stories wait for the ranks of the units.</summary>
    private void ShowUserRankUpCheck()
    {
        // Reached at the end of Reveal and again from SetFinalDisplay, but the dialogs may come
        // only once.
        if (endedShowRankUpCheck) return;
        endedShowRankUpCheck = true;
        ChainDialogPlayer chain = ScreenManager.Instance.CreateChainDialogPlayer();
        if (setupData.UserExpResult is { } exp && exp.beforeLevel != exp.afterLevel)
        {
            UserDataManager player = UserDataManager.Instance;
            chain.Chain1ButtonDialog<RankUpDialog>()?.Setup(exp.beforeLevel, exp.afterLevel, player.LiveBeforeBoost, player.CurrentBoost);
        }

        // Set before the chain plays; the method that clears it is handed to the reward dialog, so
        // it holds while the dialogs are up.
        UIUtility.SetDisableUnLockType(UIUtility.DisableUnLockType.UnlockUnitStory);
        chain.Play(null, () => UIUtility.ShowRewardDialog(
            UserResource.AddUp(setupData.RankUpRewards ?? []), "WORD_PLAYER_RANK_REWARD", setupData.ScreenLayerLiveResult?.TakeTopics(), UIUtility.ClearDisableUnLockType));
    }

    /// <summary>What the page hands out.</summary>
    public record struct SetupData
    {
        /// <summary>For the rank of the score.</summary>
        public UserResource[]? Rewards { get; set; }

        public UserResource[]? ExtendedRewards { get; set; }

        /// <summary>For a higher rank of the player.</summary>
        public UserResource[]? RankUpRewards { get; set; }

        public UpdateExpResult? UserExpResult { get; set; }

        public bool IsBoost { get; set; }

        public MasterBoost? Boost { get; set; }

        /// <summary>
        /// Passed on as the art of the boxes for Rewards.
        /// </summary>
        public string ScoreRank { get; set; }

        public ScreenLayerLiveResultBase? ScreenLayerLiveResult { get; set; }
    }
}
