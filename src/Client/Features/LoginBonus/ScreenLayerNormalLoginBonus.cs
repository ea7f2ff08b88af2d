/*
 * Runs the base calendar together with a second screen that holds the character. OnBoot adds that
 * screen and AwaitSinger ends the boot once character and background have settled. The character
 * is then raised to the front and speaks when the calendar is uncovered. Remove takes both screens
 * away. Without a character screen the calendar runs alone.
 */
namespace Velmo;

/// <summary>The gift of the day, which somebody of the player's team hands over.</summary>
public sealed class ScreenLayerNormalLoginBonus : ScreenLayerLoginBonusBase
{
    private ScreenLayerModel2DCharacter? live2dScreen;

    private static ScreenManager Manager => ScreenManager.Instance;

    public void Setup(UserLoginBonus bonus) =>
        Setup(bonus, static day => MasterDataManager.Instance.GetLoginBonusFromDay(day)?.resourceBoxId, UIPartsThumbnail.Size.LL);

    protected override void OnBoot()
    {
        Manager.AddScreen(MenuScreenType.Model2DCharacter);
        live2dScreen = Manager.GetLayerComponent<ScreenLayerModel2DCharacter>(MenuScreenType.Model2DCharacter);
        if (live2dScreen is null)
        {
            ScreenBootDone();
            return;
        }

        // Set before the wait begins, as AwaitSinger calls SetupCharacter itself. The talk window
        // stays hidden until StartReceive.
        live2dScreen.IsManualSetup = true;
        live2dScreen.VisibleTalkWindow = false;
        // OnBoot returns without waiting; the boot remains open until AwaitSinger calls
        // ScreenBootDone.
        AwaitSinger(live2dScreen).Forget();
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        live2dScreen?.SceneObject.SetAsLastSibling();
        live2dScreen?.SetEnableTap(false);
    }

    protected override void OnFinishStartAnimation() => ShowCalendar();

    protected override void StartReceive()
    {
        live2dScreen?.VisibleTalkWindow = true;
        live2dScreen?.PlaySerif();
        base.StartReceive();
    }

    /// <summary>Nobody comes when the model cannot be had; the gift does not wait for that.</summary>
    private async Task AwaitSinger(ScreenLayerModel2DCharacter singer)
    {
        // The character is set up only after its screen has reached InitComponent.
        await Frames.Until(() => singer.ScreenLayerState >= ScreenLayer.State.InitComponent);
        singer.SetupCharacter(null, ScreenLayerModel2DCharacter.SetupType.LoginBonus);
        if (singer.GetUnitType() is var unit and not UnitType.none) bgLoader.Load(AssetBundleNames.NORMAL_LOGINBONUS, $"bg_{unit}");
        // This waits for the loading to end, not to succeed: any status but ResourceLoading lets
        // the boot go on.
        await Frames.Until(() => !singer.IsComing && bgLoader.LoadStatus != AssetManager.BundleElementLoadStatus.ResourceLoading);
        ScreenBootDone();
    }

    protected override void Remove()
    {
        // Undoes the raising to the front done in OnInitComponent before the screen is removed.
        live2dScreen?.SceneObject.SetAsFirstSibling();
        Manager.RemoveScreen(MenuScreenType.Model2DCharacter);
        Manager.RemoveScreen(MenuScreenType.NormalLoginBonus);
    }
}
