namespace Velmo;

/// <summary>Celebrates the new rank of a character above the present screen. A tap leads on.</summary>
public sealed class ScreenLayerCharacterRankUp : ScreenLayer
{
    private const float CoverTime = 0.025f;

    [Part] private readonly RankUpCharacter rankup = null!;
    private UIPartsFillCover? fillCover;

    public ViewData? RankUpViewData { get; set; }

    public void SetData(ViewData data) => RankUpViewData = data;

    protected override void OnCreated()
    {
        base.OnCreated();
        rankup.OnClose += static () => ScreenManager.Instance.RemoveScreen(MenuScreenType.CharacterRankUp);
    }

    protected override void OnInitComponent()
    {
        fillCover ??= Templates.Create<UIPartsFillCover>(SceneObject.Parent);
        fillCover.SceneObject.SetAsFirstSibling();
        fillCover.FillColor = ColorUtility.BLACK_ALPHA_0;
        if (RankUpViewData is not { } data) return;
        SoundManager.Instance.PlaySEOneShot("SE_RANKUP");
        rankup.IsClose = false;
        rankup.Setup(data.prevRank, data.currentRank, CardUtility.GetCharacterRankRate(data.masterCharacterRank)).Forget();
    }

    protected override void OnScreenStart() => fillCover?.Fader.Play(ColorUtility.BLACK_ALPHA_HALF, 0, CoverTime, null);

    protected override void OnExitStart() => fillCover?.Fader.Play(ColorUtility.BLACK_ALPHA_0, 0, CoverTime, null);

    protected override void OnExited() => RankUpViewData?.OnFinished?.Invoke();

    public sealed class ViewData
    {
        public required MasterCharacterRank masterCharacterRank;
        public MasterGameCharacter? masterGameCharacter;
        public UserCharacter? userCharacter;
        public int currentRank;
        public int prevRank;

        public Action? OnFinished { get; init; }
    }
}
