namespace Velmo;

/// <summary>A design in one of its colours. Above one that the player lacks stands how to get it.</summary>
public sealed class ChangeLiveCostumeColorCell : ColorCellBase
{
    private const float BalloonBorder = 40, NarrowestBalloon = 510, WidestBalloon = 950;

    [Part] private readonly SceneObject radioButton = null!;
    [Part] private readonly CustomText balloonText = null!;
    [Part] private readonly RectTransform balloonBack = null!;

    public Action<ChangeLiveCostumeColorCell>? OnClick { get; set; }

    public ViewData Data { get; private set; } = null!;

    /// <summary>It is the one that a dialog would choose.</summary>
    public bool IsOn { get => radioButton.ActiveSelf; set => radioButton.SetActive(value); }

    public void Setup(ViewData viewData)
    {
        Data = viewData;
        Show(viewData.MasterData, viewData.MasterData.id);
        (IsSelected, IsLock) = (viewData.IsSelected, viewData.IsLocked);
        balloonBack.SceneObject.SetActive(viewData.IsLocked);
        if (viewData.IsLocked)
        {
            balloonText.Content = viewData.Condition;
            balloonBack.Size = balloonBack.Size with { X = Math.Clamp(balloonText.PreferredWidth + BalloonBorder, NarrowestBalloon, WidestBalloon) };
        }
    }

    public override void OnClickInnerCell()
    {
        if (Data.IsLocked)
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_RELEASE_CONDITION", "", "", null, DialogSize.Small)!.MessageBodyText!.Content = Data.Condition;
        OnClick?.Invoke(this);
    }

    public sealed class ViewData(MasterCostume3D costume) : IDesignColor
    {
        public MasterCostume3D MasterData { get; } = costume;

        /// <summary>None: the player has never had to do with it.</summary>
        public UserCostume3DStatus? UserData { get; } = UserDataManager.Instance.GetCostume3DStatus(costume.id);

        public bool IsSelected { get; set; }

        public bool IsLocked => UserData?.Status != CostumeStatus.available;

        /// <summary>How to get it.</summary>
        public string Condition => CostumeUtility.GetReleaseConditionText(MasterData, UserData ?? new UserCostume3DStatus());
    }
}
