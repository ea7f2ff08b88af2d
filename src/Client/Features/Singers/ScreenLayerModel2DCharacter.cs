/*
 * Keeps one character standing beside a fixed set of menu screens. Each setup or change runs
 * through Prepare, which asks the viewer for the model and then gathers the lines. When the viewer
 * reports back, OnShowedCharacter sets the height and starts the first line. OnChangeUILayer,
 * subscribed from boot until the exit starts, moves the character, shows or hides the words, or
 * removes the screen. The flag showedModel2D tells these steps whether the model is visible yet.
 */
namespace Velmo;

/// <summary>
/// Somebody of the player's team who stands beside the menus and talks. Any of these screens adds it; it stays while the player moves among
/// them, and leaves with the first other one.
/// </summary>
public sealed partial class ScreenLayerModel2DCharacter : ScreenLayer
{
    private const float defaultAnchoredPositionX = -530, characterRankMissionAnchoredPositionX = -600;
    private const float SlideTime = 0.2f, WindowFadeTime = 0.15f;

    private static readonly MenuScreenType[] usedScreenTypes =
    [
        MenuScreenType.MemberTop, MenuScreenType.LiveTop, MenuScreenType.MultiRoomSelect, MenuScreenType.CharacterRankMission,
        MenuScreenType.VirtualLiveSelect, MenuScreenType.NormalLoginBonus,
    ];

    /// <summary>
    /// The used screens except CharacterRankMission, where the character stands without a talk
    /// window.
    /// </summary>
    private static readonly MenuScreenType[] visibledTalkWindowScreenTypes =
    [
        MenuScreenType.MemberTop, MenuScreenType.LiveTop, MenuScreenType.MultiRoomSelect, MenuScreenType.VirtualLiveSelect,
        MenuScreenType.NormalLoginBonus,
    ];

    [Part] private readonly RectTransform tollestRectPosition = null!;
    [Part] private readonly RectTransform shortestRectPosition = null!;
    [Part] private readonly CanvasGroup contents = null!;
    [Part] private readonly RectMask speakerMask = null!;
    [Part] private readonly UIPartsModel2DCharacterViewer model2DViewer = null!;
    [Part] private readonly TalkWindow talkWindow = null!;

    /// <summary>
    /// Set by the viewer's callback and cleared by each new request and on leaving. Taps, speech
    /// and the sliding move depend on it.
    /// </summary>
    private bool showedModel2D;
    private Action? onShowCharacter;

    /// <summary>Which lines are said.</summary>
    public enum SetupType
    {
        Any = 0,
        LoginBonus = 1,
    }

    /// <summary>On: whoever adds the screen says who shall stand there. To be set in the lines after the call.</summary>
    public bool IsManualSetup { get; set; }

    public bool VisibleTalkWindow
    {
        get;
        set
        {
            if (field != value) talkWindow.SetVisible(value, WindowFadeTime);
            // The popup scale is reset just on the change from hidden to visible, which is why the
            // old value is compared before the new one is stored.
            if (value && !field) InitTalkWindowScale();
            // Runs even when the window was hidden already, because PlaySerif is what turns the
            // mask on.
            if (!value) speakerMask.Enabled = false;
            field = value;
        }
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>Anybody of the main deck.</summary>
    public void SetupCharacter(Action? onShowCharacter, SetupType type)
    {
        // The callback stays stored, so it also runs for characters requested later through the
        // other overloads.
        this.onShowCharacter = onShowCharacter;
        Prepare(type, () =>
        {
            model2DViewer.Initialize();
            model2DViewer.SetupCharacter(OnShowedCharacter);
        });
    }

    public void SetupCharacter(int characterId) => SetupCharacter(characterId, UnitOf(characterId));

    public void SetupCharacter(int characterId, UnitType unitType) => Prepare(SetupType.Any, () =>
    {
        model2DViewer.Initialize();
        model2DViewer.SetupCharacter(characterId, unitType, OnShowedCharacter);
    });

    /// <summary>Whoever stands there stays until the next one is ready.</summary>
    public void ChangeCharacter(int characterId) => ChangeCharacter(characterId, UnitOf(characterId));

    public void ChangeCharacter(int characterId, UnitType unitType) =>
        Prepare(SetupType.Any, () => model2DViewer.ChangeCharacter(characterId, unitType, OnShowedCharacter));

    /// <summary>Whether somebody is still on the way.</summary>
    public bool IsComing => model2DViewer.CurrentStatus is ViewerStatus.Downloading or ViewerStatus.Downloaded or ViewerStatus.Loading;

    /// <summary>Off: taps go through the singer and the words, until the screen comes anew.</summary>
    public void SetEnableTap(bool enable) => contents.BlocksHits = enable;

    public int GetCharacterId() => model2DViewer.CharacterId;

    public UnitType GetUnitType() => model2DViewer.UnitType;

    protected override void OnBoot()
    {
        Manager.OnChangeUILayer += OnChangeUILayer;
        // Clearing the flag at boot makes a manual setup count for one showing of the screen.
        showedModel2D = IsManualSetup = false;
        SetEnableTap(true);
        talkWindow.Init(TalkWindow.DisplayType.Landscape);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        // Without a manual setup, the viewer picks somebody from the main deck at random.
        if (!IsManualSetup) SetupCharacter(null, SetupType.Any);
        SceneObject.SetAsFirstSibling();
    }

    protected override void OnExitStart()
    {
        // From here on a screen change can no longer move the character or ask for removal a
        // second time.
        Manager.OnChangeUILayer -= OnChangeUILayer;
        VisibleTalkWindow = showedModel2D = false;
    }

    protected override void OnExited() => Leave();

    protected override void OnDestroyed() => Leave();

    private static UnitType UnitOf(int characterId) => MasterDataManager.Instance.GetMasterGameCharacter(characterId)?.UnitType ?? UnitType.none;

    /// <summary>
    /// Runs on exit and again on destruction. By the second time the set of wanted voices is
    /// already empty.
    /// </summary>
    private void Leave()
    {
        showedModel2D = false;
        voices.Unload();
        model2DViewer.Destroy();
    }

    private void Prepare(SetupType type, Action show)
    {
        // Cleared before the request, so that nobody speaks or slides until the viewer calls
        // OnShowedCharacter.
        showedModel2D = false;
        Safely.Run(show);
        // The viewer sets its id as soon as it accepts a request, before any download, so the
        // lines and voices can be fetched while the model is on its way. The id is 0 when nobody
        // has been asked for, and there are no lines to find.
        if (GetCharacterId() != 0) SetupSerif(type);
    }

    /// <summary>Another main screen has begun to come in.</summary>
    internal void OnChangeUILayer(MenuScreenType screenType)
    {
        if (!usedScreenTypes.Contains(screenType))
        {
            Manager.RemoveScreen(MenuScreenType.Model2DCharacter);
            return;
        }

        var viewer = (RectTransform)model2DViewer.Transform;
        float x = screenType == MenuScreenType.CharacterRankMission ? characterRankMissionAnchoredPositionX : defaultAnchoredPositionX;
        var place = new Vector2(x, viewer.AnchoredPosition.Y);
        // A visible character slides to the new place, while one still loading is put there at
        // once.
        if (showedModel2D) viewer.MoveAnchoredTo(place, SlideTime);
        else viewer.AnchoredPosition = place;

        // Has to be read before the setter below changes it. Going from CharacterRankMission to
        // LiveTop starts a line, while going from LiveTop to MemberTop lets the current one run
        // on.
        bool wasVisible = VisibleTalkWindow;
        VisibleTalkWindow = visibledTalkWindowScreenTypes.Contains(screenType);
        if (!wasVisible && EnablePlaySerif()) PlaySerif();
    }

    private void OnShowedCharacter()
    {
        showedModel2D = true;
        SetupChracterPosition();
        // While voices are still loading neither branch runs, and OnFinishedLoadVoice starts the
        // line later. With a hidden window the character just makes a face and a gesture.
        if (!voices.IsLoading && VisibleTalkWindow) PlaySerif();
        else if (!voices.IsLoading) PlayMotionAndFacial();
        onShowCharacter?.Invoke();
    }

    /// <summary>Between the places of the tallest and the shortest.</summary>
    private void SetupChracterPosition()
    {
        float[] heights = [.. (MasterDataManager.Instance.GetMasterGameCharacterList() ?? []).Select(static it => it.live2dHeightAdjustment)];
        float own = MasterDataManager.Instance.GetMasterGameCharacter(GetCharacterId())?.live2dHeightAdjustment ?? 0;
        if (heights.Length == 0) return;
        // With heights from 10 to 30 and an own height of 15, t is 0.25, a quarter of the way from
        // the shortest place to the tallest. Equal heights would divide by zero and use the
        // shortest place instead. The clamp covers an unknown character, whose height counts as 0
        // and may lie outside the range.
        float range = heights.Max() - heights.Min(), t = range == 0 ? 0 : Math.Clamp((own - heights.Min()) / range, 0, 1);
        var viewer = (RectTransform)model2DViewer.Transform;
        float y = float.Lerp(shortestRectPosition.AnchoredPosition.Y, tollestRectPosition.AnchoredPosition.Y, t);
        // Changes Y alone, because X belongs to OnChangeUILayer.
        viewer.AnchoredPosition = viewer.AnchoredPosition with { Y = y };
    }
}
