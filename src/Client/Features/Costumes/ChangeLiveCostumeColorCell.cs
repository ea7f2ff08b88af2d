namespace Velmo;

/// <summary>A design in one of its colours. Above one that the player lacks stands how to get it.</summary>
public sealed class ChangeLiveCostumeColorCell : ListViewItem
{
    private const float BalloonBorder = 40, NarrowestBalloon = 510, WidestBalloon = 950;

    [Part] private readonly SceneObject radioButton = null!;
    [Part] private readonly UIPartsItemThumbnail thumbnail = null!;
    [Part] private readonly CustomText colorNameText = null!;
    [Part] private readonly SceneObject lockObject = null!;
    [Part] private readonly CustomText balloonText = null!;
    [Part] private readonly RectTransform balloonBack = null!;
    [Part] private readonly SceneObject selectedObject = null!;

    public Action<ChangeLiveCostumeColorCell>? OnClick { get; set; }

    public ViewData Data { get; private set; } = null!;

    /// <summary>It is the one that a dialog would choose.</summary>
    public bool IsOn { get => radioButton.ActiveSelf; set => radioButton.SetActive(value); }

    public bool IsSelected { get => selectedObject.ActiveSelf; set => selectedObject.SetActive(value); }

    public void Setup(ViewData viewData)
    {
        Data = viewData;
        lockObject.SetActive(viewData.IsLocked);
        if (viewData.IsLocked)
        {
            balloonText.Content = viewData.Condition;
            balloonBack.Size = balloonBack.Size with { X = Math.Clamp(balloonText.PreferredWidth + BalloonBorder, NarrowestBalloon, WidestBalloon) };
        }

        IsSelected = viewData.IsSelected;
        thumbnail.SetUp(new UserResource(viewData.MasterData.id, UserResource.RESOURCE_TYPE_COSTUME, 1, 1));
        colorNameText.Content = viewData.MasterData.colorName ?? "";
    }

    public void OnClickInnerCell()
    {
        if (Data.IsLocked)
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_RELEASE_CONDITION", "", "", null, DialogSize.Small)!.MessageBodyText!.Content = Data.Condition;
        OnClick?.Invoke(this);
    }

    protected override void OnCreated() => thumbnail.Interactable = false;

    public sealed class ViewData(MasterCostume3D costume)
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
