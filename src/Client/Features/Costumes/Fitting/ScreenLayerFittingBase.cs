namespace Velmo;

/// <summary>
/// Somebody tries clothes on, in two steps: a design, then its colour. What there is to try, and what comes of it, each screen says itself.
/// </summary>
public abstract class ScreenLayerFittingBase : ScreenLayerTryOnBase
{
    private const float StepTime = 0.2f, StepWay = 1400;

    private static readonly Vector3 FromBelow = new(0, -384, 0);

    [Part] protected readonly UIParts3DCharacterViewer characterViewer = null!;
    [Part] protected readonly ListView colorListView = null!;
    [Part] private readonly ColorDrops colorDrops = null!;
    [Part] private readonly RectTransform bottomContentRoot = null!;
    [Part] private readonly RectTransform costumeRoot = null!;
    [Part] private readonly RectTransform colorRoot = null!;
    [Part] private readonly CustomButton nextButton = null!;
    [Part] private readonly CustomText nextButtonLabel = null!;

    protected enum StepType
    {
        CostumeSelect = 0,
        ColorSelect = 1,
    }

    protected MasterGameCharacter MasterCharacter { get; private set; } = null!;

    protected UnitType SelectUnitType { get; private set; }

    /// <summary>The unit's key in tables and calls.</summary>
    protected string Unit => SelectUnitType.ToString();

    protected StepType ScreenStepType { get; private set; }

    protected override UIParts3DViewerBase Viewer => characterViewer;

    protected sealed override ListView ShownList => ScreenStepType == StepType.ColorSelect ? colorListView : DesignList;

    /// <summary>The designs that are seen now.</summary>
    protected abstract ListView DesignList { get; }

    /// <summary>There is a design whose colours can be shown.</summary>
    protected abstract bool HasDesign { get; }

    /// <summary>The chosen colour can be had.</summary>
    protected abstract bool CanDecide { get; }

    /// <summary>What is worn; without a record of it, what everybody has.</summary>
    protected (int Head, int Body) Worn => CostumeUtility.GetWornParts(MasterCharacter.id, Unit);

    public void OnClickNextButton()
    {
        if (!HasDesign) return;
        if (ScreenStepType == StepType.ColorSelect)
        {
            Decide();
            return;
        }

        ShowColors();
        ShowStep(StepType.ColorSelect);
    }

    /// <summary>Fills the list of colours with those of the chosen design.</summary>
    protected abstract void ShowColors();

    /// <summary>The player wants the chosen colour.</summary>
    protected abstract void Decide();

    /// <summary>The way back out of the colours.</summary>
    protected abstract void LeaveColors();

    /// <summary>Says who stands there from now on.</summary>
    protected void Dress(MasterGameCharacter character, UnitType unit)
    {
        (MasterCharacter, SelectUnitType) = (character, unit);
        if (UserDataManager.Instance.GetCharacterCostume3D(character.id, Unit) is null) LogUtility.LogError("userCharacterLiveCostume is null");
        MasterGameCharacterUnit? look = Master.GetMasterGameCharacterUnit(character.id, unit);
        characterViewer.OnChangeModel = studio =>
        {
            if (look is not null) studio.PlayMotion(look, Model3dMotionType.Costume, resetSpringBone: true);
        };
    }

    /// <summary>Tells what is tried on. Nobody is promised colours where there is only one.</summary>
    protected void ShowName(string? name, IEnumerable<MasterCostume3D> colors)
    {
        nameText.Content = name ?? "";
        colorDrops.Setup(colors);
        nextButtonLabel.SetWordingText(colors.Count() == 1 ? "WORD_CHOOSE" : "WORD_CHOOSE_COLOR");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        nextButton.OnClick.Add(OnClickNextButton);
        decideButton.OnClick.Add(OnClickNextButton);
    }

    protected override void OnScreenStart()
    {
        TellWho();
        base.OnScreenStart();
        CreateSlideAnimation(bottomContentRoot.SceneObject, FromBelow, Vector3.Zero).Play(null);
    }

    protected override void OnWillExit()
    {
        Manager.OnBackUIScreenOverride = null;
        base.OnWillExit();
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        CreateSlideAnimation(bottomContentRoot.SceneObject, Vector3.Zero, FromBelow).Play(null);
    }

    /// <summary>Beside the name of the screen; with guests also for which unit they are dressed.</summary>
    protected void TellWho()
    {
        string? unit = CostumeUtility.IsChangeableUnit(MasterCharacter) ? Master.GetMasterUnitProfile(Unit)?.unitName : null;
        Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)?.SetScreenSubName(unit is null ? "MSG_WHO_IS_DRESSED" : "MSG_GUEST_IS_DRESSED", [MasterCharacter.FullName, unit ?? ""]);
    }

    protected void ShowStep(StepType next)
    {
        bool showsColors = next == StepType.ColorSelect;
        // One way back is the step's own; it goes with the step.
        Manager.OnBackUIScreenOverride = showsColors ? _ => LeaveColors() : null;
        if (next != ScreenStepType)
        {
            Slide(costumeRoot, showsColors ? -StepWay : 0);
            Slide(colorRoot, showsColors ? 0 : StepWay);
        }

        ScreenStepType = next;
        nextButton.SceneObject.SetActive(!showsColors);
        decideButton.SceneObject.SetActive(showsColors);
        ShowWhatCanBeDone();

        static void Slide(RectTransform content, float x) => content.MoveAnchoredTo(content.AnchoredPosition with { X = x }, StepTime).With(Ease.OutCirc);
    }

    /// <summary>After anything else was chosen.</summary>
    protected void ShowWhatCanBeDone() => (nextButton.Enabled, decideButton.Enabled) = (HasDesign, CanDecide);
}
